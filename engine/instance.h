#pragma once
#include "engine/display.h"
#include "engine/input.h"

#include <array>
#include <cstddef>
#include <memory_resource>
#include <vector>

class World;
class Fields;
struct Kind;
struct View;

// Anything in a room. A kind of object derives from it, overrides the events it uses and is a
// parent to the kinds that derive from it: asking for Enemy finds every enemy.
struct Instance {
    // Its events, in order. Constructors only set values; anything that looks for other instances
    // or creates them belongs in created(), which runs once the whole room is in place.
    virtual void created() {}
    virtual void fields(Fields&) {}  // names what a room file may set
    virtual void game_started() {}
    virtual void room_started() {}
    virtual void alarm(int /*which*/) {}
    virtual void tapped() {}           // a finger left the screen over the picture's box,
    virtual void tapped_anywhere() {}  // or anywhere
    virtual void key_pressed(Key) {}
    virtual void step() {}
    virtual void place_view(View&, bool arrived);  // places a view that follows this instance
    virtual void before_draw() {}                  // once everything has moved
    virtual void draw() const { draw_self(); }     // paints, and changes nothing
    virtual void animation_ended() {}
    virtual void left_behind() { sleep(); }
    virtual void removed() {}
    virtual void room_ended() {}
    virtual ~Instance() = default;

    double x = 0, y = 0;
    double hspeed = 0, vspeed = 0, gravity = 0, friction = 0;
    const Sprite* sprite = nullptr;
    const Sprite* mask = nullptr;  // collides in place of the sprite
    double frame = 0, animation_speed = 1;
    double xscale = 1, yscale = 1, angle = 0, alpha = 1, depth = 0;
    int tint = white;
    // Scenery never moves, looks the same from the room's start on, and uses none of the events
    // from alarm to before_draw: it costs nothing until something comes near.
    bool scenery = false;
    bool persistent = false;      // is carried over into the next room
    bool placed_by_feet = false;  // room files place it by the floor under its feet
    double sleeps_beyond = 0;  // px; any further away, and the game calls left_behind(). 0: never

    World* world = nullptr;
    int id = 0;  // rises with every instance, so that the lower one is the older

    void remove();
    void sleep();
    void wake();
    bool awake() const { return state_ == State::awake; }
    bool gone() const { return state_ == State::gone; }

    // A kind numbers its alarms from 0, as many as it needs; the lower one fires first.
    void set_alarm(int which, int frames);  // 0 cancels it
    int alarm_left(int which) const;        // 0 if it is not running

    // The same velocity as hspeed and vspeed. A negative speed flies backwards.
    void launch(double direction, double speed);
    double direction() const;
    double speed() const;
    void set_direction(double direction) { launch(direction, speed()); }
    void set_speed(double speed) { launch(direction(), speed); }

    // Its collision box; if that is rotated, the axis-aligned box around it.
    Box box(double dx = 0, double dy = 0) const;
    bool covers(Point) const;
    bool crossed_by(Point from, Point to) const;

    void draw_self() const;
    void draw_silhouette(int colour) const;
    virtual Look look() const { return {xscale, yscale, angle, alpha, tint}; }
    void draw_sprite(const Sprite&, double frame, Point at, const Look& = {}) const;
    void draw_part(const Sprite&, double frame, const Box& part, Point at, const Look& = {}) const;
    void draw_text(const Font&, std::string_view, Point at, const Look& = {}) const;
    void draw_box(const Box&, int colour, double alpha = 1) const;
    void draw_outline(const Box&, int colour, double alpha = 1) const;
    // A bar that is full at 100 and fills from the first corner's side to the second's.
    struct BarColours {
        int back, empty, full;
    };
    void draw_bar(Point corner, Point opposite, double percent, const BarColours&) const;

    // What `paint` draws gets this depth instead of the instance's own.
    template <class Paint> void draw_at_depth(double its, Paint paint) const;

    template <class T> T& create(double x, double y) const;

    // Finding others; sleeping ones are never found. T is a kind, a parent, or AnyOf<kinds>. If
    // several fit, the answer is the oldest; if none does, it is null.
    template <class T> auto first() const;  // this and the next two may find the asker, too
    template <class T> int count() const;
    template <class T, class Do> void each(Do) const;
    template <class T> auto touching(double dx = 0, double dy = 0) const;
    template <class T> auto at(Point) const;
    template <class T> auto between(Point from, Point to) const;
    template <class T> auto nearest() const;
    template <class T> double gap() const;  // between our boxes; infinite if there is no T
    // The list is complete before the first call, so `act` may move them, or ask again.
    template <class T, class Do> void each_touching(Do act) const { each_touching<T>(0, 0, act); }
    template <class T, class Do> void each_touching(double dx, double dy, Do) const;

    template <class T> void remove_all() const;
    template <class T> void wake_all() const;
    void wake_everything() const;
    void wake_within(const Box&) const;

    // Bounces off a Solid that its next move would run into, or that its last one ended in.
    template <class Solid> void bounce();

    static void* operator new(std::size_t);
    static void operator delete(void*, std::size_t);

private:
    friend class World;
    friend class Group;
    friend class ActorGrid;
    enum class State : char { awake, asleep, gone };
    static std::pmr::memory_resource* memory();
    // All instances that the engine hands out go through this, as they may be moved: see ActorGrid.
    static Instance* release_from_grids(Instance* it) {
        if (it && it->in_actor_grid_) it->leave_actor_grids();
        return it;
    }
    void leave_actor_grids();
    void vanish();  // remove() without the event
    void run_due_alarms();
    void move();
    void animate();
    bool is_axis_aligned() const;
    const Box& shape() const;  // unscaled, from the origin; a point if it has no picture
    RotatedBox rotated_box(double dx = 0, double dy = 0) const;
    bool beside(const Box&) const;
    bool meets(const Box& mine, double dx, double dy, const Instance& other) const;
    bool overlaps(const Box& mine, double dx, double dy, const Instance& other) const {
        return !other.beside(mine) && meets(mine, dx, dy, other);
    }
    Drawing drawing(Drawing::What, Point at, const Look&) const;

    Kind* kind_ = nullptr;
    State state_ = State::awake;
    bool leaving_ = false;
    bool in_actor_grid_ = false;  // or it was in an earlier phase
    bool drawn_ = false;          // in the last frame, even if invisible
    int met_ = 0;                 // the last query that met it
    int joined_ = 0;    // the phase in which it came or woke; it takes part from the next one on
    int next_due_ = 0;  // no alarm fires before this frame; 0 for none at all
    std::pmr::vector<int> due_{memory()};  // the frame in which each alarm fires, 0 for none
    Point moved_;                          // by the latest motion
    Point launched_;                       // the velocity that launched_direction_ belongs to
    double launched_direction_ = 0;
};

inline const Box& Instance::shape() const {
    static constexpr Box point;
    return mask ? mask->box : sprite ? sprite->box : point;
}

// A quick check that settles most cases: true if it certainly lies left or right of the area.
inline bool Instance::beside(const Box& area) const {
    if (angle != 0) return false;
    const double a = x + shape().left * xscale, b = x + shape().right * xscale;
    return std::max(a, b) <= area.left || std::min(a, b) >= area.right;
}

// Remembers an instance from one event to another. Never keep a plain pointer: the instance may be
// gone by then, and the engine has to know which ones can be moved.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(T& it) : world_(it.world), id_(it.id) {}
    T* get() const;  // even if asleep; null once it is gone
    explicit operator bool() const { return get() != nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }

private:
    World* world_ = nullptr;
    int id_ = 0;
};
