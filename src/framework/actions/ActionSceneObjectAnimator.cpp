/*
 * Shows a state by switching scene objects on and off or by fading their sprites. Show takes one
 * of three ways: a cross fade, a window of neighbours beside the present index, or a single object
 * alone. A window or random order rules out the cross fade, and random order rules out the window.
 */
#include "framework/actions/ActionSceneObjectAnimator.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/space/SpriteColor.h"

bool ActionSceneObjectAnimator::Show(int index) {
  const Ref<SceneObject> present = sceneObjects[index];
  const bool hasWindow = additionalObjects != 0 && !random;
  if (crossFade && !hasWindow && !random) {
    FadeTo(present);
    return true;
  }
  const std::vector<Ref<SceneObject>> all = sceneObjects;  // whoever comes or goes may change the list
  for (int i = 0; i < Count(all); ++i) {
    SceneObject* object = all[i];
    const bool isOn = hasWindow ? IsInWindow(i, index) : object == present;
    if (object && object->IsActive() != isOn) object->SetActive(isOn);
  }
  // Without a window an empty entry counts as nothing shown.
  return hasWindow || present;
}

bool ActionSceneObjectAnimator::IsInWindow(int index, int present) const {
  const int count = AnimationStatesCount();
  const int before = std::min(additionalObjects, 0), after = std::max(additionalObjects, 0);
  // Carries the window over the ends of the list: with five states, 2 additional objects and 4
  // present, 0 and 1 count as 5 and 6 and are on, while 2 counts as 7 and is off.
  if (additionalLoop && after - before < count - 1) {
    if (after > 0 && index < present) index += count;
    if (before < 0 && index > present) index -= count;
  }
  return index >= present + before && index <= present + after;
}

void ActionSceneObjectAnimator::FadeTo(const SceneObject* present) {
  for (const SceneObject* object : Existing(sceneObjects)) {
    object->VisitBelow<SpriteRenderer>(
        [&](SpriteRenderer* sprite) {
          // Without a present object all sprites fade to 0.
          const float alpha = present && sprite->transform->IsBelow(present->transform) ? 1 : 0;
          // An older fade of the same sprite could pull its alpha the other way.
          Tweens::Kill(sprite);
          Tweens::Change(
              sprite, [](SpriteRenderer& changed) { return GetSpriteColor(&changed).a; },
              [](SpriteRenderer& changed, float a) {
                SetSpriteColor(&changed, GetSpriteColor(&changed).WithAlpha(a));
              },
              alpha, crossFadeDuration);
          return false;
        },
        Inactive::Include);
  }
}

void ActionSceneObjectAnimator::PushItem(Object* sceneObject) {
  // Anything but a SceneObject is left out.
  if (auto* added = As<SceneObject>(sceneObject)) sceneObjects.push_back(added);
}

SceneObject* ActionSceneObjectAnimator::PopItem() {
  if (sceneObjects.empty()) return nullptr;
  SceneObject* last = sceneObjects.back();
  sceneObjects.pop_back();
  return last;
}
