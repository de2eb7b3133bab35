#pragma once

#include "framework/interaction/Clickable.h"
#include "sights/shops/Blackboard.h"

class SpriteRenderer;

// A chalk, or the sponge: a tap takes it for its board.
class BlackboardChalk : public Component {
 public:
  MAYBE Ref<Blackboard> board;  // the one that it hangs on unless set
  Blackboard::Chalk chalk;
  Vector3 rotation;  // degrees, as it lies

  SpriteRenderer* Sprite() const;
  void LieDown();
  void Hop();  // where it lies

 private:
  void OnCreate() override;
  void GoToBoard();
};
