#pragma once

#include <vector>

#include "engine/drawing/Renderer.h"
#include "engine/drawing/Sprite.h"
#include "engine/maths/Gradient.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Event.h"
#include "engine/objects/Transform.h"
#include "engine/particles/ParticleShape.h"

// Each particle gets a value between the two.
struct FloatRange {
  float min = 0;
  float max = 0;

  FloatRange() = default;
  FloatRange(float always) : FloatRange(always, always) {}
  FloatRange(float low, float high) : min(low), max(high) {}
};
struct ColorRange {
  Color first = Color::kWhite;
  Color second = Color::kWhite;

  ColorRange() = default;
  ColorRange(const Color& always) : ColorRange(always, always) {}
  ColorRange(const Color& one, const Color& other) : first(one), second(other) {}
};

// Draws the particles below it itself, such as a canvas among its controls.
class IParticleStage {
 public:
  virtual float UnitSize() const = 0;  // in the world: all lengths of the particles are measured in it

 protected:
  ~IParticleStage() = default;
};

// Steam, foam, sparks, rain: many small pictures that fly and fade. All settings may change while it plays.
class ParticleSystem : public Renderer {
 public:
  // Files store the numbers of these.
  enum class Space { Local = 0, World = 1, Custom = 2 };
  enum class Scaling {
    Hierarchy = 0,  // everything grows with the object and all above it
    Local = 1,      // with the object alone
    Shape = 2,      // only the shape grows
  };
  enum class EndAction { None = 0, Disable = 1, Destroy = 2, Callback = 3 };
  enum class Look {
    Billboard = 0,
    Stretch = 1,  // drawn out along its way
    HorizontalBillboard = 2,
    VerticalBillboard = 3,
    Mesh = 4,
    None = 5,
  };

  NOT_STORED bool loop = true;
  NOT_STORED bool playOnStart = true;  // whenever it becomes active
  NOT_STORED float simulationSpeed = 1;
  NOT_STORED Space space = Space::Local;  // what its particles move along with
  NOT_STORED Ref<Transform> customSpace;
  NOT_STORED Scaling scaling = Scaling::Local;
  NOT_STORED EndAction endAction = EndAction::None;  // once it has ended and the last particle is gone

  NOT_STORED FloatRange lifetime = 5;  // seconds
  NOT_STORED FloatRange speed = 5;
  NOT_STORED FloatRange size = 1;
  NOT_STORED FloatRange gravity = 0;  // 1 is as strong as for everything else
  NOT_STORED ColorRange color;
  NOT_STORED Gradient colorOverLifetime;  // multiplied with it; none without keys

  NOT_STORED FloatRange rate = 10;            // particles per second
  NOT_STORED FloatRange ratePerDistance = 0;  // and per unit that the object moves
  NOT_STORED ParticleShape shape;

  NOT_STORED Ref<Sprite> sprite;  // the material's texture goes before it
  NOT_STORED Look look = Look::Billboard;
  NOT_STORED float cameraVelocityScale = 0;  // stretched particles grow by the camera's speed times this
  NOT_STORED float velocityScale = 0;        // by their own speed times this
  NOT_STORED float lengthScale = 2;          // and are that many times as long as they are wide

  Event<ParticleSystem*> onEnd;  // with EndAction::Callback

  float Duration() const { return _duration; }
  void SetDuration(float seconds);  // only while it does not play

  // With the systems below it, unless told otherwise.
  void Play(bool withChildren);
  void Play() { Play(true); }
  void Pause(bool withChildren);
  void Pause() { Pause(true); }
  void Stop(bool withChildren);  // particles live on to their end
  void Stop() { Stop(true); }
  void Clear(bool withChildren);
  void Clear() { Clear(true); }

  bool IsPlaying() const { return _state == State::Playing && IsAlive(); }
  bool IsEmitting() const { return _state == State::Playing && (loop || _time < _duration); }
  bool IsPaused() const { return _state == State::Paused; }
  bool IsAlive() const { return IsEmitting() || !_particles.empty(); }
  int ParticleCount() const { return Count(_particles); }

  bool IsInWorld() const override { return !Stage(); }
  Bounds WorldBounds() const override;
  void Draw(DrawList& list) const override { Draw(list, Color::kWhite); }
  void Draw(DrawList& list, const Color& light) const;

 private:
  enum class State { Stopped, Playing, Paused };
  struct Particle {
    Vector3 position;
    Vector3 velocity;
    float age;
    float lifetime;
    float size;
    float gravity;
    Color32 color;
  };

  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;
  void OnDestroy() override;

  template <class Act>
  void ForAll(bool withChildren, Act&& act);
  void Start();
  void Age(float seconds);
  void Emit(float seconds);
  void End();
  void FollowCamera();
  void TakeTexture();

  const IParticleStage* Stage() const;  // nullptr in the world
  float StageUnit() const;
  float UnitSize() const;     // scaled as it is asked for
  Placement Own() const;      // of the object, scaled likewise
  Placement ToWorld() const;  // from where particles are kept

  NOT_STORED NAMED("duration") float _duration = 5;  // seconds

  State _state = State::Stopped;
  bool _hasToEnd = false;  // has played since it last ended
  float _time = 0;         // since it began to play
  float _due = 0;          // particles, a part of one mostly
  Vector3 _lastPlace;
  std::vector<Particle> _particles;  // the oldest first

  Ref<Sprite> _textureSprite;  // shows the material's texture
  Vector2 _cameraPlace;
  Vector2 _cameraVelocity;

  mutable const IParticleStage* _stage = nullptr;
  mutable unsigned _stageLookup = 0;  // World::hierarchyChanges at that time
};
