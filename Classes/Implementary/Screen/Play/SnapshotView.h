#pragma once
#include <string>

#include "engine/base/Retained.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class RenderTexture;
class Sprite;
}  // namespace engine

// The photo of a dressed figure: a flash, then the picture in a frame, to be saved or sent.
class SnapshotView : public ViewLogic {
public:
    explicit SnapshotView(EViewId id);
    ~SnapshotView() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void ShowSnapshotWithAction();  // takes the photo
    void ShowSnapshot();
    void RefreshSnapshot();
    void HideSnapshotWithAction();  // not in the flash, and not while an e-mail waits for the picture
    void HideSnapshotWithActionComplete();

    // A picture is saved once, and told to the device a second later; only then can it be sent.
    bool SaveCapturePicture();  // true when it is saved, now or earlier
    void FlushCapturePicture();
    void CapturePictureComplete();
    void ShareToEmailCallback(const std::string& path);

    void show_shadow() { SetShown(flash_, true); }
    void hide_shadow() { SetShown(flash_, false); }
    void show_snapshot() { SetShown(panel_, true); }
    void HideSnapshot();
    bool IsShowSnapShot() const { return IsShown(panel_); }
    void hide_img_bg();
    void hide_snapshot_content() { SetShown(content_, false); }

private:
    enum class Phase { kHidden, kFlashing, kShown, kShrinking };

    void FitToScreen();
    void DrawPicture();
    void SendEmail();
    void SaveAndTell();

    // Owned by the layout.
    engine::Node *flash_ = nullptr, *panel_ = nullptr, *content_ = nullptr, *drawing_area_ = nullptr;
    engine::Widget* frame_ = nullptr;
    GameObject btn_close_, btn_email_, btn_save_;

    Phase phase_ = Phase::kHidden;
    engine::Retained<engine::RenderTexture> picture_;  // from the first photo on
    engine::Weak<engine::Sprite> photo_;               // shows it in the drawing area
    std::string saved_path_;                           // "" while this picture isn't saved
    bool is_flushed_ = false, is_email_pending_ = false;
};
