/*
 * Draws a role into a texture of its own and later writes that picture to the cover file. Take
 * must come before Save, which returns false without a texture.
 */
#include "Implementary/GameObject/Hub/MagazineCover.h"

#include "engine/base/Check.h"
#include "engine/graphics/Image.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

namespace {

constexpr engine::Size kSize{444, 592};
constexpr engine::Vec2 kFeet{kSize.width / 2, kSize.height * 0.22f};
constexpr float kRoleScale = 0.4f;

}  // namespace

void MagazineCover::Take(engine::Node& role) {
    if (!texture_) texture_ = engine::RenderTexture::Create(kSize.width, kSize.height);
    const engine::Vec2 position = role.position();
    const float scale = role.scale_x();
    role.SetScale(kRoleScale);
    // A position is relative to the parent, so the point in the picture, (222, 130.24), is
    // converted first.
    role.SetPosition(role.parent() ? role.parent()->ToLocal(kFeet) : kFeet);
    texture_->Begin({0, 0, 0, 0});
    texture_->Draw(&role);
    texture_->End();
    texture_->KeepPicture();
    role.SetScale(scale);
    role.SetPosition(position);
}

bool MagazineCover::Save() {
    if (!texture_) return false;
    const engine::Image* image = texture_->ReadImage();
    // The image has been read by now, so the texture goes whether or not the file can be written.
    Drop();
    return GAME_CHECK(image &&
                      image->Save(UserInfo::SharedUserInfo()->GetDecorateList()->GetCoverFilePath()));
}
