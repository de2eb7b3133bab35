#include "town/things/DraggableBreaker.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/RawConditions.h"

namespace {

const ConditionWords<DraggableBreaker> breakableWords{{"is_breakable"}};

// All of a kind that are in the item, but not itself.
template <class T>
std::vector<Ref<T>> Inside(const SceneObject* item) {
  std::vector<T*> all;
  item->GetAllBelow(all, Inactive::Include);
  std::erase_if(all, [item](const T* one) { return one->object == item; });
  return {all.begin(), all.end()};
}

}  // namespace

void DraggableBreaker::OnCreate() {
  DraggableEventSubscriber::OnCreate();
  fadeModule.Introduce(this);
  fadeModule.OnExecuteEnd += {this, &DraggableBreaker::EndBreak};
}

void DraggableBreaker::OnStart() {
  if (shouldBreak) return EndBreak();  // the room was left meanwhile
  if (Transform* pieces = Pieces()) pieces->object->SetActive(false);
}

Transform* DraggableBreaker::Pieces() const {
  const SceneObject* pieces = objectSwapModule.swapTargetSceneObject;
  return pieces ? pieces->transform : nullptr;
}

void DraggableBreaker::OnGroundDropped(const ContactReport&) {
  if (std::exchange(canBreak, false)) Break(false, true, false);
}

void DraggableBreaker::Break(bool ignoreMinDistance, bool playSound, bool brokenByParent) {
  if (shouldBreak) return;
  if (!ignoreMinDistance && _originalY - transform->Position().y < minBreakDistance) return;
  shouldBreak = true;
  Tell(OnBreakStarted, BreakStarted);
  if (playSound) SoundManager::Play(sound, {.target = transform});
  objectSwapModule.Execute();
  Owner()->draggableRigidbody2D->simulated = false;
  Invoke(&DraggableBreaker::FadeOut, brokenDuration);
  if (brokenByParent) return;
  for (DraggableBreaker* other : Existing(Inside<DraggableBreaker>(object))) other->Break(true, true, true);
}

void DraggableBreaker::FadeOut() {
  if (shouldBreak) fadeModule.Execute(Pieces(), fadeDuration, 0);
}

// It is removed while it can still be seen: some things only come back when they were there.
void DraggableBreaker::EndBreak() {
  if (!std::exchange(shouldBreak, false)) return;
  CancelInvoke(&DraggableBreaker::FadeOut);
  objectSwapModule.Revert();
  fadeModule.Revert(Pieces(), 0, 0);
  if (shouldDestroyChildren) {
    for (Draggable* other : Existing(Inside<Draggable>(object))) other->DestroyMe(false, true, true);
  }
  Owner()->draggableRigidbody2D->simulated = true;  // one that has nowhere to come back to is whole again
  Owner()->DestroyMe(false, true, true);
  Tell(OnBreakEnded, BreakEnded);
}
