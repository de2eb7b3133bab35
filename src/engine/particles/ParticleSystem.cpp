/*
 * Emits, moves and draws the particles of one system. Once it has started, OnLateUpdate ages the
 * living particles, emits new ones and, when emission is over and the last particle is gone, calls
 * End for the chosen action. Particles are kept in the space that ToWorld maps from, so Emit and
 * Age convert into it, Draw and WorldBounds out of it. Draw relies on the texture sprite and
 * camera velocity that the late update left behind.
 */
#include "engine/particles/ParticleSystem.h"

#include <algorithm>
#include <array>

#include "engine/drawing/Camera.h"
#include "engine/drawing/DrawList.h"
#include "engine/log/Log.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/World.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"

namespace {

constexpr float kGravity = 9.81f;               // units per second, each second
constexpr std::size_t kMostParticles = 10'000;  // whatever the settings ask for
constexpr int kColorSteps = 32;                 // of a particle's life

// What a colour is multiplied with. In whole numbers, since each particle needs it in each frame.
class Shade {
 public:
  Shade() = default;
  explicit Shade(const Color& color)
      : _r(Whole(color.r)), _g(Whole(color.g)), _b(Whole(color.b)), _a(Whole(color.a)) {}
  Color32 operator*(Color32 c) const {
    return {Byte(c.r * _r), Byte(c.g * _g), Byte(c.b * _b), Byte(c.a * _a)};
  }

 private:
  static constexpr unsigned kOne = 256;
  // Eight bits of fraction: 0.5 becomes 128, and 200 * 128 / 256 gives 100. Values above 1
  // brighten; the limit of 255 keeps the product within 32 bits, and Byte caps the result.
  static unsigned Whole(float channel) { return unsigned(Clamp(channel, 0, 255) * kOne); }
  static std::uint8_t Byte(unsigned channel) { return std::uint8_t(std::min(channel / kOne, 255u)); }

  unsigned _r = kOne, _g = kOne, _b = kOne, _a = kOne;
};

float Pick(const FloatRange& range) { return Random::Range(range.min, range.max); }

}  // namespace

// --- playing ---

template <class Act>
void ParticleSystem::ForAll(bool withChildren, Act&& act) {
  act(*this);
  if (!withChildren) return;
  object->VisitBelow<ParticleSystem>([&](ParticleSystem* system) {
    if (system != this) act(*system);
    return false;
  });
}

void ParticleSystem::Play(bool withChildren) {
  ForAll(withChildren, [](ParticleSystem& system) { system.Start(); });
}

void ParticleSystem::Pause(bool withChildren) {
  ForAll(withChildren, [](ParticleSystem& system) {
    if (system.IsPlaying()) system._state = State::Paused;
  });
}

void ParticleSystem::Stop(bool withChildren) {
  ForAll(withChildren, [](ParticleSystem& system) { system._state = State::Stopped; });
}

void ParticleSystem::Clear(bool withChildren) {
  ForAll(withChildren, [](ParticleSystem& system) { system._particles.clear(); });
}

void ParticleSystem::SetDuration(float seconds) {
  if (IsPlaying()) return Log::Warning("the duration only changes while it does not play", this);
  _duration = seconds;
}

void ParticleSystem::Start() {
  if (IsEmitting()) return;
  // A paused system goes on with its old time and due share. Any other starts over, while
  // particles still in flight stay.
  if (std::exchange(_state, State::Playing) == State::Paused) return;
  _hasToEnd = true;
  _time = 0;
  _due = 0;
  // Otherwise the way moved since the last run would count as travelled and emit particles by
  // distance.
  _lastPlace = transform->Position();
}

void ParticleSystem::OnEnable() {
  Renderer::OnEnable();
  if (playOnStart) Start();
}

void ParticleSystem::OnDisable() {
  Renderer::OnDisable();
  _state = State::Stopped;
  _particles.clear();
}

void ParticleSystem::OnDestroy() {
  Renderer::OnDestroy();
  Destroy(_textureSprite);
}

// --- moving ---

