/*
 * Plays a skeleton's animations on numbered tracks, fades between them, tells listeners and draws
 * the pose. Begin makes an entry current on its track; each frame Animate sends the tracks through
 * Step, which moves them with Advance, tells what was passed and then takes the next entry from
 * the queue. Listeners may change the tracks in the middle of this. Begin and ClearTracks
 * therefore count up changes_, and once Tell gives false, references into tracks_ must not be
 * used.
 */
#include "engine/anim/SkeletonNode.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr float kShortestLoop = 0.001f;  // seconds; a shorter one is a pose, which ends once a frame
constexpr Blend kNormal, kAdditive{BlendFactor::kOne, BlendFactor::kOne};

Color4 StraightColor(const std::array<float, 4>& slot, const std::array<float, 4>& attachment) {
    const auto byte = [&](size_t i) {
        return static_cast<uint8_t>(std::clamp(slot[i] * attachment[i], 0.0f, 1.0f) * 255 + 0.5f);
    };
    return {byte(0), byte(1), byte(2), byte(3)};
}

}  // namespace

SkeletonNode* SkeletonNode::Create(const std::string& json_file, const std::string& atlas_file) {
    Atlas* atlas = Atlas::Load(atlas_file);
    if (!atlas) return nullptr;
    std::string error;
    SkeletonData* data = SkeletonData::Load(json_file, atlas, &error);
    if (!data) Log::Write(LogLevel::kError, "skeleton", error);
    return Create(data);
}

SkeletonNode* SkeletonNode::Create(SkeletonData* data) {
    return data ? MakeAutoreleased<SkeletonNode>(data) : nullptr;
}

SkeletonNode::SkeletonNode(SkeletonData* data) : skeleton_(data) {
    SetAnimated(true);
}

bool SkeletonNode::SetAnimation(int track, const std::string& name, bool loops) {
    // Looked up before anything changes, so an unknown name leaves the playing entry and the queue
    // as they were.
    const SkeletonData::Animation* animation = skeleton_.data().FindAnimation(name);
    if (!animation) return false;
    tracks_[track].queue.clear();
    Begin(track, {animation, loops});
    return true;
}

bool SkeletonNode::AddAnimation(int track, const std::string& name, bool loops, float delay) {
    const auto playing = tracks_.find(track);
    if (playing == tracks_.end()) return SetAnimation(track, name, loops);
    const SkeletonData::Animation* animation = skeleton_.data().FindAnimation(name);
    if (!animation) return false;
    std::vector<Entry>& queue = playing->second.queue;
    const Entry& last = queue.empty() ? playing->second.now : queue.back();
    Entry entry{animation, loops, delay};
    // Without a delay the entry starts at the end of the pass the last one is in, less their mix,
    // so that the fade ends with that pass. A 2 second loop with one pass done and a mix of 0.5
    // gives 2 * 2 - 0.5 = 3.5 seconds after its start.
    if (delay <= 0)
        entry.delay =
            last.animation->duration * static_cast<float>(last.completed + 1) - MixTime(last, entry);
    queue.push_back(entry);
    return true;
}

void SkeletonNode::SetEntryListeners(int index, Listeners listeners) {
    const auto playing = tracks_.find(index);
    if (playing == tracks_.end()) return;
    Track& track = playing->second;
    (track.queue.empty() ? track.now : track.queue.back()).listeners =
        std::make_shared<const Listeners>(std::move(listeners));
}

// Calls the entry's listener, then the node's. The node's is copied first, because a listener may
// replace itself, which would destroy the function while it runs. False tells the caller that its
// track may be gone.
template <class Listener, class... Arguments>
bool SkeletonNode::Tell(const Entry& entry, Listener Listeners::*kind, const Arguments&... arguments) {
    const uint32_t changes = changes_;
    const std::shared_ptr<const Listeners> listeners = entry.listeners;  // the entry may go meanwhile
    if (listeners && (*listeners).*kind) ((*listeners).*kind)(arguments...);
    if (const Listener own = own_.*kind) own(arguments...);
    return changes_ == changes;
}

void SkeletonNode::SetMix(const std::string& from, const std::string& to, float seconds) {
    mixes_[{from, to}] = seconds;
}

