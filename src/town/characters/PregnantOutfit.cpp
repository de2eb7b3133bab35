/*
 * Clothes whose belly copy is switched off again, after the usual refresh, on wearers who should
 * not show it.
 */
#include "town/characters/PregnantOutfit.h"

#include "town/characters/CharacterMannequin.h"

void PregnantOutfit::ShowPregnantState() {
  shouldHidePregnantState = false;
  UpdateVisualClones();
}

void PregnantOutfit::HidePregnantState() {
  shouldHidePregnantState = true;
  UpdateVisualClones();
}

bool PregnantOutfit::IsPregnantStateActive() const {
  // Without a wearer only the flag decides.
  return !shouldHidePregnantState && (!character || (!As<CharacterMannequin>(character.Get()) &&
                                                     character->Age() == CharacterAge::Adult &&
                                                     character->Gender() == CharacterGender::Female));
}

Transform* PregnantOutfit::GetPregnantCloneTransform() const {
  for (std::size_t i = 0; pregnantTransform && i < std::min(torso.size(), torsoClone.size()); ++i) {
    // Copies follow the order of the layers, so the belly's index in torso finds its copy.
    if (torsoClone[i] && torso[i].renderer && torso[i].renderer->transform == pregnantTransform.Get()) {
      return torsoClone[i]->transform;
    }
  }
  return nullptr;
}

void PregnantOutfit::Unequip() {
  Outfit::Unequip();
  // The next wearer starts without the hiding asked for on this one.
  shouldHidePregnantState = false;
}

void PregnantOutfit::UpdateVisualClones() {
  // Must run first, as it activates the whole torso, belly included.
  Outfit::UpdateVisualClones();
  const Transform* belly = GetPregnantCloneTransform();
  if (belly && !IsPregnantStateActive() && !IsBeingDestroyed(belly->object)) belly->object->SetActive(false);
}
