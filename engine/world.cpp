#include "engine/world.h"

#include <cxxabi.h>

#include <cstdlib>
#include <utility>

std::unordered_map<std::string_view, Factory>& named_kinds() {
    static std::unordered_map<std::string_view, Factory> kinds;
    return kinds;
}

std::vector<CollisionRule>& collision_rules() {
    static std::vector<CollisionRule> rules;
    return rules;
}

const std::string& name_of(const std::type_info& kind) {
    static std::unordered_map<std::type_index, std::string> names;
    std::string& name = names[kind];
    if (name.empty()) {
        char* readable = abi::__cxa_demangle(kind.name(), nullptr, nullptr, nullptr);
        name = readable ? readable : kind.name();
        std::free(readable);
        name.erase(0, name.rfind(':') + 1);
    }
    return name;
}

World::World() : groups_(queries::all().size()) {
    for (const Point size : view_sizes) views.push_back({size});
    pictures_.reset(room.size);
    for (Group& group : groups_) group.reset_grid(room.size);
}

Instance& World::create(std::string_view kind, double x, double y) {
    Instance& it = add(named_kinds().at(kind)(), x, y);
    it.created();
    return it;
}

Instance& World::add(std::unique_ptr<Instance> made, double x, double y) {
    Instance& it = *made;
    auto [entry, first_of_its_kind] = kinds_.try_emplace(typeid(it));
    Kind& kind = entry->second;
    if (first_of_its_kind) {
        kind.name = name_of(typeid(it));
        for (std::size_t i = 0; i < groups_.size(); ++i)
            if (queries::all()[i](it)) kind.groups.push_back(&groups_[i]);
        for (const CollisionRule& rule : collision_rules())
            if (rule.belongs_to(it)) kind.collision_rules.push_back(&rule);
    }
    it.world = this;
    it.kind_ = &kind;
    it.id = ++last_id_;
    it.joined_ = phase_;
    it.x = x;
    it.y = y;
    if (it.scenery) {
        scenery_.push_back(std::move(made));
        undrawn_scenery_.push_back(&it);
        new_scenery_ = true;
    } else {
        actors_.push_back(std::move(made));
    }
    for (Group* group : kind.groups) group->add(it);
    return it;
}

Instance* World::find(int id) const {
    for (const auto* list : {&actors_, &scenery_}) {
        auto at = std::lower_bound(list->begin(), list->end(), id,
                                   [](const auto& it, int wanted) { return it->id < wanted; });
        if (at != list->end() && (*at)->id == id)
            return (*at)->gone() ? nullptr : Instance::release_from_grids(at->get());
    }
    return nullptr;
}

template <class Do> void World::each_instance(Do act) const {
    std::size_t a = 0, s = 0;
    const std::size_t actors = actors_.size(), scenery = scenery_.size();  // `act` may create more
    while (a < actors || s < scenery)
        act(s == scenery || (a < actors && actors_[a]->id < scenery_[s]->id) ? *actors_[a++]
                                                                             : *scenery_[s++]);
}

void World::wake_all() {
    each_instance([](Instance& it) { it.wake(); });
}

void World::wake_within(const Box& area) {
    each_instance([&](Instance& it) {
        if (it.state_ == Instance::State::asleep && it.box().overlaps(area)) it.wake();
    });
}

void World::run_frame() {
    ++now;
    sounds.run_frame();
    input.begin_frame({view().x, view().y});
    find_tapped();

    constexpr void (*phases[])(World&) = {
        [](World& it) { it.each_actor([](Instance& actor) { actor.run_due_alarms(); }); },
        [](World& it) { it.run_input(); },
        [](World& it) { it.each_actor([](Instance& actor) { actor.step(); }); },
        [](World& it) { it.each_actor([](Instance& actor) { actor.move(); }); },
        [](World& it) { it.run_collisions(); },
    };
    for (auto* phase : phases) {
        begin_phase();
        phase(*this);
        if (next_room_) break;
    }
    do {  // before_draw() may ask for another room, too
        while (next_room_) change_room();
        move_views();
        run_draw_phase();
    } while (next_room_);
    forget_removed();
}