void ParticleSystem::OnLateUpdate() {
  if (_state == State::Paused || !_hasToEnd) return;
  const float seconds = Time::Frame() * simulationSpeed;
  // Ageing comes first because Emit hands out particles already moved on to the end of this frame.
  // _time grows only afterwards, as Emit reckons with the time at the frame's start.
  Age(seconds);
  if (IsEmitting()) Emit(seconds);
  _time += seconds;
  TakeTexture();
  FollowCamera();
  if (!IsAlive()) End();
}

void ParticleSystem::End() {
  // Both are reset before the action, since a callback may call Play again and that new run must
  // not be wiped out.
  _state = State::Stopped;
  _hasToEnd = false;
  switch (endAction) {
    case EndAction::None:
      return;
    case EndAction::Disable:
      return object->SetActive(false);
    case EndAction::Destroy:
      return Destroy(object);
    case EndAction::Callback:
      return onEnd(this);
  }
}

const IParticleStage* ParticleSystem::Stage() const {
  const unsigned now = World::Get().hierarchyChanges;
  // The search through the parents is repeated only after the hierarchy has changed, as units and
  // placements ask for the stage many times a frame.
  if (_stageLookup != now) {
    _stageLookup = now;
    _stage = object->GetAbove<IParticleStage>(Inactive::Include);
  }
  return _stage;
}

float ParticleSystem::StageUnit() const { return Stage() ? Stage()->UnitSize() : 1; }

// For an object at scale 2 under a parent at 3, outside a stage, this is 6 for Hierarchy, 2 for
// Local and 1 for Shape.
float ParticleSystem::UnitSize() const {
  if (scaling == Scaling::Hierarchy) return std::abs(transform->Scale().x);
  return StageUnit() * (scaling == Scaling::Local ? std::abs(transform->LocalScale().x) : 1);
}

// Flat objects are normal, with a z scale of 0. Particles still fly along z, so it has the length of x.
Placement ParticleSystem::Own() const {
  const Quaternion rotation = transform->Rotation();
  const Vector3 scale = transform->Scale();
  const float unit = UnitSize();
  // The axes share one length, and only the signs of x and y are kept, for mirrored objects.
  // Uneven scale reaches the particles through shapeScale in Emit.
  return {rotation * Vector3::kRight * std::copysign(unit, scale.x),
          rotation * Vector3::kUp * std::copysign(unit, scale.y), rotation * Vector3::kForward * unit,
          transform->Position()};
}

Placement ParticleSystem::ToWorld() const {
  if (space == Space::Local) return Own();
  const Transform* custom = space == Space::Custom ? customSpace.Get() : nullptr;
  return custom ? custom->World() : Placement();
}

void ParticleSystem::Age(float seconds) {
  // Down is a direction in the world, so it is turned into the particles' space; they fall
  // straight even if the object is rotated.
  const Vector3 fall = ToWorld().InverseDirection(Vector3::kDown * (kGravity * StageUnit() * seconds));
  std::size_t left = 0;
  for (Particle& particle : _particles) {
    particle.age += seconds;
    if (particle.age >= particle.lifetime) continue;
    particle.velocity += fall * particle.gravity;
    particle.position += particle.velocity * seconds;
    // Survivors move up in place: left never passes the particle being read, so none is
    // overwritten before its turn.
    _particles[left++] = particle;
  }
  _particles.resize(left);
}

