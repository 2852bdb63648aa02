#pragma once

enum class Place { corner, middle, floor, ceiling };  // of its cell
enum class Fill { nothing, wall, plank, spikes, liquid, tank };

// What a character of a room's map stands for.
struct MapKind {
    char letter;
    const char* kind;
    Place place = Place::floor;
    Fill fill = Fill::nothing;  // of its whole cell
};

// Null for an empty cell.
const MapKind* find_letter(char);
const char* kind_on_map(char);

bool is_wall(char);    // nobody gets through: ground, a boulder, or a gate until it breaks
bool is_ground(char);  // can be stood on: a wall or a plank
bool is_tank(char);    // or one of its pipes: she walks past them
bool is_air(char);     // neither ground nor spikes nor liquid
bool hides_back_wall(char);