void World::begin_phase() {
    ++phase_;
    if (!new_scenery_) return;
    for (Group& group : groups_) group.insert_new_scenery();
    new_scenery_ = false;
}

template <class Event> void World::each_actor(Event event) {
    groups_with_grid_.clear();
    for (std::size_t i = 0, end = actors_.size(); i < end; ++i) {  // events may create more
        Instance& it = *actors_[i];
        if (!it.awake() || it.joined_ >= phase_) continue;
        if (!groups_with_grid_.empty()) Instance::release_from_grids(&it);
        event(it);
        // Only now, when no event is holding an instance.
        for (Group* group : groups_with_grid_)
            group->actor_grid.is_built() ? group->actor_grid.reinsert()
                                         : group->build_actor_grid(room.size);
    }
    for (Group* group : groups_with_grid_) group->actor_grid.clear();
}

// Lists moving instances before scenery, and older before younger, however they were found.
void World::list_touching(const Instance& asker, Point offset, Group& group) {
    if (group.needs_actor_grid(phase_)) groups_with_grid_.push_back(&group);
    const auto before = std::ssize(listed_);
    const Box box = asker.box(offset.x, offset.y);
    const int query = ++query_;
    group.each_near(box, [&](Instance& it) {
        if (it.met_ == query || &it == &asker || !asker.overlaps(box, offset.x, offset.y, it))
            return;
        it.met_ = query;
        listed_.push_back(&it);
    });
    if (!group.actor_grid.is_built()) return;
    const auto first = listed_.begin() + before;
    std::ranges::sort(first, std::ranges::find(first, listed_.end(), true, &Instance::scenery), {},
                      &Instance::id);
}

// Runs before any alarm can move a button away from where the player saw it. A button that appeared
// or woke after the finger had come down is not what the player meant.
void World::find_tapped() {
    tapped_.clear();
    for (std::size_t i = 0; i < input.fingers.size(); ++i) {
        const Finger& finger = input.fingers[i];
        if (finger.pressed) touched_after_[i] = phase_;
        if (finger.released)
            for (const auto& it : actors_)
                if (it->drawn_ && it->joined_ <= touched_after_[i] && it->covers(finger.at))
                    tapped_.push_back(it.get());
    }
}

void World::run_input() {
    for (Instance* it : tapped_)
        if (it->awake() && it->drawn_) it->tapped();
    for (std::size_t i = 0; i < input.fingers.size(); ++i)
        if (input.fingers[i].released)
            each_actor([before = touched_after_[i]](Instance& it) {
                if (it.joined_ <= before) it.tapped_anywhere();
            });
    for (const Key key : input.pressed()) each_actor([&](Instance& it) { it.key_pressed(key); });
}

void World::run_collisions() {
    touching_.clear();
    each_actor([&](Instance& mine) {
        for (const CollisionRule* rule : mine.kind_->collision_rules) {
            list_touching(mine, {}, groups_[rule->partners]);
            std::ranges::sort(listed_, {}, &Instance::id);
            for (Instance* other : listed_) touching_.push_back({rule, &mine, other});
            listed_.clear();
        }
    });
    for (const Touching& it : touching_)
        if (it.mine->awake() && it.other->awake()) it.rule->handler(*it.mine, *it.other);
}

