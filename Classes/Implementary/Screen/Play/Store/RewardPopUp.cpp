/*
 * Shows rewards one at a time from a queue. The Show methods pack the filling of the texts, the
 * icon, the callback and the ad flag into a request; Enqueue shows it at once if nothing else is
 * there. A touch on the panel calls Close, the board shrinks, and Closed removes the request,
 * brings up the next one and runs the callbacks. The first request stays in the queue while it is
 * on the screen, so an empty queue means that nothing is showing.
 */
#include "Implementary/Screen/Play/Store/RewardPopUp.h"

#include <algorithm>

#include "engine/action/Actions.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr EStringId kTextCoins = 220, kTextStamps = 221, kTextDecoration = 222, kTextTitle = 256;
constexpr ETextureId kCoinIcon = 92, kStampIcon = 93;
constexpr EAudioId kSoundReward = 6;
constexpr float kIconBox = 150;
constexpr float kLightTurnTime = 4;

}  // namespace

RewardPopUp::RewardPopUp(Node* root) : panel_(ViewLogic::GetChild<Widget>(root, "Panel_get")) {
    Node* board = ViewLogic::GetChild<Node>(panel_, "Image_bg");
    board_.Init(nullptr, board);
    light_ = ViewLogic::GetChild2<Node>(board, "Panel_clip", "Image_shadow");
    icon_ = ViewLogic::GetChild<ImageBox>(board, "Image_icon");
    sign_ = ViewLogic::GetChild<Node>(board, "Image_sign");
    stars_ = ViewLogic::GetChild<Node>(board, "Node_star");
    amount_ = ViewLogic::GetChild<Text>(board, "Text_num");
    description_ = ViewLogic::GetChild<Text>(board, "Text_describe");
    confetti_ = ViewLogic::GetChild<ParticleSystem>(board, "Particle_get");
    // Close ignores a touch while the board is still moving, so the touch that led here can't skip
    // the reward.
    if (panel_)
        panel_->SetTouchListener([this](Widget&, TouchPhase phase) {
            if (phase == TouchPhase::kBegan) Close(nullptr);
        });
}

void RewardPopUp::RefreshData() {
    SetText(ViewLogic::GetChild2<Text>(board_.dialog().node(), "Image_title", "Text_name"), kTextTitle);
    requests_.clear();
    board_.SetVisible(false);
    for (Node* node : std::initializer_list<Node*>{stars_, amount_, panel_})
        SetShown(node, false);
}

// An item without a row is shown as an empty light: its callback must come all the same.
void RewardPopUp::ShowItem(EShopItemId item, Callback done, bool pop_ad) {
    // Static because the queued lambda keeps a pointer to the row, which may be read long after
    // this call returns.
    static const StaticShopItem none;
    const StaticShopItem* row = StaticShopTbl::SharedStaticShopTbl()->static_shop_item(item);
    if (!GAME_CHECK(row)) row = &none;
    Enqueue({[this, row] { FillItem(*row); }, row->icon_tex_id(), std::move(done), pop_ad});
}

void RewardPopUp::ShowCoins(int amount, Callback done, bool pop_ad) {
    const std::string text = "+" + Utils::toStringFromIntForDigits(amount, 3);
    Enqueue({[this, text] { FillAmount(text, kTextCoins); }, kCoinIcon, std::move(done), pop_ad});
}

void RewardPopUp::ShowStamps(int amount, Callback done, bool pop_ad) {
    const std::string text = "x" + Utils::toStringFromInt(amount);
    Enqueue({[this, text] { FillAmount(text, kTextStamps); }, kStampIcon, std::move(done), pop_ad});
}

void RewardPopUp::ShowIcon(ETextureId icon, Callback done, bool pop_ad) {
    Enqueue({nullptr, icon, std::move(done), pop_ad});
}

// A size of one means the new request is alone and nobody else would start it. With two or more,
// Closed gets to it in its turn.
void RewardPopUp::Enqueue(Request request) {
    requests_.push_back(std::move(request));
    if (requests_.size() == 1) ShowFirst();
}

