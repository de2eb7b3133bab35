#include "framework/interaction/ColliderMaterialEntity.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr std::string_view kEffectName = " (ColliderMaterialFX)";

template <class T>
T* AnyOf(const std::vector<Ref<T>>& things) {
  return Random::Pick(things);
}

template <class Drawn>
void DrawWith(const SortingGroup& group, Drawn* drawn) {
  drawn->sortingLayer = group.sortingLayer;
  drawn->sortingOrder = group.sortingOrder;
}

}  // namespace

void ColliderMaterialEntity::TriggerDropped(Transform* target, Draggable* draggable, float dropSoundVolume) {
  currentDraggable = draggable;
  TriggerDropped(target, dropSoundVolume);
}

void ColliderMaterialEntity::TriggerDropped(Transform* target, float dropSoundVolume) {
  React(TriggerType::Dropped, Dropped, target, dropSoundVolume);
}

void ColliderMaterialEntity::TriggerPlaced(Transform* target, Draggable* draggable, float dropSoundVolume) {
  currentDraggable = draggable;
  TriggerPlaced(target, dropSoundVolume);
}

void ColliderMaterialEntity::TriggerPlaced(Transform* target, float dropSoundVolume) {
  React(TriggerType::Placed, Placed, target, dropSoundVolume);
}

void ColliderMaterialEntity::React(TriggerType triggerType, FrameworkEvent& event, Transform* target,
                                   float dropSoundVolume) {
  if (!CheckMaterialAndTriggerType(triggerType)) return;
  FinishWithDraggable(Trigger(target, dropSoundVolume));
  event.Invoke();
}

bool ColliderMaterialEntity::CheckMaterialAndTriggerType(TriggerType triggerType) const {
  if (!socketMaterial) {
    Debug::LogErrorCat("The SocketMaterial found on ", Name(), " is NULL!");
    return false;
  }
  return socketMaterial->triggerType == TriggerType::DroppedAndPlaced ||
         socketMaterial->triggerType == triggerType;
}

SceneObject* ColliderMaterialEntity::Trigger(Transform* target, float dropSoundVolume) {
  PlaySound(target, dropSoundVolume);
  return Spawn(target);
}

void ColliderMaterialEntity::PlaySound(Transform* target, float volume) const {
  if (socketMaterial->audioClips.empty()) {
    Debug::LogErrorCat("The SocketMaterial found on ", Name(), "is empty!");
  } else {
    SoundManager::Play(AnyOf(socketMaterial->audioClips), {.volume = volume, .target = target});
  }
}

SceneObject* ColliderMaterialEntity::Spawn(Transform* target) const {
  const SceneObject* original = AnyOf(socketMaterial->sceneObjects);
  if (!original) return nullptr;
  SceneObject* effect = Copy(original, target->Position(), {}, transform);
  effect->name = original->name;
  effect->name += kEffectName;
  effect->transform->SetParent(target->Parent());
  if (!socketMaterial->saveSpawnedObjects) effect->hideFlags |= kNeverSaved;
  return effect;
}

void ColliderMaterialEntity::FinishWithDraggable(SceneObject* effect) {
  Draggable* item = std::exchange(currentDraggable, nullptr);
  if (!item || !effect) return;
  if (socketMaterial->overrideDropSound) item->muteNextDropsound = true;
  const SortingGroup* group = item->sortingGroup;
  if (!group) return;
  if (auto* own = effect->Get<SortingGroup>()) return DrawWith(*group, own);
  effect->VisitBelow<ParticleSystem>(
      [group](ParticleSystem* particles) { return DrawWith(*group, particles), false; }, Inactive::Include);
}
