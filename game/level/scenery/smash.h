#pragma once

struct Instance;
class Random;

// An attack makes one choice, which decides what falls out of everything it breaks.
int choose_prize(Random&);

// Breaks the decoration that an attack touches, if it is breakable.
void smash_decoration(const Instance& attack, int choice);

// The same for the bear, who breaks everything she touches at once and finds other things in it.
void claw_decorations(const Instance& swipe, int choice);

// Breaks the tanks that an arrow touches; nothing else can. Returns whether there were any.
bool break_tanks(const Instance& arrow);
