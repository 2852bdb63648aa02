#pragma once
#include "engine/instance.h"

#include <vector>

// A room divided into square cells. Anything beyond its edges belongs to the cells along them.
class Cells {
protected:
    static constexpr double cell_size = 64;

    std::size_t divide(Point room);  // returns the number of cells
    int column(double x) const { return cell(x, columns_); }
    int row(double y) const { return cell(y, rows_); }

    int columns_ = 0, rows_ = 0;

private:
    static int cell(double place, int count) {
        return static_cast<int>(std::clamp(place / cell_size, 0.0, count - 1.0));
    }
};

// Finds scenery by its position, without looking at what is far away.
class Grid : Cells {
public:
    void reset(Point room);
    void add(Instance&, const Box&);
    void drop_gone();
    bool empty() const { return size_ == 0; }

    // Everything that may reach into the area. What lies in several cells comes up several times.
    template <class Do> void each_near(const Box& area, Do act) const {
        if (empty()) return;
        const int right = column(area.right), bottom = row(area.bottom);
        for (int y = row(area.top); y <= bottom; ++y)
            for (int x = column(area.left); x <= right; ++x)
                for (Instance* it : cells_[y * columns_ + x]) act(*it);
    }

private:
    int size_ = 0;
    std::vector<std::vector<Instance*>> cells_;
};

// Does the same for moving instances, for the rest of a phase in which many ask for them.
//
// Moves need not be reported to it: an event can move only its own instance and those that the
// engine has handed to it. The engine takes these out of the grid first. They are checked one by
// one while the event runs, and then put back where they now are.
class ActorGrid : Cells {
public:
    void build(const std::vector<Instance*>& oldest_first, Point room);
    void take_out(Instance&);  // or adds a new one
    void reinsert();
    void clear();
    bool is_built() const { return !members_.empty(); }

    // Everything that may reach into the area, once each, in no particular order.
    template <class Do> void each_near(const Box& area, Do act) const {
        for (const int i : taken_out_) act(*members_[i].it);
        const int left = column(area.left - largest_.x), right = column(area.right);
        for (int y = row(area.top - largest_.y), bottom = row(area.bottom); y <= bottom; ++y)
            for (int x = left; x <= right; ++x)
                for (int i = first_[y * columns_ + x]; i != none; i = members_[i].next)
                    if (members_[i].box.overlaps(area)) act(*members_[i].it);
    }

private:
    static constexpr int none = -1;
    struct Member {
        Instance* it;
        int id;
        int cell = none, next = none;  // the cell of its top left corner, and the next member there
        Box box{};
    };
    void insert(int member);

    std::vector<Member> members_;  // oldest first
    std::vector<int> first_;       // of each cell
    std::vector<int> taken_out_;
    Point largest_;  // the greatest width and the greatest height of all boxes
};

// All instances that one query type finds, oldest first.
class Group {
public:
    ActorGrid actor_grid;

    bool needs_actor_grid(int phase);  // call it for each search; true at most once a phase
    void build_actor_grid(Point room) { actor_grid.build(actors_, room); }

    void reset_grid(Point room) { grid_.reset(room); }
    void add(Instance&);
    void insert_new_scenery();  // once its creator has finished with it
    void note_gone(const Instance&);
    void drop_gone();

    template <class Do> void each_even_asleep(Do act) const {
        for (std::size_t i = 0, end = all_.size(); i < end; ++i)  // `act` may create more
            if (!all_[i]->gone()) act(*Instance::release_from_grids(all_[i]));
    }
    template <class Do> void each(Do act) const {
        each_read_only([&](Instance& it) { act(*Instance::release_from_grids(&it)); });
    }
    // With these two, `act` only reads, or calls release_from_grids() for any that it changes.
    template <class Do> void each_read_only(Do act) const {
        for (std::size_t i = 0, end = all_.size(); i < end; ++i)
            if (all_[i]->awake()) act(*all_[i]);
    }
    template <class Do> void each_near(const Box& area, Do act) const {
        auto if_awake = [&](Instance& it) {
            if (it.awake()) act(it);
        };
        if (actor_grid.is_built())
            actor_grid.each_near(area, if_awake);
        else
            for (Instance* it : actors_) if_awake(*it);
        for (Instance* it : new_scenery_) if_awake(*it);
        grid_.each_near(area, if_awake);
    }

    Instance* first() const {
        for (Instance* it : all_)
            if (it->awake()) return Instance::release_from_grids(it);
        return nullptr;
    }

    // The oldest other member that passes the test. Outside the area the test must fail.
    template <class Test>
    Instance* oldest(const Instance* asker, const Box& area, Test passes) const {
        Instance* found = nullptr;
        auto look = [&](Instance& it) {
            if ((!found || it.id < found->id) && it.awake() && &it != asker && passes(it))
                found = &it;
        };
        for (Instance* it : actors_) {
            look(*it);
            if (found) break;
        }
        for (Instance* it : new_scenery_) look(*it);
        grid_.each_near(area, look);
        return Instance::release_from_grids(found);
    }

private:
    std::vector<Instance*> all_, actors_, new_scenery_;
    int oldest_gone_ = 0;                 // its id; 0 if none has gone
    int searched_in_ = 0, searches_ = 0;  // the latest phase with a search, and how many it had
    bool scenery_gone_ = false;
    Grid grid_;
};
