#pragma once

#include <vector>

#include "engine/drawing/LineRenderer.h"
#include "engine/physics/Rigidbody2D.h"

class Hose;

// What a hose is made of: joints in a row, and one soft line through all of them. No save has it.
class RUNTIME HoseChain {
 public:
  void Make(const Hose& hose);
  bool IsMade() const { return !_joints.empty(); }

  Rigidbody2D* First() const { return _joints.front(); }
  Rigidbody2D* Last() const { return _joints.back(); }

  void StayAbove(float floor);        // a world height
  void DrawTo(const Transform* end);  // through all joints

 private:
  void MakeJoint(const Hose& hose, int index);
  void MakeLine(const Hose& hose);

  std::vector<Ref<Rigidbody2D>> _joints;
  Ref<LineRenderer> _line;
};
