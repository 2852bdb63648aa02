#include "engine/ini.h"
#include "engine/log.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <fstream>

namespace {

std::string_view trim(std::string_view text) {
    constexpr auto around = " \t\r\"";
    const auto first = text.find_first_not_of(around);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(around) - first + 1);
}

}  // namespace

Ini::Ini(std::filesystem::path file, std::string_view section)
    : file_(std::move(file)), section_('[' + std::string(section) + ']') {
    std::error_code error;  // a dangling link counts as a file that cannot be read
    found_ = std::filesystem::symlink_status(file_, error).type() !=
             std::filesystem::file_type::not_found;
    if (found_ && !load()) {
        set_aside();
        found_ = false;
        set_aside_ = true;
    }
}

bool Ini::load() {
    std::ifstream in(file_);
    bool inside = false;
    for (std::string line; std::getline(in, line);) {
        const auto text = trim(line);
        const auto equals = text.find('=');
        if (text == section_)
            inside = true;
        else if (inside && equals != text.npos)
            values_.emplace(trim(text.substr(0, equals)), trim(text.substr(equals + 1)));
    }
    return inside && !in.bad();
}

std::filesystem::path Ini::unused_name(const std::string& status) const {
    std::filesystem::path name;
    std::error_code error;
    for (int n = 1; n == 1 || std::filesystem::exists(name, error); ++n)
        name = file_.string() + '.' + status + std::to_string(n);
    return name;
}

bool Ini::back_up(const std::string& status, const std::string& why) const {
    const std::filesystem::path copy = unused_name(status);
    std::error_code error, ignored;
    std::filesystem::copy_file(file_, copy, error);
    if (error) std::filesystem::remove(copy, ignored);  // a full disk leaves an empty one
    log(file_.string() + " is " + status + ": " + why +
        (error ? "no copy can be kept: " + error.message() : "a copy is kept as " + copy.string()));
    return !error;
}

void Ini::set_aside() const {
    const std::filesystem::path aside = unused_name("unreadable");
    std::error_code error;
    std::filesystem::rename(file_, aside, error);
    log(file_.string() + " cannot be read" +
        (error ? " or renamed: " + error.message() : "; it is now " + aside.string()));
}

double Ini::read(std::string_view key, double missing) const {
    const auto it = values_.find(key);
    if (it == values_.end()) return missing;
    const auto& [_, text] = *it;
    double value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error == std::errc() && end == text.data() + text.size() && std::isfinite(value))
        return value;
    log(file_.string() + ": " + it->first + " is not a number: " + text);
    return missing;
}

void Ini::write(std::string_view key, double value) {
    char text[32];  // as short as it can be without losing anything
    const auto end = std::to_chars(text, text + sizeof text, value).ptr;
    values_.insert_or_assign(std::string(key), std::string(text, end));
}

bool Ini::save() const {
    std::string text = section_ + "\n";
    for (const auto& [key, value] : values_) text += key + "=" + value + "\n";

    std::error_code is_new;
    const auto target = std::filesystem::canonical(file_, is_new);  // a link stays a link
    const std::string file = is_new ? file_ : target, temporary = file + ".new";
    std::FILE* out = std::fopen(temporary.c_str(), "wb");
    bool written = out && std::fwrite(text.data(), 1, text.size(), out) == text.size() &&
                   std::fflush(out) == 0 && fsync(fileno(out)) == 0;
    written = written && std::rename(temporary.c_str(), file.c_str()) == 0;
    const std::error_code reason(errno, std::generic_category());
    if (out) std::fclose(out);
    if (!written) log(file + " cannot be written: " + reason.message());
    return written;
}

bool lock_folder(const std::filesystem::path& folder) {
    static int locked = -1;
    if (locked >= 0) close(locked);
    locked = open(folder.c_str(), O_RDONLY | O_CLOEXEC);
    // A folder that cannot be locked at all is no reason not to play.
    return locked < 0 || flock(locked, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}
