#pragma once

#include "framework/screens/UIObject.h"

// Gives pop-ups the pictures of the game that they run in: background, yes and no take the places of those
// that have none, in this order.
class UITextureSetter : public Component {
 public:
  NOT_STORED std::vector<Ref<UIPopup>> Popups;

 private:
  void OnStart() override;
};
