#pragma once

#include <optional>
#include <vector>

#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"

class ManagerRunner;

// Lets a finger that holds nothing pull the room along. When it lets go, the room glides on for a moment.
class SlideManager : public ManagerBase {
 public:
  NOT_STORED float VelocityRise = 8;    // how fast the room catches up with the finger
  NOT_STORED float VelocitySlow = 1.5;  // how fast it comes to rest

  void StopGliding() { _velocity = {}; }

  int Order() const override { return ManagerOrder::SLIDE_MANAGER; }
  void HandleAwake(ManagerRunner* runner) override;
  void HandleUpdate(ManagerRunner* runner) override;

 private:
  struct Finger {
    int pointerID;
    Vector2 position;
  };

  void OnPointerBackground(Vector2 position, int pointerID);
  void Slide();
  void Glide();
  void MoveCamera();
  void ChangeVelocity(Vector2 wanted, float rate);

  Ref<InputManager> _inputManager;
  Ref<RoomManager> _roomManager;
  std::vector<Finger> _positions;  // of this frame's fingers, in world units
  int _lastId = -1;                // the one that pulls
  std::optional<Vector2> _lastPosition;
  Vector2 _velocity;  // of the camera, in world units in a thirtieth of a second
};
