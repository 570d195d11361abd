#pragma once
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

class GameDressMission;
class GameRole;

// The talk before a dressing, line by line: the player from the left, the customer or the level's visitor
// from the right.
class GameStory : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // Tells the story of the current order; without one nothing happens. The speakers' skeletons must have
    // left their parents. Whoever is called back ends the story.
    void StartStory(Callback told);
    void EndStory();

    void RefreshPerStory();
    void StepStory();
    void SkipStory();
    void StoryComplete();
    void RefreshLayout();  // clear of the banner

    void show_node_story() { node_story_.SetVisible(true); }
    void hide_node_story() { node_story_.SetVisible(false); }
    bool is_show_node_story() const { return IsShown(node_story_.node()); }
    void show_node_player() { node_player_.SetVisible(true); }
    void hide_node_player() { node_player_.SetVisible(false); }
    bool is_show_node_player() const { return IsShown(node_player_.node()); }
    void show_node_actor() { node_actor_.SetVisible(true); }
    void hide_node_actor() { node_actor_.SetVisible(false); }
    void show_img_story_bg() { SetShown(board_, true); }
    void hide_img_story_bg() { SetShown(board_, false); }
    void hide_text_story() { text_story_.SetVisible(false); }
    void show_text_touch() { text_touch_.SetVisible(true); }
    void show_img_skip() { img_skip_.SetVisible(true); }
    void hide_img_skip() { img_skip_.SetVisible(false); }

private:
    // One of the two sides of the talk.
    struct Speaker {
        GameObject& place;
        GameRole* role;     // may be null
        engine::Vec2 wing;  // where the place waits off the screen
    };

    // Each answers whether the story may be skipped.
    bool CastGuest(GameDressMission& order);
    bool CastVisitor(GameDressMission& order);
    Speaker speaker(bool is_player);
    void SlideIn(const Speaker& speaker);
    void SlideOut(const Speaker& speaker);
    void HideTalk();
    void Finish();
    void AfterDelay(float seconds, Callback step);

    GameObject node_story_, node_player_, node_actor_;
    engine::Node* board_ = nullptr;  // owned by the layout
    GameObject text_role_name_, text_story_, text_touch_, img_skip_;
    bool is_level_ = false;
    GuestCard other_;  // whom the player talks to, and all the lines
    size_t line_index_ = 0;
    Callback told_;
};
