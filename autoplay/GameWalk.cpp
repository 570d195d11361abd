/*
 * Walks the whole game by going down a table of visits, after the start screens have had their
 * turn. Each visit begins only when its screen has been reached, so one that gets stuck costs its
 * own pictures and the tour goes on. Failures and cut texts are gathered in the walk, for its
 * caller to read when the run has ended.
 */
#include "autoplay/GameWalk.h"

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CourseFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/DressFlow.h"
#include "autoplay/EditorFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/PhotoFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "autoplay/TextFit.h"
#include "autoplay/WardrobeFlow.h"

namespace {

// The visits share one player and one running game, so a row finds whatever the rows above it have
// changed.
constexpr GameWalk::Visit kVisits[] = {
    {"HomePage", kScreenHomePage, VisitHomePage},
    {"Editors", kScreenHomePage, VisitEditors},
    {"Town", kScreenTown, VisitTown},
    {"Courses", kScreenTown, VisitCourses},
    {"Colouring", kScreenTown, VisitColouring},
    {"Store", kScreenTown, VisitStore},
    {"OwnDressing", kScreenTessaray, VisitOwnDressing},
    {"CustomerDressing", kScreenTessaray, VisitCustomerDressing},
    {"Customer", kScreenTessaray, VisitCustomer},
    {"Room", kScreenTessaray, VisitRoom},
    {"ClothShop", kScreenClothShop, VisitClothShop},
    {"Makeover", kScreenMakeover, VisitMakeover},
    {"LevelMap", kScreenLevels, VisitLevelMap},
    {"Level", kScreenLevels, VisitLevel},
    {"Hud", kScreenTown, VisitHud},
    {"Wardrobe", kScreenTown, VisitWardrobe},
    {"Photo", kScreenTessaray, VisitPhoto},
};

}  // namespace

std::span<const GameWalk::Visit> GameWalk::visits() {
    return kVisits;
}

void GameWalk::Run() {
    VisitStart(*this);
    for (const Visit& visit : kVisits)
        Run(visit);
    Expect(GoToScreen(player_, kScreenHomePage), "the home page comes back");
}

void GameWalk::Run(const Visit& visit) {
    if (Expect(GoToScreen(player_, visit.screen), std::string("the way leads to ") + visit.name))
        visit.run(*this);
}

// The text has to complete the sentence, as in "it does not happen that the training closes".
bool GameWalk::Expect(bool ok, const std::string& what) {
    if (!ok) problems_.push_back("it does not happen that " + what);
    return ok;
}

// The wait comes before the texts are read and the picture is taken, so that both see the settled
// screen. Nothing is pictured when ok is false.
bool GameWalk::Look(bool ok, const std::string& picture, float settle_seconds) {
    if (!Expect(ok, picture + " shows")) return false;
    player_.Run(settle_seconds);
    if (!picture.starts_with("editor"))  // they list whole table rows, however long
        for (std::string& text : FindCutTexts())
            cut_texts_.try_emplace(std::move(text), picture);
    player_.SavePicture(picture);
    return true;
}