void World::change_room() {
    begin_phase();
    each_instance([&](Instance& it) {
        if (it.awake() && it.joined_ < phase_) it.room_ended();
    });
    each_instance([](Instance& it) {
        if (!it.persistent || !it.awake()) it.vanish();
    });
    particles.clear();
    forget_removed();
    const std::size_t arriving = actors_.size();

    room = *std::exchange(next_room_, std::nullopt);
    pictures_.reset(room.size);
    undrawn_scenery_.clear();
    for (Group& group : groups_) group.reset_grid(room.size);

    // All of them are in place before the first creation event looks around.
    std::vector<Instance*> placed;
    placed.reserve(room.things.size());
    for (const Room::Thing& thing : room.things)
        placed.push_back(&add(thing.make(), thing.x, thing.y));
    for (std::size_t i = 0; i < arriving; ++i)
        for (const Instance* it : placed)
            if (it->kind_ == actors_[i]->kind_) {  // the room has its own
                actors_[i]->vanish();
                break;
            }
    for (Instance* it : placed)
        if (it->awake()) it->created();
    for (std::size_t i = 0; i < placed.size(); ++i)
        if (auto& values = room.things[i].values; !values.empty() && !placed[i]->gone()) {
            Fields fields(values);
            placed[i]->fields(fields);
        }

    if (!std::exchange(started_, true)) {
        begin_phase();
        each_instance([&](Instance& it) {
            if (it.awake()) it.game_started();
        });
    }
    begin_phase();
    each_instance([&](Instance& it) {
        if (it.awake() && it.joined_ < phase_) it.room_started();
    });
    arrived_ = true;
}

void World::move_views() {
    for (View& it : views) {
        Instance* target = it.follows ? find(it.follows) : nullptr;
        if (target && target->awake()) target->place_view(it, arrived_);
    }
    arrived_ = false;
}

// The picture ends where the room does, but always includes the view.
Box World::screen_box() const {
    const double x = view().x, width = screen_size().x, last = room.size.x - width,
                 in_room = last < 0 ? last / 2 : std::clamp(x - sides.width, 0.0, last),
                 left = std::clamp(in_room, x - 2 * sides.width, x);
    return {left, view().y, left + width, view().y + view().size.y};
}

// Each instance is drawn right after its before_draw(), even if it removed itself there.
void World::run_draw_phase() {
    begin_phase();
    paint([this] {
        each_actor([](Instance& it) {
            it.before_draw();
            it.draw();
            it.drawn_ = true;
            if (it.awake()) it.animate();
        });
        if (const Instance* owner = find(particles.owner); !owner)
            particles.clear();
        else if (owner->awake())
            particles.run_frame();
    });
}

void World::draw() {
    paint([this] {
        for (const auto& it : actors_)
            if (it->awake()) it->draw();
    });
}

template <class Do> void World::paint(Do draw_actors) {
    const Box view = this->view().box(), in_room = screen_box();
    const Box visible{std::min(in_room.left, view.left - sides.width), view.top,
                      std::max(in_room.right, view.right + sides.width), view.bottom};
    display.begin(visible);
    draw_actors();

    for (Instance* it : undrawn_scenery_) {
        const Point reach = it->sprite ? it->sprite->size : Point{};
        const double width = reach.x * std::abs(it->xscale),
                     height = reach.y * std::abs(it->yscale);
        const Box body = it->box();  // its picture may fill only part of this
        pictures_.add(
            *it, {body.left - width, body.top - height, body.right + width, body.bottom + height});
    }
    undrawn_scenery_.clear();
    visible_scenery_.clear();
    const int query = ++query_;
    pictures_.each_near(visible, [&](Instance& it) {
        if (it.met_ != query && it.awake()) visible_scenery_.push_back(&it);
        it.met_ = query;
    });
    for (Instance* it : visible_scenery_) {
        if (it->sprite && it->animation_speed != 0)  // all in step, like waves
            it->frame =
                std::fmod(now * it->animation_speed * it->sprite->speed, it->sprite->frames);
        it->draw();
    }

    const Instance* owner = find(particles.owner);
    if (owner && owner->awake()) particles.draw(display);
    display.sort();
}

void World::forget_removed() {
    if (!any_removed_) return;
    any_removed_ = false;
    for (Group& group : groups_) group.drop_gone();
    auto gone = [](const auto& it) { return it->gone(); };
    std::erase_if(actors_, gone);
    if (!std::exchange(scenery_removed_, false)) return;
    pictures_.drop_gone();
    std::erase_if(undrawn_scenery_, gone);
    std::erase_if(scenery_, gone);
}
