/*
 * Builds a view from its layout file, its timeline and its row in the view table, and takes it
 * down again. Create gives null as soon as one part is missing; otherwise the logic is set up
 * last, when nodes and timeline exist.
 */
#include "Implementary/Screen/View.h"

#include "engine/graphics/Display.h"
#include "engine/ui/LayoutLoader.h"
#include "Implementary/Screen/ViewManager.h"
#include "Implementary/Screen/ViewTable.h"

using namespace engine;

View* View::Create(EViewId id) {
    const Retained<View> view = Make<View>();
    if (!view->Init(id)) return nullptr;
    // The local reference ends with this method; the autoreleased one keeps the view alive until
    // the caller retains it.
    view->Retain();
    view->Autorelease();
    return view;
}

bool View::Init(EViewId id) {
    layout_id_ = id;
    const std::string path = ViewManager::SharedLayoutManager()->GetLayerFilePath(id);
    ui_ = LayoutLoader::Load(path);
    if (!GAME_CHECK(ui_)) return false;
    ui_->SetContentSize(Display::Get().design_resolution());
    LayoutLoader::LayOut(ui_);
    action_ = LayoutLoader::LoadTimeline(path);
    if (!GAME_CHECK(action_)) return false;

    const ViewRow* row = FindViewRow(id);
    if (!GAME_CHECK(row)) return false;
    zorder_ = row->zorder;
    logic_ = Retained<ViewLogic>::Adopt(row->create(id));
    logic_->Initialize();
    logic_->InitAction(action_);
    logic_->InitView(ui_);
    return true;
}

View::~View() {
    // The logic goes first, while the nodes it may still use exist.
    if (logic_) logic_->Dispose();
    logic_ = nullptr;
    if (ui_) ui_->CleanUp();
}
