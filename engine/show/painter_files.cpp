#include "engine/show/painter.h"
#include "engine/show/sheet.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <mutex>
#include <thread>
#ifdef __GLIBC__
#include <malloc.h>
#endif

// Pictures come and go with the rooms. The game keeps the memory of small ones: getting fresh pages
// from the system takes longer than decoding what goes there. Large ones give theirs back, or they
// would leave holes that others don't fit.
static void keep_memory() {
#ifdef __GLIBC__
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, 2 << 20);
    mallopt(M_TRIM_THRESHOLD, 256 << 20);
#endif
}

static std::string path(const std::string& name) { return "assets/" + name + ".png"; }

bool Painter::picture_exists(const std::string& name) {
    return std::filesystem::exists(path(name));
}

Painter::Painter(Canvas& canvas) : canvas_(canvas) {
    keep_memory();
    Pixels white(1, 1);
    white.all[0] = ~0U;
    white_pixel_ = canvas.make_texture(std::move(white));
}

Painter::~Painter() = default;

// A second thread that decodes one picture after another.
struct Painter::Preloader {
    const int max_width;
    std::mutex lock{};
    std::condition_variable_any called{};
    std::deque<PictureKey> requests{};
    std::deque<std::pair<PictureKey, Sheet>> ready{};
    std::jthread reader{[this](const std::stop_token& end) { read(end); }};

    void request(const PictureKey& it) {
        const std::scoped_lock hold(lock);
        it.white ? requests.push_front(it) : requests.push_back(it);
        called.notify_one();
    }
    std::optional<std::pair<PictureKey, Sheet>> next() {
        std::optional<std::pair<PictureKey, Sheet>> it;
        const std::scoped_lock hold(lock);
        if (ready.empty()) return it;
        it.emplace(std::move(ready.front()));
        ready.pop_front();
        return it;
    }
    void read(const std::stop_token& end) {
        std::unique_lock hold(lock);
        while (called.wait(hold, end, [this] { return !requests.empty(); }) &&
               !end.stop_requested()) {
            const PictureKey it = requests.front();
            requests.pop_front();
            hold.unlock();
            Sheet loaded = load(it, max_width);
            hold.lock();
            ready.emplace_back(it, std::move(loaded));
        }
    }
};

void Painter::start_preloading() { preloader_.reset(new Preloader{canvas_.max_texture_width()}); }

void Painter::request(const PictureKey& it) { preloader_->request(it); }

// The picture of an enemy's attack has the enemy's name and a suffix: spr_wolf, spr_wolfattack.
void Painter::request_related(const Sprite& seen) {
    const std::string_view name = seen.name;
    for (const Sprite* it : all_sprites)
        if (std::string_view(it->name).starts_with(name) && std::isalpha(it->name[name.size()]) &&
            it->family == std::string_view(seen.family) && !pictures_.contains({it, nullptr}))
            request({it, nullptr});
}

Sheet Painter::load(const PictureKey& key, int max_width) {
    const std::string file = path(key.name());
    Sheet it = key.font ? read_sheet(file, *key.font, max_width)
                        : read_sheet(file, *key.sprite, max_width);
    if (key.white && it.pixels)
        for (std::uint32_t& colour : it.pixels->all) colour = (colour >> 24) * 0x01010101U;
    return it;
}

void Painter::add_picture(const PictureKey& key, Sheet loaded) {
    Picture& picture = pictures_[key];
    picture = {nullptr, std::move(loaded.cells), loaded.density, loaded.height, paintings_};
    if (loaded.pixels) picture.texture = canvas_.make_texture(std::move(*loaded.pixels));
    bytes_ += picture.bytes();
}

void Painter::load_missing(const World& world) {
    const DisplayList& display = world.display;
    if (preloader_)  // one per frame: the card needs time for them, too
        if (auto next = preloader_->next(); next && !pictures_[next->first].texture)
            add_picture(next->first, std::move(next->second));

    std::vector<PictureKey> missing;
    for (int i = 0; i < display.size(); ++i) {
        const Drawing& it = display[i];
        if (!it.sprite && !it.font) continue;
        const auto [entry, is_new] = pictures_.try_emplace(key_of(it));
        entry->second.last_seen = paintings_;
        if (entry->second.texture) continue;
        // A white copy can wait only while the coloured one stands in, or the figure would vanish.
        PictureKey coloured = entry->first;
        coloured.white = false;
        const auto stand_in = pictures_.find(coloured);
        if (preloader_ && entry->first.white && stand_in != pictures_.end()) {
            stand_in->second.last_seen = paintings_;
            if (is_new) request(entry->first);
            continue;
        }
        if (!is_new) continue;
        missing.push_back(entry->first);
        if (preloader_ && it.sprite) request_related(*it.sprite);
    }
    if (missing.empty()) return;

    std::vector<Sheet> loaded(missing.size());
    std::atomic<std::size_t> next = 0;
    auto work = [&] {
        for (std::size_t i; (i = next++) < missing.size();)
            loaded[i] = load(missing[i], canvas_.max_texture_width());
    };
    {
        std::vector<std::jthread> helpers;
        const std::size_t threads = std::min<std::size_t>(std::thread::hardware_concurrency(), 8);
        for (std::size_t i = 1; i < std::min(missing.size(), threads); ++i)
            helpers.emplace_back(work);
        work();
    }
    for (std::size_t i = 0; i < missing.size(); ++i) add_picture(missing[i], std::move(loaded[i]));
}
