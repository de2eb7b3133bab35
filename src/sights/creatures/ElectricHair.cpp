#include "sights/creatures/ElectricHair.h"

#include "engine/objects/Copy.h"
#include "framework/interaction/Draggable.h"
#include "town/characters/CharacterHair.h"

namespace {

// Not those of a baby in her arms.
std::vector<CharacterHair*> HairsOf(const CharacterController* character) {
  auto hairs = character->object->AllBelow<CharacterHair>(Inactive::Include);
  std::erase_if(hairs, [character](const CharacterHair* hair) {
    return hair->object->GetAbove<CharacterController>(Inactive::Include) != character;
  });
  return hairs;
}

}  // namespace

CharacterController* ElectricHair::Touching(const ContactReport& contact) const {
  return IsVisible() && contact.body && !IsTrue(isOnDHB) ? contact.object->Get<CharacterController>()
                                                         : nullptr;
}

void ElectricHair::OnContactBegin(const ContactReport& contact) {
  if (auto* character = Touching(contact)) MakeHairStaticNew(character);
}

// Who comes to rest on it touches it no more, but is its child.
void ElectricHair::OnContactEnd(const ContactReport& contact) {
  auto* character = Touching(contact);
  if (character && character->transform->Parent() != transform) MakeHairNormalNew(character);
}

void ElectricHair::Dragged() {
  for (CharacterController* character : Existing(std::vector(_raised))) {
    if (character->Get<Draggable>()->IsInHand()) MakeHairNormalNew(character);
  }
}

void ElectricHair::TurnOn() {
  if (!IsTrue(isOnDHB)) ForceTurnOn();
}

void ElectricHair::ForceTurnOn() {
  for (CharacterController* character : CharactersOnMe()) MakeHairStaticNew(character);
}

void ElectricHair::TurnOff() {
  for (CharacterController* character : Existing(std::vector(_raised))) MakeHairNormalNew(character);
}

void ElectricHair::MakeHairStaticNew(CharacterController* character) {
  if (HairsOf(character).size() != 1) return;
  const auto* hair = character->object->GetBelow<CharacterHair>();
  if (!hair) return;
  hair->object->SetActive(false);
  const Vector2 offset = character->Age() == CharacterAge::Baby ? babyStaticHairOffset : staticHairOffset;
  Transform* head = hair->transform->Parent();
  SceneObject* standing =
      Copy(staticHairNew, head->Position() + Vector3{offset.x, offset.y, 0}, Quaternion(), head);
  standing->hideFlags |= kNeverSaved;
  standing->Get<CharacterHair>()->SetColor(hair->color);
  _raised.push_back(character);
  character->Get<Draggable>()->onPointerDrag += {this, &ElectricHair::Dragged};
}

void ElectricHair::MakeHairNormalNew(CharacterController* character) {
  std::erase(_raised, character);
  character->Get<Draggable>()->onPointerDrag -= {this, &ElectricHair::Dragged};
  const auto hairs = HairsOf(character);
  if (hairs.size() < 2) return;
  for (CharacterHair* hair : hairs) {
    hair->object->IsActive() ? DestroyNow(hair->object) : hair->object->SetActive(true);
  }
}
