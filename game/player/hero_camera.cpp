#include "game/player/hero_camera.h"

#include "game/enemies/bosses/boss.h"
#include "game/level/rooms/obj_viewhold.h"
#include "game/level/scenery/solids.h"
#include "game/player/moves.h"
#include "game/player/obj_player.h"

namespace {

// Sideways. While she runs the view trails by 16 px, which leaves it 48 ahead.
constexpr double look_ahead = 64;
constexpr double look_ahead_easing = 0.06;  // of the remaining distance, each frame
constexpr double max_look_ahead_speed = 2;  // px a frame
constexpr int turn_delay = 56;  // px that she runs, or frames that she stands, before it turns

// Up and down. Her floor is well above the buttons, so a single jump moves the view only a little.
constexpr double below_floor = 96, shortest_view = 250;  // taller ones add a third of the excess
constexpr double max_look_down = 72;                     // before she drops
// Where it looks for the floor ahead of her, which may also be higher.
constexpr double probe_from = 80, probe_to = 208, probe_step = 32, probe_above = 100;
constexpr double falls_for_good = 6;  // px a frame: until then another jump is likely
constexpr int predicted_frames = 30;  // of a fall

// How near the view's edges may come to her origin, and to the box of a boss.
constexpr Box hero_margin{-44, -38, 44, 68}, boss_margin{-40, -40, 40, 54};
constexpr Box fight_margin{-44, -24, 44, 68};  // her leap must not take the view off the boss
constexpr Box min_hero_margin{-16, -6, 16, 36};
constexpr double gives_up_from = 128, gives_up_over = 192;  // px by which a boss is out of reach

constexpr double teleport_distance = 96;  // px in a frame: she was put there, so the view is, too

// How the view moves along one axis.
struct Pace {
    double pull;          // the part of the distance to its goal that it would cover in a frame
    double acceleration;  // px a frame, each frame
};
constexpr Pace sideways{0.2, 1}, calm{0.06, 0.6}, brisk{0.12, 2}, dipping{0.12, 0.8},
    falling{0.22, 2};
constexpr double yielding = 0.3;  // the part of her way to an edge that she may cover in a frame
constexpr double max_push = 5;
constexpr double braking = 0.35;  // of the distance down at most, each frame, or it would bounce

// The places that the view's corner may take along one axis.
struct Span {
    double from, to;

    double nearest(double place) const {
        return from <= to ? std::clamp(place, from, to) : (from + to) / 2;
    }
};
struct Spans {
    Span x, y;

