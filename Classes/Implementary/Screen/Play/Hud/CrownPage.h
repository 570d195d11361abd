#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"

namespace engine {
class Node;
}

class PlayerInfoView;

// The four crowns on the player's card. That of a course at its top grade can be put on; the others can be
// tried for a few seconds.
class CrownPage {
public:
    CrownPage(PlayerInfoView& hud, const engine::Node* page, engine::Node* worn)
        : hud_(hud), page_(page), worn_(worn) {}

    void RefreshTexts();
    void Refresh();
    void ShowOn(engine::Node* image, ECourseGradeType crown) const;  // kNoCourse hides it
    engine::Node* worn() const { return worn_; }

private:
    engine::Node* RowOf(ECourseGradeType course) const;
    void Wear(ECourseGradeType crown);
    void Preview(ECourseGradeType crown);
    bool IsPreviewing() const;
    void ShowWorn();

    PlayerInfoView& hud_;
    const engine::Node* page_;  // owned by the layout
    engine::Node* worn_;        // the crown on the card's portrait
};
