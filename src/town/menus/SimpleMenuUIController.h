#pragma once

#include "engine/objects/Component.h"

// Controls that give way while the menu bar is unfolded, and in the main menu: the children of this object
// spin away and come back.
class SimpleMenuUIController : public Component {
 public:
  float duration = 0.3f;    // seconds of a turn; growing takes three times as long
  float spin = 45;          // degrees
  float sequencing = 0.1f;  // seconds before it begins

  void Show();
  void Hide();

 private:
  void OnStart() override;

 public:
  // Kept for files.
  KEPT_BEFORE(sequencing) float distance = 1;
};
