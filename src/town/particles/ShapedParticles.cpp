/*
 * Turns a sprite or a polygon collider into a mesh and lets the particle system of an entity emit
 * from it, with a sound alongside. PlayParticle builds the mesh, and Play keeps it until the next
 * one replaces it. The end comes at once or through DecreaseParticles, which needs a component to
 * run it, because the player is not one itself. A small component at the end gives a collider's
 * shape to particles below it, once at its start.
 */
#include "town/particles/ShapedParticles.h"

#include "engine/drawing/Outline.h"
#include "engine/maths/Lists.h"
#include "engine/maths/Triangulator.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr std::string_view kName = "ShapedParticleSystemPlayer";
constexpr float kHalfLife = 1;  // seconds

}  // namespace

// --- shapes ---

Mesh* ShapedParticleSystemPlayer::SpriteToMesh(const Sprite& sprite) {
  auto* mesh = MakeObject<Mesh>();
  const Vector2 size{float(sprite.texture->width), float(sprite.texture->height)};
  // Corners are in world units from the pivot and are brought to pixels of the whole texture. With
  // 100 pixels per unit, pivot (50, 50), a rect beginning at (200, 0) and a texture of 400 by 100,
  // corner (0.5, 0.5) becomes pixel (300, 100) and uv (0.75, 1).
  for (const OutlinePiece& piece : OutlineOf(sprite)) {
    const int first = Count(mesh->vertices);
    for (const Vector2 corner : piece) {
      const Vector2 pixel = corner * sprite.pixelsPerUnit + sprite.pivot + sprite.rect.Min();
      mesh->vertices.push_back(corner);
      mesh->uv.push_back({pixel.x / size.x, pixel.y / size.y});
    }
    // Splits a piece of four corners, given in order around it, into two triangles. For a second
    // piece first is 4, which gives 4 5 6 and 4 6 7.
    for (const int corner : {0, 1, 2, 0, 2, 3}) mesh->triangles.push_back(first + corner);
  }
  return mesh;
}

Mesh* ShapedParticleSystemPlayer::PolygonToMesh(const PolygonCollider2D& polygon) {
  auto* mesh = MakeObject<Mesh>();
  mesh->vertices.assign(polygon.Points().begin(), polygon.Points().end());
  // The points themselves serve as uv, in the collider's units and not brought to between 0 and 1.
  mesh->uv = polygon.Points();
  mesh->triangles = Triangulate(polygon.Points());
  return mesh;
}

// --- playing ---

void ShapedParticleSystemPlayer::PlayParticle(const SpriteRenderer* shapeRenderer,
                                              std::optional<Vector3> position) {
  // Asked before the mesh is built: SpriteToMesh needs the texture's size, and a mesh made for
  // nothing would have no owner.
  if (!shapeRenderer || !shapeRenderer->sprite || !shapeRenderer->sprite->texture || !particleEntity) {
    return Debug::LogWarningCat(
        kName, " null SpriteRenderer or ParticleEntity received. Particle will not be played!");
  }
  Play(SpriteToMesh(*shapeRenderer->sprite), *shapeRenderer->transform, position);
}

void ShapedParticleSystemPlayer::PlayParticle(const PolygonCollider2D* shapeCollider,
                                              std::optional<Vector3> position) {
  if (!shapeCollider || !particleEntity) {
    return Debug::LogWarningCat(
        kName, " null PolygonCollider2D or ParticleEntity received. Particle will not be played!");
  }
  Play(PolygonToMesh(*shapeCollider), *shapeCollider->transform, position);
}

void ShapedParticleSystemPlayer::Play(Mesh* mesh, const Transform& at, std::optional<Vector3> position) {
  // The mesh from the last call belongs to the player and goes now. One given straight to
  // PlayParticle is not taken over and stays with its caller.
  Destroy(_ownMesh);
  _ownMesh = mesh;
  PlayParticle(mesh);
  particleEntity->GeneratedParticleSystem()->transform->SetPosition(position.value_or(at.Position()));
}

void ShapedParticleSystemPlayer::PlayParticle(Mesh* mesh) {
  if (!mesh) return Debug::LogWarningCat(kName, " null Mesh received. Particle will not be played!");
  if (!particleEntity) return Debug::LogWarningCat(kName, " missing particle entity!");
  // A slow end that still runs would go on halving the rate and then stop the new particles.
  _end.Stop();  // that of the time before
  ParticleSystem* system = particleEntity->GeneratedParticleSystem();
  system->shape.enabled = true;
  system->shape.type = shapeType;
  system->shape.meshPart = meshShapeType;
  system->shape.mesh = mesh;
  system->Play();
  PlayAudio();
}

void ShapedParticleSystemPlayer::PlayAudio() {
  if (!audioClip) return;
  if (!AudioController) {
    AudioController = SoundManager::Allocate(audioClip, false, true, particleEntity->transform);
  }
  // A sound that plays already is left to go on, not begun again.
  if (AudioController && !AudioController->IsPlaying()) AudioController->Play();
}

void ShapedParticleSystemPlayer::StopAudio() {
  if (AudioController && AudioController->IsPlaying()) AudioController->Stop();
}

// --- ending ---

void ShapedParticleSystemPlayer::StopParticle(bool instant, Component* routineOwner) {
  if (!particleEntity) return;
  if (!instant && routineOwner && routineOwner->IsActiveAndEnabled()) {
    _end.Stop();
    // Set before the routine starts, since DecreaseParticles gives up as soon as it finds this
    // false.
    _shouldDestroyParticles = true;
    _end = routineOwner->Start(DecreaseParticles(routineOwner, stopDelay));
    return;
  }
  StopParticlesAndSound();
  if (!instant) Debug::LogWarningCat(kName, " stops at once: nobody is there to end it slowly");
}

void ShapedParticleSystemPlayer::StopParticlesAndSound() {
  // Also tells a slow end that is still thinning out to give up. The entity must be there: it is
  // not checked here.
  _shouldDestroyParticles = false;
  ParticleSystem* system = particleEntity->GeneratedParticleSystem();
  system->Stop();
  system->Clear();
  StopAudio();
}

Routine ShapedParticleSystemPlayer::DecreaseParticles(Component*, float wait) {
  const Ref<ParticleSystem> system = particleEntity->GeneratedParticleSystem();
  // Starts from the upper end of the range and halves at once: 50 becomes 25, a second later 12.5,
  // then 6.25, until no particle is left.
  float rate = system->rate.max;
  while (system && system->IsPlaying() && system->ParticleCount() > 0) {
    // Looked at before the next halving, so after a cancel the rate stays at its last value.
    if (!_shouldDestroyParticles) co_return;
    rate /= 2;
    system->rate = rate;
    co_await Seconds{kHalfLife};
  }
  co_await Seconds{wait};
  // The entity may have gone during the waits.
  if (particleEntity) StopParticlesAndSound();
}

// --- the shape of a collider ---

void ParticleSystemPolygonShape::OnStart() {
  auto* system = object->GetBelow<ParticleSystem>();
  if (!polygonCollider || !system) return;
  // The mesh holds its own copy of the points, so the collider can go afterwards; OnDestroy
  // removes the mesh.
  _mesh = ShapedParticleSystemPlayer::PolygonToMesh(*polygonCollider);
  system->shape.type = ParticleShape::Type::Mesh;
  system->shape.mesh = _mesh;
  if (destroyCollider) Destroy(polygonCollider);
}
