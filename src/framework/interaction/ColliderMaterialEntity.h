#pragma once

#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"

class ColliderMaterial;
class Draggable;

// A surface that answers with a sound and an effect when an item lands on it or is put on it.
class ColliderMaterialEntity : public Component {
 public:
  static constexpr float kPlacedVolume = 0.3f;

  enum class TriggerType { DroppedAndPlaced = 0, Dropped = 1, Placed = 2 };

  Ref<ColliderMaterial> socketMaterial;
  FrameworkEvent Dropped, Placed;
  Ref<Draggable> currentDraggable;  // the item of the next answer, which is drawn along with it

  // `target` is where it is heard and seen.
  void TriggerDropped(Transform* target, Draggable* draggable, float dropSoundVolume);
  void TriggerDropped(Transform* target, float dropSoundVolume);
  void TriggerPlaced(Transform* target, Draggable* draggable, float dropSoundVolume = kPlacedVolume);
  void TriggerPlaced(Transform* target, float dropSoundVolume);
  // Whatever the material reacts to, and without events. Answers the effect, if there is one.
  SceneObject* Trigger(Transform* target, float dropSoundVolume);

  bool CheckMaterialAndTriggerType(TriggerType triggerType) const;

 private:
  void React(TriggerType triggerType, FrameworkEvent& event, Transform* target, float dropSoundVolume);
  void PlaySound(Transform* target, float volume) const;
  SceneObject* Spawn(Transform* target) const;
  void FinishWithDraggable(SceneObject* effect);
};

class ColliderMaterial : public DataAsset {
 public:
  ColliderMaterialEntity::TriggerType triggerType = {};
  bool overrideDropSound = false;          // the item keeps silent
  std::vector<Ref<AudioClip>> audioClips;  // any of them
  bool saveSpawnedObjects = false;
  std::vector<Ref<SceneObject>> sceneObjects;  // templates of the effect, any of them
};
