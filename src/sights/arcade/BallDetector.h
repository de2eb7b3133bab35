#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Draggable;

// The inside of a hoop. A basketball that drops in is led down by its net, and no finger holds it up; below
// it is a thing like others again.
class BallDetector : public Component {
 public:
  int ballSortingOrder = 24000;  // behind the net

  void ReactivateDraggableIfStuck();

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void OnTriggerExit(const ContactReport& contact) override;
  void Rest();
  void Catch(Draggable* ball);
  void Release();

  Ref<Draggable> _ball;  // that is in it
  float _supportHeight = 0;
};
