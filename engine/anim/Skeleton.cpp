/*
 * Keeps one skeleton's pose and turns it into vertices. Bones and slots start from the setup
 * values, Apply writes an animation's keys over them, and game code may change them in between.
 * WorldTransforms then joins the local values down the tree, and Vertices uses its result to place
 * the shown attachment of a slot. Whatever no key touches keeps its last value until
 * SetToSetupPose. The key searches need keys sorted by time, and the transforms need parents
 * listed before their children.
 */
#include "engine/anim/Skeleton.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <numeric>

namespace engine {
namespace {

// The progress between two keys for the share of time that has passed.
float Progress(const SkeletonData::Curve& curve, float share) {
    // No progress holds the earlier key's values right up to the next key.
    if (curve.kind == SkeletonData::Curve::kStepped) return 0;
    if (curve.kind == SkeletonData::Curve::kLinear) return share;
    // A curve from (0, 0) to (1, 1) whose x grows all the way: halve until x is the share.
    const auto at = [](float t, float first, float second) {
        const float rest = 1 - t;
        return 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t;
    };
    const auto& [x1, y1, x2, y2] = curve.handles;
    float low = 0, high = 1;
    // Fourteen halvings narrow t to 1/16384. With the handles 0, 1, 0, 1 and a share of 0.125, x
    // is t cubed, so t ends near 0.5 and the result near 0.875.
    for (int i = 0; i < 14; ++i) {
        const float middle = (low + high) / 2;
        (at(middle, x1, x2) < share ? low : high) = middle;
    }
    return at((low + high) / 2, y1, y2);
}

// The shorter way round, in degrees.
float ShortTurn(float degrees) {
    // The result lies within -180 to 180: 350 becomes -10, and 190 becomes -170.
    return std::remainder(degrees, 360.0f);
}

// The last key up to the time, null before the first.
template <class Keys>
auto* KeyAt(const Keys& keys, float time) {
    // Finds the first key later than the time, so a key exactly at the time already counts, and of
    // several at one time the last wins.
    const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float moment, const auto& key) {
        return moment < std::get<0>(key);
    });
    return next == keys.begin() ? nullptr : &*std::prev(next);
}

}  // namespace

Affine SkeletonBone::Local() const {
    if (rotation == 0) return {scale_x, 0, 0, scale_y, x, y};
    const float angle = rotation * std::numbers::pi_v<float> / 180;
    const float cosine = std::cos(angle), sine = std::sin(angle);
    // Scale comes first, then rotation, then position: with scale_x 2 and a rotation of 90 the
    // point (1, 0) lands 2 above the bone's origin.
    return {cosine * scale_x, sine * scale_x, -sine * scale_y, cosine * scale_y, x, y};
}

Affine SkeletonBone::World() const {
    Affine world = Local();
    for (int above = data->parent; above >= 0;) {
        const SkeletonBone& bone = skeleton->bones()[above];
        // The parent goes on the left, so that the child's transform is applied first.
        world = bone.Local() * world;
        above = bone.data->parent;
    }
    return world;
}

Skeleton::Skeleton(SkeletonData* data) : data_(data) {
    for (const SkeletonData::BoneData& bone : data->bones)
        bones_.push_back({&bone, this, 0, 0, 0, 1, 1});
    // Slots keep pointers into bones_, so all bones must be in place before this loop, and the
    // vector must not grow or shrink later.
    for (const SkeletonData::SlotData& slot : data->slots)
        slots_.push_back({&slot, &bones_[slot.bone], slot.color, nullptr});
    SetToSetupPose();
}

SkeletonBone* Skeleton::bone(const std::string& name) {
    const int index = data_->FindBone(name);
    return index < 0 ? nullptr : &bones_[index];
}

SkeletonSlot* Skeleton::slot(const std::string& name) {
    const int index = data_->FindSlot(name);
    return index < 0 ? nullptr : &slots_[index];
}

void Skeleton::SetToSetupPose() {
    for (SkeletonBone& bone : bones_) {
        const SkeletonData::BoneData& setup = *bone.data;
        // Overwrites the bone in place, which keeps the slots' pointers and those handed out by
        // bone() valid.
        bone = {&setup, this, setup.x, setup.y, setup.rotation, setup.scale_x, setup.scale_y};
    }
    for (size_t i = 0; i < slots_.size(); ++i) {
        slots_[i].color = slots_[i].data->color;
        slots_[i].attachment = Find(static_cast<int>(i), slots_[i].data->attachment);
    }
    draw_order_.resize(slots_.size());
    std::iota(draw_order_.begin(), draw_order_.end(), 0);
}

bool Skeleton::SetSkin(const std::string& name) {
    if (!data_->skins.contains(name)) return false;
    // The slots go on showing what they had; the new skin counts from the next Find, as in
    // SetToSetupPose or Show.
    skin_ = name;
    return true;
}

SkeletonData::Attachment* Skeleton::Find(int slot, const std::string& attachment) const {
    for (const std::string& name : {skin_, std::string("default")}) {
        const auto skin = data_->skins.find(name);
        if (skin == data_->skins.end()) continue;
        const auto found = skin->second.find({slot, attachment});
        if (found != skin->second.end()) return found->second;
    }
    return nullptr;
}

