/*
 * Runs the particle systems below its object as one effect and fades them through their
 * transparency. Fade moves _strength towards its goal, and Show turns each value into a gradient
 * between fadeOutGradient at 0 and originalGradient at 1. FadeIn plays the systems before it
 * fades; FadeOut stops and clears them after it.
 */
#include "town/weather/EnvironmentParticles.h"

#include <algorithm>

#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/RoomManager.h"

namespace {

// Only the transparency changes. It has a key wherever one of the two has one.
Gradient Between(const Gradient& from, const Gradient& to, float t) {
  Gradient result{to.colorKeys, {}};
  for (const Gradient* side : {&from, &to}) {
    for (const Gradient::AlphaKey& key : side->alphaKeys) {
      // With t = 0.5, alphas of 0 and 0.8 at the same time give 0.4. A time that both gradients
      // have yields two keys of equal value.
      result.alphaKeys.push_back({Lerp(from.Evaluate(key.time).a, to.Evaluate(key.time).a, t), key.time});
    }
  }
  // The keys of the two gradients were appended one after the other, so their times must be put in
  // order.
  std::ranges::stable_sort(result.alphaKeys, {}, &Gradient::AlphaKey::time);
  return result;
}

}  // namespace

template <class Act>
void EnvironmentParticles::ForAll(Act&& act) {
  object->VisitBelow<ParticleSystem>([&](ParticleSystem* system) { return act(*system), false; },
                                     Inactive::Include);
}

void EnvironmentParticles::Play() {
  _isOn = true;
  ForAll([](ParticleSystem& system) { system.Play(false); });
}

void EnvironmentParticles::Stop() {
  _isOn = false;
  ForAll([](ParticleSystem& system) { system.Stop(false); });
}

void EnvironmentParticles::Clear() {
  _isOn = false;
  ForAll([](ParticleSystem& system) { system.Clear(false); });
}

void EnvironmentParticles::FadeIn(float seconds) {
  Play();
  Fade(1, seconds);
}

void EnvironmentParticles::FadeOut(float seconds) {
  // Counts as off from the start of the fade, though particles can still be seen.
  _isOn = false;
  Fade(0, seconds);
  if (_fade) {
    // Clearing waits for the tween, or the particles would vanish before they had faded.
    _fade->onComplete += {this, &EnvironmentParticles::End};
  } else {
    End();
  }
}

// A new fade takes over from where the last one is.
void EnvironmentParticles::Fade(float strength, float seconds) {
  _fade->Kill();
  if (seconds <= 0) return Show(strength);
  _fade = Tweens::Change(
      this, [](const EnvironmentParticles& self) { return self._strength; },
      [](EnvironmentParticles& self, float now) { self.Show(now); }, strength, seconds);
  _fade->SetEase(Ease::Linear);
}

void EnvironmentParticles::Show(float strength) {
  // Remembered so that the next fade can start from here.
  _strength = strength;
  const Gradient gradient = Between(fadeOutGradient, originalGradient, strength);
  ForAll([&](ParticleSystem& system) { system.colorOverLifetime = gradient; });
}

void EnvironmentParticles::End() {
  Stop();
  Clear();
}

void EnvironmentParticles::RecalculateXShapeScale() {
  const Room* room = CurrentRoom();
  if (!room) return;
  // A room from -10 to 14 gets a width of 24. Without a current room the old width stays.
  ForAll([&](ParticleSystem& system) { system.shape.scale.x = room->RightLimit - room->LeftLimit; });
}
