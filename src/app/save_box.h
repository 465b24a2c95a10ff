#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>

// All progress and settings, by short keys. It reaches storage whole or not at all.
class SaveBox {
public:
    // Reads the box kept in this folder, and keeps other games out of it for as long as it lives.
    // A damaged file is put aside; one that can't be read just now stays where it is. Neither is ever overwritten.
    explicit SaveBox(const std::filesystem::path& folder);
    // While there is no folder to be had, `findFolder` throws a runtime_error that says why; each save asks again.
    explicit SaveBox(std::function<std::filesystem::path()> findFolder);
    ~SaveBox();

    bool isOpenElsewhere() const { return openElsewhere; } // then it can be read, but not saved

    void store(const std::string& key, nlohmann::json value);
    void storeIfNew(const std::string& key, nlohmann::json value);
    void remove(const std::string& key);
    void clear();
    void save(); // when it fails, the changes wait for the next save

    bool has(const std::string& key) const { return values.contains(key); }
    nlohmann::json retrieve(const std::string& key) const; // null when absent

    // The value, or `otherwise` when the key is absent or holds another kind.
    int number(const std::string& key, int otherwise = 0) const;
    bool flag(const std::string& key, bool otherwise = false) const;
    std::string text(const std::string& key, const std::string& otherwise = "") const;

private:
    class Opened;

    std::optional<nlohmann::json> claimFolder();
    void claimFolderLate();
    void write();

    std::function<std::filesystem::path()> findFolder;
    std::unique_ptr<Opened> claimed; // the folder, once it is this game's alone
    std::filesystem::path file;
    nlohmann::json values = nlohmann::json::object();
    bool changed = false;
    bool openElsewhere = false;
};
