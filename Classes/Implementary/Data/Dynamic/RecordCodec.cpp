/*
 * Splits a stored record into one field reader per inner list, and joins such lists again.
 */
#include "Implementary/Data/Dynamic/RecordCodec.h"

std::vector<FieldReader> ReadLists(std::string_view record) {
    std::vector<FieldReader> readers;
    for (std::vector<std::string>& list : Utils::SplitString2d(record, "."))
        readers.emplace_back(std::move(list));
    return readers;
}

std::string JoinLists(const std::vector<std::string>& lists) {
    std::string record = "[";
    for (const std::string& list : lists) {
        // The size is 1 while only the bracket is there, so the first list gets no dot.
        if (record.size() > 1) record += '.';
        record += list;
    }
    return record += ']';
}
