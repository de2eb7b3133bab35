/*
 * Swaps the sprites of the face between two moods and ties the blinking to them.
 */
#include "town/pets/PetRabbit.h"

void PetRabbit::SetToAngryVisualState() {
  Show(angryEyesSprite, angryEyebrowSprite, angryMouthSprite);
  // A blink that is cut short may leave the lids shown, so the eyes are opened afterwards.
  StopBlinking();
  OpenEyes();
}

void PetRabbit::SetToDefaultVisualState() {
  Show(defaultEyesSprite, defaultEyebrowSprite, defaultMouthSprite);
  StartBlinking();
}

void PetRabbit::Show(Sprite* eyes, Sprite* eyebrows, Sprite* mouthSprite) const {
  if (eyesRenderer) eyesRenderer->sprite = eyes;
  if (eyeborwsRenderer) eyeborwsRenderer->sprite = eyebrows;
  auto* lips = mouth ? mouth->GetBelow<SpriteRenderer>() : nullptr;
  if (lips) lips->sprite = mouthSprite;
}
