#include "game/hud/touch_buttons.h"

#include "game/depths.h"
#include "game/enemies/bosses/boss.h"
#include "game/enemies/shots/enemy_shot.h"
#include "game/player/contact.h"
#include "game/player/obj_player.h"
#include "game/state/state.h"
#include "sprites/hud.h"

// One row, 9 px clear of the screen's edge and below the floor that the view rests on: enemies
// come along that floor.
constexpr Point left_place{36, 30}, right_place{88, 30};
constexpr Point jump_place{-36, 30}, shoot_place{-82, 28}, sword_place{-126, 28};

constexpr double thumb = 4;          // px that it covers around the reported point
constexpr int double_tap = 12;       // frames from the first press to the second
constexpr double swipe = 12;         // px ahead of the trail
constexpr double trail_speed = 0.1;  // of the way to the thumb, each frame
constexpr int jump_buffer_frames = 5;
constexpr int shot_buffer_frames = 6;  // between two shots of an automatic gun
constexpr double covering_alpha = 0.4;
constexpr double fading = 0.1;  // alpha per frame

TouchButton::TouchButton(const Sprite& picture, Point place, Key key) : place_(place), key_(key) {
    sprite = &picture;
    depth = depths::button;
}

// A wide screen has room for them beside the view.
Point TouchButton::place() const {
    const Point size = world->view().size;
    const Sides& sides = world->sides;
    return {place_.x < 0 ? size.x + place_.x + sides.right : place_.x - sides.left,
            place_.y < 0 ? -place_.y : size.y - place_.y};
}

// A button's box is larger than its picture, and a thumb between two buttons presses both.
bool TouchButton::is_under(const Finger& finger) const {
    const Point middle = place(), at = finger.on_screen;
    return sprite->box.moved(middle.x, middle.y)
        .overlaps({at.x - thumb, at.y - thumb, at.x + thumb, at.y + thumb});
}

bool TouchButton::is_pressed() const {
    for (const Finger& it : world->input.fingers)
        if (it.pressed && is_under(it)) return true;
    return std::ranges::count(world->input.pressed(), key_);
}

bool TouchButton::was_beside(std::size_t finger) const {
    return !world->input.fingers[finger].pressed && beside_[finger] == world->now - 1;
}

// A finger that slides over counts only once it reaches the picture, so that a thumb trembling on
// its button doesn't press the next. From then on it counts until it has left the whole box.
bool TouchButton::has_on_it(std::size_t finger) const {
    const Finger& it = world->input.fingers[finger];
    const Point middle = place(), at = it.on_screen;
    return it.down && is_under(it) &&
           (!was_beside(finger) ||
            std::hypot(at.x - middle.x, at.y - middle.y) < sprite->size.x / 2);
}

bool TouchButton::is_reached() const {
    for (std::size_t i = 0; i < beside_.size(); ++i)
        if (was_beside(i) && has_on_it(i)) return true;
    return is_pressed();
}

bool TouchButton::is_held() const {
    for (const Finger& it : world->input.fingers)
        if (it.down && is_under(it)) return true;
    return world->input.held(key_) || is_pressed();
}

bool TouchButton::covers(const Box& body) const {
    const double behind = x + world->sideways_shift();
    return body.gap({behind, y, behind, y}) < sprite->size.x / 2;
}

void TouchButton::before_draw() {
    for (std::size_t i = 0; i < beside_.size(); ++i)
        if (world->input.fingers[i].down && !has_on_it(i)) beside_[i] = world->now;
    if (!is_shown()) return;
    const View& view = world->view();
    x = view.x + place().x;
    y = view.y + place().y;
    frame = 2 * form + is_held();
    const auto* boss = first<Boss>();
    bool in_the_way = boss && covers(boss->health_bar());
    each_touching<AnyOf<obj_player, HurtsOnTouch, EnemyShot>>(
        world->sideways_shift(), 0,
        [&](const Instance& it) { in_the_way = in_the_way || covers(it.box()); });
    alpha += std::clamp((in_the_way ? covering_alpha : 1) - alpha, -fading, fading);
}

void TouchButton::draw() const {
    if (is_shown()) draw_self();
}

MoveButton::MoveButton(const Sprite& picture, Point place, Key key, int side)
    : TouchButton(picture, place, key), side_(side) {}

void MoveButton::act(obj_player& hero) {
    const bool was_pressed = pressed;
    pressed = is_held();
    const bool shift = std::ranges::count(world->input.pressed(), Key::shift);
    if (swiped_up() || (shift && hero.facing == side_)) hero.roll(side_);
    if (is_pressed()) {
        if (world->now - last_press_ <= double_tap) hero.dash(side_);
        last_press_ = world->now;
    }
    if (!pressed) return;
    if (!was_pressed) hero.facing = side_;
    hero.walk(side_);
}

// The trail lags far behind only if the thumb is quick.
bool MoveButton::swiped_up() {
    const Finger* thumb = nullptr;
    for (const Finger& it : world->input.fingers)
        if (it.down && is_under(it)) thumb = &it;
    if (!thumb) return false;
    const Point at = thumb->on_screen;
    if (std::exchange(last_touch_, world->now) < world->now - 1) trail_ = at;  // it has just landed
    const double up = trail_.y - at.y, sideways = std::abs(trail_.x - at.x);
    if (up > swipe && up > 2 * sideways) {
        trail_ = at;
        return true;
    }
    trail_.x += (at.x - trail_.x) * trail_speed;
    trail_.y += (at.y - trail_.y) * trail_speed;
    return false;
}

obj_leftbutton::obj_leftbutton() : MoveButton(spr_leftbutton, left_place, Key::left, left) {}
obj_rightbutton::obj_rightbutton() : MoveButton(spr_rightbutton, right_place, Key::right, right) {}

obj_jumpbutton::obj_jumpbutton() : TouchButton(spr_jumpbutton, jump_place, Key::space) {}

void obj_jumpbutton::act(obj_player& hero) {
    if (is_reached()) jump_buffer_ = jump_buffer_frames;
    if (jump_buffer_ > 0) jump_buffer_ = hero.jump() ? 0 : jump_buffer_ - 1;
}

bool GunButton::is_shown() const { return state.beramode != 1; }

obj_shootbutton::obj_shootbutton() : GunButton(spr_shootbutton, shoot_place, Key::z) {}

void obj_shootbutton::act(obj_player& hero) {
    const bool is_automatic = state.assaultrifle == 1 || state.flamethrower == 1;
    const bool tapped = is_reached();
    if (tapped) hero.shot_buffer = shot_buffer_frames;
    if (is_automatic ? is_held() || hero.shot_buffer > 0 : tapped) hero.shoot();
    if (hero.shot_buffer > 0) --hero.shot_buffer;
}

obj_swordbutton::obj_swordbutton() : TouchButton(spr_swordbutton, sword_place, Key::x) {}

void obj_swordbutton::act(obj_player& hero) {
    if (is_reached()) hero.strike();
}

// Vodo's claw button is where the thumb is used to finding the gun.
void obj_swordbutton::before_draw() {
    form = state.beramode == 1;
    place_ = form ? shoot_place : sword_place;
    TouchButton::before_draw();
}
