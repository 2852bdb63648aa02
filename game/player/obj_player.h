#pragma once
#include "engine/world.h"
#include "game/player/hero_camera.h"
#include "game/side.h"

struct Pickup;
struct obj_warpanywhere;

// The player's character: Wren or, in bear mode, Vodo. Her origin is near her head, her feet are
// 32 px below it.
struct obj_player : Instance {
    int facing = right;
    double hsp = 0, vsp = 0;  // px a frame
    // The engine's own speeds stay 0. These names hide them, so that none is mistaken for hers.
    struct hspeed;
    struct vspeed;
    struct gravity;
    struct friction;
    bool grounded = true;
    int coyote_timer = 0;  // frames until a jump counts as one in the air; 0 once she has jumped
    bool djump = false, tjump = false;  // air jumps left; a landing gives them back
    int rolling = 0, dashing = 0;       // frames left, in which nothing hits her
    bool held = false;                  // in a web

    // A hit pushes her away from whatever hit her. Until that ends she is safe.
    bool knocked_left = false, knocked_right = false;
    bool just_respawned = false;  // and still safe
    int flashing = 0;             // frames for which she is still drawn red

    const Sprite* throwing = nullptr;  // the pose, while she throws or puts something down
    bool throwingboomerang = false;
    int fireassault = 0;  // counts frames from 0 to 9: fast weapons shoot on some of them
    int shot_buffer = 0;  // frames for which a tap still counts as held, until a fast weapon shoots

    enum Alarm : int {
        shot = 0,
        attack = 1,
        sword_ready = 2,
        shot_end = 3,
        knockback_end = 4,
        respawn_end = 5,
        arrival_end = 6,
        throw_end = 7,
        progress_save = 8,
        level_banner = 9,
        play_time = 10,
        regeneration = 11,
        hurt_pose_end = 12,
    };

    // What the buttons ask of her.
    void walk(int side);
    void roll(int side);
    void dash(int side);
    bool jump();  // false if she can't
    void shoot() { set_alarm(shot, 1); }
    void strike() { set_alarm(attack, 1); }

    struct Blow {
        double from = 0;       // the x of what hits her: she is pushed away from it
        int hearts = 1;        // that it takes
        int safe_frames = 15;  // frames for which she is safe afterwards
        int red_frames = 3;
        int hurt_frames = 0;  // frames for which she looks hurt, if longer than safe_frames
    };
    // For touches and shots alike. Returns whether the blow hurt: not while she is safe, and not
    // while she rolls or dashes, which the player gets to see.
    bool take_hit(const Blow&);
    // The two halves of take_hit(), for shots that ask in another order or leave one out.
    bool dodges() const;
    void apply_hit(const Blow&);  // from straight above or below it neither pushes nor protects her
    bool is_knocked_back() const { return knocked_left || knocked_right; }
    bool is_safe() const;
    void throw_sparks() const;    // where a shot has hit her
    bool is_out_of_play() const;  // defeated, or the view is elsewhere

    // She stands still, free of any web, and no button moves her or fires, until she gets her
    // controls back or leaves the room.
    void disable_controls();
    void enable_controls() { has_controls_ = true; }
    bool has_controls() const { return has_controls_ && !is_out_of_play(); }
    bool is_running(int side) const { return running_ && facing == side; }  // even against a wall

    void leave_bear_mode();

    obj_player();
    void created() override;
    void room_started() override;
    void alarm(int which) override;
    void key_pressed(Key) override;
    void step() override;
    void enter(obj_warpanywhere&);
    void take(Pickup&);
    void place_view(View& view, bool) override { camera_.aim(view, *this); }
    void before_draw() override;
    void draw() const override;
    void room_ended() override;

private:
    void swing();
    const Sprite& pose() const;

    // motion.cpp
    void handle_input();
    bool can_dodge() const;
    void end_dodge();
    void apply_knockback();
    void stop_at_walls();
    double ride_on_block();  // returns how far the block moves in this frame
    void land_or_fall(double ridden);
    void land_on_water();
    void fall();

    // hearts.cpp
    void touch_enemies();
    void update_health();
    void touch_hazards();
    void finish_respawn();
    void regenerate();

    // arrival.cpp
    void update_bear_mode();
    bool came_by_door_ = true;  // or from the title, not after a defeat

    HeroCamera camera_;
    bool has_controls_ = true;
    bool running_ = false;
    bool is_red_ = false;
    int dodge_side_ = right;
    double level_of_hearts_ = 1;
    int hearts_from_beef_ = 0;
    bool splashed_ = false;  // no second splash until she has left the water

    void squash_and_stretch();
    int landing_ = 0;        // frames left of her landing pose
    double stretched_ = 0;   // a part of her height
    double turned_ = right;  // follows `facing`, from -1 to 1
};
