#pragma once

#include "engine/particles/ParticleSystem.h"
#include "framework/actions/modules/ActionModule.h"

// Plays and stops steam, sparks or water on its target or below it.
class ActionModuleParticleSystemControl : public ActionModule {
 public:
  bool controlChildren = false;  // and all below the first one that is found
  bool inversed = false;         // Execute stops it

  bool Init(Transform* target);  // whether there is one
  ParticleSystem* GetParticleSystem() const { return _particles; }
  bool HasLoop() const { return _particles && _particles->loop; }
  void StopParticleSystems();
  void Clear();

 private:
  bool IsReady(Transform* target) override { return Init(target); }
  void Play(const Run& run) override;
  void Stop(bool) override { StopParticleSystems(); }  // what waits for its delay still comes
  bool GoesOnBack() const override { return inversed; }
  void Switch();

  Ref<Transform> _foundOn;
  Ref<ParticleSystem> _particles;
  bool _isExecuting = false;
};
