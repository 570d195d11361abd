/*
 * Turns the shop's grade into table rows, icons and finished texts, and raises it by one. Each
 * kind of text is an Offer, which pairs a string id with a getter of the grade row; OfferText
 * joins the two, and the text methods at the end only choose a row and an offer. Progress toward
 * the next grade is measured in collected decorations. A rise is saved first and then passed on to
 * the other parts of UserInfo that are told of it.
 */
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/PlayerInfo.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Shared/Services/Utils.h"

// The shop's grade: what PlayerInfo tells of it, and how it rises.

namespace {

constexpr int kDecorations = 20;  // to collect for the next grade

using Grade = StaticTessarayGrade;

const Grade* Row(int grade) {
    return StaticTessarayGradeTbl::SharedStaticTessarayGradeTbl()->static_tessaray(grade);
}

// The member pointer chooses between the big and the small icon, so both share one check for a
// missing row.
const StaticRes* Icon(const Grade* grade, ETextureId (Grade::*icon)() const) {
    return GAME_CHECK(grade) ? StaticResTbl::SharedStaticResTbl()->static_res((grade->*icon)()) : nullptr;
}

// What a grade offers: its text and where its value stands.
struct Offer {
    EStringId text;
    // Names a getter, not a value, so that one offer can be read from the current row as well as
    // the next.
    int (Grade::*value)() const;
};
constexpr Offer kGradeOffer{234, &Grade::id};
constexpr Offer kGuestNumMax{235, &Grade::guset_max_num};
constexpr Offer kGuestUpdateDuration{236, &Grade::guest_update_duration};
constexpr Offer kSummonFreeNum{237, &Grade::summon_guest_free_num};
// Shares text 237 with the free number: a row with 3 free and 5 to buy gives the same sentence,
// once with 3 and once with 5.
constexpr Offer kSummonBuyNum{237, &Grade::summon_guest_buy_num};
constexpr Offer kGiftUpdateDuration{238, &Grade::gift_duration_second};

// A null grade is a normal case, which leaves the texts of the next grade empty on the last one. A
// missing string is not, so that goes through GAME_CHECK.
std::string OfferText(const Grade* grade, const Offer& offer) {
    if (!grade) return "";
    const GameString* text = GameStringTbl::SharedGameStringTbl()->game_string(offer.text);
    if (!GAME_CHECK(text)) return "";
    const int value = (grade->*offer.value)();
    // The getter tells the offers apart, so another offer with the same getter would be written in
    // hours too.
    const bool in_hours = offer.value == kGiftUpdateDuration.value;
    return text->GetSignString(in_hours ? Utils::toStringForHourTime(static_cast<float>(value), true)
                                        : Utils::toStringFromInt(value));
}

}  // namespace

const StaticTessarayGrade* PlayerInfo::cur_static_tessaray_grade() const {
    return Row(cur_tessaray_level_);
}

// On grade 2 this is row 1 and the next is row 3; on grade 1 row 0 is not asked for.
const StaticTessarayGrade* PlayerInfo::pre_static_tessaray_grade() const {
    return IsTessarayLevelMin() ? nullptr : Row(cur_tessaray_level_ - 1);
}

const StaticTessarayGrade* PlayerInfo::next_static_tessaray_grade() const {
    return IsTessarayLevelMax() ? nullptr : Row(cur_tessaray_level_ + 1);
}

int PlayerInfo::GetTessarayNextLevel() const {
    return IsTessarayLevelMax() ? kLastShopGrade : cur_tessaray_level_ + 1;
}

bool PlayerInfo::TessarayLevelUp() {
    if (IsTessarayLevelMax()) return false;
    ++cur_tessaray_level_;
    // The grade has risen before the others are told, so any of them that asks the player for it
    // gets the new one.
    SavePlayerInfo();
    UserInfo& user = *UserInfo::SharedUserInfo();
    user.GetDayWorkList()->TessarayGradeUp();
    user.GetManagermentList()->UpdateManagementConditionInfo();
    user.ResetGiftComingSecond();
    // This list also supplies the count behind GetTessarayLevelExpPrecent.
    user.GetDecorateList()->Reset();
    return true;
}

