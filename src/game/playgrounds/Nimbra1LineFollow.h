#pragma once

#include "engine/physics/Rigidbody2D.h"

// Lets the LineRenderer beside it hang as a rope between bodies, also while they move.
class Nimbra1LineFollow : public Component {
 public:
  MAYBE std::vector<Ref<Rigidbody2D>> rigidBodies;

  void StartFollow(float time);  // for so many seconds; 0: until it is stopped
  void StopFollow() { _canUpdate = false; }
  bool GetCanUpdate() const { return _canUpdate; }
  void SetCanUpdate(bool can) { _canUpdate = can; }

 private:
  void OnStart() override;
  void OnLateUpdate() override;
  void DrawLine();

  bool _canUpdate = false;
  double _end = 0;  // game time
};
