#pragma once
#include <vector>

namespace engine {
class Node;
}

// Frames of the launched game at 60 a second, each one drawn, but for the driver's clearing and its
// triangles. Milliseconds are those that this thread has worked: a busy machine adds little to them.
namespace FrameTimer {

std::vector<double> Run(float seconds);
// From the finger's going down until all that it causes has come to rest. 0 when the node can't be seen.
double SlowestAfterTouch(const engine::Node* node);

}  // namespace FrameTimer
