#pragma once

#include <memory>
#include <vector>

#include "engine/maths/Vector.h"

class AnchoredJoint2D;
class Collider2D;
class Rigidbody2D;
class Transform;
class b2Body;
class b2Fixture;
class b2World;

// What the solver has of a collider: no fixtures unless it is solid and in the simulation.
struct SolidParts {
  std::vector<b2Fixture*> fixtures;
  b2Body* body = nullptr;  // of its Rigidbody2D, or one of its own that stands still
  bool isBodyOwn = false;
  bool isFormOld = true;
  unsigned version = 0;  // of its transform
  Vector2 x, y, origin;  // its place as the body saw it when the fixtures were made
  float friction = 0;
  float bounciness = 0;

  // What may change without a word.
  struct Role {
    const Rigidbody2D* body = nullptr;
    bool isIn = false;
    bool isTrigger = false;
    int layer = 0;
    bool operator==(const Role&) const = default;
  };
  Role role;
};

// Makes bodies fall, bounce and rest on each other. It only knows solid colliders in the simulation.
class Solver {
 public:
  Solver();
  ~Solver();
  static Solver& Get();

  void Add(Rigidbody2D* body);
  void Remove(Rigidbody2D* body);
  void Add(AnchoredJoint2D* joint);
  void Remove(AnchoredJoint2D* joint);
  void Remove(Collider2D* collider);
  void Refilter(Collider2D* collider);

 private:
  class Listener;
  void Step();
  void MakeGround();
  void SortBodies();
  void DropLost();
  void TakeIn(Rigidbody2D& body);
  bool TakePlace(Rigidbody2D& body);
  static void SetMass(Rigidbody2D& body);
  static void Push(Rigidbody2D& body);
  void GiveBack(Rigidbody2D& body);
  void BeginAnew(Rigidbody2D& body);
  void DestroyBody(Rigidbody2D& body);

  void TakeIn(Collider2D& collider);
  b2Body* MakeStill(const Transform& place);
  static void Place(Collider2D& collider);
  static void MakeFixtures(Collider2D& collider);
  static void SetMaterial(Collider2D& collider);
  static void WakeAround(Collider2D& collider);

  std::unique_ptr<Listener> _listener;
  std::unique_ptr<b2World> _world;
  b2Body* _ground;                    // what joints without a second body hold on to
  std::vector<Rigidbody2D*> _bodies;  // what is higher up in the hierarchy comes first
  std::vector<AnchoredJoint2D*> _joints;
};
