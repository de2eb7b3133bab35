#pragma once

#include "game/playgrounds/arcades/Nimbra1SlicoraFruitsController.h"

class Nimbra1SlicoraFruit;

// On the blade. A stroke that cuts n fruits gives n * n points.
class Nimbra1SlicoraLineCollision : public Component {
 public:
  int collisionNumber = 0;  // fruits that this stroke has cut

  void Cut(Nimbra1SlicoraFruit& fruit);
  void CalculateScore();  // the stroke is over, and its points are added

 private:
  void OnDestroy() override { CalculateScore(); }
  Nimbra1SlicoraFruitsController* Controller() const {
    return object->GetAbove<Nimbra1SlicoraFruitsController>(Inactive::Include);
  }

  double _nextSound = 0;  // game time
};
