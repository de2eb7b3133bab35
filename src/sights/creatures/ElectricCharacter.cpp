#include "sights/creatures/ElectricCharacter.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "framework/interaction/Draggable.h"

namespace {

constexpr float kAway = 20;  // a height that nobody sees

}  // namespace

void ElectricCharacter::OnContactBegin(const ContactReport& contact) {
  if (!IsVisible() || !contact.body) return;
  if (auto* character = contact.object->Get<CharacterController>()) Start(DelayElectrocution(character));
}

Routine ElectricCharacter::DelayElectrocution(Ref<CharacterController> character) {
  co_await EndOfFrame{};
  if (!character) co_return;
  character->DiscardElementsFromHands(true, true);
  if (!IsTrue(isOnDHB)) ChangeToElectricCharacter(character);
}

void ElectricCharacter::OnContactEnd(const ContactReport& contact) {
  if (!IsVisible() || IsTrue(isOnDHB)) return;
  const auto* tag = contact.object->Get<DataHolderKeyTag>();
  if (tag && !tag->values.empty() && KeyTag::AreEqual(tag->values.front(), kTag)) {
    ChangeBackToNormalCharacter(contact.object, true);
  }
}

void ElectricCharacter::TurnOnFeature() {
  if (IsTrue(isOnDHB)) return;
  for (CharacterController* character : CharactersOnMe()) ChangeToElectricCharacter(character);
}

void ElectricCharacter::TurnOffFeature(bool hasToSwitchInput) {
  while (!_shocked.empty()) ChangeBackToNormalCharacter(_shocked.back().figure, hasToSwitchInput);
}

bool ElectricCharacter::IsShocked(const CharacterController* character) const {
  return Contains(_shocked, character, &Shocked::character);
}

void ElectricCharacter::ChangeToElectricCharacter(CharacterController* character) {
  if (IsShocked(character)) return;
  Switch(zapSound, true);
  const auto type = std::size_t(GetCharacterType(character));
  if (type >= electricCharacters.size() || !electricCharacters[type]) return;

  const Vector3 place = character->transform->Position();
  SceneObject* figure = Copy(electricCharacters[type], place, Quaternion());
  figure->hideFlags |= kNeverSaved;
  auto* draggable = figure->Get<Draggable>();
  // It lies where she stood.
  figure->transform->Move(
      {0, character->Get<Draggable>()->GetLowestPoint() - draggable->GetLowestPoint(), 0});
  draggable->onPointerDown += {this, &ElectricCharacter::TurnBackPressed};
  draggable->ignoreGravity = true;  // a landing would end the contact, and give her back
  _shocked.push_back({figure, character, place});

  character->transform->SetParent(nullptr);
  character->transform->SetPosition({transform->Position().x, kAway, 0});
  character->Get<Draggable>()->Rest();
  character->DisableEmotionsMenu();
}

void ElectricCharacter::TurnBackPressed() {
  const auto pressed = std::ranges::find_if(
      _shocked, [](const Shocked& one) { return one.figure->Get<Draggable>()->IsInHand(); });
  if (pressed != _shocked.end()) ChangeBackToNormalCharacter(pressed->figure, true);
}

void ElectricCharacter::ChangeBackToNormalCharacter(SceneObject* electricCharacter, bool hasToSwitchInput) {
  const auto found = std::ranges::find(_shocked, electricCharacter, &Shocked::figure);
  if (found == _shocked.end()) return;
  const auto [figure, character, place] = *found;
  _shocked.erase(found);
  if (character) {
    auto* draggable = character->Get<Draggable>();
    character->transform->SetPosition(place);
    if (!hasToSwitchInput) {
      character->transform->SetParent(transform);  // where she was: a save comes before she could fall
    } else if (!PutIntoHand(figure->Get<Draggable>(), draggable, place)) {
      draggable->BeginFall();
    }
    character->EnableEmotionsMenu();
  }
  Destroy(figure);
}

int ElectricCharacter::GetCharacterType(const CharacterController* character) {
  return 2 * int(character->Age()) + (character->Gender() == CharacterGender::Male);
}
