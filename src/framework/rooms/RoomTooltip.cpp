#include "framework/rooms/RoomTooltip.h"

#include <algorithm>

#include "engine/drawing/Sprite.h"

namespace Framework::Core {

void RoomTooltip::AddTemporaryTooltip(Sprite* sprite) {
  if (std::ranges::find(_temporarySprites, sprite) == _temporarySprites.end()) {
    _temporarySprites.push_back(sprite);
  }
}

Sprite* RoomTooltip::GetNextTooltip() {
  if (_allSprites.empty()) LoadAllSprites();
  if (_allSprites.empty()) return nullptr;
  const int count = static_cast<int>(_allSprites.size());
  if (!showRandomTooltips)
    return _allSprites[std::exchange(currentIndex, (currentIndex + 1) % count) % count];
  if (!_randomizer || _randomizer->Maximum() != count - 1) _randomizer.emplace(0, count - 1);
  if (_randomizer->NumbersLeft() == 0) _randomizer->Reset();
  return _allSprites[_randomizer->GetRandom()];
}

void RoomTooltip::LoadAllSprites() {
  for (const ObjectPath& resource : spriteResources) {
    if (auto* sprite = resource.LoadFromResources<Sprite>()) _allSprites.push_back(sprite);
  }
  if (!_allSprites.empty()) {
    _allSprites.insert(_allSprites.end(), _temporarySprites.begin(), _temporarySprites.end());
  }
}

void RoomTooltip::UnloadAllSprites() { _allSprites.clear(); }

}  // namespace Framework::Core
