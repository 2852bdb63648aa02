// Turns what a room file says into the instances of a room.
#include "game/depths.h"
#include "game/level/room_files/legend.h"
#include "game/level/room_files/room_file.h"
#include "game/level/room_files/words.h"
#include "game/level/scenery/landmarks.h"
#include "game/level/scenery/wall_ornaments.h"

#include <map>
#include <unordered_map>

using namespace room_words;

namespace {

// What the loader must know about a kind before placing it. Creating one doesn't affect the game.
struct Sample {
    Factory make = nullptr;
    bool placed_by_feet = false;
    double feet = 0;  // below its origin
};

const Sample* sample(const std::string& kind) {
    static std::unordered_map<std::string, Sample> known;
    if (const auto at = known.find(kind); at != known.end()) return &at->second;
    const auto at = named_kinds().find(kind);
    if (at == named_kinds().end()) return nullptr;
    const std::unique_ptr<Instance> made = at->second();
    return &(known[kind] = {at->second, made->placed_by_feet, made->box().bottom});
}

class Builder {
public:
    explicit Builder(const RoomFile& file) : file_(file) {
        room_.number = file.number;
        room_.name = room_name(file.number);
        room_.title = file.title;
        room_.size = file.size();
    }

    // A thing that stands is put with its feet on `floor`, any other with its origin at x and y.
    void add(const std::string& kind, double x, double y, double floor, int line,
             std::vector<Fields::Value> values = {}) {
        const Sample* known = sample(kind);
        if (!known) throw ParseError{line, 1, "there is no kind \"" + kind + '"'};
        if (!values.empty()) check_fields(kind, *known, values, line);
        room_.things.push_back(
            {known->make, x, known->placed_by_feet ? floor - known->feet : y, std::move(values)});
    }

    Room build() {
        add("obj_bg", 0, 0, 0, 0);
        const bool played = file_.number != rm_start && !is_ending(file_.number);
        if (played)
            for (const char* kind : {"obj_UI", "obj_muting1", "obj_weaponswap"})
                add(kind, 0, 0, 0, 0);
        for (std::size_t row = 0; row < file_.map.size(); ++row)
            for (std::size_t column = 0; column < file_.map[row].size(); ++column)
                add_cell(static_cast<int>(column), static_cast<int>(row));
        add_ground_beyond();
        for (const RoomFile::Thing& it : file_.things) add_thing(it);
        for (const auto& [cell, line] : back_walls_)
            add("obj_veskobg", cell.second * cell_size, cell.first * cell_size, 0, line);
        if (file_.traits.weather != Weather::none) add("obj_weathereffects", 0, 0, 0, 0);
        for (const OrnamentPlace& it : place_ornaments(plan_))
            add(it.open ? "obj_wallopening" : "obj_wallornament", it.column * cell_size,
                it.row * cell_size, 0, 0);
        return std::move(room_);
    }

private:
    void add_cell(int column, int row) {
        const MapKind* it = find_letter(file_.cell(column, row));
        if (!it) return;
        const double x = column * cell_size, y = row * cell_size, half = cell_size / 2;
        if (it->letter == '#') add_inside_corners(column, row);
        if (it->letter == '#' && (enclosed(column, row) || inside_top_row(column, row)))
            add("obj_wall_2", x, y, 0, 0);
        else if (it->place == Place::corner)
            add(it->kind, x, y, y + cell_size, 0);
        else
            add(it->kind, x + half, it->place == Place::ceiling ? y : y + half, y + cell_size, 0);
    }

    // Blocks at the room's edge would show an edge of their own if nothing lay beyond them, and the
    // widest screen shows three columns on either side of the narrowest room.
    void add_ground_beyond() {
        constexpr int aside = 3;
        const int rows = static_cast<int>(file_.map.size()),
                  columns = static_cast<int>(file_.map[0].size());
        for (int row = -1; row <= rows; ++row)
            for (int column = -aside; column < columns + aside; ++column) {
                const int x = std::clamp(column, 0, columns - 1), y = std::clamp(row, 0, rows - 1);
                if (((x != column || y != row) && file_.cell(x, y) == '#') ||
                    (file_.lid && row < 0))
                    add("obj_wall_2", column * cell_size, row * cell_size, 0, 0);
            }
    }

    // Where the ground bends round a free cell, its edge runs through the block inside the bend.
    void add_inside_corners(int column, int row) {
        auto wall = [&](int dx, int dy) {  // that stays, as in obj_wall
            const char it = file_.cell(column + dx, row + dy);
            return it == '#' || it == 'O';
        };
        const struct {
            const char* kind;
            int dx, dy;
        } corners[] = {
            {"obj_ict1", -1, -1}, {"obj_ict2", 1, -1}, {"obj_ict3", -1, 1}, {"obj_ict4", 1, 1}};
        for (const auto& it : corners)
            if (wall(it.dx, 0) && wall(0, it.dy) && !wall(it.dx, it.dy))
                add(it.kind, column * cell_size, row * cell_size, 0, 0);
    }

    // At the top a wall block would show an underside, although the ground goes on below it.
    bool inside_top_row(int column, int row) const {
        return row == 0 && file_.cell(column - 1, 0) == '#' && file_.cell(column + 1, 0) == '#' &&
               file_.cell(column, 1) == '#';
    }

    bool enclosed(int column, int row) const {
        for (int y = row - 1; y <= row + 1; ++y)
            for (int x = column - 1; x <= column + 1; ++x)
                if (file_.cell(x, y) != '#') return false;
        return true;
    }

