/*
 * Shows what a customer thinks of the finished outfit: an animation and a sound by stars, a random
 * wording that fits the reason, and then the buttons. Enter stores the stars, and both
 * OfferButtons and Exit rely on them, so it has to come first. Enter calls back when its animation
 * has ended, which is the time for the buttons; Exit plays the matching closing animation, hides
 * everything and calls back last. Each Enter also counts the verdict in the player's statistics.
 */
#include "Implementary/Screen/Play/Game/Result/GuestVerdict.h"

#include "engine/base/Random.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/PlayToEnd.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundPleased = 509, kSoundStar = 510, kSoundSad = 511;
constexpr EStringId kStringOk = 279, kStringReplay = 280, kStringLeave = 281;
constexpr float kFadeTime = 0.2f, kExitPause = 0.5f;

// By the number of stars.
constexpr struct {
    // The star count is used as the index without a check, so it must lie between 0 and 3.
    EAniId enter, exit;
} kAnimations[] = {{219, 220}, {213, 216}, {214, 217}, {215, 218}};

// A verdict in one piece: the range of texts to draw from and the event and value to count it
// under.
struct Opinion {
    EStringId words;
    int wordings;  // so many texts from there on say the same
    int census_event, census_value;
};
// The ranges may share texts: a wrong theme draws from 181 to 183, too dear from 184 to 186, and
// the two with a single wording both use 182.
constexpr Opinion kSpecialMissed{182, 1, 203, 0}, kWrongTheme{181, 3, 201, 0}, kTooDear{184, 3, 201, 1},
    kNotPleased{182, 1, 201, 0};
constexpr EStringId kStringBestPraise = 172;
constexpr int kWordings = 3, kMostStars = 3, kCensusRegularPleased = 200, kCensusSpecialPleased = 202;

Opinion OpinionOf(const GameDressMission& order, bool is_special) {
    if (const int stars = order.GetStarsNum(); stars > 0) {
        const int rank = kMostStars - stars;
        // Praise lies in blocks of three texts, best first: 3 stars give rank 0 and texts 172 to
        // 174, 2 stars 175 to 177, 1 star 178 to 180. The rank is also the value that is counted.
        return {kStringBestPraise + rank * kWordings, kWordings,
                is_special ? kCensusSpecialPleased : kCensusRegularPleased, rank};
    }
    // The order of these tests decides which reason is named: a special customer has one answer
    // for every failure, and a wrong theme goes before a budget that is over.
    if (is_special) return kSpecialMissed;
    if (!order.IsThemeFulfil()) return kWrongTheme;
    return order.IsCurBudgetOver() ? kTooDear : kNotPleased;
}

// The button takes presses only once it has faded in, and the callback runs after that. The caller
// has to disable it beforehand.
void FadeInAndEnable(GameObject& button, GuestVerdict::Callback shown) {
    button.GoInitialPos();
    const auto enable = [widget = button.widget_node(), shown = std::move(shown)] {
        SetEnabled(widget, true);
        if (shown) shown();
    };
    Common::SharedActionCollection()->FadeInNode(button.node(), true, kFadeTime, Call(enable), true);
}

}  // namespace

void GuestVerdict::Init(Node* node) {
    InitObj(node, true);
    paper_.InitObj(OptionalChild(node, "Image_paper"), true);
    ani_result_.InitAniEventObj(ViewLogic::GetChild<Armature>(node, "ani_result"), true);
    // The sound hangs on an event within the animation, so it keeps time with each star that
    // appears.
    ani_result_.SetEventFrameInfo([](const std::string& event) {
        if (event == "star_appear") PlaySound(kSoundStar);
    });
    name_.InitObj(OptionalChild(node, "Text_name"), true);
    text_result_words_.InitObj(ViewLogic::GetChild<Text>(node, "Text_words"), true);
    btn_result_ok_.InitObj(ViewLogic::GetChild<Button>(node, "Button_ok"), true);
    btn_result_replay_.InitObj(ViewLogic::GetChild<Button>(node, "Button_replay"), true);
    btn_result_leave_.InitObj(ViewLogic::GetChild<Button>(node, "Button_leave"), true);
}

