#pragma once

class Collider2D;
class Rigidbody2D;
class SceneObject;

// What a component hears when a collider of its object, or of its body's, meets another one. At the end of a
// contact the other side may just be being destroyed: it can be compared, but no longer kept.
struct ContactReport {
  Collider2D* own;
  Collider2D* collider;  // the other one
  Rigidbody2D* body;     // the other's, or nullptr
  SceneObject* object;   // of a trigger the other collider's, of a solid contact its body's if it has one
};
