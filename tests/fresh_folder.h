#pragma once

#include <cstdlib>
#include <filesystem>

// An empty folder, gone with all that is in it at the end of its scope. It lies in memory, so disks don't slow tests.
class FreshFolder {
public:
    FreshFolder() {
        char name[] = "/dev/shm/quorlin-XXXXXX";
        path = mkdtemp(name);
    }
    ~FreshFolder() { std::filesystem::remove_all(path); }
    FreshFolder(const FreshFolder&) = delete;
    FreshFolder& operator=(const FreshFolder&) = delete;

    operator const std::filesystem::path&() const { return path; }
    std::filesystem::path operator/(const std::string& name) const { return path / name; }

private:
    std::filesystem::path path;
};
