#include "Implementary/Screen/Shared/FrameChain.h"

#include "engine/action/Actions.h"
#include "engine/scene/Node.h"

using namespace engine;

namespace {

constexpr int32_t kNoTag = -1;

int32_t NewTag() {
    static int32_t last = 0x40000000;  // far above the tags that views give their own actions
    return ++last;
}

}  // namespace

FrameChain::FrameChain() : tag_(NewTag()) {}

FrameChain::~FrameChain() {
    Stop();
}

void FrameChain::Next(Node* node, std::function<void()> step) {
    if (node != node_.get()) Stop();
    if (!node || is_waiting()) return;
    const auto run = [this, step = std::move(step)] {
        node_->ActionByTag(tag_)->SetTag(kNoTag);  // it still counts as running, but waits no more
        step();
    };
    node_ = node;
    node->RunAction(Sequence({Delay(0), Call(run)}))->SetTag(tag_);
}

void FrameChain::Stop() {
    if (node_) node_->StopActionByTag(tag_);
}

bool FrameChain::is_waiting() const {
    return node_ && node_->ActionByTag(tag_);
}
