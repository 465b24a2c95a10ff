/*
 * Prints a block with the process's resident memory, read from Linux's proc filesystem, and the
 * bytes that pictures count as in use.
 */
#include "platform/memory.h"

#include <cctype>
#include <cstdio>
#include <fstream>
#include <unistd.h>

#include "platform/canvas.h"

namespace {

double bytesOfProcess() {
    double all = 0, inMemory = 0; // pages
    std::ifstream("/proc/self/statm") >> all >> inMemory;
    // The second number in statm is the resident set; if the file can't be read it stays 0, and so
    // does the result.
    return inMemory * static_cast<double>(sysconf(_SC_PAGESIZE));
}

} // namespace

void reportMemory(std::string place) {
    for (char& letter : place) letter = static_cast<char>(std::toupper(letter));
    std::printf("\n------------------MEMORY USAGE INFORMATION------------------\n"
                "%s\n"
                "System Memory Used: %.3f Mb\n"
                "Texture Memory Used: %.3f Mb\n"
                "------------------------------------------------------------\n\n",
                place.c_str(), bytesOfProcess() / 1e6, static_cast<double>(Picture::bytesInUse) / 1e6);
}
