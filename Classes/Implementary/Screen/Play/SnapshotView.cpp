/*
 * Takes a picture of the current screen, shows it in a frame and can save or mail it. phase_ leads
 * through the steps: hidden, flashing, shown, shrinking and hidden again, and a call that does not
 * fit the phase is ignored. The flash ends by showing the frame and drawing the scene into a
 * render texture, whose sprite becomes the photo. Saving writes the file at once and flushes it a
 * second later; mail waits until the flush is done. saved_path_, is_flushed_ and is_email_pending_
 * describe the current photo and start afresh with each new one.
 */
#include "Implementary/Screen/Play/SnapshotView.h"

#include "engine/action/Actions.h"
#include "engine/graphics/Image.h"
#include "engine/scene/RenderTexture.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundShutter = 5;
constexpr EStringId kTextSaved = 8, kTextEmail = 287, kTextSave = 288;
constexpr int kCensusEmail = 212, kCensusSave = 213;
constexpr char kWatermark[] = "photograph_logo.png";

constexpr float kFlashFade = 0.1f, kAdMoment = 0.5f, kButtonDelay = 0.1f, kFlushDelay = 1;
constexpr float kShrinkTime = 0.5f, kShrunkScale = 0.2f;
// A button 100 wide has its centre 80 inside the edge.
constexpr float kCloseInset = 0.8f;  // from the frame's right edge, in widths of the button

Vec2 FitRatio() {
    return Common::SharedFitResolution()->GetResolutionScale();
}

// Moves a node in proportion to the screen: with a ratio of 1.2 by 1 the position 100, 50 becomes
// 120, 50. The node's size stays the same.
void SpreadOut(Node* node) {
    if (node) node->SetPosition({node->position().x * FitRatio().x, node->position().y * FitRatio().y});
}

// A view that is not loaded is left out of the picture.
void DrawView(RenderTexture& picture, EViewId id) {
    if (const View* view = ViewManager::SharedLayoutManager()->GetLayout(id)) picture.Draw(view->ui());
}

// Makes a new action on each call, because the frame and the content each need one of their own.
Action* Shrink() {
    return Eased(ScaleTo(kShrinkTime, kShrunkScale), Ease::kBackIn);
}

void TellSaved() {
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
        box->ShowMsgWithOk(kTextSaved, nullptr, true, false);
}

}  // namespace

SnapshotView::SnapshotView(EViewId id) : ViewLogic(id) {}

SnapshotView::~SnapshotView() {
    if (photo_) photo_->RemoveFromParent();
}

void SnapshotView::InitView(Node* root) {
    if (!GAME_CHECK(root, "SnapshotView: ui::Layout* null !")) return;
    flash_ = GetChild<Node>(root, "Panel_shadow");
    panel_ = GetChild<Node>(root, "Panel_bg");
    frame_ = GetChild<Widget>(panel_, "Image_bg");
    content_ = GetChild<Node>(panel_, "Panel_photo");
    btn_close_.InitObj(GetChild<Widget>(content_, "Button_close"), true);
    btn_email_.InitObj(GetChild<Widget>(content_, "Button_email"), true);
    btn_save_.InitObj(GetChild<Widget>(content_, "Button_photo"), true);
    drawing_area_ = GetChild<Node>(content_, "Panel_draw");
    hide_shadow();
    HideSnapshot();
    // Runs once, from here. It multiplies the present size and positions, so a second run with a
    // ratio of 1.2 would take a width of 500 to 600 and then to 720.
    FitToScreen();
}

// The drawing area takes the shape of the screen, and the frame with it. The content's origin is the frame's
// anchor point.
void SnapshotView::FitToScreen() {
    if (!frame_ || !drawing_area_ || btn_close_.is_node_null()) return;
    const Vec2 ratio = FitRatio();
    frame_->SetScale(ratio.x, ratio.y);
    const Size area = drawing_area_->content_size();
    drawing_area_->SetContentSize({area.width * ratio.x, area.height * ratio.y});
    for (Node* node : {drawing_area_, btn_email_.node(), btn_save_.node()})
        SpreadOut(node);
    // Measured after the scaling above, so the box already has the size seen on screen.
    const Rect frame = frame_->bounding_box();
    // For a scaled frame of 1000 by 600 with a centred anchor and a button 100 wide, the button
    // goes to x = 500 - 80 = 420 and y = 300, at the top right corner.
    btn_close_.GoPos(
        {frame.width * frame_->anchor().x - kCloseInset * btn_close_.node()->content_size().width,
         frame.height * frame_->anchor().y});
}

