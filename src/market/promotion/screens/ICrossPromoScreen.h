#pragma once

#include "engine/controls/Button.h"
#include "market/promotion/catalogue/GroupLoader.h"

// A large view of other games, over the whole screen. It is made when it opens, and ends when it is closed.
class ICrossPromoScreen : public Component {
 public:
  RUNTIME CrossPromoServices Services;
  NOT_STORED Ref<Button> _closeButton;

  virtual void Show() = 0;  // once, before its start
  void Close() { Destroy(transform->Root()->object); }

 protected:
  void OnStart() override;
};
