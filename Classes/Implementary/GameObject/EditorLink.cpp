/*
 * Passes changes of clothes, makeovers and orders on to the editor on the present screen. EditorOf
 * finds an editor by its screen and view, and WithOrderEditor and WithEditor run a step on the one
 * that is there. The public functions keep no state and look the editor up at each call, so on
 * other screens they do nothing.
 */
#include "Implementary/GameObject/EditorLink.h"

#include "Implementary/Screen/Editor/EditorCharacter.h"
#include "Implementary/Screen/Editor/EditorLevel.h"
#include "Implementary/Screen/Editor/EditorManagement.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

// Null on another screen.
template <class Editor>
Editor* EditorOf(EGameScreenID screen, EViewId view) {
    // The screen is tested before the view is required: elsewhere a missing editor is normal and
    // mustn't fail the check.
    const bool is_there = ScreenManager::SharedSceneManager()->current_scene_id() == screen;
    return is_there ? RequiredView<Editor>(view) : nullptr;
}

EditorCharacter* CharacterEditor() {
    return EditorOf<EditorCharacter>(kScreenEditorCharacter, kViewEditorCharacter);
}

// The two that try out a dress order.
template <class Step>
void WithOrderEditor(Step step) {
    // One screen is current at a time, so at most one of the two steps runs. The step must be
    // generic, as the editors are separate classes.
    if (auto* editor = EditorOf<EditorManagement>(kScreenEditorManagement, kViewEditorManagement))
        step(editor);
    if (auto* editor = EditorOf<EditorLevel>(kScreenEditorLevel, kViewEditorLevel)) step(editor);
}

template <class Step>
void WithEditor(Step step) {
    if (EditorCharacter* editor = CharacterEditor()) step(editor);
    WithOrderEditor(step);
}

}  // namespace

CellMenu EditorCellMenu(bool makeover_cell) {
    // The returned menu holds a bare pointer to the editor, also inside its callback, so it
    // mustn't be used after that editor is gone.
    if (EditorCharacter* editor = makeover_cell ? CharacterEditor() : nullptr)
        return {editor, editor->scroll_makeover_submenu(), editor->menu_makeover_cell_template(),
                CellMenu::kMakeovers, [editor] { editor->EnterMakeoverSubMenu(); }};
    // Stays as default-built when no editor is on the screen; callers must expect such an empty
    // menu.
    CellMenu menu;
    WithEditor([&menu](auto* editor) {
        menu = {editor, editor->scroll_dressup_submenu(), editor->menu_dressup_cell_template(),
                CellMenu::kAllClothes, [editor] { editor->EnterDressupSubMenu(); }};
    });
    return menu;
}

void TellEditor(ClothInfo* cloth, bool put_on) {
    // Clothes reach all three editors, whereas the makeover overload speaks to the character
    // editor alone.
    WithEditor([=](auto* editor) { put_on ? editor->DressUpCloth(cloth) : editor->DressDownCloth(cloth); });
}

void TellEditor(MakeoverInfo* makeover, bool put_on) {
    if (EditorCharacter* editor = CharacterEditor())
        put_on ? editor->DressUpMakeover(makeover) : editor->DressDownMakeover(makeover);
}

void RefreshEditorObjective() {
    WithOrderEditor([](auto* editor) { editor->RefreshObjective(); });
}

void TellEditorOfReset() {
    // Limited to the order editors; the character editor isn't told.
    WithOrderEditor([](auto* editor) { editor->ExitDressupSubMenu(true); });
}
