/*
 * Opens the table editors from the home page, presses their buttons, types into them and leaves
 * them again. The table kEditors ties each editor's screen to its view, its icon and the function
 * that looks at it, and the rest of the code works from that table. Controls are found by name in
 * the view of whichever editor is on the screen, so the press functions need one to be open.
 */
#include "autoplay/EditorFlow.h"

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"

using engine::Node;

namespace {

constexpr float kSpringBack = 0.7f, kSettle = 0.6f;

void LookAtCharacters(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    const auto press = [&](const char* names) { return PressInEditor(player, names); };
    // The list item is looked up only after the first press has succeeded, because the operands of
    // && run in order. Fetching it beforehand could miss a list that the press brings up.
    walk.Look(press("Image_select") && PressInEditor(player, EditorItem("ListView_list", 2)),
              "editor_characters", kSettle);
    walk.Look(press("Image_select") && press("Image_mouth") && press("Image_dress"), "editor_character_menus",
              kSettle);
}

void LookAtCustomers(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    walk.Look(PressInEditor(player, "Image_select"), "editor_customers", 1);
    walk.Look(PressInEditor(player, "Image_select") && DressMannequin(player, "Image_dress", 2) &&
                  PressInEditor(player, "Image_tips"),
              "editor_customer_order", kSettle);
}

void LookAtLevels(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    const auto press = [&](const char* names) { return PressInEditor(player, names); };
    walk.Look(true, "editor_levels", kSettle);
    walk.Look(press("Image_select") && DressMannequin(player, "Image_dress", 1) && press("Image_theme"),
              "editor_level_outfit", 0);
    walk.Look(press("Image_modify"), "editor_level_clothes", 0);
    walk.Look(press("Image_close") && press("Panel_reward_s") && press("Panel_wardrobe/Image_theme"),
              "editor_level_rewards", 0);
    // Closes the panel that the last look left open, so that LeaveEditor can reach the back
    // button.
    press("Image_close");
}

// A new editor needs just a row here: opening, finding controls and visiting all go through this
// table.
constexpr struct {
    EGameScreenID screen;
    EViewId view;
    const char* icon;
    void (*look)(GameWalk&);
} kEditors[] = {
    {kScreenEditorCharacter, kViewEditorCharacter, "Image_edit_character", LookAtCharacters},
    {kScreenEditorManagement, kViewEditorManagement, "Image_edit_management", LookAtCustomers},
    {kScreenEditorLevel, kViewEditorLevel, "Image_edit_level", LookAtLevels},
};

}  // namespace

// A screen that isn't in the table gives false without any touch. Otherwise the icon is touched
// until the home page is left, and the editor gets a moment to settle.
bool OpenEditor(ScriptedPlayer& player, EGameScreenID screen) {
    const auto left = [] { return ScriptedPlayer::screen() != kScreenHomePage; };
    for (const auto& editor : kEditors) {
        if (editor.screen != screen) continue;
        if (!player.TouchUntil(kViewHomePage, editor.icon, left) || !player.WaitForScreen(screen))
            return false;
        player.Run(kSettle);
        return true;
    }
    return false;
}

// The back button raises a question, and the editor closes only after a yes.
bool LeaveEditor(ScriptedPlayer& player) {
    return PressInEditor(player, "Image_back") && AnswerBox(player, "Image_yes") &&
           player.WaitForScreen(kScreenHomePage);
}

// Null when the current screen is no editor, or when its view has no such control.
Node* FindInEditor(const std::string& names) {
    for (const auto& editor : kEditors)
        if (editor.screen == ScriptedPlayer::screen()) return ScriptedPlayer::Find(editor.view, names);
    return nullptr;
}

// Here the index is the place among the list's children, from 0: in a list of three, 2 is the last
// and 3 gives null. The list keeps ownership, so the pointer shouldn't be held across a press that
// may rebuild it.
Node* EditorItem(const std::string& list, int index) {
    const Node* found = FindInEditor(list);
    return found && index >= 0 && index < std::ssize(found->children()) ? found->children()[index].get()
                                                                        : nullptr;
}

bool PressInEditor(ScriptedPlayer& player, Node* node) {
    if (!player.Touch(node)) return false;
    player.Run(kSpringBack);
    return true;
}

bool PressInEditor(ScriptedPlayer& player, const std::string& names) {
    return PressInEditor(player, FindInEditor(names));
}

bool TypeInEditor(ScriptedPlayer& player, const std::string& field, const std::string& text) {
    return player.Touch(FindInEditor(field)) && player.Type(text);
}

// The make-up menu is asked first, so a cell name that both menus had would mean make-up. The same
// prefix then leads to that menu's own list, whose item is looked up after the cell has been
// pressed and the list has had time to change.
bool DressMannequin(ScriptedPlayer& player, const std::string& cell, int item) {
    const bool is_make_up = FindInEditor("Node_menu_makeover/" + cell) != nullptr;
    const std::string menu = is_make_up ? "Node_menu_makeover/" : "Node_menu_dressup/";
    return PressInEditor(player, menu + cell) &&
           PressInEditor(player, EditorItem(menu + "ListView_submenu", item));
}

// Icons that the home page doesn't show are passed over. The first editor that fails to open or to
// close ends the visit, because the next icon can only be touched from the home page.
void VisitEditors(GameWalk& walk) {
    for (const auto& editor : kEditors) {
        if (!ScriptedPlayer::IsShown(kViewHomePage, editor.icon)) continue;
        const std::string name = editor.icon;
        if (!walk.Expect(OpenEditor(walk.player(), editor.screen), name + " opens its editor")) return;
        editor.look(walk);
        if (!walk.Expect(LeaveEditor(walk.player()), name + "'s editor leads home")) return;
    }
}