void ParticleSystem::Emit(float seconds) {
  const Vector3 way = transform->Position() - std::exchange(_lastPlace, transform->Position());
  const float emitting = loop ? seconds : std::min(seconds, _duration - _time);
  const float unitOfAll = StageUnit();
  // The fraction carries over: at a rate of 10 and 0.016 s a frame, 0.16 is due each time, so the
  // seventh frame emits one and keeps 0.12.
  _due += Pick(rate) * emitting + Pick(ratePerDistance) * way.Length() / unitOfAll;
  const int count = int(_due);
  _due -= count;

  const Placement own = Own(), toWorld = ToWorld();
  const Vector3 scale = scaling == Scaling::Local ? transform->LocalScale() * unitOfAll : transform->Scale();
  const float unit = std::max(UnitSize(), kShortestDirection);
  // Own multiplies by the unit again, so it is divided out here: outside a stage, a local scale of
  // (2, 4, 1) has unit 2 and gives (1, 2, 0.5). The lower limit on the unit avoids a division by
  // 0.
  const Vector3 shapeScale{std::abs(scale.x) / unit, std::abs(scale.y) / unit, std::abs(scale.z) / unit};
  for (int i = 0; i < count && _particles.size() < kMostParticles; ++i) {
    const float earlier = (i + 0.5f) / count;  // they begin all through the frame, and on all of the way
    const float age = earlier * seconds, life = Pick(lifetime);
    if (age >= life) continue;
    auto [position, velocity] = shape.Pick();
    position = position * shapeScale;
    velocity *= Pick(speed);
    // In local space particles travel with the object; otherwise each must start where the object
    // was at that moment.
    if (space != Space::Local) {
      position = toWorld.InversePoint(own.Point(position) - way * earlier);
      velocity = toWorld.InverseDirection(own.Direction(velocity));
    }
    _particles.push_back({position + velocity * age, velocity, age, life, Pick(size), Pick(gravity),
                          Color32(Lerp(color.first, color.second, Random::Value()))});
  }
}

// --- drawing ---

Bounds ParticleSystem::WorldBounds() const {
  Bounds bounds{transform->Position(), {}};
  const Placement toWorld = ToWorld();
  const float scale = UnitSize() / 2;
  for (const Particle& particle : _particles) {
    bounds.Encapsulate(Bounds{toWorld.Point(particle.position), Vector3{1, 1, 0} * (particle.size * scale)});
  }
  return bounds;
}

void ParticleSystem::TakeTexture() {
  auto* texture = material ? As<Texture2D>(material->GetTexture()) : nullptr;
  // A new sprite is made only when the texture changes, not in each frame.
  if (_textureSprite ? _textureSprite->texture == texture : !texture) return;
  Destroy(_textureSprite);
  _textureSprite = texture ? Sprite::Create(texture) : nullptr;
}

void ParticleSystem::FollowCamera() {
  const Camera* camera = look == Look::Stretch && cameraVelocityScale != 0 ? Camera::Main() : nullptr;
  if (!camera) return;
  const Vector2 place = camera->transform->Position().XY();
  _cameraVelocity = (place - std::exchange(_cameraPlace, place)) / Time::Frame();
}

void ParticleSystem::Draw(DrawList& list, const Color& light) const {
  const Sprite* picture = _textureSprite ? _textureSprite : sprite;
  if (!picture || look == Look::None || _particles.empty()) return;
  const Color shade = FullTint() * light;
  std::array<Shade, kColorSteps> shades;
  for (int i = 0; i < kColorSteps; ++i) {
    // A shade per step saves evaluating the gradient for each particle. It is taken at the middle
    // of the step, the first at 1/64 of the life.
    shades[i] = Shade(shade * colorOverLifetime.Evaluate((i + 0.5f) / kColorSteps));
  }

  const Placement toWorld = ToWorld();
  const float scale = UnitSize();
  const float aspect = picture->rect.height / picture->rect.width;
  const float cameraSpeed = _cameraVelocity.Length() * cameraVelocityScale;
  for (const Particle& particle : _particles) {
    Affine2 place;
    place.origin = toWorld.Point(particle.position).XY();
    const float width = particle.size * scale;
    float height = width * aspect;
    if (look == Look::Stretch) {
      const Vector2 velocity = toWorld.Direction(particle.velocity).XY();
      const Vector2 heading = (velocity - _cameraVelocity * cameraVelocityScale).Normalized();
      // The heading becomes the picture's up axis: (0, 1) gives (1, 0) for right, so nothing
      // turns. A particle at rest relative to the camera keeps the default axes.
      if (heading != Vector2::kZero) place = {{heading.y, -heading.x}, heading, place.origin};
      height = height * lengthScale + velocity.Length() * velocityScale + cameraSpeed;
    }
    // Age and Emit let no particle through whose age has reached its lifetime, so step stays below
    // kColorSteps.
    const int step = int(particle.age / particle.lifetime * kColorSteps);
    list.Add(*picture, place, shades[step] * particle.color, {-width / 2, -height / 2, width, height});
  }
}
