#pragma once
#include "tools/checker/reach.h"

// A room as she finds it when she has just come in, with everything that she can do by then.
struct VisitedRoom : World {
    explicit VisitedRoom(RoomNumber room) : VisitedRoom(room, abilities_in(room)) {}
    VisitedRoom(RoomNumber, Abilities, std::optional<Point> elsewhere = {});

    void remove_what_stops_her();  // finds and talks
    void clear_the_way();          // of these and of enemies; in an arena the fight is won
    void remove_exits();
    void play(const Move&);  // at the room's find she gains its ability, without the card
    Point hero() const;
    std::string nearest_danger() const;  // to her: an enemy's or a shot's kind

    // What was in the room when she came, apart from ground and scenery.
    struct Snapshot {
        std::string kind;
        Point at;
        Box box;
        Point in_file;  // where the room's file places it
    };
    std::vector<Snapshot> snapshots;
    const Snapshot* snapshot_of(std::string_view kind) const;

private:
    void give(Abilities);
    void remove_enemies();

    bool fight_is_over_ = false;
};

Box grown(const Box&, double by);
Box reach_of_find(const VisitedRoom::Snapshot&);  // overlapping this is taking it