SkeletonData::Attachment* Skeleton::Find(const std::string& slot, const std::string& attachment) const {
    return Find(data_->FindSlot(slot), attachment);
}

bool Skeleton::Show(const std::string& slot_name, const std::string& attachment) {
    SkeletonSlot* shown = slot(slot_name);
    SkeletonData::Attachment* found = Find(slot_name, attachment);
    if (!shown || (!found && !attachment.empty())) return false;
    shown->attachment = found;
    return true;
}

void Skeleton::Apply(const SkeletonData::Animation& animation, float time, float since, float share) {
    for (const SkeletonData::Track& track : animation.tracks)
        ApplyTrack(track, time, share);
    for (const auto& [slot, names] : animation.attachments) {
        const auto* key = KeyAt(names, time);
        // With keys at 0 and 1, going from 0.5 to 0.8 switches nothing, so an attachment set by
        // Show survives; going from 0.9 to 1.1 switches. A key at 0 needs a `since` below 0. The
        // share plays no part here.
        if (key && key->first > since) slots_[slot].attachment = Find(slot, key->second);
    }
    const auto* order = KeyAt(animation.draw_orders, time);
    if (order && order->first > since) draw_order_ = order->second;
}

void Skeleton::ApplyTrack(const SkeletonData::Track& track, float time, float share) {
    using Track = SkeletonData::Track;
    const auto next = std::upper_bound(track.keys.begin(), track.keys.end(), time,
                                       [](float moment, const auto& key) { return moment < key.time; });
    if (next == track.keys.begin()) return;
    const SkeletonData::ValueKey& key = *std::prev(next);
    std::array<float, 4> values = key.values;
    if (next != track.keys.end()) {
        // The next key is later than the time and this one is not, so the divisor is above zero.
        const float progress = Progress(key.curve, (time - key.time) / (next->time - key.time));
        for (size_t i = 0; i < values.size(); ++i) {
            const float way = next->values[i] - values[i];
            // From 350 to 10 degrees the way is 20, not -340, so halfway gives 360.
            values[i] += (track.kind == Track::kRotate ? ShortTurn(way) : way) * progress;
        }
    }

    const auto approach = [&](float& value, float target) {
        // A share of 0.25 takes 10 towards 20 to 12.5. At 1 the target is written itself, free of
        // rounding.
        value = share >= 1 ? target : value + (target - value) * share;
    };
    if (track.kind == Track::kColor) {
        for (size_t i = 0; i < values.size(); ++i)
            approach(slots_[track.target].color[i], values[i]);
        return;
    }
    SkeletonBone& bone = bones_[track.target];
    if (track.kind == Track::kRotate) {
        // Keys are relative to the setup pose: rotation and position are added, scale is
        // multiplied. Colours above replace the slot's colour outright.
        const float target = bone.data->rotation + values[0];
        bone.rotation = share >= 1 ? target : bone.rotation + ShortTurn(target - bone.rotation) * share;
    } else if (track.kind == Track::kTranslate) {
        approach(bone.x, bone.data->x + values[0]);
        approach(bone.y, bone.data->y + values[1]);
    } else {
        approach(bone.scale_x, bone.data->scale_x * values[0]);
        approach(bone.scale_y, bone.data->scale_y * values[1]);
    }
}

std::vector<Affine> Skeleton::WorldTransforms() const {
    std::vector<Affine> worlds;
    worlds.reserve(bones_.size());
    // Parents stand first, so the parent's transform is already in worlds, and one product per
    // bone is enough.
    for (const SkeletonBone& bone : bones_)
        worlds.push_back(bone.data->parent < 0 ? bone.Local() : worlds[bone.data->parent] * bone.Local());
    return worlds;
}

void Skeleton::Vertices(const SkeletonSlot& slot, const std::vector<Affine>& bones,
                        std::vector<Vec2>& out) const {
    if (!slot.attachment) return out.clear();
    const SkeletonData::Attachment& attachment = *slot.attachment;
    if (attachment.kind != SkeletonData::Attachment::kWeightedMesh) {
        out.resize(attachment.vertices.size());
        std::ranges::transform(attachment.vertices, out.begin(),
                               [bone = bones[slot.data->bone]](Vec2 vertex) { return bone.Apply(vertex); });
        return;
    }
    out.resize(attachment.weight_ends.size());
    size_t next = 0;
    std::ranges::transform(attachment.weight_ends, out.begin(), [&](uint32_t end) {
        Vec2 vertex;
        // `next` carries on from vertex to vertex: with ends 2 and 3, the first vertex sums
        // weights 0 and 1, the second takes weight 2. Shares are used as they stand, not brought
        // to a sum of 1.
        for (; next < end; ++next) {
            const SkeletonData::Weight& weight = attachment.weights[next];
            vertex += bones[weight.bone].Apply(weight.place) * weight.share;
        }
        return vertex;
    });
}

}  // namespace engine
