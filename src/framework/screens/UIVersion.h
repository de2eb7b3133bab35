#pragma once

#include "engine/controls/Text.h"
#include "framework/rooms/Room.h"

// Tells in main menus which game and save this is. There is one for the whole game.
class UIVersion : public Component {
 public:
  Ref<::Text> Text;

  void ToggleVersion(bool enable) {
    if (Text) Text->SetEnabled(enable);
  }

 private:
  SceneObject* Label() const;
  void OnCreate() override;
  void OnStart() override;
  void Write();
  void ShowAtTitle(Room* room);
};
