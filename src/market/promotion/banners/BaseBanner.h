#pragma once

#include "market/promotion/catalogue/GroupLoader.h"

// Shows a group of games for as long as somebody wants to see it.
class BaseBanner : public GroupLoader {
 public:
  NOT_STORED float _changeDisplayedGameDelay = 2;  // seconds

  Event<bool> Display;  // the banner appears: true if it has any game to show

  bool CanShow() const { return _canShow; }
  void SetCanShow(bool canShow);

 protected:
  virtual void Activate() = 0;  // there may be no games
  virtual void Deactivate() = 0;
  void UseShownGames() override;

 private:
  void OnEnable() override { Refresh(); }
  void OnDisable() override { Leave(); }
  void Refresh();
  void Leave();

  bool _canShow = false;
  bool _loaded = false;
  bool _isActive = false;
};
