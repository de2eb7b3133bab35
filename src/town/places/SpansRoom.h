#pragma once

#include "engine/objects/SceneObject.h"

class BoxCollider2D;
class SpriteRenderer;

// Reaches from one end of the room to the other, however long that is: the box beside it, which keeps its
// height, and a picture, which is repeated from where it stands.
class SpansRoom : public Component {
 public:
  bool startsHere = false;  // where it stands, and not at the left end

 private:
  void OnCreate() override;
  void Stretch(BoxCollider2D* box, float from, float to) const;
  void Repeat(SpriteRenderer* picture, float from, float to) const;
};
