#pragma once

// Ids and kinds as tables and stored records hold them: plain ints. The type's name tells what a number
// means.

using EStringId = int;
using ETextureId = int;
using EAudioId = int;  // -1: no sound
using EAniId = int;
using EAniFramesEventId = int;
using EShopItemId = int;     // 1 to 6 are the store's currency packs
using EGameEconomyId = int;  // 0: no price
using EGameRandomId = int;

// Counted from 0: the table row is one higher.
using EClothType = int;
using EMakeoverType = int;
using EGameRoleType = int;
using EGamePropType = int;
using EGameRoomType = int;
using EDecorateType = int;
using EDressMissionType = int;
using EManagementType = int;
using ESpacialManagementType = int;

using EClothStarType = int;   // 1 to 5
using EClothThemeType = int;  // 1 to 10
using EClothStyleType = int;  // 1 to 7
using EMakeoverStarType = int;
using EMakeoverSourceType = int;
using EEconomySubType = int;
using EMissionProcessId = int;

using EClothSubType = int;
enum : EClothSubType {
    kClothNone = -1,
    kClothHair,
    kClothTop,
    kClothBottom,
    kClothDress,
    kClothShoes,
    kClothBag,
    kClothHeadOrnament,
    kClothEarrings,
    kClothNecklace,
    kClothSocks,
    kClothGlasses,
    kClothBracelet,
    kClothSlotCount
};

using EMakeoverSubType = int;
enum : EMakeoverSubType {
    kMakeoverBody,
    kMakeoverBrow,
    kMakeoverEyeball,
    kMakeoverEyeShadow,
    kMakeoverNose,
    kMakeoverMouth,
    kMakeoverSlotCount
};

// The skeleton slots that one clothing or make-up slot dresses: 1 to 6 are the make-up slots in their order.
using ESpineFormationSubType = int;
enum : ESpineFormationSubType {
    kFormationNone,
    kFormationBody,
    kFormationBrow,
    kFormationEyeball,
    kFormationEyeShadow,
    kFormationNose,
    kFormationMouth,
    kFormationHair,
    kFormationHeadOrnament,
    kFormationGlasses,
    kFormationEarrings,
    kFormationNecklace,
    kFormationBag,
    kFormationBracelet,
    kFormationDress,
    kFormationTop,
    kFormationBottom,
    kFormationShoes,
    kFormationSocks
};

using EClothSourceType = int;
enum : EClothSourceType { kSourceLevelReward = 5, kSourceSold = 6 };

using EGameObjectType = int;
enum : EGameObjectType {
    kObjectPlain = 0,
    kObjectRoom = 1,
    kObjectRole = 2,
    kObjectProp = 3,
    kObjectMonster = 4,
    kObjectGood = 5,
    kObjectMission = 7,
    kObjectPainting = 9,
    kObjectCloth = 10,
    kObjectDecoration = 11,
    kObjectMakeover = 14
};

using EShopItemUnlockType = int;
enum : EShopItemUnlockType {
    kUnlockOwned = 0,
    kUnlockCoin = 1,
    kUnlockGem = 2,
    kUnlockVideo = 4,
    kUnlockPurchase = 5,
    kUnlockGift = 9  // handed out by the regular gift; 7 to 12 are not for sale
};

using EShopItemLimitType = int;
enum : EShopItemLimitType { kLimitPermanent = 1, kLimitTemporary, kLimitConsumable };

using EAudioPlayType = int;
enum : EAudioPlayType { kAudioMusic, kAudioEffect };

using EAniType = int;
enum : EAniType { kAniSkeleton = 2 };  // any other value: an armature

using ERecordType = int;
enum : ERecordType { kRecordBool, kRecordInt, kRecordFloat, kRecordString };

using ELoadResType = int;
enum : ELoadResType { kLoadTexture, kLoadSheet, kLoadArmature, kLoadView };