void GuestVerdict::RefreshTexts() {
    SetText(btn_result_ok_.node(), "Text_words", kStringOk);
    SetText(btn_result_replay_.node(), "Text_words", kStringReplay);
    SetText(btn_result_leave_.node(), "Text_words", kStringLeave);
}

void GuestVerdict::Enter(const GameDressMission& order, const GuestCard& guest, Callback spoken) {
    // Kept for Exit and OfferButtons, which run later and don't get the order.
    stars_ = order.GetStarsNum();
    const Opinion opinion = OpinionOf(order, guest.is_special);
    PlaySound(stars_ > 0 ? kSoundPleased : kSoundSad);
    UserInfo::SharedUserInfo()->CensusEventTimesDu(opinion.census_event, opinion.census_value,
                                                   Dressing::row_of(order).id());
    SetVisible(true);
    // Clears what an earlier customer left, so words and buttons don't show while the animation
    // runs.
    HideWordsAndButtons();
    SetText(name_.text_node(), guest.name);
    // With three wordings 0, 1 or 2 is added to the first text; with one wording the sum is always
    // the first text itself.
    SetText(text_result_words_.text_node(), opinion.words + Random::Between(0, opinion.wordings - 1));
    Common::SharedActionCollection()->BulgeNode(paper_.node(), {0, 0}, paper_.initial_scale(), nullptr);
    ani_result_.StopAni();
    // The name and the words start to fade in when the animation is over, and the callback runs at
    // that moment without waiting for the fade. It must not be empty, since it is called without a
    // test.
    PlayToEnd(ani_result_, kAnimations[stars_].enter, [this, spoken] {
        for (const GameObject* text : {&name_, &text_result_words_})
            Common::SharedActionCollection()->FadeInNode(text->node(), true, kFadeTime, nullptr, true);
        spoken();
    });
}

void GuestVerdict::Exit(Callback gone) {
    PlaySound(kSoundPanelClose);
    HideWordsAndButtons();
    Common::SharedActionCollection()->BulgeNodeReverse(paper_.node(), 0, paper_.initial_scale().x, nullptr);
    PlayToEnd(ani_result_, kAnimations[stars_].exit, [this, gone] {
        // The node stays visible for another half second after the animation, and only then does
        // the caller hear that it is gone. Here an empty callback is allowed.
        RunLater(this, kExitPause, [this, gone] {
            SetVisible(false);
            if (gone) gone();
        });
    });
}

// Whoever has rated the game may be shown an ad at this moment.
void GuestVerdict::OfferButtons() {
    // Read once and captured, so that the beginning and the end of the ad moment always match,
    // even if the player's rating state changes in between.
    const bool has_rated = UserInfo::SharedUserInfo()->is_rate();
    if (has_rated) Common::SharedPlatform()->ShowPopADBegin(false, {});
    const auto end_ad_moment = [has_rated] {
        if (has_rated) Common::SharedPlatform()->ShowPopADEnd(false);
    };
    // All three are disabled, though only one or two will be shown; FadeInAndEnable gives back
    // those that are.
    for (const GameObject* button : {&btn_result_ok_, &btn_result_replay_, &btn_result_leave_})
        SetEnabled(button->widget_node(), false);
    // Holds from here until the words and buttons are next hidden, which Enter and Exit both do.
    is_answer_due_ = true;
    // A pleased customer leaves only OK to press, an unhappy one offers replay and leave. The end
    // of the ad moment is handed to just one button in either case, so it is reported once.
    if (stars_ > 0) return FadeInAndEnable(btn_result_ok_, end_ad_moment);
    FadeInAndEnable(btn_result_replay_, {});
    FadeInAndEnable(btn_result_leave_, end_ad_moment);
}

void GuestVerdict::HideWordsAndButtons() {
    is_answer_due_ = false;
    for (GameObject* object :
         {&name_, &text_result_words_, &btn_result_ok_, &btn_result_replay_, &btn_result_leave_})
        object->SetVisible(false);
}
