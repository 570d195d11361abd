/*
 * Edits and saves the JSON documents behind the editors' tables. Replace finds a row by its ID and
 * overwrites only the given members, so the rest of the file survives an edit. SaveAndShare passes
 * each document through Save and gathers the failures into a single message. Edits reach the
 * storage only through that path.
 */
#include "Implementary/Screen/Editor/EditorDocument.h"

#include <rapidjson/document.h>

#include "engine/base/Log.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Utils.h"

using namespace engine;
using rapidjson::Value;

namespace {

constexpr char kLogTag[] = "editor";

// Runs to the end instead of stopping at the first match, so the last duplicate wins: with the IDs
// 3, 5, 3 a search for 3 gives the third row. Entries that are no objects or have no integer ID
// are passed over.
Value* LastRow(Value& rows, int id) {
    Value* found = nullptr;
    for (Value& row : rows.GetArray()) {
        if (!row.IsObject()) continue;
        const auto key = row.FindMember("ID");
        if (key != row.MemberEnd() && key->value.IsInt() && key->value.GetInt() == id) found = &row;
    }
    return found;
}

}  // namespace

void EditorDocument::SaveAndShare(const char* caller,
                                  std::initializer_list<const EditorDocument*> documents) {
    std::string failed;
    // A failure does not end the loop, so the remaining documents are still written.
    for (const EditorDocument* document : documents)
        if (!document->Save(caller)) failed += "\n" + document->file_;
    if (failed.empty()) return;
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
        box->ShowMsgWithOk("CANNOT WRITE !!!" + failed, nullptr, false, false);
}

bool EditorDocument::Save(const char* caller) const {
    const std::string path = Common::SharedPlatform()->GetSDCardPath(file_);
    Log::Write(LogLevel::kInfo, kLogTag, Format("----c++-----%s----%s", caller, path.c_str()));
    // The tests run from left to right, so SaveJson is reached only with a path and a table.
    if (path.empty() || !table_ || !table_->SaveJson(path)) {
        Log::Write(LogLevel::kError, kLogTag, file_ + " was not written");
        return false;
    }
    Common::SharedPlatform()->ShareFile(path);
    return true;
}

bool EditorDocument::Replace(int id, std::initializer_list<Member> members) {
    rapidjson::Document* document = table_ ? table_->doc() : nullptr;
    Value* row = document && document->IsArray() ? LastRow(*document, id) : nullptr;
    // Nothing has been changed at this point, and the false keeps WriteBack from copying the row
    // into the game's table.
    if (!row) return false;
    auto& memory = document->GetAllocator();
    for (const auto& [key, value] : members) {
        const auto* text = std::get_if<std::string>(&value);
        // The text is copied into the document's allocator, because the caller's string does not
        // outlive the call. A number is held in the value itself.
        Value json = text ? Value(text->c_str(), memory) : Value(std::get<int>(value));
        // The [] of rapidjson needs an existing member, hence the test. Both branches move json
        // into the row and leave it null.
        if (row->HasMember(key))
            (*row)[key] = json;
        else
            row->AddMember(Value(key, memory), json, memory);
    }
    return true;
}

std::string ListText(const std::vector<int>& list) {
    return Utils::IntToSplitString(list, ",");
}

std::vector<int> Padded(std::vector<int> list, size_t size) {
    // For a size of 4, {40, 60} becomes {40, 60, 0, 0}, and a list of five is returned whole.
    if (list.size() < size) list.resize(size);
    return list;
}

void ShareText(const std::string& text) {
    Log::Write(LogLevel::kInfo, kLogTag, text);
    Common::SharedPlatform()->ShareTxt(text);
}
