#include "app/save_box.h"

#include <algorithm>
#include <cerrno>
#include <cmath>
#include <fcntl.h>
#include <fstream>
#include <iostream>
#include <limits>
#include <sys/file.h>
#include <system_error>
#include <unistd.h>

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

void check(bool done) {
    if (!done) throw std::system_error(errno, std::generic_category());
}

// An open file or folder.
class Opened {
public:
    explicit Opened(const fs::path& path) : number(open(path.c_str(), O_RDONLY | O_CLOEXEC)) { check(number >= 0); }
    ~Opened() { close(number); }
    Opened(const Opened&) = delete;
    Opened& operator=(const Opened&) = delete;

    void lock() const { flock(number, LOCK_EX); }
    void sync() const { check(fsync(number) == 0); }

private:
    const int number;
};

// Copying and writing a value take stack for each level of it.
bool isDeeperThan(int levels, const json& value) {
    if (!value.is_structured()) return false;
    return levels == 0 || std::ranges::any_of(value, [&](const json& part) { return isDeeperThan(levels - 1, part); });
}

} // namespace

SaveBox::SaveBox(fs::path where) : folder(std::move(where)), file(folder / "data.json") {
    try {
        read();
    } catch (const std::system_error& error) {
        unreadable = true;
        std::cerr << "quorlin: the saved game can't be read (" << error.code().message()
                  << "), so a new one begins; the old one stays at " << file.string() << '\n';
    }
}

void SaveBox::read() {
    if (!fs::exists(folder)) return;
    const Opened place(folder);
    place.lock();
    if (!fs::exists(file)) return;

    std::ifstream in(file);
    json found = json::parse(in, nullptr, false);
    if (found.is_object() && !isDeeperThan(100, found)) values = std::move(found);
    else putAside();
}

void SaveBox::putAside() {
    fs::path aside;
    for (int number = 1; aside.empty() || fs::exists(aside); ++number) {
        aside = folder / ("damaged-" + std::to_string(number) + ".json");
    }
    fs::rename(file, aside);
    std::cerr << "quorlin: the saved game can't be read, so a new one begins; the old one lies at "
              << aside.string() << '\n';
}

void SaveBox::save() {
    if (!changed) return;
    try {
        write();
        changed = false;
    } catch (const std::system_error& error) {
        std::cerr << "quorlin: the game can't be saved in " << folder.string() << " for now ("
                  << error.code().message() << ")\n";
    }
}

// A new file takes the place of the old one in a single step, once all of it is on the disk.
void SaveBox::write() {
    fs::create_directories(folder);
    const Opened place(folder);
    place.lock(); // the game may be open twice
    if (unreadable && fs::exists(file)) putAside();
    unreadable = false;

    const fs::path fresh = folder / "data.new";
    fs::remove(fresh); // what a killed game left may belong to another user
    std::ofstream out(fresh);
    out << values.dump(1, ' ', false, json::error_handler_t::replace) << std::flush;
    check(out.good());
    Opened(fresh).sync();
    fs::rename(fresh, file);
    place.sync();
}

void SaveBox::store(const std::string& key, json value) {
    if (has(key) && values[key] == value) return;
    values[key] = std::move(value);
    changed = true;
}

void SaveBox::storeIfNew(const std::string& key, json value) {
    if (!has(key)) store(key, std::move(value));
}

void SaveBox::remove(const std::string& key) {
    if (values.erase(key) > 0) changed = true;
}

void SaveBox::clear() {
    changed = changed || !values.empty();
    values.clear();
}

json SaveBox::retrieve(const std::string& key) const {
    const auto found = values.find(key);
    return found == values.end() ? json() : *found;
}

int SaveBox::number(const std::string& key, int otherwise) const {
    const json value = retrieve(key);
    if (!value.is_number()) return otherwise;
    const double number = value.get<double>();
    return std::abs(number) <= std::numeric_limits<int>::max() ? static_cast<int>(number) : otherwise;
}

bool SaveBox::flag(const std::string& key, bool otherwise) const {
    const json value = retrieve(key);
    return value.is_boolean() ? value.get<bool>() : otherwise;
}

std::string SaveBox::text(const std::string& key, const std::string& otherwise) const {
    const json value = retrieve(key);
    return value.is_string() ? value.get<std::string>() : otherwise;
}
