/*
 * Copies a head's hair as a template, and puts a made hair in the place of the one that a person
 * wears. A copy loses its light receiver and its beard pictures. The exchange carries over name,
 * place, beard and flatness from the old hair, then points the face, the foam and the light at the
 * new one.
 */
#include "sights/shops/HairStyle.h"

#include "engine/objects/Copy.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"
#include "town/characters/CharacterHair.h"
#include "town/kitchen/ShampooReceiver.h"
#include "town/light/FlatLightReceiver.h"

namespace {

// As it does below a hat.
bool LiesFlat(const CharacterHair* hair) {
  // Where both sprites are the same the picture can't tell, and the hair counts as not flat.
  return hair->front && hair->front->sprite == hair->safeSprite && hair->safeSprite != hair->normalSprite;
}

// Whatever the style, a beard belongs to its face.
void SetBeard(const CharacterHair* hair, Sprite* beard, Sprite* shine) {
  if (hair->facialHair) hair->facialHair->sprite = beard;
  if (hair->facialShine) hair->facialShine->sprite = shine;
}

Sprite* PictureOf(const SpriteRenderer* part) { return part ? part->sprite.Get() : nullptr; }

}  // namespace

SceneObject* CopyHair(const CharacterHair* hair, Vector2 place) {
  SceneObject* copy = CopyAsTemplate(hair->object);
  copy->transform->SetLocalPosition(Vector3(place));
  if (auto* light = copy->Get<FlatLightReceiver>()) DestroyNow(light);
  SetBeard(copy->Get<CharacterHair>(), nullptr, nullptr);
  return copy;
}

void ReplaceHair(const CharacterController* who, const CharacterHair* old, SceneObject* made) {
  auto* hair = made->Get<CharacterHair>();
  const bool isFlat = LiesFlat(old);
  Transform* head = old->transform->Parent();
  const int place = old->transform->SiblingIndex();
  made->name = old->object->name;
  SetBeard(hair, PictureOf(old->facialHair), PictureOf(old->facialShine));
  // All that the new hair takes over has been read by now, for the old one is gone after this.
  DestroyNow(old->object);
  BringToLife(made, head);
  made->transform->SetSiblingIndex(place);
  hair->SetSafeHair(isFlat);

  if (auto* face = who->Face()) face->visualData.hair = hair;
  if (auto* foam = head->object->GetBelow<ShampooReceiver>(Inactive::Include)) {
    foam->spriteRenderer = hair->front;
  }
  // Each part is registered with the colour it has now, so this comes before SetColor.
  if (auto* light = head->object->GetAbove<FlatLightReceiver>()) {
    light->CleanTargets();
    for (SpriteRenderer* part : made->AllBelow<SpriteRenderer>(Inactive::Include)) {
      light->AddTarget(part, part->color);
    }
  }
  hair->SetColor(hair->color);
}
