/*
 * Reads an effect from a property file, then keeps a list of short-lived particles that are moved
 * once a frame and drawn as one quad each. Animate moves and removes what lives before it emits,
 * and carries fractions of a particle in due_ from frame to frame. Particles of a relative system
 * stay in the node's own space and get the node's transform in Draw. Those of other systems get it
 * once, in Emit, and stay in world space afterwards, so Animate and Draw must always make opposite
 * choices of transform.
 */
#include "engine/scene/ParticleSystem.h"

#include <cmath>
#include <cstdio>
#include <numbers>
#include <random>

#include "engine/base/Files.h"
#include "engine/base/PropertyList.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/SheetCache.h"

namespace engine {
namespace {

constexpr float kRadians = std::numbers::pi_v<float> / 180;
constexpr float kMostParticles = 10000;  // whatever a file asks for

// Looks don't touch the game's own generator: the same seed plays the same game, whatever glitters.
float RandomShare() {
    // Static, so that each call continues the sequence; built with the default seed, it gives the
    // same sequence in each run.
    static std::minstd_rand generator;
    return std::uniform_real_distribution<float>(-1, 1)(generator);
}

// Reading stops at the first component that doesn't parse, and the rest stay 255: "255,0" gives
// 255, 0, 255, 255, and a missing key gives opaque white.
Color4 ReadColor(const std::string& text) {
    int r = 255, g = 255, b = 255, a = 255;
    std::sscanf(text.c_str(), "%d,%d,%d,%d", &r, &g, &b, &a);
    return {static_cast<uint8_t>(r), static_cast<uint8_t>(g), static_cast<uint8_t>(b),
            static_cast<uint8_t>(a)};
}

uint8_t Mix(uint8_t from, uint8_t to, float share) {
    return static_cast<uint8_t>(from + (to - from) * share);
}

Color4 Mix(Color4 from, Color4 to, float share) {
    return {Mix(from.r, to.r, share), Mix(from.g, to.g, share), Mix(from.b, to.b, share),
            Mix(from.a, to.a, share)};
}

// How much larger things get, whatever their turn.
float ScaleOf(const Affine& transform) {
    // The determinant is the change in area, its root the mean change in length: scales of 2 and 8
    // give 4. The absolute value keeps mirrored nodes from asking for the root of a negative
    // number.
    return std::sqrt(std::abs(transform.a * transform.d - transform.b * transform.c));
}

}  // namespace

// The spread goes both ways: value 90 with random 10 picks between 80 and 100.
float ParticleSystem::Spread::Pick() const {
    return value + random * RandomShare();
}

ParticleSystem* ParticleSystem::Create(const std::string& file) {
    auto* system = MakeAutoreleased<ParticleSystem>();
    return system->Load(file) ? system : nullptr;
}

// Keys: texture; max (alive at once); duration (seconds of emission, -1 endless); rate (a second); life,
// angle (0 right, 90 up), speed, spin (value and random spread); area (half width and height of the source);
// gravity; size (at birth, at death); color_from, color_to ("r,g,b,a"); additive; relative.
bool ParticleSystem::Load(const std::string& file) {
    const PropertyList keys = PropertyList::Read(file);
    // A list without members counts as a failed read, and Create then returns null. A picture that
    // comes back null doesn't fail the load; Draw just shows nothing.
    if (keys.members.empty()) return false;
    const auto spread = [&](const char* key) { return Spread{keys[key].item(0), keys[key].item(1)}; };
    const auto vector = [&](const char* key) { return Vec2{keys[key].item(0), keys[key].item(1)}; };
    file_ = file;
    frame_ = SheetCache::Get().Picture(keys["texture"].text, PictureKind::kFile);
    // Clamped while still a float, because converting a negative float to size_t is undefined.
    max_ = static_cast<size_t>(std::clamp(keys["max"].number(100), 0.0f, kMostParticles));
    duration_ = keys["duration"].number(-1);
    rate_ = keys["rate"].number(10);
    life_ = spread("life");
    angle_ = spread("angle");
    speed_ = spread("speed");
    spin_ = spread("spin");
    area_ = vector("area");
    gravity_ = vector("gravity");
    size_from_ = keys["size"].item(0, 16);
    // Without a second number the size stays the same for the whole life.
    size_to_ = keys["size"].item(1, size_from_);
    color_from_ = ReadColor(keys["color_from"].text);
    color_to_ = ReadColor(keys["color_to"].text);
    // With a destination factor of one, the background keeps its full value and the particles add
    // to it.
    if (keys["additive"].number() != 0) blend_.destination = BlendFactor::kOne;
    relative_ = keys["relative"].number() != 0;
    SetAnimated(true);
    return true;
}

void ParticleSystem::Restart() {
    particles_.clear();
    // The fraction in due_ goes too, so a restart doesn't inherit part of a particle from the
    // previous run.
    elapsed_ = due_ = 0;
    emitting_ = true;
}

void ParticleSystem::StopEmission() {
    emitting_ = false;
}

void ParticleSystem::SetRelative(bool moves_with_parent) {
    if (relative_ != moves_with_parent) particles_.clear();  // their places mean something else from now on
    relative_ = moves_with_parent;
}

// Only the particles go. The elapsed time and the emitting flag stay, so a node that enters again
// continues its emission where it stood.
void ParticleSystem::OnExit() {
    particles_.clear();
    Node::OnExit();
}

void ParticleSystem::Emit(const Affine& space) {
    const float angle = angle_.Pick() * kRadians;
    const Vec2 place{area_.x * RandomShare(), area_.y * RandomShare()};
    const Vec2 step = Vec2{std::cos(angle), std::sin(angle)} * speed_.Pick();
    Particle particle;
    particle.position = space.Apply(place);
    // Both ends of the step are transformed and subtracted: the translation cancels out, while
    // rotation and scale still act on the speed.
    particle.speed = space.Apply(place + step) - particle.position;
    // Draw divides by the life, and a wide spread could pick zero or less.
    particle.life = std::max(life_.Pick(), 0.01f);
    particle.spin = spin_.Pick();
    particles_.push_back(particle);
}

void ParticleSystem::Animate(float delta) {
    const Affine space = relative_ ? Affine{} : WorldTransform();
    // Gravity takes the node's scale but not its rotation, so it keeps its direction in world
    // space when a node that isn't relative is turned.
    const Vec2 pull = gravity_ * (ScaleOf(space) * delta);
    for (Particle& particle : particles_) {
        particle.age += delta;
        particle.speed += pull;
        particle.position += particle.speed * delta;
        particle.angle += particle.spin * delta;
    }
    // Goes before the emission, so that places freed in this frame can be filled in it, and Draw
    // never sees an age past the life.
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.life; });
    if (!emitting_) return;

    // The last frame emits only for what is left of the duration: with 1 s in all, 0.95 s elapsed
    // and a delta of 0.1 s, it counts 0.05 s.
    const float time_left = duration_ < 0 ? delta : std::clamp(duration_ - elapsed_, 0.0f, delta);
    elapsed_ += delta;
    // A rate of 10 at 60 frames a second adds about 0.17 a frame, so a particle comes roughly
    // every sixth frame. The cap also bounds the loop below after a very long frame.
    due_ = std::min(due_ + rate_ * time_left, static_cast<float>(max_) + 1);  // more have no room
    // What is due is used up even when the system is full; otherwise a backlog would burst out as
    // soon as places become free.
    for (; due_ >= 1; --due_)
        if (particles_.size() < max_) Emit(space);
    if (duration_ >= 0 && elapsed_ >= duration_) emitting_ = false;
}

