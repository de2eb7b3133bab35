#pragma once

#include "game/playgrounds/arcades/Nimbra1SlicoraLineCollision.h"
#include "town/phonegames/FirstFinger.h"
#include "town/phonegames/Slicing.h"

// Gives the finger a blade while a game is played.
class Nimbra1SlicoraLineHandler : public Component {
 public:
  Ref<SceneObject> cut;  // the blade's template, with a collider and a Nimbra1SlicoraLineCollision
  float minCuttingVelocity = 0.001f;  // what BladeStroke::CutTo calls quickness
  Ref<Nimbra1SlicoraFruitsController> controller;

 private:
  void OnUpdate() override;
  void StartCutting(Vector2 place);
  void UpdateCut(Vector2 place);
  void StopCutting();

  FirstFinger _finger;
  BladeStroke _stroke;
  Ref<Nimbra1SlicoraLineCollision> _blade;
};
