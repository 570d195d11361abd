/*
 * Checks how JSON files become table rows and what happens when they can't. A load either takes
 * the whole file or leaves the table as it was, with a message that names the file and the place.
 * Rows that were handed out stay readable when a later load replaces them. The other tests cover
 * StaticData on its own: a document has to be created before it is parsed, and parsed before it
 * can be saved. The last cases cover the props, which come from three files, and the queries on
 * events.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "Implementary/Data/Static/StaticDecorateTbl.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Data/Static/StaticPropTbl.h"
#include "tests/support/LogCapture.h"
#include "tests/support/TestFiles.h"

using testing::HasSubstr;

namespace {

// Reads the text as the file "t.json" into the table.
template <class Table>
bool LoadText(const TestFiles& files, Table& table, const std::string& text) {
    // The same name each time, so a load has to read the file anew.
    files.Write("t.json", text);
    return table.Load("t.json");
}

// A sound row with all the fields that this table needs.
constexpr char kRow[] = R"([{"ID":4,"Name":"lamp","ResIds":"{301,302}","ShopItemIds":"{}"}])";

}  // namespace

TEST(TableLoader, ABrokenFileSaysWhereAndLeavesTheTableAsItWas) {
    // Order of the keys and unknown keys don't matter, and an empty text is as good a list as
    // "{}", but "5,6" without braces isn't one. Without a usable ID the message counts elements
    // from 0; with one it names the row by its ID.
    const struct {
        const char* text;
        const char* message;  // null: the file is sound
    } cases[] = {
        {"[]", nullptr},
        {R"({"ID":1})", nullptr},
        {R"([{"More":[1],"ShopItemIds":"","ResIds":"{}","Name":"","ID":1}])", nullptr},
        {"", "GetParseError 1\n"},
        {"[{]", "t.json"},
        {"[7]", R"(t.json: element 0 has no "ID")"},
        {R"([{"ID":"1"}])", R"(element 0 has no "ID")"},
        {R"([{"ID":1,"Name":"","ResIds":"{}"}])", R"(t.json: row 1: "ShopItemIds")"},
        {R"([{"ID":1,"Name":"","ResIds":[5],"ShopItemIds":"{}"}])", R"(row 1: "ResIds")"},
        {R"([{"ID":1,"Name":"","ResIds":"5,6","ShopItemIds":"{}"}])", R"(row 1: "ResIds")"},
        {R"([{"ID":1,"Name":"","ResIds":"","ShopItemIds":""},{"ID":2,"Name":3}])", R"(row 2: "Name")"},
    };
    const TestFiles files;
    for (const auto& [text, message] : cases) {
        StaticDecorateTbl table;
        // One good row first, so that a failed load can be seen to keep it.
        ASSERT_TRUE(LoadText(files, table, kRow));
        LogCapture log;
        EXPECT_EQ(LoadText(files, table, text), message == nullptr) << text;
        if (message) {
            EXPECT_THAT(log.text(), HasSubstr(message));
            // In the last case row 1 is sound and only row 2 is broken. Its first row must not get
            // in either, or there would be two.
            EXPECT_EQ(table.static_decorates().size(), 1u) << text;
        }
        // A failed load leaves nothing behind that would hinder the next one.
        EXPECT_TRUE(LoadText(files, table, kRow)) << "after " << text;
    }
}

TEST(TableLoader, TheLaterRowWinsAndTheEarlierOneOutlivesItsPlace) {
    const TestFiles files;
    StaticDecorateTbl table;
    ASSERT_TRUE(LoadText(files, table, kRow));
    // Kept across the next load, as a screen might keep a row.
    const StaticDecorate* earlier = table.static_decorate(4);
    ASSERT_TRUE(LoadText(files, table, R"([{"ID":4,"Name":"a","ResIds":"{7}","ShopItemIds":"{}"},
                                           {"ID":4,"Name":"b","ResIds":"{8}","ShopItemIds":"{}"}])"));
    EXPECT_EQ(table.static_decorate(4)->res_id(0), 8);
    // The row has lost its place in the table but not its life: it still answers with the second
    // id of "{301,302}". After Clear() below the pointer isn't used any more.
    EXPECT_EQ(earlier->res_id(1), 302);
    table.Clear();
    EXPECT_EQ(table.static_decorate(4), nullptr);
}

TEST(TableLoader, AnEditedDocumentIsWrittenWholeOrReported) {
    const TestFiles files;
    files.Write("t.json", "[ {\"Part\" : 0.9868011474609375, \"Text\":\"\xC3\xA9\"} ]\n");
    StaticData data;
    // There is no document yet, so nothing is written.
    EXPECT_FALSE(data.SaveJson(files.path() + "out.json"));
    ASSERT_TRUE(data.CreateJson());
    // Refused, because a document already exists.
    EXPECT_FALSE(data.CreateJson());
    ASSERT_TRUE(data.ParseJson("t.json"));
    EXPECT_TRUE(data.SaveJson(files.path() + "out.json"));
    // Spaces are dropped, but the number keeps all its digits and the accented letter stays plain
    // UTF-8.
    EXPECT_EQ(engine::Files::Get().ReadText("out.json"),
              "[{\"Part\":0.9868011474609375,\"Text\":\"\xC3\xA9\"}]");
    LogCapture log;
    // The folder doesn't exist. The failure has to be reported, or an edit would be lost
    // unnoticed.
    EXPECT_FALSE(data.SaveJson(files.path() + "missing/out.json"));
}

TEST(TableLoader, PropFilesLoadWithoutTheBrokenOne) {
    const TestFiles files;
    // The first number of a target list is the kind of object, the rest are ids.
    files.Write("prop.json", R"([{"ClassID":1,"SubType":1,"SubID":1,"Targets":"[{4,3,5}.{5,2}.{4,7}]",
                                  "SoundID":"{-1}","HandleEvents":"[]","ShopItemID":0}])");
    files.Write("broken.json", "[{]");
    files.Write("handler.json", R"([
        {"ClassID":1,"Trigger":"{0,0,1,1}","DisplayRect":"{0,0,1,1}","MoveRange":"{0,0,0,0}",
         "AniID":"{}","HandleEvents":"[]","ShopItemID":"{}"},
        {"ClassID":2,"Trigger":"{0,0,1,1}","DisplayRect":"{0,0,1,1}","MoveRange":"{-100,50,100,0}",
         "AniID":"{}","HandleEvents":"[]","ShopItemID":"{}"}])");
    files.Write("dressup.json", R"([{"ClassID":1,"ClothType":-1,"MakeoverType":3,"HandleEvents":"[]"}])");

    LogCapture log;
    StaticPropTbl table;
    // The broken file in the middle costs only the handler props; the other two tables are filled
    // and the load counts as done.
    EXPECT_TRUE(table.Load("prop.json", "broken.json", "dressup.json"));
    EXPECT_EQ(table.static_handler_prop(1), nullptr);
    EXPECT_NE(table.static_dressup_prop(1), nullptr);
    std::vector<int> targets;
    // Gathers the ids of both lists that start with 4 and skips the one that starts with 5.
    table.static_prop(1)->GetTargets(kObjectMonster, targets);
    EXPECT_THAT(targets, testing::ElementsAre(3, 5, 7));

    // A side that ends at 0 reaches to the end of the 640 x 960 screen.
    EXPECT_TRUE(table.Load("prop.json", "handler.json", "dressup.json"));
    EXPECT_EQ(table.static_handler_prop(1)->move_range(), (engine::Rect{0, 0, 640, 960}));
    // Sideways -100 + 100 = 0, so the width becomes 640. Downwards 50 + 0 = 50, which isn't 0, so
    // the height stays 0.
    EXPECT_EQ(table.static_handler_prop(2)->move_range(), (engine::Rect{-100, 50, 640, 0}));
}

TEST(StaticEvent, QueriesTakeTheFirstOrEveryEventOfAnId) {
    StaticEvent row;
    // An event is a list whose place 0 is its id, so the parameters count from 1 and the size
    // includes the id.
    row.set_fsm_events({{104, 2, 5}, {107, 3}, {104, 1}});
    EXPECT_EQ(row.GetEventParm(104, 2), 5);
    // An id that isn't there gives -1 and needs no check from the caller.
    EXPECT_EQ(row.GetEventParm(999, 1), -1);
    EXPECT_EQ(row.GetEventParmsSize(107), 2);
    EXPECT_EQ(row.GetEvents(104), (IntLists{{104, 2, 5}, {104, 1}}));
    // The singular query above reads the first event only; this one takes place 1 of every event
    // with the id.
    EXPECT_THAT(row.GetEventsParm(104, 1), testing::ElementsAre(2, 1));
    EXPECT_TRUE(row.ExistEventParm(104, 1, 1));
    EXPECT_EQ(row.GetEventParmForVec2(104), (engine::Vec2{2, 5}));
    EXPECT_EQ(row.GetEventParmForVec2(5), engine::Vec2());
    std::vector<int> parms{9};
    // Adds to the list without clearing it, so the 9 stays. Only the first event with the id is
    // read, from place 1 on.
    row.GetEventsParmsFromStart(104, 1, parms);
    EXPECT_THAT(parms, testing::ElementsAre(9, 2, 5));

    LogCapture log;
    // The event exists but the place is outside it, past the end or negative. That is logged, and
    // the answer is still -1.
    EXPECT_EQ(row.GetEventParm(107, 2), -1);
    EXPECT_EQ(row.GetEventParm(107, -1), -1);
    EXPECT_EQ(log.failed_checks(), 2);
    EXPECT_THAT(log.text(),
                HasSubstr("Classes/Implementary/Data/Static/StaticData function:GetEventParm line:"));
}

TEST(StaticData, AFailedParseLeavesNothingToSave) {
    TestFiles files;
    files.Write("sound.json", R"([{"Name": "Mia"}])");
    // 200000 open brackets would exhaust the stack of a parser that goes down without a limit. It
    // has to come back as an ordinary failure.
    files.Write("deep.json", std::string(200000, '['));
    LogCapture log;
    StaticData data;
    ASSERT_TRUE(data.CreateJson() && data.ParseJson("sound.json"));
    EXPECT_FALSE(data.ParseJson("deep.json"));
    // The failed parse also dropped the sound document before it, so old content can't be saved
    // under the new name.
    EXPECT_FALSE(data.SaveJson(files.path() + "out.json"));
    // The object can be used again without another CreateJson.
    EXPECT_TRUE(data.ParseJson("sound.json"));
}
