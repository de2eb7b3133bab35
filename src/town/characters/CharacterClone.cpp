#include "town/characters/CharacterClone.h"

#include "town/characters/CharacterController.h"

void CharacterClone::FillReferences() {
  const auto* shareable = Get<Shareable>();
  if (shareable && !characterTag) characterTag = As<CharacterTag>(shareable->shareableTag.Get());
}

void CharacterClone::LetGo() {
  if (auto* character = Get<CharacterController>()) character->DiscardElementsFromHands(true, true);
}
