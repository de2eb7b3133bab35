#pragma once

#include "framework/interaction/DraggableSocketHandler.h"
#include "town/kitchen/ShampooReceiver.h"

class Socket;

// A bottle that tips over a head and lets foam grow there, then turns upright again.
class Shampoo : public Component {
 public:
  bool rotate = true;                                    // or the foam comes at once
  float rotationDuration = 0.3f;                         // seconds
  float rotationAngle = 45;                              // degrees
  float rotatedCooldown = 1;                             // seconds that it stays tipped
  MAYBE Ref<ParticleSystemEntity> particleSystemEntity;  // its foam; that of the hair unless set
  std::vector<Ref<SocketTag>> socketTags;
  FrameworkEvent animationStart, animationEnd, shampooAdded;

  Event<> onAnimationStart, onAnimationEnd, onShampooAdded;

  void StartControllerParticles();

 private:
  void OnStart() override;
  static ShampooReceiver* ReceiverAt(const Socket* socket);
  bool MayBeReceived(Socket* socket);
  void Enter(Socket* socket);
  void Exit(Socket* socket);
  void EndAnimation();
  void TurnBack();

  Ref<ShampooReceiver> _receiver;  // that it is held over
  TweenHandle _tip;
};
