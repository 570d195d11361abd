#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/base/Retained.h"
#include "engine/scene/Events.h"
#include "Implementary/GameObject/GameAniObject.h"

// What hears the touches of one widget, bone or slot.
struct AniObjTouchListenerInfo {
    // With the widget, the bone's sprite or the skeleton; true lets the object follow the finger.
    using Handler = std::function<bool(engine::Node* node, engine::TouchPhase phase, const engine::Touch&)>;

    engine::Retained<engine::TouchListener> listener;
    Handler handler;
};

// Takes touches of the first finger on its widget, on bones of its armature or on slots of its skeleton.
class GameControlObject : public GameAniObject {
public:
    using TouchHandler = AniObjTouchListenerInfo::Handler;

    GameControlObject() = default;
    GameControlObject(const GameControlObject&) = delete;  // listeners know their object
    ~GameControlObject() override;

    bool touchable() const { return touchable_; }
    void set_touchable(bool touchable);  // false also lets go of the finger
    bool is_fcous() const { return is_fcous_; }

    // A name that is registered already changes its handler. The default handler asks the UserTouch
    // operations.
    void AddWidgetTouchListener(TouchHandler handler);
    void AddBoneTouchListener(const std::string& bone, TouchHandler handler);
    void AddSlotTouchListener(const std::string& slot, TouchHandler handler);
    void RegisterTouchListener();
    void RegisterTouchListener(const std::string& bone);
    void RegisterSpineTouchListener();  // in place of every other listener of the skeleton

    void ClearWidgetTouchInfo();
    void ClearBonesTouchInfo();
    void AddBoneSkinTouchInfo(const std::string& name, const AniObjTouchListenerInfo& info);
    AniObjTouchListenerInfo& GetBoneSkinTouchInfo(const std::string& name);  // made when missing
    void RemoveBoneSkinTouchInfo(const std::string& name);

    bool IsConsist(engine::Vec2 world, const engine::Bone* bone, const engine::Sprite* sprite) const;
    bool IsSlotConsit(engine::Vec2 world, const std::string& slot) const;
    static bool IsAncestorsVisible(const engine::Node* node);

    void OnTouchEvent(const engine::Touch& touch, engine::TouchPhase phase);  // follows the finger

    void CopyFrom(engine::Ref* other) override;
    void Clear() override;
    void Lock() override;
    void UnLock() override;

    // With the finger's place in the world.
    virtual bool UserTouchBegin(int touch_id, engine::Vec2 location) { return true; }
    virtual bool UserTouchMove(int touch_id, engine::Vec2 location) { return true; }
    virtual bool UserTouchEnd(int touch_id, engine::Vec2 location) { return true; }
    virtual bool UserTouchCancelled(int touch_id, engine::Vec2 location) { return true; }

protected:
    bool AskUser(engine::TouchPhase phase, int touch_id, engine::Vec2 location);  // the one of these for it

private:
    // The steps of a touch at the node that its listener serves.
    bool onTouchBegan(engine::Node* target, const engine::Touch& touch);
    void onTouchMoved(engine::Node* target, const engine::Touch& touch);
    void onTouchEnded(engine::Node* target, const engine::Touch& touch);
    void onTouchCancelled(engine::Node* target, const engine::Touch& touch);

    bool TakesTouch(const engine::Touch& touch) const;
    bool TakeWidget(engine::Widget* widget, const engine::Touch& touch);
    bool TakeBone(engine::Bone* bone, const engine::Touch& touch);
    bool TakeSlot(const engine::Touch& touch);
    void Grab(const engine::Touch& touch, engine::Vec2 place);
    void LetGo();
    void GoOn(engine::Node* target, engine::TouchPhase phase, const engine::Touch& touch);
    void Tell(const std::string& skin, engine::Node* node, engine::TouchPhase phase,
              const engine::Touch& touch);
    void Tell(TouchHandler handler, engine::Node* node, engine::TouchPhase phase, const engine::Touch& touch);

    engine::TouchListener* Listen(engine::Node* node);
    void AddSkinTouchListener(const std::string& name, engine::Node* node, TouchHandler handler);
    static void Drop(AniObjTouchListenerInfo& info);
    TouchHandler DefaultHandler();

    bool touchable_ = false, is_fcous_ = false;
    bool follows_ = false;  // the finger; not once a handler has let go of it, to send the object elsewhere
    AniObjTouchListenerInfo widget_touch_, spine_touch_;
    std::map<std::string, AniObjTouchListenerInfo> skin_touches_;  // of bones and slots
    engine::Vec2 grab_offset_;                                     // from the object's place to the finger
    std::string touched_slot_;
};
