#pragma once

#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/utility/RefCounter.h"

// The book of the bubble room: a small one, which opens as a big one in the middle of the screen.
class BubbleRoomHelper : public Component {
 public:
  Ref<Transform> bigBook;
  Ref<ActionSpriteAnimator> smallBook;

  // For designers: when the small book begins to open, and when it is open.
  void DisableInputs();
  void SetupBook();
  void CloseBook();

 private:
  void OnStart() override;
  void OnUpdate() override;
  void CenterBook();
  void CloseAtOnce();

  RefCounter::Handle _noTouches;  // while it opens
};
