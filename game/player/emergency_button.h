#pragma once

struct Instance;

// The hero's last resort. Once it is charged, and she is down to her last heart, it wipes out every
// enemy in sight. Its charge, state.emergencybuttoncount, is carried over from room to room.
class EmergencyButton {
public:
    EmergencyButton();

    void charge();                            // once a frame
    void help_if_needed(const Instance& by);  // never against a boss

    double charge_fraction() const;  // from 0 to 1
    bool is_ready() const;
    double flash_alpha() const { return flash_alpha_; }  // it flashes when it becomes ready
    bool was_recently_armed() const { return cooldown_ > 0; }

private:
    void go_off(const Instance& by);

    const double goal_shown_;  // the goal that this room began with
    const bool charges_;       // false until she leaves the room where she found it
    bool armed_ = false;
    int arms_in_ = 0, cooldown_ = 0;  // frames until it is armed, and until it may be again
    double flash_alpha_ = 1;
};
