#pragma once
#include <functional>
#include <string>

#include "engine/ui/Widget.h"

namespace engine {

// Stands for a film; nothing is shown, and playing one ends at once.
class VideoPlayer : public Widget {
public:
    static constexpr int kCompleted = 3;

    static VideoPlayer* Create() { return MakeAutoreleased<VideoPlayer>(); }
    void SetFile(const std::string& file) { file_ = file; }
    void SetEventListener(std::function<void(VideoPlayer&, int event)> listener) {
        listener_ = std::move(listener);
    }
    void Play();
    void Pause() {}
    void Resume() {}
    void Stop() {}

protected:
    Widget* NewOfKind() const override { return new VideoPlayer; }

private:
    std::string file_;
    std::function<void(VideoPlayer&, int)> listener_;
};

}  // namespace engine
