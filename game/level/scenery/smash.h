#pragma once

struct Instance;

// Breaks the decoration that an attack touches, if it is one that breaks. The attack's choice, from
// 0 to 4, decides what falls out.
void smash_decoration(const Instance& attack, int choice);

// The same for the bear, who breaks all that he touches at once and finds other things in them.
void claw_decorations(const Instance& swipe, int choice);

// Breaks the tanks that an arrow touches, which nothing else can. Tells whether there were any.
bool break_tanks(const Instance& arrow);
