#pragma once

#include <functional>
#include <string>

#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "engine/time/PerGame.h"

// What the game has to tell players outside of the rooms, as the floors below the screens know it.
class ScreenManagerBase {
 public:
  static inline PerGame<Ref<ScreenManagerBase>> Instance;  // none in a game without screens
  // The back key's first: whoever lies over the whole game closes, and answers true.
  static inline PerGame<Question<bool()>> OnBack;

  // As long as the device is full, or until the player closes it.
  virtual void ShowNoSpacePopup(std::function<void()> cancelCallback = {}) = 0;
  virtual void ShowNothingSavedPopup() = 0;

  // About the hub app: that it does not answer, and that it is missing.
  virtual void ShowSmallCoreAppPopup(const std::string& message, std::function<void()> cancelCallback) = 0;
  virtual void ShowBigCoreAppPopup(bool isRedirectingToStore, const std::string& message,
                                   std::function<void()> cancelCallback,
                                   std::function<void()> goToStoreCallback) = 0;
  virtual bool IsBigCoreAppPopupShown() const = 0;
  virtual bool HideCoreAppPopups() = 0;  // false when there was none to hide

  virtual bool CloseWindowInFront() = 0;  // as a tap beside it does; false when there is none

 protected:
  ~ScreenManagerBase() = default;
};
