/*
 * Tests the network check against real sockets on this computer, and the opening of addresses
 * against a small script that takes the place of xdg-open. Both depend on real time: the first
 * measures how long a silent host is waited for, the second waits until the script has written
 * down what it was given.
 */
#include "platform/services/computer.h"
#include "platform/services/reachability.h"

#include <arpa/inet.h>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <set>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

#include "fresh_folder.h"

namespace fs = std::filesystem;
using namespace std::chrono_literals;

namespace {

// A host on this computer that takes a single connection, and lets all later ones wait.
class Host {
public:
    Host() {
        // Port 0 lets the system pick a free port, which getsockname reads back after the bind.
        sockaddr_in at{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof at;
        bind(line, reinterpret_cast<sockaddr*>(&at), size);
        // Nothing here ever accepts, so connections stay in the queue. Once that is full, further
        // attempts get no answer.
        listen(line, 0);
        getsockname(line, reinterpret_cast<sockaddr*>(&at), &size);
        port = std::to_string(ntohs(at.sin_port));
    }
    ~Host() { close(line); }
    void hide() { shutdown(line, SHUT_RDWR); }

    std::string port;

private:
    int line = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
};

} // namespace

TEST(Reachability, TellsAnOpenPortFromAClosedOne) {
    Host host;
    EXPECT_TRUE(reaches("127.0.0.1", host.port));
    host.hide();
    EXPECT_FALSE(reaches("127.0.0.1", host.port));
    EXPECT_FALSE(reaches("", host.port));
}

TEST(Reachability, WaitsNoLongerThanTheLimitForASilentHost) {
    Host host;
    // Fills the queue. The first attempt that times out ends the loop, and from then on the host
    // is silent.
    while (reaches("127.0.0.1", host.port, 50ms)) {}

    const auto start = std::chrono::steady_clock::now();
    EXPECT_FALSE(reaches("127.0.0.1", host.port, 300ms));
    const auto waited = std::chrono::steady_clock::now() - start;
    EXPECT_GE(waited, 290ms);
    EXPECT_LT(waited, 600ms);
}

TEST(ComputerServices, OpenPagesAndMessagesButNoPrograms) {
    const FreshFolder folder;
    const fs::path opened = folder / "opened";
    std::ofstream(folder / "xdg-open") << "#!/bin/sh\necho \"$1\" >> '" << opened.string() << "'\n";
    fs::permissions(folder / "xdg-open", fs::perms::owner_all);
    // The folder goes in front of the old PATH, so the script is found before an installed
    // xdg-open.
    setenv("PATH", (fs::path(folder).string() + ":" + std::getenv("PATH")).c_str(), 1);

    const Services services = computerServices("", "market://details?id=quorlin");
    for (const char* address : {"", "file:///bin/sh", "/bin/sh", "--help", "javascript:alert(1)"}) {
        services.openAddress(address);
    }
    services.openAddress("https://a.example/?b=c d");
    services.rateGame();
    services.composeMail("Quorlin!", "Fun & more\n");

    std::set<std::string> addresses;
    // The script runs in its own time, so its file is read anew every 10 ms for up to 5 seconds. A
    // set is used because the lines may come in another order.
    for (int i = 0; i < 500 && addresses.size() < 3; ++i) {
        std::this_thread::sleep_for(10ms);
        std::ifstream in(opened);
        for (std::string line; std::getline(in, line);) addresses.insert(line);
    }
    EXPECT_EQ(addresses, (std::set<std::string>{"https://a.example/?b=c d", "market://details?id=quorlin",
                                                "mailto:?subject=Quorlin%21&body=Fun%20%26%20more%0A"}));
}
