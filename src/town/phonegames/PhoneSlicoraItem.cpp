/*
 * Ends an item that was sliced: its effects move over to the game, its sound plays, and its value
 * is counted before it is destroyed.
 */
#include "town/phonegames/PhoneSlicoraItem.h"

#include "framework/shell/sound/SoundManager.h"
#include "town/phonegames/PhoneSlicora.h"

void PhoneSlicoraItem::SliceItem() {
  auto* game = object->GetAbove<PhoneSlicora>();
  for (ParticleSystemEntity* effect : sliceParticleSystemEntitys) {
    effect->transform->SetParent(game->gameTransform);  // it outlives the item
    effect->Play();
  }
  SoundManager::Play(sliceItemSound, {.is3D = false});
  game->CalculateItemScore(this);
  Destroy(object);
}
