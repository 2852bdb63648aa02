#pragma once
#include "engine/world.h"

struct obj_player;

// A round button under a thumb, and the key that does the same. It sits in a corner of the view.
struct TouchButton : Instance {
    // The place of its middle, from the view's left and bottom edges; if negative, from the right
    // and the top.
    TouchButton(const Sprite&, Point place, Key);

    virtual void act(obj_player&) = 0;              // once a frame, before she moves
    virtual bool is_shown() const { return true; }  // if not, it is neither drawn nor asked to act
    void before_draw() override;
    void draw() const override;
    bool covers(const Box&) const;  // its picture overlaps this box

protected:
    bool is_pressed() const;  // newly, in this frame
    bool is_reached() const;  // the same, or a thumb that was already down has slid onto it
    bool is_held() const;
    bool is_under(const Finger&) const;

    int form = 0;  // of its picture; each form has one at rest and one pressed
    Point place_;

private:
    Point place() const;  // in the view
    bool has_on_it(std::size_t finger) const;
    bool was_beside(std::size_t finger) const;

    const Key key_;
    std::array<int, 5> beside_{};  // the last frame in which each finger was down elsewhere
};

// Walks. Once the Roll is found, a swipe upwards rolls and a double tap dashes.
struct MoveButton : TouchButton {
    bool pressed = false;

    void act(obj_player&) override;

protected:
    MoveButton(const Sprite&, Point place, Key, int side);

private:
    bool swiped_up();

    const int side_;
    int last_press_ = -1000, last_touch_ = -1000;  // frames
    Point trail_;                                  // follows the thumb slowly
};

struct obj_leftbutton : MoveButton {
    obj_leftbutton();
};
struct obj_rightbutton : MoveButton {
    obj_rightbutton();
};

struct obj_jumpbutton : TouchButton {
    obj_jumpbutton();
    void act(obj_player&) override;

private:
    int jump_buffer_ = 0;  // frames for which an early press still counts
};

// A button for guns, which the bear does not have.
struct GunButton : TouchButton {
    using TouchButton::TouchButton;
    bool is_shown() const override;
};

struct obj_shootbutton : GunButton {
    obj_shootbutton();
    void act(obj_player&) override;
};

struct obj_swordbutton : TouchButton {
    obj_swordbutton();
    void act(obj_player&) override;
    void before_draw() override;
};
