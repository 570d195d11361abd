/*
 * Looks up the three pictures of a task below a card and writes its count. SetCount does nothing
 * as long as there is no label.
 */
#include "Implementary/Screen/Play/Mission/MissionFace.h"

#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Screen/ViewLogic.h"

void MissionFace::Init(const engine::Node* card, bool count_has_frame) {
    content.InitObj(ViewLogic::GetChild<engine::ImageBox>(card, "Image_content"), true);
    type.InitObj(ViewLogic::GetChild2<engine::ImageBox>(card, "Image_type_bg", "Image_type"), true);
    // Framed cards keep the label inside Image_num; the toast passes false and has it directly on
    // its node.
    const engine::Node* holder =
        count_has_frame ? ViewLogic::GetChild<engine::Node>(card, "Image_num") : card;
    count.InitObj(ViewLogic::GetChild<engine::BitmapText>(holder, "BitmapFontLabel_num"), true);
}

void MissionFace::SetCount(const std::string& text) {
    if (count.bmf_node()) count.bmf_node()->SetText(text);
}
