#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "town/components/SimpleSpawner.h"
#include "town/places/SocketCustomDisplay.h"

// Gives a toy a day, and sweets once all toys are gone. Its days end at midnight UTC.
class ToyMachine : public Component {
 public:
  Ref<SocketCustomDisplay> toySpawner;
  Ref<SimpleSpawner> candySpawner;
  Ref<Clickable> triggerButton;        // the crank
  Ref<SpriteRenderer> greenSr, redSr;  // whether there is something to come today
  Ref<Transform> balls;                // each of which shakes
  Ref<AudioClip> spawnSound, cantSpawnSound;

  void SetCanSpawn(bool newcanSpawn) { canSpawn = newcanSpawn; }

 private:
  void OnStart() override;
  void OnFocus(bool isPlayed) override {
    if (isPlayed) LookAtDate();  // it may have been put away overnight
  }
  void LookAtDate();
  void PullTrigger();
  void CheckActiveSpawner();
  void ShowLights();
  void Turn(float degrees, float seconds);

  int _lastLook = -1;  // day
  bool toySpawnerActive = false;
  bool canSpawn = false;
};