    Point nearest(Point place) const { return {x.nearest(place.x), y.nearest(place.y)}; }
};

Spans showing(const Box& box, const Box& margin, Point size) {
    return {{box.right + margin.right - size.x, box.left + margin.left},
            {box.bottom + margin.bottom - size.y, box.top + margin.top}};
}

Spans showing(const obj_player& hero, const Box& margin, Point size) {
    return showing(Box{hero.x, hero.y, hero.x, hero.y}, margin, size);
}

// A view that is too large for the bounds is centred on them, and their lower edges align.
Spans inside(const Box& bounds, Point size) {
    const double lowest = bounds.bottom - size.y;
    return {{bounds.left, bounds.right - size.x}, {std::min(bounds.top, lowest), lowest}};
}

Spans inside_room(const World& world, Point size) {
    const Point room = world.room.size;
    return inside({0, 0, std::max(room.x, size.x), std::max(room.y, size.y)}, size);
}

// Leans towards a boss no further than it takes to show him, and not at all if he is out of reach.
double lean(double from, Span boss, Span hero) {
    const double wanted = boss.nearest(from), possible = hero.nearest(wanted);
    const double in_vain = (std::abs(wanted - possible) - gives_up_from) / gives_up_over;
    return std::lerp(possible, from, std::clamp(in_vain, 0.0, 1.0));
}

std::optional<Box> boss_to_show(const obj_player& hero) {
    const auto* boss = hero.first<Boss>();
    return boss ? boss->camera_target() : std::nullopt;
}

// The highest floor in the area, or the area's lower edge if there is none.
double floor_within(const obj_player& hero, const Box& area) {
    double floor = area.bottom;
    hero.world->group<AnyOf<Solid, obj_waterfill>>().each_near(area, [&](const Instance& it) {
        const Box piece = it.box();
        if (piece.top > area.top - tolerance && piece.overlaps(area))
            floor = std::min(floor, piece.top);
    });
    return floor;
}

// Where her feet will land if the player keeps holding the same buttons.
Point predict_landing(const obj_player& hero) {
    const Box body = hero.box();
    double dx = 0, feet = body.bottom, speed = std::max(hero.vsp, 1.0);
    for (int frame = 0; frame < predicted_frames; ++frame, speed += hero_gravity) {
        if (!hero.touching<HeroBlocker>(dx + hero.hsp, feet - body.bottom)) dx += hero.hsp;
        const Box path{body.left + dx, feet, body.right + dx, feet + speed};
        feet = floor_within(hero, path);
        if (feet < path.bottom) break;
    }
    return {hero.x + dx, feet};
}

// The floor ahead of her feet, if it is lower. A gap with a floor beyond it doesn't count.
double floor_ahead(const obj_player& hero, Point feet, int side) {
    std::optional<double> floor;
    for (double ahead = probe_from; ahead <= probe_to; ahead += probe_step) {
        const double x = feet.x + side * ahead, top = feet.y - probe_above;
        if (hero.at<Solid>({x, top}) && hero.at<Solid>({x, feet.y - 1})) break;  // a wall
        const Box probe{x - 1, top, x + 1, floor.value_or(feet.y + max_look_down)};
        floor = floor_within(hero, probe);
        // Or the view would rise and fall with every raft that comes and goes.
        hero.each<obj_movingplat>([&](const obj_movingplat& raft) {
            Box lane = raft.box();
            lane.left += raft.leftclamp - raft.x;
            lane.right += raft.rightclamp - raft.x;
            if (lane.top > top - tolerance && lane.overlaps(probe))
                floor = std::min(*floor, lane.top);
        });
    }
    return std::max(feet.y, floor.value_or(feet.y));
}

// A critically damped spring, which keeps pace with her when she nears the view's edges.
double next_speed(double place, double speed, double goal, Pace pace, Span hero, double moved) {
    const double sprung = speed + ((goal - place) * pace.pull - speed) * 4 * pace.pull;
    const double wanted = std::clamp(sprung, std::min(speed, 0.0) - pace.acceleration,
                                     std::max(speed, 0.0) + pace.acceleration);
    const Span allowed{moved + (hero.from - moved - place) * yielding,
                       moved + (hero.to - moved - place) * yielding};
    const double push = std::max(max_push, std::abs(wanted - speed));
    return std::clamp(allowed.nearest(wanted), speed - push, speed + push);
}

}  // namespace

void HeroCamera::snap_to(const obj_player& hero) {
    viewports_.clear();
    last_ = {hero.x, hero.y};
    side_ = hero.facing;
    turned_ = 0;
    ahead_ = boss_to_show(hero) ? 0 : look_ahead * side_;
    const Point feet = predict_landing(hero);
    stood_ = feet.y;
    climbed_ = false;
    rest_on(hero, feet, climbed_);
}

