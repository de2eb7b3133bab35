#include "town/things/DraggableInteractionsCustomizer.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

void DraggableInteractionsCustomizer::OnCreate() {
  auto* item = Get<Draggable>();
  if (!item) {
    return Debug::LogWarningCat(Class().name, " no draggable component detected on <b>", Name(),
                                "</b>. No actions will be applied!");
  }
  _sprites = transform->FirstChild();
  if (!_sprites) {
    return Debug::LogWarningCat(Class().name, " draggable has no Sprites transform child! <b>", Name(),
                                "</b>");
  }
  rotationModule.Introduce(this);
  rotationModule.OnExecuteEnd += {this, &DraggableInteractionsCustomizer::EndRotation};
  item->onPointerHold += {this, &DraggableInteractionsCustomizer::Hold};
  item->onPointerUp += {this, &DraggableInteractionsCustomizer::LetGo};
  item->onZoneExit += {this, &DraggableInteractionsCustomizer::LetGo};
}

// --- what it is held over ---

Transform* DraggableInteractionsCustomizer::FindTarget(const Physics::Hits& hits) const {
  const auto isDisabled = [](const Physics::Hit& hit) {
    const auto* disabler = hit.collider->Get<DraggableInteractionsCustomizerDisabler>();
    return disabler && disabler->IsEnabled();
  };
  if (searchForDisabler && std::ranges::any_of(hits, isDisabled)) return nullptr;
  const auto found = std::ranges::find_if(
      hits, [this](const Physics::Hit& hit) { return rawConditions.Check(object, hit.collider->object); });
  return found == hits.end() ? nullptr : found->collider->transform;
}

void DraggableInteractionsCustomizer::Hold() {
  if (!IsEnabled()) return;
  const Physics::Hits hits =
      Physics::InCircle((transform->Position() + raycastOffset).XY(), raycastSize, layerMask);
  const auto isTarget = [this](const Physics::Hit& hit) { return hit.collider->transform == _target; };
  if (_hasWorked && std::ranges::none_of(hits, isTarget)) LetGo();
  if (!_hasWorked) {
    Transform* target = FindTarget(hits);
    if (!target) return;
    _target = target;
    _hasWorked = true;
    ExecuteModules();
  }
  if (useSnapModule) snapModule.Update();
}

void DraggableInteractionsCustomizer::LetGo() {
  _hasWorked = false;
  RevertModules();
}

// --- what it does there ---

void DraggableInteractionsCustomizer::ExecuteModules() {
  if (!IsEnabled() || !_sprites || std::exchange(_isWorking, true)) return;
  if (useSnapModule) snapModule.Lock(_sprites, _target.Get());
  if (useTransformModule) rotationModule.Execute(_sprites, rotationModuleDuration, rotationModuleDelay);
  _effect.Begin(this, {sound, soundIs3D, soundLoop, particleSystemEntity, particleAndSoundDelay});
  Tell(started, onStart, _target);
  if (executeDurationLimit >= 0)
    Invoke(&DraggableInteractionsCustomizer::RevertModules, executeDurationLimit);
}

void DraggableInteractionsCustomizer::RevertModules() {
  if (!std::exchange(_isWorking, false)) return;
  CancelInvoke(&DraggableInteractionsCustomizer::RevertModules);
  if (useSnapModule) snapModule.Unlock();
  if (useTransformModule) rotationModule.Revert(_sprites, rotationModuleDuration, 0);
  _effect.End();
  Tell(ended, onEnd, _target);
}

void DraggableInteractionsCustomizer::EndRotation() { Tell(rotationEnded, onRotationEnd, _target); }
