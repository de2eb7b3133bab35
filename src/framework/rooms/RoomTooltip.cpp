#include "framework/rooms/RoomTooltip.h"

#include "engine/drawing/Sprite.h"
#include "engine/maths/Lists.h"
#include "engine/scenes/Resources.h"
#include "framework/utility/Debug.h"

void RoomTooltip::CheckContent() const {
  for (const ObjectPath& resource : spriteResources) {
    const std::string missing =
        Resources::Missing(resource.TryGetPathInResources().value_or(resource.Path()));
    if (!missing.empty()) throw std::invalid_argument(missing);
  }
}

void RoomTooltip::AddTemporaryTooltip(Sprite* sprite) {
  if (!Contains(_temporarySprites, sprite)) {
    _temporarySprites.push_back(sprite);
  }
}

Sprite* RoomTooltip::GetNextTooltip() {
  if (_allSprites.empty()) LoadAllSprites();
  if (_allSprites.empty()) return nullptr;
  const int count = Count(_allSprites);
  if (!showRandomTooltips)
    return _allSprites[std::exchange(currentIndex, (currentIndex + 1) % count) % count];
  if (!_randomizer || _randomizer->Maximum() != count - 1) _randomizer.emplace(0, count - 1);
  if (_randomizer->NumbersLeft() == 0) _randomizer->Reset();
  return _allSprites[_randomizer->GetRandom()];
}

void RoomTooltip::LoadAllSprites() {
  for (const ObjectPath& resource : spriteResources) {
    // Below "Resources", or written as elsewhere in content.
    auto* sprite = resource.TryGetPathInResources() ? resource.LoadFromResources<Sprite>()
                                                    : Resources::Load<Sprite>(resource.Path());
    if (sprite) {
      _allSprites.push_back(sprite);
    } else {
      Debug::LogErrorFormat("there is no picture \"{0}\" for the loading screen", resource.Path());
    }
  }
  if (!_allSprites.empty()) {
    _allSprites.insert(_allSprites.end(), _temporarySprites.begin(), _temporarySprites.end());
  }
}

void RoomTooltip::UnloadAllSprites() { _allSprites.clear(); }
