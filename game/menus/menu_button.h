#pragma once
#include "game/layout.h"
#include "game/menus/screen.h"
#include "sounds.h"

// What all menu buttons do: they keep their place in the view, answer a tap by shrinking a little
// and growing back, and then act.
struct MenuButton : ScreenPart {
    MenuButton(const Sprite&, const ByLayout<Point>& places, const Sound* tap_sound);

    virtual void act() = 0;
    virtual bool takes_taps() const { return true; }

    void tapped() override;
    void alarm(int which) override;
    void step() override;
    void before_draw() override;

    ByLayout<Point> places;  // from the view's upper left corner

protected:
    enum : int { bounce = 0, turn = 1, finish = 3 };  // alarms; a button can use the others

    ByLayout<double> rest_scale{1, 0.8, 1, 1};

private:
    const Sound* tap_sound_;
    double growth_ = 0;  // per frame
};
