#pragma once

#include "framework/identity/ShareableTag.h"
#include "framework/rooms/RoomManager.h"

// Somebody lives here. Whoever opens the room for the first time finds her in this place, if she is not in it
// already or out with a child.
class CharacterHolder : public Component {
 public:
  Event<SceneObject*> OnCharacterLoaded;

  MAYBE Ref<CharacterTag> characterTag;
  bool setTokinematic = true;  // she stays just here, and does not fall to the floor
  bool setAsParent = false;    // into the socket on this object, if that takes her

 private:
  void OnCreate() override;
  void BringCharacter(Room* room);
  bool IsCharacterOnScene(Room* room) const;
  void SetCharacterDefaultProperties(SceneObject* character);
};