// The pair is ordered: a mix set from walk to run leaves run to walk at 0, a switch without a
// fade.
float SkeletonNode::MixTime(const Entry& from, const Entry& to) const {
    if (!from.animation) return 0;
    const auto mix = mixes_.find({from.animation->name, to.animation->name});
    return mix == mixes_.end() ? 0 : mix->second;
}

void SkeletonNode::Begin(int index, const Entry& entry) {
    ++changes_;
    Track& track = tracks_[index];
    track.before = track.now;
    track.now = entry;
    track.mix = MixTime(track.before, entry);
    if (track.mix <= 0) {  // else a frame drawn before the next step would show the old pose
        skeleton_.Apply(*entry.animation, 0, -1);
        // Not told, which stays at -1, so the first step still sends the events at time 0.
        track.now.applied = 0;
    }
    // This comes last, because the listener may clear the tracks and leave the reference invalid.
    if (track.before.started) Tell(track.before, &Listeners::end, index);
}

void SkeletonNode::ClearTracks() {
    ++changes_;
    // The map is emptied before the listeners run, so what they start goes into the new one and
    // stays.
    for (const auto& [index, track] : std::exchange(tracks_, {}))
        if (track.now.started) Tell(track.now, &Listeners::end, index);
}

float SkeletonNode::AnimationDuration(const std::string& name) const {
    const SkeletonData::Animation* animation = skeleton_.data().FindAnimation(name);
    return animation ? animation->duration : 0;
}

bool SkeletonNode::HasAnimation(const std::string& name) const {
    return skeleton_.data().FindAnimation(name) != nullptr;
}

std::string SkeletonNode::current_animation(int track) const {
    const auto playing = tracks_.find(track);
    return playing == tracks_.end() ? "" : playing->second.now.animation->name;
}

void SkeletonNode::Animate(float delta) {
    const Retained<SkeletonNode> alive(this);
    // Listeners may add or drop tracks, so the indexes are copied and Step looks each one up
    // again.
    std::vector<int> playing;
    for (const auto& [index, track] : tracks_)
        playing.push_back(index);
    for (const int index : playing)
        Step(index, delta);
}

void SkeletonNode::Step(int index, float delta) {
    const auto found = tracks_.find(index);
    if (found == tracks_.end()) return;
    Track& track = found->second;
    if (!track.now.started) {
        track.now.started = true;
        delta = 0;  // the first step shows the first moment
        if (!Tell(track.now, &Listeners::start, index)) return;
    }
    float share = 1;
    // During the fade the old animation moves on at full weight and the new one is applied over it
    // with a growing share: a mix of 0.4, 0.1 elapsed and a step of 0.1 give 0.2 / 0.4 = 0.5. What
    // Advance returns for the old one is dropped, so its events and completions are not heard.
    if (track.now.elapsed + delta < track.mix) {
        Advance(track.before, delta, 1);
        share = (track.now.elapsed + delta) / track.mix;
    }
    for (const Notice& notice : Advance(track.now, delta, share)) {
        const bool goes_on = notice.event ? Tell(track.now, &Listeners::event, index, *notice.event)
                                          : Tell(track.now, &Listeners::complete, index, notice.completed);
        if (!goes_on) return;
    }
    if (track.queue.empty() || track.now.elapsed < track.queue.front().delay) return;
    const Entry next = track.queue.front();
    track.queue.erase(track.queue.begin());
    Begin(index, next);
}

// Applies the pose and returns what was passed, for Step to tell afterwards. A step over the end
// of a loop is split there: with a duration of 1, time 0.9 and a step of 0.3, it goes to 1, notes
// the completion, wraps to 0.2 and goes there.
std::vector<SkeletonNode::Notice> SkeletonNode::Advance(Entry& entry, float delta, float share) {
    std::vector<Notice> notices;
    // Counted even after the end, since Step compares it with the delay of the next entry in the
    // queue.
    entry.elapsed += delta;
    if (entry.finished) return notices;
    const SkeletonData::Animation& animation = *entry.animation;
    const auto go_to = [&](float time) {
        skeleton_.Apply(animation, time, entry.applied, share);
        for (const SkeletonData::Event& event : animation.events)
            if (event.time > entry.told && event.time <= time) notices.push_back({&event, 0});
        entry.applied = entry.told = time;
    };
    entry.time += delta;
    while (entry.time >= animation.duration) {
        go_to(animation.duration);
        notices.push_back({nullptr, ++entry.completed});
        entry.finished = !entry.loops;
        if (entry.finished) return notices;
        entry.time -= animation.duration;
        // With -1 instead of 0, the events at time 0 come again in the new pass.
        entry.applied = entry.told = -1;
        // With a duration of 0 the subtraction changes nothing, and the loop would not end.
        if (animation.duration < kShortestLoop) {
            entry.time = 0;
            return notices;
        }
    }
    go_to(entry.time);
    return notices;
}

