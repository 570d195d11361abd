/*
 * Keeps at most one built view for each id and sets the draw order of their nodes. Views are built
 * at the first AddLayout and handed out again until RemoveLayout or Clear drops them.
 */
#include "Implementary/Screen/ViewManager.h"

#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

ViewManager* ViewManager::SharedLayoutManager() {
    return Singleton<ViewManager>::Shared();
}

View* ViewManager::AddLayout(const EViewId& id) {
    if (View* view = GetLayout(id)) return view;
    View* view = View::Create(id);
    if (!GAME_CHECK(view, "uiLayout is null !")) return nullptr;
    // Only a finished view is stored, so after a failed build the next call tries again.
    views_[id] = view;
    return view;
}

View* ViewManager::GetLayout(const EViewId& id) const {
    const auto found = views_.find(id);
    return found == views_.end() ? nullptr : found->second.get();
}

void ViewManager::RemoveLayout(const EViewId& id) {
    const auto dropped = views_.extract(id);  // its end may ask for other views
}

// Only the nodes change; the views keep their own zorder. With 1 and 5 the nodes get 5 and 1, a
// second call gives the same, and ResetZOrder undoes it.
void ViewManager::SwapZOrder(const EViewId& a, const EViewId& b) {
    const View *first = GetLayout(a), *second = GetLayout(b);
    if (!first || !second) return;
    first->ui()->SetZ(second->zorder());
    second->ui()->SetZ(first->zorder());
}

void ViewManager::ResetZOrder(const EViewId& id) {
    if (const View* view = GetLayout(id)) view->ui()->SetZ(view->zorder());
}

std::string ViewManager::GetLayerFilePath(const EViewId& id) const {
    const StaticView* row = StaticViewTbl::SharedStaticViewTbl()->static_view(id);
    return GAME_CHECK(row) ? row->GetViewEditPath() : "";
}

void ViewManager::Clear() {
    // The map is already empty when the views are destroyed, so a lookup from their clean-up finds
    // nothing half-destroyed.
    const auto dropped = std::exchange(views_, {});
}
