#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/PolygonCollider2D.h"
#include "town/particles/ShapedParticles.h"

class Socket;

// Hair that can be washed: foam covers its shape for a while. Nothing foams below a hat.
class ShampooReceiver : public Component {
 public:
  static constexpr float kShampooPsDuration = 10;  // seconds

  ShapedParticleSystemPlayer shampooHandler;
  Ref<SpriteRenderer> spriteRenderer;  // the hair; without a sprite nothing foams
  Ref<Socket> receivingSocket;
  MAYBE std::vector<Ref<Socket>> interruptingSockets;
  MAYBE Ref<PolygonCollider2D> shapeCollider;  // where the foam is

  bool CanApplyShampoo() const;
  void PlayShampooParticles(const ParticleSystemEntity* look);
  void StopShampooParticles(bool instant) { _foam.StopParticle(instant, this); }
  void CancelStopShampooParticles() { _foam.CancelStopParticle(); }

 private:
  void OnStart() override;
  void Interrupt();
  void EndFoam() { StopShampooParticles(false); }
  bool IsInterrupted() const;

  ShapedParticleSystemPlayer _foam;  // that plays: mostly that of a bottle
};
