#pragma once
#include "game/menus/dialog.h"
#include "game/menus/shop/offers.h"

// What the store's screens share.

// Shows an offer and sells it, or says why not.
struct BuyDialog : YesNoDialog {
    virtual Offer offer() const = 0;

    const char* refusal() const override { return offer().refusal(); }
    void accept() override;
    void draw() const override;
};

void draw_goblet_shelf(const Instance& painter);  // on black, along the top of the view
void draw_purse(const Instance& painter, Point coin);
// In red if she can't afford it.
void draw_price(const Instance& painter, int price, Point middle, double size = 1);
