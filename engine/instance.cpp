#include "engine/instance.h"

#include "engine/world.h"

#include <bitset>
#include <stdexcept>

constexpr std::size_t max_alarms = 64, usual_alarms = 12;

// Shots and sparks come and go all the time; their memory is reused instead of freed.
std::pmr::memory_resource* Instance::memory() {
    static std::pmr::unsynchronized_pool_resource pool;
    return &pool;
}
void* Instance::operator new(std::size_t size) { return memory()->allocate(size); }
void Instance::operator delete(void* at, std::size_t size) { memory()->deallocate(at, size); }

void Instance::remove() {
    if (leaving_ || gone()) return;
    leaving_ = true;
    removed();
    vanish();
}

void Instance::leave_actor_grids() {
    in_actor_grid_ = false;
    for (Group* group : kind_->groups)
        if (group->actor_grid.is_built()) group->actor_grid.take_out(*this);
}

void Instance::vanish() {
    state_ = State::gone;
    world->any_removed_ = true;
    if (scenery) world->scenery_removed_ = true;
    for (Group* group : kind_->groups) group->note_gone(*this);
}

// While an instance sleeps, due_ holds how many alarm phases each alarm has left, not its frame.
void Instance::sleep() {
    if (!awake()) return;
    state_ = State::asleep;
    drawn_ = false;
    for (int& due : due_)
        if (due) due = std::max(1, due - world->now);
}

void Instance::wake() {
    if (state_ != State::asleep) return;
    state_ = State::awake;
    joined_ = world->phase_;
    next_due_ = world->now + 1;
    for (int& due : due_)
        if (due) due += world->now;
}

void Instance::set_alarm(int which, int frames) {
    const auto needed = static_cast<std::size_t>(which) + 1;
    if (which < 0 || needed > max_alarms) throw std::out_of_range("no such alarm");
    if (due_.size() < needed) due_.resize(std::max(needed, usual_alarms));
    if (frames <= 0) {
        due_[which] = 0;
        return;
    }
    due_[which] = frames + (awake() ? world->now : 0);
    if (!next_due_ || due_[which] < next_due_) next_due_ = due_[which];
}

int Instance::alarm_left(int which) const {
    if (static_cast<std::size_t>(which) >= due_.size() || !due_[which]) return 0;
    return due_[which] - (awake() ? world->now : 0);
}

void Instance::run_due_alarms() {
    if (!next_due_ || next_due_ > world->now) return;
    std::bitset<max_alarms> due;
    const int alarms = static_cast<int>(due_.size());
    for (int i = 0; i < alarms; ++i) due[i] = due_[i] && due_[i] <= world->now;
    for (int i = 0; i < alarms; ++i) {
        if (!due[i] || !due_[i] || !awake()) continue;
        if (due_[i] <= world->now)
            due_[i] = 0;  // otherwise an earlier alarm in this frame re-armed it
        alarm(i);
    }
    if (!awake()) return;
    next_due_ = 0;
    for (const int at : due_)
        if (at && (!next_due_ || at < next_due_)) next_due_ = at;
}

void Instance::launch(double direction, double speed) {
    hspeed = speed * std::cos(direction * degree);
    vspeed = -speed * std::sin(direction * degree);
    launched_ = {hspeed, vspeed};
    launched_direction_ = direction;
}

double Instance::direction() const {
    // From hspeed and vspeed alone, left looks like right in reverse, and rest has no direction.
    if ((hspeed == launched_.x && vspeed == launched_.y) || (hspeed == 0 && vspeed == 0))
        return launched_direction_;
    const double heading = std::atan2(-vspeed, hspeed) / degree;
    return heading < 0 ? heading + 360 : heading;
}

double Instance::speed() const {
    const double heading = direction() * degree;
    return hspeed * std::cos(heading) - vspeed * std::sin(heading);
}

void Instance::move() {
    if (friction != 0 && (hspeed != 0 || vspeed != 0)) {
        const double before = speed();
        launch(direction(), std::copysign(std::max(0.0, std::abs(before) - friction), before));
    }
    vspeed += gravity;
    x += hspeed;
    y += vspeed;
    moved_ = {hspeed, vspeed};
}

void Instance::animate() {
    if (!sprite) return;
    frame += animation_speed * sprite->speed;
    if (frame < sprite->frames - tolerance) return;
    const double rounds = std::floor((frame + tolerance) / sprite->frames);
    frame = std::max(0.0, frame - rounds * sprite->frames);
    animation_ended();
}

bool Instance::is_axis_aligned() const { return angle == 0 || std::fmod(angle, 90) == 0; }