using ERoleAniType = int;
using ERoleAudioType = int;  // the sound of an animation stands at the animation's own number
enum : ERoleAniType {
    kRoleIdle,
    kRoleExpression1,
    kRoleExpression2,
    kRoleExpression3,
    kRoleSpecial1,
    kRoleSpecial2,
    kRolePose,
    kRoleTalk,
    kRoleHappy,
    kRoleUnhappy,
    kRoleAniCount
};

using EPropSubType = int;
enum : EPropSubType { kPropLively = 1, kPropCell = 2 };

using EItemSoundType = int;
enum : EItemSoundType {
    kItemSoundTouch,
    kItemSoundHit,
    kItemSoundTrigger,
    kItemSoundRelease,
    kItemSoundCount
};

using EItemAniType = int;
enum : EItemAniType {
    kItemAniIdle,
    kItemAniTouch,
    kItemAniTrigger,
    kItemAniHit,
    kItemAniRelease,
    kItemAniDone
};

using EMonsterSubType = int;
enum : EMonsterSubType {
    kMonsterPlain,
    kMonsterControl,
    kMonsterLively,
    kMonsterSkin,
    kMonsterGraphics,
    kMonsterInvisibility,
    kMonsterSpineSlot
};

using EMonsterAniType = int;
enum : EMonsterAniType {
    kMonsterAniTrigger,
    kMonsterAniIdle,
    kMonsterAniAction,
    kMonsterAniHit,
    kMonsterAniDone,
    kMonsterAniCount
};

using EMonsterSoundType = int;
enum : EMonsterSoundType { kMonsterSoundHit, kMonsterSoundTrigger, kMonsterSoundDone, kMonsterSoundCount };

using EGoodAniType = int;
enum : EGoodAniType {
    kGoodAniIdle,
    kGoodAniTouch,
    kGoodAniRelease,
    kGoodAniTrigger,
    kGoodAniHit,
    kGoodAniDone,
    kGoodAniCount
};

using EGoodSoundType = int;
enum : EGoodSoundType {
    kGoodSoundTouch,
    kGoodSoundRelease,
    kGoodSoundTrigger,
    kGoodSoundHit,
    kGoodSoundCount
};

using EDressMissionSubType = int;
enum : EDressMissionSubType { kDressBasic = 1, kDressSlots, kDressSpecialClothes };

using ELevelSubType = int;
enum : ELevelSubType { kLevelNormal = 1, kLevelSuper };

using EChapterSubType = int;
enum : EChapterSubType { kChapterNormal = 1, kChapterSuper };

using ELevelScoreType = int;
enum : ELevelScoreType { kScoreNone = -1, kScoreF, kScoreC, kScoreB, kScoreA, kScoreS };

using ECourseGradeType = int;       // 0 to 3 for the courses 1 to 4
using ECourseGradeLevelType = int;  // grade level - 1

using EGameRandomGroupType = int;
enum : EGameRandomGroupType { kRandomGoods = 3, kRandomMonsters, kRandomMissions, kRandomManagement = 9 };

using EAchievementType = int;
enum : EAchievementType {
    kAchievementGuests = 0,
    kAchievementEarnings = 1,
    kAchievementShopGrade = 2,
    kAchievementCourse01 = 3,  // the other courses follow
    kAchievementClothes = 7,
    kAchievementChapters = 8
};

using EDayWorkType = int;
enum : EDayWorkType {
    kDayWorkDress,
    kDayWorkServe,
    kDayWorkPerfectService,
    kDayWorkDecorate,
    kDayWorkCourse
};

using EAchievementRewardType = int;
enum : EAchievementRewardType { kRewardCoin = 1, kRewardGem, kRewardShopItem };

using ECensusEventSubType = int;
enum : ECensusEventSubType { kCensusLevel, kCensusCounted, kCensusCountedParameter, kCensusValued };

// 0 is the event's own id, its parameters follow from 1.
using EGameProcessParmIndex = int;
