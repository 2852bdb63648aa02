#pragma once
#include "engine/display.h"
#include "engine/group.h"
#include "engine/input.h"
#include "engine/instance.h"
#include "engine/particles.h"
#include "engine/random.h"
#include "engine/room.h"
#include "engine/sounds.h"
#include "engine/view.h"

#include <limits>
#include <memory>
#include <optional>
#include <typeindex>
#include <unordered_map>
#include <utility>

// A query type that stands for several kinds without a common parent of their own.
template <class... Kinds> struct AnyOf;

namespace queries {
template <class T> struct Type {
    using Found = T;
    static bool finds(const Instance& it) { return dynamic_cast<const T*>(&it); }
};
template <> struct Type<Instance> {
    using Found = Instance;
    static bool finds(const Instance&) { return true; }
};
template <class... T> struct Type<AnyOf<T...>> {
    using Found = Instance;
    static bool finds(const Instance& it) { return (Type<T>::finds(it) || ...); }
};
// Every type that the program ever asks for is known before main, so a world can sort each new
// instance into its groups at once and a query never searches further than its own group.
inline std::vector<bool (*)(const Instance&)>& all() {
    static std::vector<bool (*)(const Instance&)> types;
    return types;
}
template <class T>
inline const std::size_t number = (all().push_back(Type<T>::finds), all().size() - 1);
}  // namespace queries

template <class T> using Found = typename queries::Type<T>::Found;

// Calls a kind's handler when it touches another kind, once a frame for each touching instance:
//     void Pickup::meet(obj_player&);
//     static const OnCollision<&Pickup::meet> meets_the_hero;
struct CollisionRule {
    bool (*belongs_to)(const Instance&);
    const std::size_t& partners;  // a reference: the type may get its number after this rule
    void (*handler)(Instance& mine, Instance& other);
};
std::vector<CollisionRule>& collision_rules();
template <auto handler> struct OnCollision {
    template <class Mine, class Other> static void add(void (Mine::*)(Other&)) {
        collision_rules().push_back({queries::Type<Mine>::finds, queries::number<Other>,
                                     [](Instance& mine, Instance& other) {
                                         (static_cast<Mine&>(mine).*
                                          handler)(static_cast<Other&>(other));
                                     }});
    }
    OnCollision() { add(handler); }
};

struct Kind {
    std::string name;  // as it is written in the code
    std::vector<Group*> groups;
    std::vector<const CollisionRule*> collision_rules;
};

class World {
public:
    World();

    Room room;
    std::vector<View> views;
    int shown_view = 0;
    Sides sides;  // of a screen that is wider than the view
    DisplayList display;
    Input input;
    Sounds sounds;
    Particles particles;
    Random random;
    int now = 0;  // frames so far

    void run_frame();
    void draw();  // again after run_frame(), for a picture of another view
    void go_to(Room next) { next_room_ = std::move(next); }  // at the end of this phase
    bool is_changing_room() const { return next_room_.has_value(); }
    const View& view() const { return views[shown_view]; }
    View& view() { return views[shown_view]; }
    Point screen_size() const { return {view().size.x + 2 * sides.width, view().size.y}; }
    Box screen_box() const;  // the part of the room that the screen shows: the view, or more
    // How far sideways the room is painted from where the view alone would put it.
    double sideways_shift() const { return screen_box().left + sides.width - view().x; }

    template <class T> T& create(double x, double y) {
        Instance& it = add(std::make_unique<T>(), x, y);
        it.created();
        return static_cast<T&>(it);
    }
    Instance& create(std::string_view kind, double x, double y);

    template <class T> const Group& group() const { return groups_[queries::number<T>]; }
    template <class T> T* first() const { return static_cast<T*>(group<T>().first()); }
    Instance* find(int id) const;  // even if asleep; null once that instance is gone
    const std::string& kind_name(const Instance& it) const { return it.kind_->name; }

    void wake_all();
    void wake_within(const Box&);

private:
    friend struct Instance;
    struct Touching {
        const CollisionRule* rule;
        Instance *mine, *other;
    };

    Instance& add(std::unique_ptr<Instance>, double x, double y);
    void begin_phase();
    template <class Event> void each_actor(Event);
    template <class Do> void each_instance(Do) const;           // oldest first
    void list_touching(const Instance&, Point offset, Group&);  // at the end of listed_
    void find_tapped();
    void run_input();
    void run_collisions();
    void change_room();
    void move_views();
    void run_draw_phase();
    template <class Do> void paint(Do draw_actors);
    void forget_removed();

