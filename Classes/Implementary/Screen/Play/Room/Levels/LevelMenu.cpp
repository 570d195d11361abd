/*
 * Fills the pop-up that describes one level and offers to enter it. Reset writes the texts that
 * are the same for every level and Bind attaches the closing touch; Fill then writes what belongs
 * to the level and binds its buttons anew. The level's pointer is kept, so RefreshFacts can
 * rewrite the changing lines without a full Fill. Entering, advice and closing are all passed to
 * the map.
 */
#include "Implementary/Screen/Play/Room/Levels/LevelMenu.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr EStringId kTextNotPassed = 410, kTextAdviceTitle = 416, kTextFirstAdvice = 417,
                    kTextRecommend = 420, kTextExp = 421, kTextCoins = 422, kTextAttempts = 423,
                    kTextForA = 424, kTextForS = 425, kTextGo = 426;
constexpr Vec2 kTitleRoom{1.84f, 1.7f}, kButtonRoom{1.2f, 1.3f}, kSignRoom{1.1f, 1.2f};

// Pairs a text widget of the body with the LevelInfo method that supplies its string; RefreshFacts
// goes through the table, so a further line needs just one more row.
const struct {
    const char* label;
    std::string (LevelInfo::*text)() const;
} kFacts[] = {
    {"Text_level_info", &LevelInfo::GetLevelNumberInfo},
    {"Text_exp", &LevelInfo::GetLevelExpStr},
    {"Text_coin", &LevelInfo::GetLevelCoinStr},
    {"Text_num", &LevelInfo::GetLevelDayNumStr},
};

template <class T = Node>
T* Child(const Node* parent, const char* name) {
    return ViewLogic::GetChild<T>(parent, name);
}

}  // namespace

// Members are initialised in the order of their declaration, so body_ must be declared before the
// widgets looked up in it, and score_board_ before score_.
LevelMenu::LevelMenu(GameLevelView& map, Node* root)
    : map_(map),
      body_(InitMenu(pop_up_, root, "Panel_level_menu")),
      score_board_(Child(body_, "Image_score_bg")),
      score_(Child<ImageBox>(score_board_, "Image_Score")),
      recommend_(Child<Widget>(body_, "Image_recommend")),
      reward_(Child<Widget>(body_, "Panel_reward")),
      s_reward_(Child<Widget>(body_, "Panel_s_reward")),
      go_(Child<Widget>(body_, "Image_go")) {}

void LevelMenu::Reset() {
    pop_up_.SetVisible(false);
    SetText(score_, "Text_tips", kTextNotPassed);
    SetText(score_board_, "Text_tips", kTextAdviceTitle);
    // The advice is three strings with ids in a row, 417 to 419, one to a line. They have to stay
    // neighbours in the string table.
    SetText(
        Child<Text>(score_board_, "Text_tips2"),
        TextOf(kTextFirstAdvice) + "\n" + TextOf(kTextFirstAdvice + 1) + "\n" + TextOf(kTextFirstAdvice + 2));
    SetPlateText(recommend_, "Text_recommend", TextOf(kTextRecommend), kButtonRoom);
    SetText(body_, "Text_exp_ui", kTextExp);
    SetText(body_, "Text_coin_ui", kTextCoins);
    SetText(body_, "Text_num_ui", kTextAttempts);
    SetPlateText(Child(reward_, "Image_areward_sign"), "Text_areward_sign", TextOf(kTextForA), kSignRoom);
    SetPlateText(Child(s_reward_, "Image_sreward_sign"), "Text_sreward_sign", TextOf(kTextForS), kSignRoom);
    SetText(go_, "Text_go", kTextGo);
}

void LevelMenu::Bind() {
    map_.AddTouchListenerNormal(
        pop_up_.panel(), [this] { map_.ExitMenuLevel(nullptr, true); }, true, kNoSound, 0);
}

void LevelMenu::Fill(const LevelInfo& level) {
    SetPlateText(Child(body_, "Image_title"), "Text_title", level.GetLevelName(), kTitleRoom);
    // Must be set before RefreshFacts, which does nothing without a level. Only the pointer is
    // kept, so the level has to outlive its use here.
    level_ = &level;
    RefreshFacts();
    ShowScore(score_, level);
    // The text for a level not passed also stays after a failed attempt, since only a passing
    // score hides it.
    SetShown(Child(score_, "Text_tips"), !level.IsHasScore());
    ShowReward(reward_, level.GetLevelReward());
    ShowReward(s_reward_, level.GetLevelSReward());
    SetShown(Child(body_, "Text_travel_times"), false);

    const int id = level.static_level()->id();
    // Advice is offered after a first attempt, whether passed or failed.
    SetShown(recommend_, level.IsHasScore() || level.IsFaildScore());
    map_.AddTouchListenerNormal(
        recommend_, [this, id] { map_.RefreshRecommend(id); }, false, kNoSound, 0);
    // The way to a garment also leads to levels that the player hasn't reached.
    SetAvailable(go_, IsLevelOpen(level));
    // The map is locked by a callback of its own, apart from the one that sets out. LevelJourney
    // unlocks it again if the level can't be entered.
    map_.AddTouchListener(
        go_, [this] { map_.LockUI(); }, [this, id] { map_.GoLevel(id); }, true, kSoundButton);
}

// Can be called at any time: before the first Fill there is no level and the texts stay as they
// are.
void LevelMenu::RefreshFacts() {
    if (!level_) return;
    for (const auto& fact : kFacts)
        SetText(Child<Text>(body_, fact.label), (level_->*fact.text)());
}

// A level without this reward passes null, which hides the whole panel; its old contents and
// listener are left untouched.
void LevelMenu::ShowReward(Widget* panel, const ClothInfo* cloth) {
    SetShown(panel, cloth);
    if (!cloth) return;
    const ItemFacts facts = FactsOf(cloth);
    SetItemIcon(Child<ImageBox>(panel, "Image_icon"), facts.item);
    SetShown(Child(panel, "Image_sign"), false);
    SetPlateText(Child(panel, "Image_name"), "Text_name", facts.name, kSignRoom);
    ShowStars(panel, facts.stars);
    // Holds its own copy of the item, because facts ends with this method while the listener
    // stays. The shop gets no callback here, unlike in LevelJourney::ShowWays, which passes one to
    // follow the way.
    const auto tell_ways = [item = facts.item] {
        if (auto* store = RequiredView<ShopView>(kViewShop)) store->RefreshGetWay(item, nullptr);
    };
    map_.AddTouchListenerNormal(panel, tell_ways, true, kSoundButton, 0);
}
