#pragma once

#include "framework/rooms/Room.h"
#include "framework/rooms/SaveManager.h"

// Knows how dark another room was when the child left it.
class RoomAmbientReader : public Component {
 public:
  enum class SceneType { Static = 0, Save = 1 };

  MAYBE Ref<Room> room;
  std::string roomName;  // for a room that is not at hand

  float GetAmbientValue() const;  // from 0, bright, to 1, dark; bright until the child has been there

 protected:
  void OnCreate() override;

 private:
  Ref<SaveManager> _saveManager;

 public:
  // Kept for files.
  KEPT_BEFORE(room) SceneType hierarchy = SceneType::Static;
};
