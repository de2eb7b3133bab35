/*
 * Sets up the signs of a station once at the start: its number, a dark board and, where there is a
 * renderer for it, the game's icon, which appears when it has loaded.
 */
#include "sights/travel/MetroStationStatic.h"

#include <fmt/format.h>

#include "framework/services/GamesData.h"

// The number of a station is that of its game, of which one sees the last two digits.
void MetroStationStatic::OnStart() {
  const int gameId = GamesData::Start()->GetGameIdFromIdentifier(Device::Get().app);
  currentStationIndicator->text = fmt::format("{:02}", gameId % 100);
  metroBoard->SetActive(false);
  if (gameIconSpriteRenderer) LoadIcon(gameId);
}

Task<> MetroStationStatic::LoadIcon(int gameId) {
  const Ref<Sprite> icon = co_await iconLoader.LoadIconAsync(gameId);
  if (!icon) co_return;
  const float height = icon->rect.height / icon->pixelsPerUnit;
  // Brings each icon to the same height: one of 1.54 units is scaled by 0.5 to 0.77.
  gameIconSpriteRenderer->transform->SetLocalScale(Vector3::kOne * (CONST_desiredIconSize / height));
  gameIconSpriteRenderer->sprite = icon;
}

void MetroStationStatic::ShowDoorPassword() {
  if (doorWithDigitsPin) doorWithDigitsPin->ShowDigits();
}

void MetroStationStatic::HideDoorPassword() {
  if (doorWithDigitsPin) doorWithDigitsPin->HideDigits();
}
