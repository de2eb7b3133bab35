/*
 * Plays foam in the shape of a sprite, using either its own particles or a copy of the bottle's,
 * and calls EndFoam after a set time. shampooHandler keeps the entity that belongs here, while
 * _foam holds the one in use, so a copy can be replaced without losing the original. Something put
 * into an interrupting socket stops the foam early.
 */
#include "town/kitchen/ShampooReceiver.h"

#include "engine/objects/Copy.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"

void ShampooReceiver::OnStart() {
  if (!shapeCollider) shapeCollider = Get<PolygonCollider2D>();
  _foam = shampooHandler;
  for (Socket* socket : Existing(interruptingSockets)) {
    socket->onReceivedHandlerBase += {this, &ShampooReceiver::Interrupt};
  }
}

bool ShampooReceiver::IsInterrupted() const {
  return std::ranges::any_of(interruptingSockets,
                             [](const Socket* socket) { return socket && socket->Count() > 0; });
}

bool ShampooReceiver::CanApplyShampoo() const { return !IsInterrupted() && receivingSocket->Count() == 0; }

// The bottle may leave before its foam does: what is here is a copy.
void ShampooReceiver::PlayShampooParticles(const ParticleSystemEntity* look) {
  ParticleSystemEntity* own = shampooHandler.particleEntity;
  // Foam that still plays is left alone, so a second bottle neither restarts it nor prolongs it.
  if (!own || _foam.particleEntity->IsPlaying() || IsInterrupted()) return;
  if (!spriteRenderer->sprite) {
    return Debug::LogWarningCat(Class().name, " null sprite for shampoo shape. PS will not be played!",
                                Name());
  }
  // Only a copy from an earlier bottle is destroyed; the own entity is needed again.
  if (_foam.particleEntity != own) Destroy(_foam.particleEntity->object);
  _foam.particleEntity = own;
  if (look) {
    _foam.particleEntity = Copy(look, own->transform);
    _foam.particleEntity->object->hideFlags |= kNeverSaved;
  }
  _foam.particleEntity->SetEmissionAndShapeModules();  // it may have ended slowly
  _foam.PlayParticle(shapeCollider);
  Invoke(&ShampooReceiver::EndFoam, kShampooPsDuration);
}

void ShampooReceiver::Interrupt() {
  // Otherwise the delayed call could cut short foam that begins later.
  CancelInvoke(&ShampooReceiver::EndFoam);
  StopShampooParticles(true);
}