void ParticleSystem::Draw(Renderer& renderer, const DrawState& state) {
    if (!frame_ || particles_.empty()) return;
    const Affine space = relative_ ? state.world : Affine{};
    // A relative system gets its scale through the transform of the corners; applying it here as
    // well would count it twice.
    const float scale = relative_ ? 1 : ScaleOf(state.world);
    const Size whole = frame_->texture()->size();
    const Rect& part = frame_->rect();
    const float left = part.x / whole.width, right = part.max_x() / whole.width;
    const float top = part.y / whole.height, bottom = part.max_y() / whole.height;
    // Height over width, since the size of a particle is its width: a picture of 32 by 16 gives
    // 0.5. The lower bound of 1 avoids a division by zero.
    const float shape = part.height / std::max(part.width, 1.0f);
    for (const Particle& particle : particles_) {
        const float share = particle.age / particle.life;
        // Half the present width: from 16 to 4 at half the life is 10 wide, so 5 to each side.
        const float half = (size_from_ + (size_to_ - size_from_) * share) * scale / 2;
        // The negative sine makes positive angles turn clockwise, with y pointing up. The other
        // axis is this one turned a quarter counterclockwise.
        const Vec2 along =
            Vec2{std::cos(particle.angle * kRadians), -std::sin(particle.angle * kRadians)} * half;
        const Vec2 up = Vec2{-along.y, along.x} * shape;
        const Color4 color = state.Tint(Mix(color_from_, color_to_, share));
        const auto corner = [&](Vec2 offset, float u, float v) {
            return Vertex{space.Apply(particle.position + offset), {u, v}, color};
        };
        const Vertex corners[] = {corner(-along - up, left, bottom), corner(along - up, right, bottom),
                                  corner(along + up, right, top), corner(up - along, left, top)};
        renderer.Quad(frame_->texture(), nullptr, blend_, corners);
    }
}

}  // namespace engine
