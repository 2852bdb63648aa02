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
    double read(std::string_view key, double missing = 0) const;
    void write(std::string_view key, double value);

    // Replaces the file in one step: whatever happens, the old one or the new one is there, whole.
    void save() const;

private:
    bool load();
    void set_aside() const;

    std::filesystem::path file_;
    std::string section_;
    bool found_;
    std::map<std::string, std::string, std::less<>> values_;
};