void SnapshotView::RefreshData() {
    SetText(btn_email_.node(), "Text_words", kTextEmail);
    SetText(btn_save_.node(), "Text_words", kTextSave);
    hide_shadow();
    HideSnapshot();
}

void SnapshotView::Open() {
    AddTouchListener(
        btn_close_.widget_node(), [this] { HideSnapshotWithAction(); }, true, kSoundButton);
    AddTouchListener(
        btn_email_.widget_node(), [this] { SendEmail(); }, true, kSoundButton);
    AddTouchListener(
        btn_save_.widget_node(), [this] { SaveAndTell(); }, true, kSoundButton);
}

// The view stays loaded, and a photo that counts as shown would take the back key on every other screen.
void SnapshotView::Close() {
    // A flash still running would end by showing the photo after the view has closed, so it is
    // stopped first.
    if (flash_) flash_->StopAllActions();
    // This also switches the frame on again, in case the view closes while the photo is shrinking.
    HideSnapshotWithActionComplete();
}

void SnapshotView::ShowSnapshotWithAction() {
    // A second press during the flash, or while a photo is up, must not start another one.
    if (phase_ != Phase::kHidden || !panel_ || !flash_) return;
    phase_ = Phase::kFlashing;
    show_snapshot();
    // The panel is made transparent for the length of the flash; ShowSnapshot sets it back to 255.
    panel_->SetOpacity(0);
    hide_img_bg();
    hide_snapshot_content();
    show_shadow();
    flash_->SetOpacity(0);
    // Runs as the last step of the flash, so the flash is already out of the way when the scene is
    // drawn.
    const auto take = [this] {
        hide_shadow();
        ShowSnapshot();
        RefreshSnapshot();
    };
    flash_->RunAction(Sequence(
        {FadeIn(kFlashFade), Call([] { PlaySound(kSoundShutter); }), FadeOut(kFlashFade), Call(take)}));

    Common::SharedPlatform()->ShowPopADBegin(false, nullptr);
    // The flash takes 0.1 + 0.1 = 0.2 seconds, so the photo is already up when this call comes at
    // 0.5.
    RunLater(this, kAdMoment, [] { Common::SharedPlatform()->ShowPopADEnd(false); });
    if (auto* room = FindView<GameTessaray>(kViewTessaray)) room->hide_clip_turnover();
}

void SnapshotView::ShowSnapshot() {
    if (!frame_ || !content_) return;
    phase_ = Phase::kShown;
    show_snapshot();
    panel_->SetOpacity(255);
    frame_->SetVisible(true);
    // The last closing left frame and content at a fifth of their size. The frame goes back to the
    // screen's ratio, while the content, whose nodes were spread out one by one, goes back to 1.
    frame_->SetScale(FitRatio().x, FitRatio().y);
    content_->SetVisible(true);
    content_->SetScale(1);
    for (GameObject* button : {&btn_close_, &btn_email_, &btn_save_}) {
        button->GoInitialScale();  // its last bounce may have been cut short
        Common::SharedActionCollection()->NodeElasticAppear(button->node(), nullptr, kButtonDelay, true);
    }
    PlaySound(kSoundPanelOpen);
}

void SnapshotView::RefreshSnapshot() {
    const Size size = design_size();
    // The texture is made once and drawn over for each later photo.
    if (!picture_) picture_ = RenderTexture::Create(size.width, size.height);
    if (!GAME_CHECK(picture_) || !drawing_area_) return;
    DrawPicture();

    if (photo_) photo_->RemoveFromParent();
    photo_ = Sprite::Create(picture_->texture());
    photo_->SetAnchor({0, 0});
    // The rows of a render texture are stored upside down, so the sprite is flipped vertically.
    photo_->SetFlip(false, true);
    const Size area = drawing_area_->content_size();
    // The photo covers the whole design size and has to fit the area: an area 480 wide for a
    // design width of 960 gives a scale of 0.5.
    photo_->SetScale(area.width / size.width, area.height / size.height);
    drawing_area_->AddChild(photo_, 1);

    // A new picture has no file yet. Without this the next save would take the old file for the
    // new photo.
    saved_path_.clear();
    is_flushed_ = is_email_pending_ = false;
}

