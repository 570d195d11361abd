/*
 * Shows or fades out one image when the part's state machine receives the dress-up or dress-down
 * event. The base class sets up the image and the machine first; touch listening and the two
 * handlers are then added on top. Both handlers act on the widget's node.
 */
#include "Implementary/GameObject/Monster/GameSkinMonster.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kFadeTime = 0.2f;

}  // namespace

GameSkinMonster* GameSkinMonster::Create() {
    return engine::MakeAutoreleased<GameSkinMonster>();
}

void GameSkinMonster::InitMonster(EGameMonsterType type, engine::ImageBox* image, bool remember) {
    GameMonster::InitMonster(type, image, remember);
    RegisterTouchListener();
}

bool GameSkinMonster::register_fsm() {
    if (!GameMonster::register_fsm()) return false;
    BindRowEvents(this, {
                            {kEventDressUp, &GameSkinMonster::monster_dressup},
                            {kEventDressDown, &GameSkinMonster::monster_dressdown},
                        });
    return true;
}

void GameSkinMonster::monster_dressup(int) {
    if (engine::Widget* widget = widget_node()) {  // what it wore before may be fading out, or gone
        // Stopping the actions has to come first, or a fade still running would end by hiding the
        // new picture.
        widget->StopAllActions();
        widget->SetVisible(true);
    }
    RefreshImgRes(current_item_id());
}

void GameSkinMonster::monster_dressdown(int) {
    Common::SharedActionCollection()->FadeOutNode(widget_node(), kFadeTime, engine::Hide(), true);
}
