#pragma once

#include <array>

#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/physics/Rigidbody2D.h"

class b2Joint;
class b2World;

// Ties the body of its object to another one, or to a point of the world. A joint that is pulled harder than
// it bears is gone.
class AnchoredJoint2D : public Component {
 public:
  NOT_STORED Ref<Rigidbody2D> connectedBody;            // none: the world
  NOT_STORED Vector2 anchor;                            // where it holds its own object, as that sees it
  NOT_STORED Vector2 connectedAnchor;                   // the same for the other one
  NOT_STORED bool autoConfigureConnectedAnchor = true;  // from where both are at the beginning
  NOT_STORED bool enableCollision = false;              // between the two bodies
  NOT_STORED float breakForce = kInfinity;
  NOT_STORED float breakTorque = kInfinity;

 protected:
  struct Ends {
    b2Body* other;
    b2Body* own;
    Vector2 otherAnchor;  // in the world
    Vector2 ownAnchor;
  };
  virtual void Connect(const Ends& /*ends*/) {}  // once, not each time its body is let go again
  virtual b2Joint* Make(b2World& world, const Ends& ends) = 0;
  virtual void Tune(b2Joint& joint) = 0;  // before every step

  // A rod with a shortest and a longest length; in between it can be a spring.
  b2Joint* MakeRod(b2World& world, const Ends& ends) const;
  static void TuneRod(b2Joint& joint, float shortest, float longest);

 private:
  friend class Solver;
  void OnEnable() override;
  void OnDisable() override;
  void TakeIn(b2World& world, b2Body* ground);
  Vector2 OtherAnchor() const;
  void Remove(b2World& world);
  bool IsBroken(float stepsPerSecond) const;

  struct Settings {
    b2Body* other = nullptr;
    b2Body* own = nullptr;
    std::array<float, 4> anchors{};
    bool enableCollision = false;
    bool operator==(const Settings&) const = default;
  };
  b2Joint* _solved = nullptr;
  Settings _made;                   // what it was made with
  std::optional<int> _connectedTo;  // instance id of the other body
};
