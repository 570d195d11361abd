#pragma once
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/graphics/Blend.h"
#include "engine/graphics/Frame.h"
#include "engine/scene/Node.h"

namespace engine {

// Small pictures that are born at the node, fly and fade. The keys of its file are listed beside the reader.
class ParticleSystem : public Node {
public:
    static ParticleSystem* Create(const std::string& file);  // null when the file is missing

    void Restart();       // drops what flies and emits anew from here
    void StopEmission();  // what flies ends its life
    bool emitting() const { return emitting_; }
    size_t alive() const { return particles_.size(); }
    void SetRelative(bool moves_with_parent);
    const std::string& file() const { return file_; }

    void OnExit() override;
    void Animate(float delta) override;
    void Draw(Renderer& renderer, const DrawState& state) override;

private:
    struct Spread {
        float value = 0, random = 0;
        float Pick() const;
    };
    struct Particle {
        Vec2 position, speed;  // world space, relative systems: own space
        float age = 0, life = 1, angle = 0, spin = 0;
    };

    bool Load(const std::string& file);
    void Emit(const Affine& space);

    std::string file_;
    Retained<Frame> frame_;
    std::vector<Particle> particles_;
    size_t max_ = 0;
    float duration_ = -1, rate_ = 0, size_from_ = 0, size_to_ = 0;
    Spread life_, angle_, speed_, spin_;
    Vec2 area_, gravity_;
    Color4 color_from_, color_to_;
    Blend blend_;
    bool relative_ = false, emitting_ = true;
    float elapsed_ = 0, due_ = 0;  // seconds since the start; particles due
};

}  // namespace engine
