/*
 * Looks in each frame for a held Draggable that is high enough to meet the strip, and takes or
 * releases a hide handle when the answer changes.
 */
#include "market/advertising/places/BannerAdDraggableBehaviour.h"

#include "framework/interaction/Draggable.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/space/BoundsExtensions.h"

void BannerAdDraggableBehaviour::Create(BannerAdHandler* handler, float maxYPos) {
  auto* behaviour = SceneObject::Create("BannerAdDraggableBehaviour")->Add<BannerAdDraggableBehaviour>();
  behaviour->_handler = handler;
  behaviour->_maxYPos = maxYPos;
}

void BannerAdDraggableBehaviour::OnUpdate() {
  const bool hides = _handler && IsAnythingAbove();
  // The exchange stores the new state and returns the old one, so only a change gets past this
  // line.
  if (hides == std::exchange(_isHiding, hides)) return;
  if (hides) {
    _handle = _handler->GetHideCounterHandle();
  } else {
    _handle.Dispose();
  }
}

bool BannerAdDraggableBehaviour::IsAnythingAbove() const {
  bool isAbove = false;
  Find<InputManager>()->VisitInputs([&](const IInput* input) {
    const auto* item = dynamic_cast<const Draggable*>(input);
    // The middle decides: with a limit of 3, a thing centred at 2.9 does not count, even if it
    // reaches up to 4.
    isAbove |= item && CalculateBoundsFromRenderers(item->object).center.y >= _maxYPos;
  });
  return isAbove;
}
