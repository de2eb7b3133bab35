#pragma once

#include <limits>
#include <vector>

#include "engine/drawing/Texture2D.h"
#include "engine/objects/Routine.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/events/FrameworkEvent.h"

// Steam, sparks or splashes, described by data. The particle system itself is made from the description as
// a child, and is in no save: it looks the same after every load. One that stands there already is played as
// it is.
class ParticleSystemEntity : public Component {
 public:
  using Systems = std::vector<Ref<ParticleSystem>>;
  // What of a renderer was not set stays as the template has it.
  static constexpr auto kUnsetLook = static_cast<ParticleSystem::Look>(std::numeric_limits<int>::min());
  static constexpr float kUnset = std::numeric_limits<float>::lowest();

  FrameworkEvent Created, Destroyed;
  MAYBE NAMED("template") Ref<ParticleSystem> original;  // on the top object of a template
  bool autoCreate = true;                                // or at its first use

  // Each particle gets a value between the two.
  Vector2 lifetime{0, 1};  // seconds
  Vector2 speed{0, 1};
  Vector2 size{0, 1};
  Vector2 gravity{1, 1};

  ParticleSystem::Space space = {};
  float simulationSpeed = 1;
  Ref<Material> material;
  Ref<Texture2D> image;  // goes before the material's
  Color startColor = Color::kRed;
  Color endColor = Color::kBlue;
  bool recursiveColors = false;
  Vector2 rate{50, 50};  // particles per second
  ParticleShape::Type shape = {};
  float shapeRadius = 1;
  float shapeRadiusThickness = 1;
  float shapeRadiusDonut = 0.5f;
  float shapeArc = 360;  // degrees
  float shapeAngle = 0;  // degrees
  bool autoPlay = true;
  bool loop = true;
  float duration = 1;  // seconds
  ParticleSystem::Scaling scaleMode = {};
  ParticleSystem::Look renderMode = kUnsetLook;
  float cameraVelocityScale = kUnset;
  float velocityScale = kUnset;
  float lengthScale = kUnset;
  ParticleSystem::EndAction stopAction = {};
  bool destroyEntityOnEnd = false;  // with the Destroy action: its whole object goes with the last particle

  MAYBE NOT_STORED Ref<ParticleSystem> customParticleSystem;  // the one that plays
  MAYBE NOT_STORED Systems customParticleSytems;              // played along with it; all below it unless set

  Event<ParticleSystemEntity*, ParticleSystem*, const Systems&> onCreated, onDestroyed;

  // While it is disabled none of these does anything.
  void Play();
  void Stop();  // particles live on to their end
  void Clear();
  void StopAndClear();

  // Each makes the system when there is none yet.
  ParticleSystem* GeneratedParticleSystem();
  bool IsPlaying() { return GeneratedParticleSystem()->IsPlaying(); }
  bool IsEmitting() { return GeneratedParticleSystem()->IsEmitting(); }
  bool IsPaused() { return GeneratedParticleSystem()->IsPaused(); }

  void CreateParticleFromTemplate(ParticleSystem* other = nullptr);
  void LoadSubParticleSystems(bool force);

  // Bring changes of the description to a system that plays already.
  void SetEmissionAndShapeModules();
  void SetParticleMainModuleAndRendererProperties();

  // Each particle begins with a colour between the two.
  void ChangeColor(Color color) { ChangeColor(color, color); }
  void ChangeColor(Color first, Color second);
  void ChangeColorRecursive(Color color) { ChangeColorRecursive(color, color); }
  void ChangeColorRecursive(Color first, Color second);
  void ChangeColor(Color color, int subIndex) { ChangeColor(color, color, subIndex); }
  void ChangeColor(Color first, Color second, int submoduleIndex);

  // Only for a system that was made here.
  void ChangeSimulationSpeed(float newSpeed);
  void ChangeSimulationSpeedRecursive(float newSpeed);
  void MultiplySimulationSpeed(float multiply) { ChangeSimulationSpeed(simulationSpeed * multiply); }
  void MultiplySimulationSpeedRecursive(float multiply) {
    ChangeSimulationSpeedRecursive(simulationSpeed * multiply);
  }

  void OnBeforeSerialize();

 private:
  void OnCreate() override;
  Routine DestroyWhenOver();

  ParticleSystem* Present();  // nullptr while there is none
  bool IsMadeHere() const;
  template <class Act>
  void ForSubSystems(Act&& act);

  NOT_STORED bool _playChildrenParticles = true;

  RoutineHandle _liveCheck;
};
