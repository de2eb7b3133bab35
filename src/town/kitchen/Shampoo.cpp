/*
 * Tips the bottle's first child while it is held over a matching socket, then starts foam on the
 * receiver found there. Enter remembers the receiver and starts the tween, whose end starts the
 * foam and a cooldown. TurnBack sets the child upright after that cooldown, when the bottle leaves
 * the socket or when the pointer is released.
 */
#include "town/kitchen/Shampoo.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"

void Shampoo::OnStart() {
  auto* handler = Get<DraggableSocketHandler>();
  if (!handler) return;
  handler->shouldBeReceivedBySocket += {this, &Shampoo::MayBeReceived};
  handler->onOverSocketEnter += {this, &Shampoo::Enter};
  handler->onOverSocketExit += {this, &Shampoo::Exit};
  if (auto* item = Get<Draggable>()) item->onPointerUp += {this, &Shampoo::TurnBack};
}

ShampooReceiver* Shampoo::ReceiverAt(const Socket* socket) {
  // The search begins at the socket's parent, so the receiver may sit beside the socket.
  const Transform* head = socket->transform->Parent();
  return head ? head->object->GetBelow<ShampooReceiver>() : nullptr;
}

bool Shampoo::MayBeReceived(Socket* socket) {
  const ShampooReceiver* receiver = ReceiverAt(socket);
  // A socket without a receiver raises no objection.
  return !receiver || receiver->CanApplyShampoo();
}

void Shampoo::Enter(Socket* socket) {
  if (!socket->HasTag(socketTags)) return;
  _receiver = ReceiverAt(socket);
  if (!rotate || transform->ChildCount() == 0) return StartControllerParticles();
  // A turn back still due from an earlier tip would otherwise interrupt this one.
  CancelInvoke(&Shampoo::TurnBack);
  // A bottle at x 3 over a socket at x 1 gets 45 degrees, and with the places swapped -45, so the
  // tip is mirrored.
  const float direction = socket->transform->Position().x < transform->Position().x ? 1 : -1;
  _tip = Tweens::Rotate(transform->Child(0), {0, 0, rotationAngle * direction}, rotationDuration,
                        RotateMode::AddToWorld);
  _tip->onComplete += {this, &Shampoo::EndAnimation};
  Tell(onAnimationStart, animationStart);
}

void Shampoo::EndAnimation() {
  Tell(onAnimationEnd, animationEnd);
  StartControllerParticles();
  Invoke(&Shampoo::TurnBack, rotatedCooldown);
}

void Shampoo::StartControllerParticles() {
  if (_receiver) _receiver->PlayShampooParticles(particleSystemEntity);
  Tell(onShampooAdded, shampooAdded);
}

void Shampoo::Exit(Socket* socket) {
  if (!socket->HasTag(socketTags)) return;
  _receiver = nullptr;
  TurnBack();
}

void Shampoo::TurnBack() {
  if (!rotate || transform->ChildCount() == 0) return;
  // A tween left running would go on turning the child after the reset.
  _tip->Kill();
  transform->Child(0)->SetLocalRotation({});
}