bool SkeletonNode::SwapPicture(const std::string& slot_name, const std::string& name, Texture* texture) {
    SkeletonSlot* shown = slot(slot_name);
    if (!shown) return false;
    SkeletonData::Attachment* attachment = skeleton_.Find(slot_name, name);
    if (!attachment || attachment->kind == SkeletonData::Attachment::kBox) return true;
    // This list holds the references, one for each call: three swaps of the same texture hold
    // three. Another texture or null empties it first.
    std::vector<Retained<Texture>>& swapped = attachment->swapped;
    if (!swapped.empty() && swapped.back() != texture) swapped.clear();
    attachment->texture = texture;
    if (!texture) return true;
    swapped.push_back(texture);
    attachment->uv = attachment->picture_uv;
    shown->attachment = attachment;
    return true;
}

Texture* SkeletonNode::TakePicture(const std::string& slot, const std::string& name) {
    SkeletonData::Attachment* attachment = skeleton_.Find(slot, name);
    if (!attachment || !attachment->texture || attachment->swapped.empty()) return nullptr;
    Texture* texture = std::exchange(attachment->texture, nullptr);
    // Retained for the caller before pop_back, which may drop the last other reference.
    texture->Retain();
    attachment->swapped.pop_back();
    return texture;
}

Texture* SkeletonNode::PictureOf(const std::string& slot, const std::string& name) const {
    const SkeletonData::Attachment* attachment = skeleton_.Find(slot, name);
    return attachment ? attachment->texture : nullptr;
}

bool SkeletonNode::HitTest(const std::string& slot, const std::string& name, Vec2 point) const {
    const int index = skeleton_.data().FindSlot(slot);
    if (index < 0) return false;
    const SkeletonSlot& shown = skeleton_.slots()[index];
    if (!shown.attachment || shown.attachment->name != name ||
        shown.attachment->kind != SkeletonData::Attachment::kBox)
        return false;
    std::vector<Vec2> corners;
    skeleton_.Vertices(shown, skeleton_.WorldTransforms(), corners);
    // Inside when a ray to the left crosses the outline an odd number of times, whatever its winding.
    bool inside = false;
    for (size_t i = 0, last = corners.size() - 1; i < corners.size(); last = i++) {
        const Vec2 a = corners[i], b = corners[last];
        // The first test needs one end above the point and one not, so the division is never by 0.
        // For a square from 0 to 10, the point (5, 5) lies right of the edge at x = 0 but not of
        // the one at 10: one crossing, inside.
        if ((a.y > point.y) != (b.y > point.y) && point.x > a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y))
            inside = !inside;
    }
    return inside;
}

void SkeletonNode::Draw(Renderer& renderer, const DrawState& state) {
    std::vector<Affine> bones = skeleton_.WorldTransforms();
    for (Affine& bone : bones)
        bone = state.world * bone;
    for (const int index : skeleton_.draw_order()) {
        const SkeletonSlot& slot = skeleton_.slots()[index];
        if (!slot.attachment || !slot.attachment->texture) continue;
        const SkeletonData::Attachment& attachment = *slot.attachment;
        const Color4 color = state.Tint(StraightColor(slot.color, attachment.color));
        skeleton_.Vertices(slot, bones, places_);
        // The array is not cut back, so a slot with 4 corners after one with 60 fills the first 4,
        // and the span below leaves out the old rest.
        if (vertices_.size() < places_.size()) vertices_.resize(places_.size());
        for (size_t i = 0; i < places_.size(); ++i)
            vertices_[i] = {places_[i], attachment.uv[i], color};
        renderer.Triangles(attachment.texture, material_, slot.data->additive ? kAdditive : kNormal,
                           std::span(vertices_).first(places_.size()), attachment.triangles);
    }
}

}  // namespace engine