void SnapshotView::DrawPicture() {
    const EGameScreenID screen = ScreenManager::SharedSceneManager()->current_scene_id();
    // The room is looked up just on its own screen, so on other screens its interface is left
    // alone.
    GameTessaray* room = screen == kScreenTessaray ? FindView<GameTessaray>(kViewTessaray) : nullptr;
    Sprite* watermark = Sprite::Create(kWatermark);
    if (GAME_CHECK(watermark)) {
        // The anchor is the picture's lower right corner, which is placed on the lower right
        // corner of the photo.
        watermark->SetAnchor({1, 0});
        watermark->SetPosition({design_size().width, 0});
    }

    // The room's interface is hidden for the drawing and brought back below, so the two calls must
    // stay a pair.
    if (room) room->HideUI();
    picture_->Begin({0, 0, 0, 1});
    if (room) DrawView(*picture_, kViewTessaray);
    if (screen == kScreenPlay) DrawView(*picture_, kViewContent);
    // Drawn last so that it lies over the scene.
    picture_->Draw(watermark);
    picture_->End();
    picture_->KeepPicture();
    if (room) room->ShowUI();
}

void SnapshotView::HideSnapshotWithAction() {
    // While mail is waiting for the flush the photo stays open, because a new photo would clear
    // the path to be mailed.
    if (phase_ != Phase::kShown || is_email_pending_) return;
    phase_ = Phase::kShrinking;
    PlaySound(kSoundPanelClose);
    frame_->SetEnabled(false);
    // Content and frame are both children of the panel, so each has to shrink on its own. The
    // frame's sequence also ends the closing.
    content_->RunAction(Shrink());
    frame_->RunAction(Sequence({Shrink(), Call([this] { HideSnapshotWithActionComplete(); })}));
}

void SnapshotView::HideSnapshotWithActionComplete() {
    SetEnabled(frame_, true);
    HideSnapshot();
}

void SnapshotView::HideSnapshot() {
    phase_ = Phase::kHidden;
    SetShown(panel_, false);
}

void SnapshotView::hide_img_bg() {
    SetShown(frame_, false);
}

void SnapshotView::SendEmail() {
    if (is_email_pending_) return;
    // Set before the save, because the save may send the mail at once and clear the flag, or clear
    // it on failure. Set afterwards, the flag would stay on.
    is_email_pending_ = true;
    if (!SaveCapturePicture()) TellNotSaved();
    UserInfo::SharedUserInfo()->CensusEventTimes(kCensusEmail);
}

void SnapshotView::SaveAndTell() {
    SaveCapturePicture() ? TellSaved() : TellNotSaved();
    UserInfo::SharedUserInfo()->CensusEventTimes(kCensusSave);
}

bool SnapshotView::SaveCapturePicture() {
    // This photo already has its file, so it is not written again. If the flush is over, waiting
    // mail goes out now; otherwise FlushCapturePicture sends it.
    if (!saved_path_.empty()) {
        CapturePictureComplete();
        return true;
    }
    const std::string path = Common::SharedPlatform()->GetCaptureImgPath();
    const Image* image = picture_ && !path.empty() ? picture_->ReadImage() : nullptr;
    if (!image || !image->Save(path)) {
        is_email_pending_ = false;  // it would wait for ever, and the photo with it
        return false;
    }
    saved_path_ = path;
    // The path is set already, so a second press within this second finds the file and does not
    // start another flush.
    RunLater(this, kFlushDelay, [this] { FlushCapturePicture(); });
    return true;
}

void SnapshotView::FlushCapturePicture() {
    // A new photo may have cleared the path during the wait, and then there is nothing to flush.
    if (saved_path_.empty()) return;
    Common::SharedPlatform()->FlushCapturePicture(saved_path_);
    is_flushed_ = true;
    CapturePictureComplete();
}

void SnapshotView::CapturePictureComplete() {
    // Mail needs both the flush and the player's press, in either order, so both paths call this
    // method and the later one gets through. A save without a press on mail stops here.
    if (!is_flushed_ || !is_email_pending_) return;
    ShareToEmailCallback(saved_path_);
    is_email_pending_ = false;
}

void SnapshotView::ShareToEmailCallback(const std::string& path) {
    Common::SharedPlatform()->ShareToEmail(path);
}
