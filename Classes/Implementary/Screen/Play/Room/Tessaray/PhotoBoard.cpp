/*
 * Shows the photo board, takes one yes or no and reports whether the photo was really saved. Enter
 * stores the callback, fills the board and starts the entry, but the controls stay off until the
 * board has arrived. Answer then saves or drops the magazine picture, starts the exit and hands
 * the result on. The flag is_asking_ ties these steps together: it is on only between arrival and
 * the first answer.
 */
#include "Implementary/Screen/Play/Room/Tessaray/PhotoBoard.h"

#include "engine/action/Actions.h"
#include "engine/base/Random.h"
#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundIn = 307, kSoundOut = 308;
constexpr int kCensusPhoto = 220;
constexpr float kPhotoScale = 0.84f, kTilt = -5, kExitTime = 0.4f;
constexpr Vec2 kComingScale{0.5f, 0.5f}, kWhole{1, 1}, kGoingScale{0.2f, 0.2f};
constexpr EStringId kStringKeep = 282;
// With 2 stars the base is 189, and the random 0 or 1 added in Refresh gives 189 or 190. Each base
// therefore needs the string after it.
constexpr EStringId kPraises[] = {191, 189, 187};  // for 1 to 3 stars; the next string says it another way

}  // namespace

PhotoBoard::PhotoBoard(GameTessaray& room, Node* root)
    : RoomSubject(room), panel_(Child<Widget>(root, "Panel_save")) {
    board_.InitObj(Child<Widget>(panel_, "Image_bg"), true);
    keep_ = Child<Widget>(board_.node(), "Image_save");
    close_ = Child<Widget>(board_.node(), "Image_close");
}

void PhotoBoard::Reset() {
    SetText(keep_, "Text_words", kStringKeep);
    SetShown(panel_, false);
}

void PhotoBoard::Bind() {
    room_.AddTouchListener(
        keep_, [this] { Answer(true); }, true, kSoundButton);
    room_.AddTouchListener(
        close_, [this] { Answer(false); }, true, kSoundButton);
    // A press on the panel around the board counts as a no, just like the close button.
    OnPress(panel_, [this] { Answer(false); });
}

void PhotoBoard::Enter(Answered answered) {
    answered_ = std::move(answered);
    Refresh();
    room_.current_scene_world()->QuitUI();
    // Read once and captured by arrived, so that the ad's begin and end calls stay paired even if
    // the tutorial state changes while the board comes in.
    const bool with_ad = IsTutorPassed(kTutorDecoration);
    if (with_ad) Common::SharedPlatform()->ShowPopADBegin(false, {});
    SetShown(panel_, true);
    // Must follow the showing of the panel and precede the movement: a press on the way in finds
    // the controls off, and Answer would ignore it anyway.
    SetAsking(false);
    const auto arrived = [this, with_ad] {
        if (with_ad) Common::SharedPlatform()->ShowPopADEnd(false);
        SetAsking(true);
    };
    const Vec2 home = board_.initial_pos();
    Common::SharedActionCollection()->MenuIn(board_.node(), kComingScale, home, 0, kWhole, home, kTilt,
                                             Call(arrived), 0);
    PlaySound(kSoundIn);
}

void PhotoBoard::Answer(bool kept) {
    if (!is_asking_) return;
    RuntimeInfo* hub = RuntimeInfo::SharedRuntimeInfo();
    // The save has to come before DestroyMagazine, which follows for a no as well. A no never
    // reaches SaveMagazine, because && stops at kept.
    const bool is_saved = kept && hub->SaveMagazine();
    hub->DestroyMagazine();
    Exit();
    // The callback is moved out of answered_, so it can run once at most and a new Enter may store
    // another while this one is waiting. WhileHere drops it if the room is gone by then.
    const Callback go_on = WhileHere([is_saved, answered = std::exchange(answered_, nullptr)] {
        if (answered) answered(is_saved);
    });
    // A yes whose save failed goes to the notice first, which is handed go_on; the callback then
    // gets false, the same as for a no.
    kept && !is_saved ? TellNotSaved(go_on) : go_on();
    // Counts what the player chose, not what came of it: a yes that could not be saved is still 1.
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusPhoto, kept ? 1 : 0);
}

void PhotoBoard::Exit() {
    // Switched off before the movement starts, so a second finger can't answer while the board
    // shrinks. The panel itself is hidden only when the movement has ended.
    SetAsking(false);
    const Vec2 home = board_.initial_pos();
    Common::SharedActionCollection()->MenuOut(board_.node(), kWhole, home, kGoingScale, home,
                                              Call([this] { SetShown(panel_, false); }), 0, true, kExitTime);
    PlaySound(kSoundOut);
}

void PhotoBoard::SetAsking(bool asking) {
    is_asking_ = asking;
    for (Widget* control : {panel_, keep_, close_})
        SetEnabled(control, asking);
}

void PhotoBoard::Refresh() {
    ShowPhoto();
    GameGuest* guest = Guests().current_guest();
    if (!GAME_CHECK(guest && guest->current_mission())) return;
    const Node* board = board_.node();
    // Outside 1 to 3 stars the praise is not touched and the text keeps what it had; the bound
    // also keeps stars - 1 inside kPraises.
    if (const int stars = guest->current_mission()->GetStarsNum();
        stars >= 1 && stars <= std::ssize(kPraises))
        SetText(board, "Text_words", kPraises[stars - 1] + Random::Between(0, 1));
    const GuestCard facts = GuestCard::Of(*guest);
    ShowLevelMarks(board, facts.level);
    SetText(Child<Text>(board, "Text_name"), "---" + facts.name);
}

void PhotoBoard::ShowPhoto() {
    Node* frame = Child<Node>(board_.node(), "Panel_photo_bg");
    if (!frame) return;
    // Cleared before the cover is checked, so a missing cover leaves an empty frame and not the
    // photo of an earlier customer.
    frame->RemoveAllChildren();
    const RenderTexture* cover = RuntimeInfo::SharedRuntimeInfo()->rt_cover();
    Sprite* photo = cover ? Sprite::Create(cover->texture()) : nullptr;
    if (!GAME_CHECK(photo)) return;
    // The rows of a render texture run from the bottom up, so the photo is turned over vertically
    // to stand upright.
    photo->SetFlip(false, true);
    photo->SetScale(kPhotoScale);
    photo->SetPosition({frame->content_size().width / 2, frame->content_size().height / 2});
    frame->AddChild(photo);
}