void HeroCamera::follow(const obj_player& hero) {
    const Point moved{hero.x - last_.x, hero.y - last_.y};
    if (std::hypot(moved.x, moved.y) > teleport_distance + std::abs(hero.vsp)) return snap_to(hero);
    last_ = {hero.x, hero.y};
    choose_side(hero);
    choose_floor(hero);

    const bool fights = boss_to_show(hero).has_value(), falls = !hero.grounded && hero.vsp > 0;
    Pace vertical = fights ? brisk : calm;
    // Until she is below her last floor another jump may come, and a fast view would have to turn.
    if (falls && floor_ > stood_) vertical = hero.box().bottom > stood_ ? falling : dipping;
    for (auto& [size, corner, speed] : viewports_) {
        const Point to = goal(hero, size);
        const Spans her = showing(hero, fights ? fight_margin : hero_margin, size),
                    room = inside_room(*hero.world, size);
        speed = {next_speed(corner.x, speed.x, to.x, sideways, her.x, moved.x),
                 next_speed(corner.y, speed.y, to.y, vertical, her.y, moved.y)};
        if (to.y > corner.y) speed.y = std::min(speed.y, (to.y - corner.y) * braking);
        const Point next = room.nearest(
            showing(hero, min_hero_margin, size).nearest({corner.x + speed.x, corner.y + speed.y}));
        speed = {next.x - corner.x, next.y - corner.y};
        corner = next;
    }
}

void HeroCamera::aim(View& view, const obj_player& hero) {
    auto viewport = std::ranges::find_if(viewports_, [&](const Viewport& it) {
        return it.size.x == view.size.x && it.size.y == view.size.y;
    });
    if (viewport == viewports_.end())
        viewport = viewports_.insert(viewport, {view.size, goal(hero, view.size), {}});
    view.x = viewport->corner.x;
    view.y = viewport->corner.y;
}

// The view does not turn when she only turns round for a shot, or steps back.
void HeroCamera::choose_side(const obj_player& hero) {
    const double run = hero.hsp * hero.facing;
    turned_ = hero.facing == side_ ? 0 : turned_ + static_cast<int>(std::max(1.0, run));
    if (turned_ >= turn_delay) side_ = hero.facing;
    const double wanted = boss_to_show(hero) ? 0 : look_ahead * side_;
    ahead_ += std::clamp((wanted - ahead_) * look_ahead_easing, -max_look_ahead_speed,
                         max_look_ahead_speed);
}

void HeroCamera::choose_floor(const obj_player& hero) {
    const Point feet{hero.x, hero.box().bottom};
    if (hero.grounded || hero.held) {
        if (!equal(feet.y, stood_)) climbed_ = feet.y < stood_;
        stood_ = feet.y;
        rest_on(hero, feet, climbed_);
    } else if (hero.vsp > 0) {
        const Point next = predict_landing(hero);
        if (next.y < stood_ || feet.y > stood_ || hero.vsp >= falls_for_good)
            rest_on(hero, next, equal(next.y, stood_) ? climbed_ : next.y < stood_);
    }
}

// While she climbs, the player needs to see the next plank, and in a fight the boss.
void HeroCamera::rest_on(const obj_player& hero, Point feet, bool climbs) {
    const bool on_ground = hero.touching<obj_wall>(feet.x - hero.x, feet.y + 1 - hero.box().bottom);
    const bool looks_for_a_drop = (on_ground || !climbs) && !boss_to_show(hero);
    floor_ = looks_for_a_drop ? floor_ahead(hero, feet, side_) : feet.y;
}

Point HeroCamera::goal(const obj_player& hero, Point size) const {
    const double below = below_floor + std::max(0.0, size.y - shortest_view) / 3;
    Point corner{hero.x + ahead_ - size.x / 2, floor_ + below - size.y};
    const std::optional<Box> body = boss_to_show(hero);
    const Spans her = showing(hero, body && !hero.grounded ? fight_margin : hero_margin, size);
    if (body) {
        const Spans boss = showing(*body, boss_margin, size);
        corner = {lean(corner.x, boss.x, her.x), lean(corner.y, boss.y, her.y)};
    }
    hero.each<obj_viewhold>([&](const obj_viewhold& it) {
        if (it.bounds().contains({hero.x, hero.y}))
            corner = inside(it.bounds(), size).nearest(corner);
    });
    // In a fall it aims at her landing, however far below, or it would trail behind her.
    const bool falls = !viewports_.empty() && !hero.grounded && hero.vsp > 0;
    corner = {her.x.nearest(corner.x),
              falls ? std::max(corner.y, her.y.from) : her.y.nearest(corner.y)};
    return inside_room(*hero.world, size).nearest(corner);
}