Box Instance::box(double dx, double dy) const {
    Box box{shape().left * xscale, shape().top * yscale, shape().right * xscale,
            shape().bottom * yscale};
    if (xscale < 0) std::swap(box.left, box.right);
    if (yscale < 0) std::swap(box.top, box.bottom);
    if (angle != 0) {  // the axis-aligned box around the rotated one
        const double c = std::cos(angle * degree), s = std::sin(angle * degree);
        const double cx = (box.left + box.right) / 2, cy = (box.top + box.bottom) / 2;
        const double w = (box.right - box.left) / 2, h = (box.bottom - box.top) / 2;
        const double mx = cx * c + cy * s, my = cy * c - cx * s;
        const double rx = w * std::abs(c) + h * std::abs(s), ry = w * std::abs(s) + h * std::abs(c);
        box = {mx - rx, my - ry, mx + rx, my + ry};
    }
    return box.moved(x + dx, y + dy);
}

RotatedBox Instance::rotated_box(double dx, double dy) const {
    RotatedBox rotated;
    rotated.cosine = std::cos(angle * degree), rotated.sine = std::sin(angle * degree);
    const Box& box = shape();
    const double cx = (box.left + box.right) / 2 * xscale, cy = (box.top + box.bottom) / 2 * yscale;
    rotated.centre = {x + dx + cx * rotated.cosine + cy * rotated.sine,
                      y + dy + cy * rotated.cosine - cx * rotated.sine};
    rotated.half = {(box.right - box.left) / 2 * std::abs(xscale),
                    (box.bottom - box.top) / 2 * std::abs(yscale)};
    return rotated;
}

bool Instance::meets(const Box& mine, double dx, double dy, const Instance& other) const {
    if (!mine.overlaps(other.box())) return false;
    return (is_axis_aligned() && other.is_axis_aligned()) ||
           rotated_box(dx, dy).overlaps(other.rotated_box());
}

bool Instance::covers(Point at) const {
    return box().contains(at) && (is_axis_aligned() || rotated_box().contains(at));
}

bool Instance::crossed_by(Point from, Point to) const {
    return box().crossed_by(from, to) && (is_axis_aligned() || rotated_box().crossed_by(from, to));
}

void Instance::wake_everything() const { world->wake_all(); }
void Instance::wake_within(const Box& area) const { world->wake_within(area); }

Drawing Instance::drawing(Drawing::What what, Point at, const Look& look) const {
    return {.depth = depth, .id = id, .what = what, .x = at.x, .y = at.y, .look = look};
}

// A picture's frame number wraps, wherever it comes from.
static int wrapped(const Sprite& sprite, double frame) {
    const int number = static_cast<int>(std::floor(frame + tolerance)) % sprite.frames;
    return number < 0 ? number + sprite.frames : number;
}

void Instance::place_view(View& view, bool arrived) {
    if (arrived)
        view.jump_to({x, y}, world->room.size);
    else
        view.follow({x, y}, world->room.size);
}

void Instance::draw_self() const {
    if (sprite) draw_sprite(*sprite, frame, {x, y}, look());
}

void Instance::draw_silhouette(int colour) const {
    Look tinted = look();
    tinted.tint = colour;
    tinted.silhouette = true;
    if (sprite) draw_sprite(*sprite, frame, {x, y}, tinted);
}

void Instance::draw_sprite(const Sprite& shown, double frame, Point at, const Look& look) const {
    draw_part(shown, frame, {0, 0, shown.size.x, shown.size.y}, at, look);
}

void Instance::draw_part(const Sprite& shown, double frame, const Box& part, Point at,
                         const Look& look) const {
    Drawing it = drawing(look.silhouette ? Drawing::silhouette : Drawing::picture, at, look);
    it.sprite = &shown;
    it.frame = wrapped(shown, frame);
    it.part = part;
    world->display.add(it);
}

void Instance::draw_text(const Font& font, std::string_view text, Point at,
                         const Look& look) const {
    Drawing it = drawing(Drawing::text, at, look);
    it.font = &font;
    world->display.add_text(it, text);
}

void Instance::draw_box(const Box& box, int colour, double alpha) const {
    Drawing it = drawing(Drawing::filled_box, {}, {.alpha = alpha, .tint = colour});
    it.part = box;
    world->display.add(it);
}

void Instance::draw_outline(const Box& box, int colour, double alpha) const {
    Drawing it = drawing(Drawing::outlined_box, {}, {.alpha = alpha, .tint = colour});
    it.part = box;
    world->display.add(it);
}

void Instance::draw_bar(Point corner, Point opposite, double percent,
                        const BarColours& colours) const {
    auto box = [&](double until) {
        return Box{std::min(corner.x, until), std::min(corner.y, opposite.y),
                   std::max(corner.x, until), std::max(corner.y, opposite.y)};
    };
    const double part = std::clamp(percent / 100, 0.0, 1.0);
    draw_box(box(opposite.x), colours.back);
    if (part > 0)
        draw_box(box(corner.x + (opposite.x - corner.x) * part),
                 blend(colours.empty, colours.full, part));
}
