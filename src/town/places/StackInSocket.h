#pragma once

#include "engine/drawing/SpriteRenderer.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Piles up what lies in a socket. Only the top one can be taken.
class StackInSocket : public Component {
 public:
  bool setUpAutomatically = false;  // saves have it, as placesCount and the three behind yDistance
  Ref<Socket> socket;
  int placesCount = 5;
  float yDistance = 0.05f;  // world units from one thing to the next
  Ref<Sprite> maskSprite;
  float placeMaskOffset = 0;
  MAYBE Ref<Transform> masksParent;
  MAYBE std::vector<Ref<SpriteRenderer>> maskRenderers;  // one for each place that is taken, the lowest first

  void SetUpDraggablePositions();
  void DisableRigidbodys();
  void EnableMasks();

 private:
  void OnCreate() override;
  void OnStart() override;
  void CloseGap(SocketHandlerBase* handler);
  void LayOut(const std::vector<Draggable*>& pile);
  Vector3 PlaceOf(const Draggable* item, int index) const;
};
