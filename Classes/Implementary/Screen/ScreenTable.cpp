#include "Implementary/Screen/ScreenTable.h"

namespace {

// Ids of views. The first one to be dropped is the screen's own.
const ScreenRow kScreens[] = {
    {kScreenLogo, {1}, {1}, {1}},
    {kScreenLoading, {2}, {}, {2}},
    {kScreenHomePage, {5, 3, 12, 7}, {5, 7}, {5, 7}},
    {kScreenTown, {6, 18, 7, 9, 10, 8, 12, 3, 33}, {6, 18, 7, 33}, {6, 18, 12, 33}},
    {kScreenTessaray, {7, 9, 10, 8, 3, 19, 18, 12}, {19, 18, 7}, {7, 9, 8, 19, 18, 12}},
    {kScreenPlay, {9, 10, 8, 15, 14, 17, 16, 3, 12}, {14, 15, 16, 17}, {14, 15, 17, 16}},
    {kScreenCourse01, {20, 21, 22, 12}, {21, 20, 22}, {21, 20, 22}},
    {kScreenCourse02, {20, 21, 23, 12}, {21, 20, 23}, {21, 20, 23}},
    {kScreenCourse03, {20, 21, 24, 12}, {21, 20, 24}, {21, 20, 24}},
    {kScreenCourse04, {21, 25, 12}, {21, 25}, {21, 25}},
    {kScreenScenario, {26, 8}, {26}, {26}},
    {kScreenEditorCharacter, {27, 8}, {27}, {27, 8}},
    {kScreenEditorManagement, {28, 8}, {28}, {28, 8}},
    {kScreenEditorLevel, {29, 8}, {29}, {29, 8}},
    {kScreenLevels, {10, 8, 3, 30, 17, 18, 12}, {30, 18}, {8, 30, 17, 18, 12}},
    {kScreenClothShop, {10, 8, 3, 31, 18, 12}, {31, 18}, {8, 31, 18, 12}},
    {kScreenMakeover, {10, 8, 3, 32, 18, 12, 33}, {32, 18, 33}, {8, 32, 18, 12, 33}},
};

}  // namespace

const ScreenRow* FindScreenRow(EGameScreenID id) {
    for (const ScreenRow& row : kScreens)
        if (row.id == id) return &row;
    return nullptr;
}
