#pragma once

#include "engine/objects/Task.h"
#include "framework/events/FrameworkEvent.h"

// One of the screens of a room, of which a UIScreenController shows one at a time.
class UIScreen : public Component {
 public:
  ~UIScreen() override = 0;

  FrameworkEvent onShow, onHide;

  // Each takes a frame at least.
  virtual Task<> Show();
  virtual Task<> Hide();

  // Kept for files.
  KEPT_BEFORE(onShow) bool isVisible = false;
};

// What is seen of it is its first child.
class UIContentScreen : public UIScreen {
 public:
  ~UIContentScreen() override = 0;

  Task<> Show() override;
  Task<> Hide() override;

 protected:
  void ShowContent(bool isShown);
};
