#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/particles/Mesh.h"
#include "engine/physics/PolygonCollider2D.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/NotCopied.h"
#include "town/particles/ParticleSystemEntity.h"

// Particles that come out of the whole shape of a thing. Whoever holds one runs its slow end.
class ShapedParticleSystemPlayer {
 public:
  MAYBE Ref<ParticleSystemEntity> particleEntity;
  Ref<AudioClip> audioClip;  // while it plays
  float stopDelay = 5;       // seconds between the last particle and the end
  ParticleShape::Type shapeType = ParticleShape::Type::Mesh;
  MeshPart meshShapeType = MeshPart::Triangle;
  RUNTIME NotCopied<Ref<::AudioController>> AudioController;

  // Where the thing is, unless told otherwise.
  void PlayParticle(const SpriteRenderer* shapeRenderer, std::optional<Vector3> position = {});
  void PlayParticle(const PolygonCollider2D* shapeCollider, std::optional<Vector3> position = {});
  void PlayParticle(Mesh* mesh);

  // Whoever asks for one destroys it.
  static Mesh* SpriteToMesh(const Sprite& sprite);
  static Mesh* PolygonToMesh(const PolygonCollider2D& polygon);

  // At once, or ever fewer particles, as long as the owner is there.
  void StopParticle(bool instant, Component* routineOwner);
  void CancelStopParticle() { _shouldDestroyParticles = false; }  // it goes on as strong as it is by then
  void StopParticlesAndSound();
  void PlayAudio();
  void StopAudio();

 private:
  void Play(Mesh* mesh, const Transform& at, std::optional<Vector3> position);
  Routine DecreaseParticles(Component* owner, float wait);

  bool _shouldDestroyParticles = false;
  NotCopied<RoutineHandle> _end;
  NotCopied<Ref<Mesh>> _ownMesh;
};

// Gives the particles below the shape of a collider, once. In a room that is saved the collider has to stay:
// the shape is made anew with each load.
class ParticleSystemPolygonShape : public Component {
 public:
  MAYBE Ref<PolygonCollider2D> polygonCollider;
  bool destroyCollider = true;

 private:
  void OnStart() override;
  void OnDestroy() override { Destroy(_mesh); }

  Ref<Mesh> _mesh;
};
