#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

// An INI text file with one section of real numbers.
class Ini {
public:
    // A file that cannot be read is set aside under another name and counts as missing.
    Ini(std::filesystem::path file, std::string_view section);

    bool found() const { return found_; }
    bool was_set_aside() const { return set_aside_; }
    bool has(std::string_view key) const { return values_.contains(key); }
    double read(std::string_view key, double missing = 0) const;
    void write(std::string_view key, double value);

    // Replaces the file in one step: whatever happens, the old one or the new one is there, whole.
    // If it is the old one, the log says why.
    bool save() const;

    // Keeps a copy of the file, with its status ("damaged") in the copy's name, and logs why.
    bool back_up(const std::string& status, const std::string& why = "") const;

private:
    bool load();
    void set_aside() const;
    std::filesystem::path unused_name(const std::string& status) const;

    std::filesystem::path file_;
    std::string section_;
    bool found_, set_aside_ = false;
    std::map<std::string, std::string, std::less<>> values_;
};

// Two programs that save to the same folder undo each other's work. False if another program has
// locked it; otherwise this one keeps it until it ends, however it ends, or locks another folder.
bool lock_folder(const std::filesystem::path&);
