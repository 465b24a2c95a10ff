#pragma once

#include <filesystem>
#include <nlohmann/json.hpp>
#include <string>

// All progress and settings, by short keys. It reaches storage whole or not at all.
class SaveBox {
public:
    // Reads the box kept in this folder. A file that can't be read is put aside, never overwritten.
    explicit SaveBox(std::filesystem::path folder);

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
    void read();
    void putAside();
    void write();

    std::filesystem::path folder;
    std::filesystem::path file;
    nlohmann::json values = nlohmann::json::object();
    bool changed = false;
    bool unreadable = false; // an old file in the way still has to be put aside
};
