#pragma once
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

// Offers the photo of a customer in her new outfit for the cover of the magazine.
class PhotoBoard : public RoomSubject {
public:
    using Answered = std::function<void(bool kept)>;

    PhotoBoard(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();

    void Enter(Answered answered);
    void Exit();
    void Refresh();

    engine::Node* panel() const { return panel_; }

private:
    void ShowPhoto();
    void Answer(bool kept);
    void SetAsking(bool asking);

    engine::Widget* panel_;
    GameObject board_;
    engine::Widget *keep_ = nullptr, *close_ = nullptr;
    Answered answered_;
    bool is_asking_ = false;  // of two fingers only the first answers
};
