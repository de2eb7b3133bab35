#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "town/pets/DefaultPet.h"

// It can look angry: when somebody takes its carrot away.
class PetRabbit : public DefaultPet {
 public:
  MAYBE Ref<SpriteRenderer> eyesRenderer, eyeborwsRenderer;
  Ref<Sprite> defaultEyesSprite, angryEyesSprite;
  Ref<Sprite> defaultMouthSprite, angryMouthSprite;  // of the first one on its mouth
  Ref<Sprite> defaultEyebrowSprite, angryEyebrowSprite;

  void SetToAngryVisualState();  // it stares
  void SetToDefaultVisualState();

 private:
  void Show(Sprite* eyes, Sprite* eyebrows, Sprite* mouthSprite) const;
};
