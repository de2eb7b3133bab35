/*
 * Turns taps into a fan level and shows it by lamps, button pictures, smoke and sound. A tap
 * changes only index and isOn; PutInOrder then derives the rest from Level, both after a tap and
 * at the start.
 */
#include "sights/cookers/ExhaustHood.h"

#include "engine/particles/ParticleSystem.h"

void ExhaustHood::OnStart() {
  if (auto* click = Get<Clickable>()) click->onPointerTap += {this, &ExhaustHood::ChoosePower};
  Invoke(&ExhaustHood::PutInOrder, 0);  // once its actions have started, which would undo this
}

void ExhaustHood::ChoosePower() {
  Switch(fanSwitch, true);
  // With 3 lamps, last is 2: the taps give index 1, index 2, then isOn with level 3, and the
  // fourth goes back to level 0.
  const int last = Count(powerIndicators) - 1;
  if (isOn) {
    isOn = false;
    index = 0;
  } else if (index >= last) {
    isOn = true;
  } else {
    ++index;
  }
  PutInOrder();
}

void ExhaustHood::PutInOrder() {
  const int level = Level();
  const bool runs = level > 0;
  onButton->SetActive(runs);
  offButton->SetActive(!runs);
  for (int i = 0; i < Count(powerIndicators); ++i) {
    powerIndicators[i]->SetActive(i < level);
  }

  // The first lamp stands for the default values, so level 3 is 2 steps and, with the defaults,
  // smoke of 1 + 0.2 * 2 = 1.4 seconds.
  const int steps = runs ? level - 1 : 0;
  if (auto* smoke = Get<ActionParticleSystemControl>()) {
    if (runs != smoke->IsOn()) smoke->ExecuteRevert();
    if (auto* particles = smoke->Target()->object->GetBelow<ParticleSystem>()) {
      particles->lifetime = defaultLifeTime + addLifeTime * steps;
    }
  }
  if (!fanLoop) return;
  // If even one step would pass 1, the volume stays the same at all levels. With the defaults,
  // level 3 gives 0.4 + 0.25 * 2 = 0.9, and level 4 is cut from 1.15 to 1.
  const bool getsLouder = defaultVolume + addVolume <= 1;
  fanLoop->SetVolume(std::min(1.0f, defaultVolume + (getsLouder ? addVolume * steps : 0)), 0);
  if (runs != fanLoop->IsOn()) fanLoop->ExecuteRevert();
}
