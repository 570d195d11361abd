/*
 * Plays two or three animations in a row on track 0. The public methods only lay out the parts
 * with their loops, delays and mixes; PlayInARow resolves the names, starts the first part and
 * appends the others. A missing row, node or animation gives false before the node is changed.
 */
#include "engine/base/Check.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Screen/SpineTools.h"

namespace {

// Of the animation that is left.
constexpr float kMixShare = 0.15f, kMix3Share = 0.2f;

// One animation of a row. For the first part delay and mixes aren't read, as nothing comes before
// it.
struct Part {
    EAniId id;
    bool loops;
    float delay;  // seconds after the start of the one before
    bool mixes;   // from the one before
};

bool PlayInARow(engine::SkeletonNode* node, const std::vector<Part>& parts, float mix_share,
                SpineTools::Listeners listeners) {
    std::vector<std::string> names;
    for (const Part& part : parts) {
        const Ani* ani = AniTbl::SharedAniTbl()->ani(part.id);
        if (!ani) return false;
        names.push_back(ani->ani_name());
    }
    if (!node) return false;
    // All names are checked before the first one is set; a gap found halfway would leave a row
    // that is only partly queued.
    for (const std::string& name : names)
        if (!GAME_CHECK(node->HasAnimation(name))) return false;
    node->SetVisible(true);
    for (size_t i = 0; i < parts.size(); ++i) {
        if (i == 0) {
            node->SetAnimation(0, names[i], parts[i].loops);
            continue;
        }
        // The mix lasts a share of the animation that is left: one of 2 seconds with a share of
        // 0.15 mixes for 0.3 seconds.
        if (parts[i].mixes)
            node->SetMix(names[i - 1], names[i], node->AnimationDuration(names[i - 1]) * mix_share);
        node->AddAnimation(0, names[i], parts[i].loops, parts[i].delay);
    }
    // Has to follow the loop, so that the listeners go to the last part added.
    node->SetEntryListeners(0, std::move(listeners));
    return true;
}

}  // namespace

bool SpineTools::PlayMixAnimation(engine::SkeletonNode* node, EAniId first, EAniId second, bool mix,
                                  float delay, bool loop_second, Listeners listeners) {
    return PlayInARow(node, {{first, true, 0, false}, {second, loop_second, delay, mix}}, kMixShare,
                      std::move(listeners));
}

bool SpineTools::PlayMix3Animation(engine::SkeletonNode* node, EAniId first, EAniId second, EAniId third,
                                   bool mix_second, bool mix_third, float second_delay, float third_delay,
                                   Listeners listeners) {
    return PlayInARow(node,
                      {{first, true, 0, false},
                       {second, true, second_delay, mix_second},
                       {third, false, third_delay, mix_third}},
                      kMix3Share, std::move(listeners));
}

bool SpineTools::PlayMixBackAnimation(engine::SkeletonNode* node, EAniId first, EAniId second, bool mix,
                                      bool mix_back, float delay, Listeners listeners) {
    // The first animation comes twice, looping at the start and once after the end of the second.
    // The way back mixes over a share of the second one's duration.
    return PlayInARow(node,
                      {{first, true, 0, false}, {second, false, delay, mix}, {first, false, 0, mix_back}},
                      kMixShare, std::move(listeners));
}
