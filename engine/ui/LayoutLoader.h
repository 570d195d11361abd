#pragma once
#include <string>

#include "engine/scene/Node.h"

namespace engine {

class Timeline;

// Reads the screens that are drawn as JSON files.
class LayoutLoader {
public:
    // A fresh tree at each call; null, with a log line, when the file is missing or bad.
    static Node* Load(const std::string& file);
    // The file's own timeline, empty when it has none; null when the file can't be read.
    static Timeline* LoadTimeline(const std::string& file);
    // Places every node with edges or percentages anew, after the root's size has changed.
    static void LayOut(Node* root);
};

}  // namespace engine