    std::vector<std::unique_ptr<Instance>> actors_, scenery_;  // oldest first
    Grid pictures_;                                            // of the scenery
    std::vector<Instance*> undrawn_scenery_, visible_scenery_;
    std::vector<Group> groups_;
    std::vector<Group*> groups_with_grid_;  // in this phase
    std::vector<Instance*> listed_;  // the answers to the queries now running, innermost last
    std::unordered_map<std::type_index, Kind> kinds_;
    std::optional<Room> next_room_;
    std::vector<Instance*> tapped_;
    std::array<int, 5> touched_after_{};  // the last phase before each finger came down
    std::vector<Touching> touching_;
    int last_id_ = 0, phase_ = 0, query_ = 0;
    bool new_scenery_ = false, scenery_removed_ = false, any_removed_ = false, started_ = false,
         arrived_ = false;
};

template <class T> T* Ref<T>::get() const {
    return world_ ? static_cast<T*>(world_->find(id_)) : nullptr;
}

template <class T> T& Instance::create(double x, double y) const { return world->create<T>(x, y); }

template <class T> auto Instance::first() const {
    return static_cast<Found<T>*>(world->group<T>().first());
}

template <class T, class Do> void Instance::each(Do act) const {
    world->group<T>().each([&](Instance& it) { act(static_cast<Found<T>&>(it)); });
}

template <class T> int Instance::count() const {
    int total = 0;
    world->group<T>().each_read_only([&](const Instance&) { ++total; });
    return total;
}

template <class T> auto Instance::touching(double dx, double dy) const {
    const Box mine = box(dx, dy);
    return static_cast<Found<T>*>(world->group<T>().oldest(
        this, mine, [&](const Instance& other) { return overlaps(mine, dx, dy, other); }));
}

template <class T> auto Instance::at(Point place) const {
    return static_cast<Found<T>*>(
        world->group<T>().oldest(this, {place.x, place.y, place.x, place.y},
                                 [&](const Instance& other) { return other.covers(place); }));
}

template <class T> auto Instance::between(Point from, Point to) const {
    const Box area{std::min(from.x, to.x), std::min(from.y, to.y), std::max(from.x, to.x),
                   std::max(from.y, to.y)};
    return static_cast<Found<T>*>(world->group<T>().oldest(
        this, area, [&](const Instance& other) { return other.crossed_by(from, to); }));
}

template <class T> auto Instance::nearest() const {
    Instance* found = nullptr;
    double closest = std::numeric_limits<double>::infinity();
    world->group<T>().each_read_only([&](Instance& it) {
        const double distance = std::hypot(it.x - x, it.y - y);
        if (&it != this && distance < closest) closest = distance, found = &it;
    });
    return static_cast<Found<T>*>(release_from_grids(found));
}

template <class T> double Instance::gap() const {
    double closest = std::numeric_limits<double>::infinity();
    const Box mine = box();
    world->group<T>().each_read_only([&](const Instance& it) {
        if (&it != this) closest = std::min(closest, mine.gap(it.box()));
    });
    return closest;
}

template <class T, class Do> void Instance::each_touching(double dx, double dy, Do act) const {
    std::vector<Instance*>& listed = world->listed_;
    const std::size_t from = listed.size();
    world->list_touching(*this, {dx, dy}, world->groups_[queries::number<T>]);
    for (std::size_t i = from, end = listed.size(); i < end; ++i)
        if (listed[i]->awake()) act(static_cast<Found<T>&>(*release_from_grids(listed[i])));
    listed.resize(from);
}

template <class T> void Instance::remove_all() const {
    each<T>([](auto& it) { it.remove(); });
}
template <class T> void Instance::wake_all() const {
    world->group<T>().each_even_asleep([](Instance& it) { it.wake(); });
}

template <class Paint> void Instance::draw_at_depth(double its, Paint paint) const {
    const int before = world->display.size();
    paint();
    world->display.set_depth(before, its);
}

template <class Solid> void Instance::bounce() {
    if (touching<Solid>()) {
        x -= std::exchange(moved_.x, 0);
        y -= std::exchange(moved_.y, 0);
    }
    const bool horizontal = touching<Solid>(hspeed, 0), vertical = touching<Solid>(0, vspeed);
    const bool corner = !horizontal && !vertical && touching<Solid>(hspeed, vspeed);
    if (horizontal || corner) hspeed = -hspeed;
    if (vertical || corner) vspeed = -vspeed;
}
