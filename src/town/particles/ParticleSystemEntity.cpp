/*
 * Builds a particle system as a child from the fields of a component, or takes one that already
 * stands below it, and then plays, stops and recolours it. Playing goes through
 * GeneratedParticleSystem, which makes the system when none is found; stopping and clearing go
 * through Present, which just looks for it. Systems that play along are kept in a list beside the
 * main one, and ForSubSystems fills that list when it is empty and passes over the main system.
 * Speed changes, and colours by index, are for a system made here.
 */
#include "town/particles/ParticleSystemEntity.h"

#include "engine/objects/Copy.h"
#include "framework/interaction/RawConditions.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

namespace {

// Reading this word can make the system, as it asks the entity through GeneratedParticleSystem.
// Without an entity it takes a plain system on the same object, and with neither the value is
// empty.
const ConditionWords<Transform> particleWords{{"particles_color", [](Transform& at) {
                                                 auto* entity = at.object->Get<ParticleSystemEntity>();
                                                 const ParticleSystem* system =
                                                     entity ? entity->GeneratedParticleSystem()
                                                            : at.object->Get<ParticleSystem>();
                                                 return system ? Value(system->color.first) : Value();
                                               }}};

FloatRange RangeOf(Vector2 between) { return {between.x, between.y}; }

}  // namespace

// --- making it ---

void ParticleSystemEntity::OnCreate() {
  if (!autoCreate) return;
  // Forgets any earlier reference, so that Present searches below this object anew.
  customParticleSystem = nullptr;
  GeneratedParticleSystem();
}

ParticleSystem* ParticleSystemEntity::Present() {
  if (!customParticleSystem) customParticleSystem = object->GetBelow<ParticleSystem>();
  return customParticleSystem;
}

ParticleSystem* ParticleSystemEntity::GeneratedParticleSystem() {
  // Present keeps what it finds in customParticleSystem, and the making sets it too, so the member
  // is right on both ways.
  if (!Present()) CreateParticleFromTemplate();
  return customParticleSystem;
}

// What designers put there is saved, and so are their settings.
bool ParticleSystemEntity::IsMadeHere() const {
  // Goes by the mark kNeverSaved that CreateParticleFromTemplate puts on its object. It does not
  // search, so it is false until the system has been found or made.
  return customParticleSystem && !customParticleSystem->object->IsSaved();
}

void ParticleSystemEntity::CreateParticleFromTemplate(ParticleSystem* other) {
  const ParticleSystem* from = other ? other : original.Get();
  // Set up before it comes to life, so that it does not begin with the template's settings.
  SceneObject* made = from ? CopyAsTemplate(from->object) : SceneObject::CreateTemplate("ParticleSystem");
  if (from) made->name = from->object->name + " (Entity Clone)";
  made->hideFlags |= kNeverSaved;
  // The place, turn and size of the template are dropped, so the child sits exactly on its entity.
  made->transform->SetLocalPosition(Vector3::kZero);
  made->transform->SetLocalRotation({});
  made->transform->SetLocalScale({1, 1, 1});

  auto* system = made->GetOrAdd<ParticleSystem>();
  // Must be set before the calls below: they ask GeneratedParticleSystem, which would otherwise
  // find nothing and start making another system without end.
  customParticleSystem = system;
  system->lifetime = RangeOf(lifetime);
  system->speed = RangeOf(speed);
  system->size = RangeOf(size);
  system->gravity = RangeOf(gravity);
  system->space = space;
  system->simulationSpeed = simulationSpeed;
  if (material) system->material = material;
  // Comes after the material, since the texture goes onto the one the system has by then.
  if (image) system->OwnMaterial()->SetTexture(image);
  SetEmissionAndShapeModules();
  SetParticleMainModuleAndRendererProperties();
  LoadSubParticleSystems(false);
  system->color = {startColor, endColor};
  // The parts are set up before BringToLife too, so that they start, or stay still, as autoPlay
  // says.
  ForSubSystems([this](ParticleSystem& sub) {
    sub.playOnStart = autoPlay;
    if (recursiveColors) sub.color = {startColor, endColor};
  });
  BringToLife(made, transform);

  Tell(onCreated, Created, this, system, customParticleSytems);
  if (autoPlay) Play();
}

void ParticleSystemEntity::SetEmissionAndShapeModules() {
  ParticleSystem* system = GeneratedParticleSystem();
  system->rate = RangeOf(rate);
  system->shape.type = shape;
  system->shape.radius = shapeRadius;
  system->shape.radiusThickness = shapeRadiusThickness;
  system->shape.ringRadius = shapeRadiusDonut;
  system->shape.arc = shapeArc;
  system->shape.angle = shapeAngle;
}

void ParticleSystemEntity::SetParticleMainModuleAndRendererProperties() {
  ParticleSystem* system = GeneratedParticleSystem();
  system->playOnStart = autoPlay;
  if (system->Duration() != duration) system->SetDuration(duration);
  system->loop = loop;
  system->scaling = scaleMode;
  system->endAction = stopAction;
  // The renderer's values go over only when they differ from their unset marks; a system copied
  // from a template otherwise keeps the template's.
  if (renderMode != kUnsetLook) system->look = renderMode;
  if (cameraVelocityScale != kUnset) system->cameraVelocityScale = cameraVelocityScale;
  if (velocityScale != kUnset) system->velocityScale = velocityScale;
  if (lengthScale != kUnset) system->lengthScale = lengthScale;
}

