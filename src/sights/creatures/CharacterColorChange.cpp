/*
 * Recolours the character in the socket for a while, then restores the skin. When a character sits
 * down, _colors is refilled and _index set to 0; the buttons step through that list.
 * SetupCharacter starts one ChangeColor routine per character and keeps it in _changes, so that a
 * repeat can replace it and a save can undo them all.
 */
#include "sights/creatures/CharacterColorChange.h"

#include <algorithm>

#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

constexpr Color kDarkest{0.6784f, 0.3528f, 0.1568f, 1};  // for somebody who is darker than all others

}  // namespace

void CharacterColorChange::OnStart() {
  socket->onReceivedHandlerBase += {this, &CharacterColorChange::OfferColors};
  socket->onRemovedHandlerBase += {this, &CharacterColorChange::OfferColors};
  BeforeSave({this, &CharacterColorChange::GiveBackSkins});
  OfferColors();
}

CharacterController* CharacterColorChange::Guest() const {
  return socket->object->GetBelow<CharacterController>();
}

void CharacterColorChange::OfferColors() {
  if (socket->Count() == 0) return ShowColor(Color::kWhite);
  const CharacterController* guest = Guest();
  if (guest) SetupColors(GetColorDifference(guest->skinColor, blackCheck) <= 0, guest->skinColor);
}

void CharacterColorChange::SetupColors(bool isBlack, Color carColor) {
  _colors.clear();
  for (const Color& color : isBlack ? colorsBlack : colorsWhite) {
    // Of colours with brightness 0.5, 0.6 and 0.7, a skin of 0.6 is offered the first two.
    if (GetColorDifference(carColor, color) >= 0) _colors.push_back(color);
  }
  if (_colors.empty()) _colors.push_back(kDarkest);
  _index = 0;
  ShowColor(_colors[_index]);
}

float CharacterColorChange::GetColorBrigthness(Color color) {
  // The weights add up to 1000, so white gives 1 and pure red 0.299.
  return (299 * color.r + 587 * color.g + 114 * color.b) / 1000;
}

void CharacterColorChange::Step(int by) {
  if (socket->Count() == 0 || _colors.empty()) return;
  _index = Around(_index + by, _colors.size());
  ShowColor(_colors[_index]);
}

void CharacterColorChange::ShowColor(const Color& color) const {
  if (colorSprite) SetSpriteColor(colorSprite, color);
}

void CharacterColorChange::SetupCharacter() {
  CharacterController* guest = Guest();
  if (!guest) return;
  if (_colors.empty()) OfferColors();
  auto change = std::ranges::find(_changes, guest, &Change::character);
  if (change == _changes.end()) change = _changes.insert(change, {guest, {}});
  // An earlier change for this character must not reset the skin in the middle of the new one.
  change->routine.Stop();
  const RoutineHandle routine = Start(ChangeColor(guest));
  change = std::ranges::find(_changes, guest, &Change::character);  // a save within Start clears the list
  if (change != _changes.end()) change->routine = routine;
}

Routine CharacterColorChange::ChangeColor(Ref<CharacterController> character) {
  onColorChangeStart.Invoke();
  co_await Seconds{colorChangeTime};
  onColorChangeEnd.Invoke();
  // The choice is read after the wait, so stepping on during colorChangeTime still counts.
  if (character) character->SetSkinColor(_colors[_index], false);
  co_await Seconds{colorResetTime};
  if (character) character->ResetSkinColor();
  std::erase_if(_changes, [&](const Change& change) { return change.character == character; });
}

void CharacterColorChange::GiveBackSkins() {
  // This comes first, or a routine could colour a skin again after it has been given back.
  StopRoutines();
  for (const Change& change : _changes) {
    if (change.character) change.character->ResetSkinColor();
  }
  _changes.clear();
  onColorChangeCanceled.Invoke();
}
