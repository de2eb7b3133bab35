/*
 * Joins the triggers and the on state of DraggableActionBase to one effect for each class: wired
 * events, sound, particles, a tint or a change of the transform. Execute puts the effect on and
 * Revert takes it back. The classes built on ModuleAction keep their settings in an action module
 * and hand it to that base through Module(), so they need no Execute or Revert of their own here.
 */
#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModuleParticleSystemControl.h"
#include "framework/actions/modules/ActionModuleSpriteTint.h"
#include "framework/actions/modules/ActionModuleTransformCurves.h"
#include "framework/reactions/DraggableActionBase.h"

// What items can do when something happens to them.

// Whatever designers wire.
class DraggableAction : public DraggableActionBase {
 public:
  // Sent after isOn has changed, so a listener that asks IsOn() gets the new state. A disabled
  // component neither changes the state nor sends them.
  FrameworkEvent Executed, Reverted;

  void Execute() override;
  void Revert() override;
};

class DraggableActionAudioControl : public AudioAction<DraggableActionBase> {
 private:
  // With updateOnStart off neither of the two runs, whatever isOn says.
  void OnStart() override {
    if (updateOnStart) IsOn() ? Execute() : Revert();
  }
};

class DraggableActionParticleSystemControl : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleParticleSystemControl control;

  // Reaches the module only while this is enabled and the particle system's object is active in
  // the hierarchy. If there is no particle system, being enabled is enough.
  void Halt();
  void Clear() { control.Clear(); }

 private:
  void OnStart() override;
  ActionModule& Module() override { return control; }
};

class DraggableActionSpriteTint : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleSpriteTint tint;

  void SetExecuteColor(Color color) { tint.executeValue = color; }
  void SetRevertColor(Color color) { tint.revertValue = color; }

 private:
  ActionModule& Module() override { return tint; }
};

class DraggableActionTransform : public TransformAction<DraggableActionBase> {};

class DraggableActionTransformCurves : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleTransformCurves curves;

 private:
  ActionModule& Module() override { return curves; }
};

class DraggableActionTransformPosition : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleTransformPosition position;

  // The value for Execute is kept in `offset`, the one for Revert in `origin`.
  void SetExecuteValue(Vector2 place) { position.offset = place; }
  void SetRevertValue(Vector2 place) { position.origin = place; }

 private:
  ActionModule& Module() override { return position; }
};

class DraggableActionTransformRotation : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleTransformRotation rotation;

  void SetExecuteValue(float angle) { rotation.rotation = angle; }
  void SetRevertValue(float angle) { rotation.origin = angle; }

 private:
  ActionModule& Module() override { return rotation; }
};

class DraggableActionTransformScale : public ModuleAction<DraggableActionBase> {
 public:
  ActionModuleTransformScale scale;

  // One number serves both axes: 1.5 becomes {1.5, 1.5} and goes on to the Vector2 overload.
  void SetExecuteValue(float size) { SetExecuteValue(Vector2{size, size}); }
  void SetRevertValue(float size) { SetRevertValue(Vector2{size, size}); }
  void SetExecuteValue(Vector2 size) { scale.scale = size; }
  void SetRevertValue(Vector2 size) { scale.origin = size; }

 private:
  ActionModule& Module() override { return scale; }
};