void RewardPopUp::ShowFirst() {
    const Request& request = requests_.front();
    // Null for ShowIcon, which changes no text.
    if (request.fill) request.fill();
    FitIcon(request.icon);
    SetShown(panel_, true);
    if (panel_) panel_->SetOpacity(255);
    if (confetti_) confetti_->Restart();
    // Starts each reward from the upright position; 360 degrees in 4 seconds is 90 a second.
    // Closed stops the turning before the next reward, or the rotations would add up.
    if (light_) {
        light_->SetRotation(0);
        light_->RunAction(RepeatForever(RotateBy(kLightTurnTime, 360)));
    }
    // Begin goes out before the board grows and End when it has grown. The flag is copied into the
    // lambda, so it doesn't depend on the request still being in the queue.
    if (request.pop_ad) Common::SharedPlatform()->ShowPopADBegin(false, nullptr);
    board_.Enter([pop_ad = request.pop_ad] {
        if (pop_ad) Common::SharedPlatform()->ShowPopADEnd(false);
    });
    PlaySound(kSoundReward);
}

// With nothing on the screen or the board still moving, the call does nothing and after is dropped
// without being run.
void RewardPopUp::Close(Callback after) {
    if (!requests_.empty() && board_.is_open())
        board_.Exit([this, after = std::move(after)] { Closed(after); });
}

// The callback may ask for more, which goes behind what waits already.
void RewardPopUp::Closed(const Callback& after) {
    SetShown(panel_, false);
    if (light_) light_->StopAllActions();
    // Taken out before the pop destroys the request. The next reward is started before done runs:
    // with A showing and B waiting, a reward C asked for by A's callback finds B in the queue and
    // lines up behind it. If nothing waits, C is alone and shows at once.
    const Callback done = std::move(requests_.front().done);
    requests_.pop_front();
    if (!requests_.empty()) ShowFirst();
    if (done) done();
    if (after) after();
}

void RewardPopUp::FillItem(const StaticShopItem& item) {
    // The widgets still hold the last reward, and each type below needs other ones, so all four
    // start hidden.
    for (Node* node : std::initializer_list<Node*>{amount_, description_, stars_, sign_})
        SetShown(node, false);
    UserInfo* user = UserInfo::SharedUserInfo();
    if (item.obj_type() == kObjectCloth) {
        const ItemFacts facts = FactsOf(user->GetClothList()->cloth(item.obj_id() - 1));
        FillFacts(facts, facts.name);
    } else if (item.obj_type() == kObjectMakeover) {
        const MakeoverInfo* makeover = user->GetMakeoverList()->makeover_info(item.obj_id() - 1);
        SetShown(sign_, true);
        // The make-up may be null, so the clip name is read only when there is one.
        FillFacts(FactsOf(makeover), makeover ? makeover->GetMakeoverClipName() : "");
    } else if (item.obj_type() == kObjectDecoration) {
        SetText(description_, kTextDecoration);
        SetShown(description_, true);
    }
}

void RewardPopUp::FillFacts(const ItemFacts& facts, const std::string& name) {
    SetText(description_, name);
    SetShown(description_, true);
    LightStars(stars_, facts.stars);
    SetShown(stars_, true);
}

// Amounts have neither stars nor a sign; both may be left over from an item shown before.
void RewardPopUp::FillAmount(const std::string& amount, EStringId currency) {
    SetShown(stars_, false);
    SetShown(sign_, false);
    SetText(amount_, amount);
    SetShown(amount_, true);
    SetText(description_, currency);
    SetShown(description_, true);
}

void RewardPopUp::FitIcon(ETextureId icon) {
    if (!icon_) return;
    icon_->Load("");  // a missing picture must not show the reward before
    SetPicture(icon_, icon, PictureSize::kOwn);
    // Read after the loading, as the scale depends on the new picture. The longer side becomes
    // 150: a picture of 300 by 200 gets the scale 0.5 and shows as 150 by 100. One without a size
    // keeps the scale 1, which also avoids a division by zero.
    const Size size = icon_->content_size();
    icon_->SetScale(size.width > 0 && size.height > 0 ? kIconBox / std::max(size.width, size.height) : 1);
}
