#include "app/save_box.h"

#include <algorithm>
#include <cerrno>
#include <cmath>
#include <fcntl.h>
#include <fstream>
#include <iostream>
#include <limits>
#include <sys/file.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

void check(bool done) {
    if (!done) throw std::system_error(errno, std::generic_category());
}

// Copying and writing a value take stack for each level of it.
bool isDeeperThan(int levels, const json& value) {
    if (!value.is_structured()) return false;
    return levels == 0 || std::ranges::any_of(value, [&](const json& part) { return isDeeperThan(levels - 1, part); });
}

// Nothing when the file is missing or damaged. Throws when it can't be read just now: it may well be whole.
std::optional<json> readBox(const fs::path& file) {
    if (!fs::exists(file)) return {};
    std::ifstream in(file);
    check(in.is_open());
    const std::string text(std::istreambuf_iterator<char>(in), {});
    json found = json::parse(text, nullptr, false);
    if (!found.is_object() || isDeeperThan(100, found)) return {};
    return found;
}

fs::path freeNameBeside(const fs::path& file, const std::string& word) {
    for (int number = 1;; ++number) {
        fs::path name = file.parent_path() / (word + "-" + std::to_string(number) + ".json");
        if (!fs::exists(name)) return name;
    }
}

void putAside(const fs::path& file) {
    const fs::path aside = freeNameBeside(file, "damaged");
    fs::rename(file, aside);
    std::cerr << "quorlin: the saved game is damaged, so a new one begins; the old one lies at "
              << aside.string() << '\n';
}

void sayNotKept(const std::string& why) { std::cerr << "quorlin: progress can't be kept for now (" << why << ")\n"; }

} // namespace

// An open file or folder.
class SaveBox::Opened {
public:
    explicit Opened(const fs::path& path) : path(path), number(open(path.c_str(), O_RDONLY | O_CLOEXEC)) {
        check(number >= 0);
    }
    ~Opened() { close(number); }
    Opened(const Opened&) = delete;
    Opened& operator=(const Opened&) = delete;

    // False when somebody else has the lock. The system takes it back however a program ends.
    bool lock() const { return flock(number, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; }
    void sync() const { check(fsync(number) == 0); }

    bool isStillThere() const {
        struct stat held, named;
        return fstat(number, &held) == 0 && stat(path.c_str(), &named) == 0 && held.st_dev == named.st_dev &&
               held.st_ino == named.st_ino;
    }

private:
    const fs::path path;
    const int number;
};

SaveBox::SaveBox(const fs::path& folder) : SaveBox([folder] { return folder; }) {}

SaveBox::SaveBox(std::function<fs::path()> findFolder) : findFolder(std::move(findFolder)) {
    try {
        if (auto found = claimFolder()) values = std::move(*found);
    } catch (const std::runtime_error&) { // the first save tries again, and says what is wrong
    }
}

SaveBox::~SaveBox() = default;

// Takes the folder unless another game has it, and answers with the box that lies there.
std::optional<json> SaveBox::claimFolder() {
    claimed.reset();
    const fs::path folder = findFolder();
    file = folder / "data.json";
    fs::create_directories(folder);
    auto opened = std::make_unique<Opened>(folder);
    openElsewhere = !opened->lock();
    auto found = readBox(file);
    if (openElsewhere) return found;

    if (!found && fs::exists(file)) putAside(file);
    claimed = std::move(opened);
    return found;
}

// A box that turns up only now holds progress that this game knows nothing of, so it stays as it is.
void SaveBox::claimFolderLate() {
    const bool foundBox = claimFolder().has_value();
    if (openElsewhere) throw std::runtime_error("the game is open in another window");
    if (!foundBox) return;
    file = freeNameBeside(file, "other");
    std::cerr << "quorlin: a saved game has turned up, and the next start goes on with it; this one is kept at "
              << file.string() << '\n';
}

void SaveBox::save() {
    if (!changed) return;
    try {
        if (!claimed || !claimed->isStillThere()) claimFolderLate();
        write();
        changed = false;
    } catch (const std::system_error& error) {
        sayNotKept(file.string() + ": " + error.code().message());
    } catch (const std::runtime_error& error) {
        sayNotKept(error.what());
    }
}

// A new file takes the place of the old one in a single step, once all of it is on the disk.
void SaveBox::write() {
    const fs::path fresh = file.parent_path() / "data.new";
    fs::remove(fresh); // what a killed game left may belong to another user
    std::ofstream out(fresh);
    out << values.dump(1, ' ', false, json::error_handler_t::replace) << std::flush;
    check(out.good());
    Opened(fresh).sync();
    fs::rename(fresh, file);
    claimed->sync();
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
