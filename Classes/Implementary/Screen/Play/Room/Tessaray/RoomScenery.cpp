/*
 * Sets the pictures of the room's pieces and background for the shop's grade, and puts the saved
 * photo on the magazine piece. Refresh applies the current grade, while Preload only loads the
 * textures of a given one and touches no widget. Both find their pictures through the same two
 * lookups, so they agree on what belongs to a grade. Pieces are numbered from 1 and looked up by
 * name at each use.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomScenery.h"

#include <string>

#include "engine/base/Files.h"
#include "engine/graphics/TextureCache.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StaticSurroundingTbl.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace engine;

namespace {

constexpr int kPieces = 18, kDoor = 2, kMagazine = 12, kDecorations = 20;
constexpr ETextureId kFirstBackground = 597;
constexpr char kCoverName[] = "new_photo";
constexpr float kCoverScale = 0.46f;
constexpr int kSparkleZ = 100;
constexpr EAudioId kSoundSparkle = 309;

const StaticRes* PictureOfPiece(int number, int grade) {
    const StaticSurrounding* piece =
        StaticSurroundingTbl::SharedStaticSurroundingTbl()->static_surrounding(number);
    // Grades count from 1 and the resource ids of a piece from 0, so grade 3 reads res_id(2).
    return piece ? StaticResTbl::SharedStaticResTbl()->static_res(piece->res_id(grade - 1)) : nullptr;
}

const StaticRes* Background(int grade) {
    // The backgrounds lie in a row in the table: grade 1 is 597, grade 3 is 599.
    return StaticResTbl::SharedStaticResTbl()->static_res(kFirstBackground + grade - 1);
}

void Load(const StaticRes* picture) {
    // Pictures of another kind than kFile are passed over without a failed check; only a missing
    // table row fails it.
    if (GAME_CHECK(picture) && static_cast<PictureKind>(picture->res_type()) == PictureKind::kFile)
        TextureCache::Main().Add(picture->res_file());
}

}  // namespace

RoomScenery::RoomScenery(GameTessaray& room, Node* content) : RoomSubject(room), content_(content) {
    const Node* collection = Child<Node>(content, "Node_collection");
    // Types run from 0 to 19 but their widgets from Image_collection1 to Image_collection20.
    for (EDecorateType type = 0; collection && type < kDecorations; ++type)
        if (GameDecoration* decoration = RuntimeInfo::SharedDecorationCollection()->game_decoration(type))
            decoration->InitDecoration(
                type, Child<ImageBox>(collection, "Image_collection" + std::to_string(type + 1)), true);
}

void RoomScenery::Refresh() {
    const int grade = Profile().cur_tessaray_level();
    for (int number = 1; number <= kPieces; ++number)
        SetPicture(Piece(number), PictureOfPiece(number, grade), PictureSize::kOwn);
    SetPicture(Child<ImageBox>(content_, "Image_bg"), Background(grade));
    // Comes after the new pictures are set, when those of the old grade are no longer in use.
    // Textures preloaded for a grade that is not yet shown are unused too, so Preload belongs
    // after a Refresh of the old grade, not before it.
    TextureCache::Main().RemoveUnused();
}

void RoomScenery::Preload(int grade) {
    for (int number = 1; number <= kPieces; ++number)
        Load(PictureOfPiece(number, grade));
    Load(Background(grade));
}

void RoomScenery::RefreshMagazine() {
    Node* frame = magazine();
    if (!frame) return;
    // Found by the name given below. Without this the covers would pile up, and the old one goes
    // even when there is no file to replace it.
    if (Node* old = frame->ChildByName(kCoverName)) old->RemoveFromParent();
    const std::string path = UserInfo::SharedUserInfo()->GetDecorateList()->GetCoverFilePath();
    // The cache goes by path, so a photo saved over the old file would otherwise still show the
    // old picture.
    TextureCache::Main().Remove(path);  // the file may be a new one
    Sprite* cover = Files::Get().Exists(path) ? Sprite::Create(path) : nullptr;
    if (!cover) return;
    cover->SetName(kCoverName);
    cover->SetScale(kCoverScale);
    cover->SetPosition({frame->content_size().width / 2, frame->content_size().height / 2});
    frame->AddChild(cover);
}

void RoomScenery::SparkleMagazine() {
    auto* sparkle = Child<ParticleSystem>(magazine(), "Particle_effect");
    if (!sparkle) return;
    // Lifts the particles over the cover, which RefreshMagazine adds to the same piece afresh each
    // time.
    sparkle->SetZ(kSparkleZ);
    sparkle->Restart();
    PlaySound(kSoundSparkle);
}

Node* RoomScenery::magazine() const {
    return Piece(kMagazine);
}

Node* RoomScenery::door() const {
    return Piece(kDoor);
}

ImageBox* RoomScenery::Piece(int number) const {
    return Child<ImageBox>(content_, "Image_decoration" + std::to_string(number));
}