    void add_back_wall(double column, double row, int line) {
        back_walls_.try_emplace({row, column}, line);
        const Point room = file_.size();
        if (Box{0, 0, room.x, room.y}.contains({column * cell_size, row * cell_size})) {
            char& cell = plan_[static_cast<std::size_t>(row)][static_cast<std::size_t>(column)];
            if (!hides_back_wall(cell)) cell = ':';
        }
    }

    void add_thing(const RoomFile::Thing& thing) {
        if (thing.kind == "back") return add_back_walls(thing);
        if (thing.kind == "view") return add_view_bounds(thing);
        if (thing.kind == "door") return add_door(thing);
        if (thing.kind == "landmark") return add_landmark(thing);
        if (thing.kind == "obj_warpanywhere" || thing.kind == "obj_storedoor" ||
            thing.kind == "obj_landmark")
            throw ParseError{thing.line, 1, "begin this line with \"door\" or \"landmark\""};
        std::vector<Fields::Value> values;
        for (const RoomFile::Field& field : thing.fields)
            values.push_back({field.name, parse_number(field.value, thing.line, field.column)});
        add(thing.kind, thing.x, thing.y, thing.y + feet_below, thing.line, std::move(values));
    }

    void add_back_walls(const RoomFile::Thing& wall) {
        const Point cells = size_of(wall);
        if (cells.x * cell_size > file_.size().x || cells.y * cell_size > file_.size().y)
            throw ParseError{wall.line, wall.fields[0].column,
                             "this back wall is larger than its room"};
        for (int row = 0; row < cells.y; ++row)
            for (int column = 0; column < cells.x; ++column)
                add_back_wall(wall.x + column, wall.y + row, wall.line);
    }

    void add_view_bounds(const RoomFile::Thing& bounds) {
        const Point cells = size_of(bounds);
        add("obj_viewhold", bounds.x * cell_size, bounds.y * cell_size, 0, bounds.line,
            {{"width", cells.x * cell_size}, {"height", cells.y * cell_size}});
    }

    void add_landmark(const RoomFile::Thing& landmark) {
        const int picture = landmark_number(*landmark.find("of"));
        if (picture < 0) throw ParseError{landmark.line, 1, "there is no such landmark"};
        std::vector<Fields::Value> values{{"picture", static_cast<double>(picture)}};
        for (const char* moves : {"turns", "swings"})
            if (const std::string* angle = landmark.find(moves))
                values.push_back({moves, parse_number(*angle, landmark.line, 1)});
        if (const std::string* over = landmark.find("over")) {
            const bool wall = *over == "wall";
            if (!wall && *over != "ground")
                throw ParseError{landmark.line, 1, "a landmark takes over=wall or over=ground"};
            values.push_back({"depth", (wall ? depths::back_wall : depths::ground) - 2});
            if (wall) keep_bare(all_sprites[static_cast<std::size_t>(picture)]->box, landmark);
        }
        add("obj_landmark", landmark.x * cell_size, landmark.y * cell_size, 0, landmark.line,
            std::move(values));
    }

    // Keeps lamps and windows off the cells that a picture covers.
    void keep_bare(const Box& picture, const RoomFile::Thing& at) {
        for (std::size_t row = 0; row < plan_.size(); ++row)
            for (std::size_t column = 0; column < plan_[row].size(); ++column)
                if (picture.contains({(static_cast<double>(column) + 0.5 - at.x) * cell_size,
                                      (static_cast<double>(row) + 0.5 - at.y) * cell_size}) &&
                    !find_letter(plan_[row][column]))
                    plan_[row][column] = '=';
    }

    void add_door(const RoomFile::Thing& door) {
        const std::optional<Landing> landing = landing_of(file_, door);
        if (!landing)
            throw ParseError{door.line, 1,
                             *door.find("to") + " has no " +
                                 (*door.find("land") == "start" ? "start" : "door back to here")};
        std::vector<Fields::Value> values{
            {"warproom", static_cast<double>(landing->room)},
            {"warpx", landing->at.x},
            {"warpy", landing->at.y},
            {"lastroom", static_cast<double>(file_.number)},
            {"nextroom", static_cast<double>(landing->room)},
            {"allowtransition", static_cast<double>(landing->banner)}};
        const bool to_store = landing->room == rm_dadoza;
        if (to_store) values.push_back({"backx", beside_door(file_, {door.x, door.y}).x});
        add(to_store ? "obj_storedoor" : "obj_warpanywhere", door.x, door.y, 0, door.line,
            std::move(values));
    }

    // In cells.
    static Point size_of(const RoomFile::Thing& thing) {
        constexpr int before_value = std::string_view("size=").size();
        return parse_point({*thing.find("size"), thing.fields[0].column + before_value}, thing.line,
                           'x');
    }

    static void check_fields(const std::string& kind, const Sample& known,
                             std::vector<Fields::Value> values, int line) {
        Fields fields(values);
        known.make()->fields(fields);
        for (const Fields::Value& it : values)
            if (!it.taken) throw ParseError{line, 1, kind + " has no field \"" + it.name + '"'};
    }

    const RoomFile& file_;
    std::vector<std::string> plan_ = file_.map;  // with its back walls marked
    // Their lines, by row and column. Each tile reaches half a pixel over the next: in this order
    // that one then covers it, or a light line would cross its shadow.
    std::map<std::pair<double, double>, int> back_walls_;
    Room room_;
};

}  // namespace

Room build_room(const RoomFile& file) { return Builder(file).build(); }
