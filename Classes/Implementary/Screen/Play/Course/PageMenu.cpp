/*
 * Fills the list of colouring pages and runs the texts beside it: the number of pages and a
 * countdown. Init looks up the widgets and fits the list's height to the design; Enter and Exit
 * show and hide the group, while Refresh rebuilds the cells from what the user data offers at that
 * moment. A tap on a cell hands its page to the callback given to Init. ShowTime is driven from
 * outside, and Exit stops the frame chain behind it.
 */
#include "Implementary/Screen/Play/Course/PageMenu.h"

#include <vector>

#include "engine/graphics/TextureCache.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EStringId kTextPages = 460, kTextNextPage = 461, kTextNew = 462;
// ListedPages asks for the types 0 to 11, so a page with a higher type stays out of the list until
// this is raised.
constexpr int kPages = 12;
constexpr float kUnderTitle = 36;  // so far the list reaches behind the title
constexpr float kItemMargin = 40, kScrollTime = 0.5f;
constexpr Vec2 kPlateFactor{1.2f, 1.2f}, kNameOnPlate{0.5f, 0.48f};

// Keeps the order of the types. A type without an info is skipped, and one of the two conditions
// is enough to be listed. The pointers are borrowed from the user data.
std::vector<ColorfyInfo*> ListedPages() {
    std::vector<ColorfyInfo*> listed;
    for (ECourse04Type type = 0; type < kPages; ++type) {
        ColorfyInfo* page = ColouringPages().colorfy_info(type);
        if (page && (page->is_unlock() || ColouringPages().IsCurUnlockColorfyNew(page)))
            listed.push_back(page);
    }
    return listed;
}

// The player's saved picture is taken only if the page reports one and the texture cache accepts
// the file; otherwise the cell falls back to the page's own drawing.
void ShowThumbnail(ImageBox* thumbnail, const ColorfyInfo& page) {
    if (!thumbnail) return;
    thumbnail->SetOwnSize(false);
    const std::string saved = page.GetGraphicsSaveFileName();
    if (page.IsSave() && TextureCache::Main().Add(saved))
        thumbnail->Load(saved);
    else
        SetPicture(thumbnail, page.GetGraphicsRes());
}

}  // namespace

void PageMenu::Init(ViewLogic* view, const Node* root, PageCallback open) {
    view_ = view;
    open_ = std::move(open);
    list_ = ViewLogic::GetChild<ListView>(root, "ListView_menu");
    template_ = ViewLogic::GetChild<Panel>(root, "Panel_menu_template");
    text_time_ = ViewLogic::GetChild<Text>(root, "Text_get_new_time");
    text_time_ui_ = ViewLogic::GetChild<Text>(root, "Text_get_new_time_ui");
    text_num_ = ViewLogic::GetChild<Text>(root, "Text_select_num");
    SetText(text_num_, "Text_ui", kTextPages);
    SetText(text_time_ui_, kTextNextPage);
    SetText(ViewLogic::GetChild<Node>(template_, "Panel_new"), "Text_new", kTextNew);

    const Node* title = ViewLogic::GetChild<ImageBox>(root, "Image_tile");
    if (!list_ || !title) return;
    // The title is taken to touch the upper edge. With a design height of 1136 and a title 120
    // high, top is 1136 - 120 + 36 = 1052, and a list at world y 100 becomes 952 high.
    const float top = view->design_size().height - title->content_size().height + kUnderTitle;
    list_->SetContentSize({list_->content_size().width, top - list_->ToWorld().y});
    list_->SetScrollBarColor(kScrollBarColor);
    list_->SetItemMargin(kItemMargin);
}

void PageMenu::Enter() {
    SetShown(list_, true);
    SetShown(text_num_, true);
    ShowCountdown(false);
}

// Without the Stop, a step still waiting in the chain could call ShowTime again and bring the
// countdown back after the menu has been left.
void PageMenu::Exit() {
    SetShown(list_, false);
    SetShown(text_num_, false);
    ShowCountdown(false);
    countdown_.Stop();
}

void PageMenu::Refresh(bool to_top) {
    if (!list_) return;
    const std::vector<ColorfyInfo*> pages = ListedPages();
    // The filler holds the local vector by reference, so it may run only while FillList does.
    FillList(list_, template_, static_cast<int>(pages.size()),
             [&](int index, Widget* item) { FillItem(item, pages[index]); });
    SetText(text_num_, std::to_string(pages.size()));
    // The list takes no touches during the half second of scrolling, so a finger can't fight the
    // movement or hit a cell that is passing by.
    list_->SetEnabled(false);
    to_top ? list_->ScrollToTop(kScrollTime) : list_->ScrollToBottom(kScrollTime);
    RunLater(view_, kScrollTime, [this] { list_->SetEnabled(true); });
}

// One call books one further step, so the countdown lives only as long as `again` leads back here
// with a new time. An empty time hides both texts and books nothing.
void PageMenu::ShowTime(const std::string& time, std::function<void()> again) {
    ShowCountdown(!time.empty());
    if (time.empty()) return;
    SetText(text_time_, time);
    countdown_.Next(text_time_, std::move(again));
}

void PageMenu::FillItem(Widget* item, ColorfyInfo* page) {
    ShowThumbnail(ViewLogic::GetChild<ImageBox>(item, "Image_template"), *page);
    Node* plate = ViewLogic::GetChild<ImageBox>(item, "Image_name");
    // Plate and panel are set for older pages too, so a cell that is filled again can't keep them
    // from a newer page.
    SetShown(plate, page->is_new());
    SetShown(ViewLogic::GetChild<Node>(item, "Panel_new"), page->is_new());
    if (page->is_new())
        view_->SetTextWith9SpirteParent(ViewLogic::GetChild<Text>(plate, "Text_name"),
                                        page->GetDesignerName(), kPlateFactor, kNameOnPlate);
    // The tag is the id of the page's row and not the index in the list, which shifts when another
    // page is unlocked.
    item->SetTag(page->static_course04()->id());
    // The listener keeps the bare pointer, so the page has to live as long as the cell can be
    // tapped.
    view_->AddTouchListener(
        item, [this, page] { open_(page); }, true, kSoundButton);
}

void PageMenu::ShowCountdown(bool shown) {
    SetShown(text_time_, shown);
    SetShown(text_time_ui_, shown);
}
