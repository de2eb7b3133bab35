#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/SceneObject.h"
#include "town/particles/ParticleSystemEntity.h"

class Nimbra1SlicoraFruitsController;

// Flies up, and falls in two halves when the blade meets it. Or it is a bomb: then its children are its look,
// the sparks of its fuse and its explosion.
class Nimbra1SlicoraFruit : public Component {
 public:
  float yReachPosition = 4.18f;  // height in the world below which the fruit is gone
  bool isBomb = false;
  // A bomb has none of the following.
  MAYBE Ref<SceneObject> main;    // the whole fruit
  MAYBE Ref<SceneObject> sliced;  // a template: its first two children are the halves
  MAYBE Ref<SceneObject> splash;  // a template with a SpriteRenderer
  Ref<Sprite> splashSprite;
  MAYBE Ref<ParticleSystemEntity> psSplash;  // juice
  MAYBE Ref<ParticleSystemEntity> psCombo;

  bool Slice();  // false when that has happened before

 private:
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;
  void Stop();
  void Explode();
  void FallApart();
  void LeaveBehind(SceneObject* stain);
  void Forget(SceneObject* thing);

  Ref<Nimbra1SlicoraFruitsController> _controller;
  Ref<SceneObject> _halves, _stain;
  bool _isSliced = false;
};
