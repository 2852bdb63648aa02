#include "game/level/room_files/trait_lines.h"

#include "game/enemies/enemy.h"
#include "game/level/pickups/collectibles.h"
#include "game/level/pickups/finds.h"
#include "game/level/rooms/checkpoints.h"
#include "game/level/rooms/obj_music.h"
#include "game/side.h"
#include "game/story/talks.h"

#include <map>

using room_words::Line;

namespace {

constexpr int last_set = 12, last_backdrop = 21;

int set_of_pictures(const Line& line, std::size_t word, std::initializer_list<int> missing) {
    const int set = line.integer(word, 1, last_set);
    if (std::ranges::count(missing, set)) line.fail(word, "that set has none");
    return set;
}

template <class Value>
Value one_of(const Line& line, std::initializer_list<std::pair<std::string_view, Value>> values) {
    std::string known;
    for (const auto& [name, value] : values) {
        if (line.word(1).text == name) return value;
        known.append(known.empty() ? "" : ", ").append(name);
    }
    line.fail(1, "expected one of " + known);
}

// Also chooses matching planks, decorations and frames, which later lines may change.
void set_ground(RoomTraits& it, const Line& line) {
    constexpr int trials = 10;  // whose set has neither planks nor decorations
    it.ground = set_of_pictures(line, 1, {11});
    it.planks = it.ground == trials ? trials - 1 : it.ground;
    it.decorations.fill(it.planks);
    it.frames = it.ground >= trials ? it.ground : 2 - it.ground % 2;
}

void set_planks(RoomTraits& it, const Line& line) {
    it.planks = set_of_pictures(line, 1, {10, 11});
}

void set_frames(RoomTraits& it, const Line& line) {
    it.frames = line.integer(1, 0, last_set);
    if (it.frames > 2 && it.frames != 10 && it.frames != 12) line.fail(1, "that set has none");
}

void set_decorations(RoomTraits& it, const Line& line) {
    for (std::size_t i = 0; i < it.decorations.size(); ++i)
        it.decorations[i] = set_of_pictures(line, i + 1, {10, 11});
}

void set_boulders(RoomTraits& it, const Line& line) {
    it.boulders = one_of<RoomTraits::Boulders>(line, {{"either", RoomTraits::either},
                                                      {"first", RoomTraits::first},
                                                      {"second", RoomTraits::second},
                                                      {"blocks", RoomTraits::blocks}});
}

void set_backdrop(RoomTraits& it, const Line& line) {
    it.backdrop = line.integer(1, 0, last_backdrop);
    it.still = line.has(2, "still");
}

void set_weather(RoomTraits& it, const Line& line) {
    it.weather = one_of<Weather>(line, {{"none", Weather::none},
                                        {"rain", Weather::rain},
                                        {"specks", Weather::specks},
                                        {"sparks", Weather::sparks}});
}

void set_liquid(RoomTraits& it, const Line& line) {
    it.lava = one_of<bool>(line, {{"water", false}, {"lava", true}});
    it.lava_below = it.lava && !line.has(2, "water");
}

void set_music(RoomTraits& it, const Line& line) {
    it.music = track_named(line.word(1).text);
    it.music_goes_on = line.has(2, "on");
    if (!it.music) line.fail(1, "there is no such track");
}

void set_checkpoint(RoomTraits& it, const Line& line) {
    it.checkpoint = line.integer(1, 1, 999);
    if (!is_checkpoint(it.checkpoint)) line.fail(1, "values.def has no such checkpoint");
}

void set_find(RoomTraits& it, const Line& line) {
    it.find = line.word(1).text;
    if (!is_find(it.find)) line.fail(1, "there is no such find");
}

void add_hidden(RoomTraits& it, const Line& line) {
    const std::string& series = line.word(1).text;
    const int length = length_of_series(series);
    if (!length) line.fail(1, "there is no such series");
    it.hidden.push_back({series, line.integer(2, 1, length)});
}

void add_talk(RoomTraits& it, const Line& line) {
    const int scene = line.integer(1, 1, 999);
    if (!is_scene(scene)) line.fail(1, "values.def has no flag for this scene");
    const double reach = line.integer(3, 0, 1000);
    const int faces = line.has(4, "left") ? left : line.has(4, "right") ? right : either_side;
    if (line.words.size() > 4 && faces == either_side) line.fail(4, "expected left or right");
    it.talks.push_back({scene, line.word(2).text, reach, faces});
}

void set_card(RoomTraits& it, const Line& line) {
    line.word(4);
    const auto who = std::ranges::find(enemy_kinds(), line.from(4),
                                       [](const EnemyKind& kind) { return kind.traits.name; });
    if (who == enemy_kinds().end() || !who->traits.met) line.fail(4, "no enemy has this name");
    it.card = {&who->traits, line.point(1), line.point(2), line.point(3)};
}

using Setter = void (*)(RoomTraits&, const Line&);
const std::map<std::string_view, Setter> setters{
    {"number", [](RoomTraits& it, const Line& line) { it.zone = line.integer(1, 0, 100); }},
    {"ground", set_ground},
    {"planks", set_planks},
    {"frames", set_frames},
    {"decorations", set_decorations},
    {"boulders", set_boulders},
    {"blocks", [](RoomTraits& it, const Line& line) { it.blocks_look = line.integer(1, 1, 3); }},
    {"backdrop", set_backdrop},
    {"weather", set_weather},
    {"liquid", set_liquid},
    {"music", set_music},
    {"awake",
     [](RoomTraits& it, const Line& line) {
         it.awake = one_of<bool>(line, {{"all", true}, {"near", false}});
     }},
    {"bear", [](RoomTraits& it, const Line&) { it.bear = true; }},
    {"checkpoint", set_checkpoint},
    {"prospect", [](RoomTraits& it, const Line& line) { it.first_view = line.point(1); }},
    {"ribbon",
     [](RoomTraits& it, const Line& line) { it.ribbon = line.has(1, "none") ? "" : line.from(1); }},
    {"find", set_find},
    {"hides", add_hidden},
    {"talk", add_talk},
    {"meets", set_card},
};

}  // namespace

bool set_trait(RoomTraits& traits, const Line& line) {
    const auto setter = setters.find(line.words[0].text);
    if (setter == setters.end()) return false;
    setter->second(traits, line);
    return true;
}

RoomTraits copied(RoomTraits it) {
    it.weather = Weather::none;
    it.find.clear();
    it.hidden.clear();
    it.talks.clear();
    it.card.reset();
    return it;
}
