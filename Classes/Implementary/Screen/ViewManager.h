#pragma once
#include <map>
#include <string>

#include "engine/base/Check.h"
#include "engine/base/Retained.h"
#include "Implementary/Screen/View.h"

// The built views. Each is built at its first use and then serves every screen until it is dropped.
class ViewManager {
public:
    static ViewManager* SharedLayoutManager();

    View* AddLayout(const EViewId& id);        // builds it when it must; null when that fails
    View* GetLayout(const EViewId& id) const;  // null when it isn't built
    void RemoveLayout(const EViewId& id);
    bool ExsitLayout(const EViewId& id) const { return GetLayout(id) != nullptr; }

    void SwapZOrder(const EViewId& a, const EViewId& b);
    void ResetZOrder(const EViewId& id);

    std::string GetLayerFilePath(const EViewId& id) const;
    void Clear();

private:
    std::map<EViewId, engine::Retained<View>> views_;
};

// The built view's logic when it is of that class, else null. How all others reach a view.
template <class T>
T* FindView(EViewId id) {
    const View* view = ViewManager::SharedLayoutManager()->GetLayout(id);
    return view ? view->logic_cast<T>() : nullptr;
}

// The same for a view that the flow can't do without: its absence is a failed check.
template <class T>
T* RequiredView(EViewId id, engine::Caller caller = {}) {
    T* view = FindView<T>(id);
    caller.Check(view);
    return view;
}