const StaticRes* PlayerInfo::GetTessarrayIcon(int level) const {
    return Icon(Row(level), &Grade::icon_big_id);
}

const StaticRes* PlayerInfo::GetTessarrayIconSmall(int level) const {
    return Icon(Row(level), &Grade::icon_small_id);
}

const StaticRes* PlayerInfo::GetTessarrayCurIcon() const {
    return GetTessarrayIcon(cur_tessaray_level_);
}

const StaticRes* PlayerInfo::GetTessarrayCurIconSmall() const {
    return GetTessarrayIconSmall(cur_tessaray_level_);
}

// The last grade is answered here because having no next grade is no error, while a null row would
// fail the check in Icon.
const StaticRes* PlayerInfo::GetNextTessarrayIcon() const {
    return IsTessarayLevelMax() ? nullptr : GetTessarrayIcon(cur_tessaray_level_ + 1);
}

const StaticRes* PlayerInfo::GetNextTessarrayIconSmall() const {
    return IsTessarayLevelMax() ? nullptr : GetTessarrayIconSmall(cur_tessaray_level_ + 1);
}

// 5 decorations of 20 give 25.
int PlayerInfo::GetTessarayLevelExpPrecent() const {
    return Percent(UserInfo::SharedUserInfo()->GetDecorateList()->GetCollectNum(), kDecorations);
}

// 5 decorations read "5/20", without the spaces that ProgressText puts in by default.
std::string PlayerInfo::GetTessarayLevelExpStr() const {
    return ProgressText(UserInfo::SharedUserInfo()->GetDecorateList()->GetCollectNum(), kDecorations, "/");
}

std::string PlayerInfo::GetTessarayCurLevelStr() const {
    return OfferText(cur_static_tessaray_grade(), kGradeOffer);
}

std::string PlayerInfo::GetTessarayNextLevelStr() const {
    return OfferText(next_static_tessaray_grade(), kGradeOffer);
}

std::string PlayerInfo::GetTessarayCurGuestNumMaxStr() const {
    return OfferText(cur_static_tessaray_grade(), kGuestNumMax);
}

std::string PlayerInfo::GetTessarayNextGuestNumMaxStr() const {
    return OfferText(next_static_tessaray_grade(), kGuestNumMax);
}

std::string PlayerInfo::GetTessarayCurGuestUpdateDurationStr() const {
    return OfferText(cur_static_tessaray_grade(), kGuestUpdateDuration);
}

std::string PlayerInfo::GetTessarayNextGuestUpdateDurationStr() const {
    return OfferText(next_static_tessaray_grade(), kGuestUpdateDuration);
}

std::string PlayerInfo::GetTessarayCurSummonFreeNumStr() const {
    return OfferText(cur_static_tessaray_grade(), kSummonFreeNum);
}

std::string PlayerInfo::GetTessarayNextSummonFreeNumStr() const {
    return OfferText(next_static_tessaray_grade(), kSummonFreeNum);
}

std::string PlayerInfo::GetTessarayCurSummonBuyNumStr() const {
    return OfferText(cur_static_tessaray_grade(), kSummonBuyNum);
}

std::string PlayerInfo::GetTessarayNextSummonBuyNumStr() const {
    return OfferText(next_static_tessaray_grade(), kSummonBuyNum);
}

// The gift wait is the one value written in hours; the guest wait is written as a plain number.
std::string PlayerInfo::GetTessarayCurGiftUpdateDurationStr() const {
    return OfferText(cur_static_tessaray_grade(), kGiftUpdateDuration);
}

std::string PlayerInfo::GetTessarayNextGiftUpdateDurationStr() const {
    return OfferText(next_static_tessaray_grade(), kGiftUpdateDuration);
}
