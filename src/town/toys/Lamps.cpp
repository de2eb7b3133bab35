/*
 * Turns a stored lamp kind into a search for one class of action below an object. A number outside
 * the enum gets past the switch and gives an empty list.
 */
#include "town/toys/Lamps.h"

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/actions/ActionSpriteSwap.h"

namespace {

template <class Kind>
std::vector<ActionBase*> LampsOf(const SceneObject* lights) {
  const std::vector<Kind*> lamps = lights->AllBelow<Kind>();
  // A vector of derived pointers does not convert to one of base pointers, so the elements are
  // converted one by one.
  return {lamps.begin(), lamps.end()};
}

}  // namespace

std::vector<ActionBase*> LampsBelow(const SceneObject* lights, LampKind kind) {
  switch (kind) {
    case LampKind::Animator:
      return LampsOf<ActionBaseAnimator>(lights);
    case LampKind::SceneObjectSwap:
      return LampsOf<ActionSceneObjectSwap>(lights);
    case LampKind::SpriteSwap:
      return LampsOf<ActionSpriteSwap>(lights);
    case LampKind::SceneObjectActivator:
      return LampsOf<ActionSceneObjectActivator>(lights);
  }
  return {};  // of a damaged save
}
