/*
 * Rates a colouring by the number of areas filled, against the limit in the page's static row and
 * the count kept from the last colouring. It also makes the page's texts and the name of its
 * picture file.
 */
#include "Implementary/Data/Dynamic/ColorfyInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/Files.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Static/GameStringTbl.h"

namespace {

constexpr EStringId kTextDesigner = 463;

}  // namespace

bool ColorfyInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticCourse04Tbl::SharedStaticCourse04Tbl()->static_course(id)),
                      "static_course04_ is null !");
}

std::string ColorfyInfo::GetDesignerName() const {
    return GameStringTbl::SharedGameStringTbl()->sign_str(kTextDesigner, row().designer_name());
}

// The limit itself is not enough: with check() 10, 10 fills fail and 11 pass.
bool ColorfyInfo::IsOk(int fills) const {
    return fills > row().check();
}

// A page that was good already brings only what is better now.
int ColorfyInfo::GetScore(int fills) const {
    // Must run before the new count is stored, or a good page is compared with itself and brings
    // 0. With check() 10 and 12 stored, 15 fills bring 3 and 11 bring 0; with 8 stored, 15 fills
    // bring 5 and 7 bring -3.
    return IsOk(cur_check_num_) ? std::max(fills - cur_check_num_, 0) : fills - row().check();
}

const StaticRes* ColorfyInfo::GetGraphicsRes() const {
    return row().graphics_res();
}

std::string ColorfyInfo::GetCheckNumStr(int fills) const {
    return ProgressText(fills, row().check(), "/");
}

std::string ColorfyInfo::GetGraphicsSaveFileName() const {
    return engine::Files::Get().writable_path() + row().name() + ".png";
}
