#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"

// One of the menus over the rooms. The MenuManager shows those that the room asks for.
class BaseMenuItem : public Component {
 public:
  Event<> OnShown, OnHidden;  // also when it was already

  virtual void Show() {
    object->SetActive(true);
    OnShown();
  }
  virtual void Hide() {
    object->SetActive(false);
    OnHidden();
  }
  // It stays where it is, but does nothing.
  virtual void Enable() { SetEnabled(true); }
  virtual void Disable() { SetEnabled(false); }
};
