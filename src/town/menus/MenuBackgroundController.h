#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Paralax;
class Room;

// Shows the scenery behind the title in the main menu alone.
class MenuBackgroundController : public Component {
 public:
  MAYBE NOT_STORED Ref<Paralax> menuParalax;  // the first there is unless set

 private:
  void OnStart() override;
  void ShowAtTitle(Room* room);
};