void ParticleSystemEntity::OnBeforeSerialize() {
  // Writes the template's values in place of the unset marks. From then on these fields count as
  // set, and a later change of the template no longer reaches them. Without a template the marks
  // stay.
  if (!original) return;
  if (renderMode == kUnsetLook) renderMode = original->look;
  if (cameraVelocityScale == kUnset) cameraVelocityScale = original->cameraVelocityScale;
  if (velocityScale == kUnset) velocityScale = original->velocityScale;
  if (lengthScale == kUnset) lengthScale = original->lengthScale;
}

void ParticleSystemEntity::LoadSubParticleSystems(bool force) {
  const auto isThere = [](const Ref<ParticleSystem>& system) { return system != nullptr; };
  // One living entry is enough to keep the list as it was set; with force it is gathered again
  // regardless.
  if (!force && std::ranges::any_of(customParticleSytems, isThere)) return;
  customParticleSytems.clear();
  if (!customParticleSystem) return;
  customParticleSystem->object->VisitBelow<ParticleSystem>(
      [this](ParticleSystem* system) { return customParticleSytems.push_back(system), false; });
}

template <class Act>
void ParticleSystemEntity::ForSubSystems(Act&& act) {
  LoadSubParticleSystems(false);
  // Walks over a copy of the list, so act may cause the member to change without upsetting the
  // loop.
  for (ParticleSystem* system : Existing(Systems(customParticleSytems))) {
    if (system != customParticleSystem) act(*system);
  }
}

// --- playing it ---

void ParticleSystemEntity::Play() {
  if (!IsEnabled()) return;
  GeneratedParticleSystem()->Play(_playChildrenParticles);
  // The list may have been set by hand to systems that are not below the main one, so they are
  // told separately.
  ForSubSystems([this](ParticleSystem& system) { system.Play(_playChildrenParticles); });
  // With autoPlay, making the system calls Play from within Play, and this line is reached twice.
  // A watch that runs already is kept.
  if (destroyEntityOnEnd && !_liveCheck.IsRunning()) _liveCheck = Start(DestroyWhenOver());
}

void ParticleSystemEntity::Stop() {
  if (!IsEnabled() || !Present()) return;
  customParticleSystem->Stop(_playChildrenParticles);
  ForSubSystems([this](ParticleSystem& system) { system.Stop(_playChildrenParticles); });
  // Ends the watch as well: an entity stopped this way stays after its last particle, until
  // another Play starts the watch again.
  _liveCheck.Stop();
}

void ParticleSystemEntity::Clear() {
  if (!IsEnabled() || !Present()) return;
  customParticleSystem->Clear(_playChildrenParticles);
  ForSubSystems([this](ParticleSystem& system) { system.Clear(_playChildrenParticles); });
}

void ParticleSystemEntity::StopAndClear() {
  Stop();
  Clear();
}

Routine ParticleSystemEntity::DestroyWhenOver() {
  // Three things end the wait: the wish to be destroyed was taken back, the system is gone, or its
  // end action is Destroy and nothing of it lives. With another end action it waits on until the
  // system itself is gone.
  const auto isOver = [this] {
    const ParticleSystem* system = customParticleSystem;
    return !destroyEntityOnEnd || !system ||
           (system->endAction == ParticleSystem::EndAction::Destroy && !system->IsAlive());
  };
  co_await Until(isOver);
  if (!destroyEntityOnEnd) co_return;
  Destroy(object);
  Tell(onDestroyed, Destroyed, this, customParticleSystem, customParticleSytems);
}

// --- colours and speed ---

void ParticleSystemEntity::ChangeColor(Color first, Color second) {
  if (!IsEnabled()) return;
  // Kept in the description as well, so a system made later begins with these colours. None is
  // made for the sake of a colour.
  startColor = first;
  endColor = second;
  if (Present()) customParticleSystem->color = {first, second};
}

void ParticleSystemEntity::ChangeColorRecursive(Color first, Color second) {
  if (!IsEnabled()) return;
  ChangeColor(first, second);
  ForSubSystems([&](ParticleSystem& system) { system.color = {first, second}; });
}

void ParticleSystemEntity::ChangeColor(Color first, Color second, int submoduleIndex) {
  if (!IsEnabled()) return;
  if (!IsMadeHere()) {
    return Debug::LogErrorCat(Class().name, " can not change colors by index before Init on ", Name(), "!");
  }
  // The index counts in customParticleSytems, which may hold the main system too. An entry that is
  // missing or gone is passed over in silence.
  const auto* system = At(customParticleSytems, submoduleIndex);
  if (system && *system) (*system)->color = {first, second};
}

void ParticleSystemEntity::ChangeSimulationSpeed(float newSpeed) {
  // The field simulationSpeed stays as it is, and MultiplySimulationSpeed counts from it: at 1,
  // two calls with 2 both give 2, not 4.
  if (IsEnabled() && IsMadeHere()) customParticleSystem->simulationSpeed = newSpeed;
}

void ParticleSystemEntity::ChangeSimulationSpeedRecursive(float newSpeed) {
  if (!IsEnabled() || !IsMadeHere()) return;
  ChangeSimulationSpeed(newSpeed);
  ForSubSystems([newSpeed](ParticleSystem& system) { system.simulationSpeed = newSpeed; });
}
