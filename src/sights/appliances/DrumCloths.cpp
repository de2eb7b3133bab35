/*
 * Shows a load of washing with a fixed set of cloths that are switched on and off, and picks one
 * colour to stand for a piece of clothing. Find has to run first, as the cloths it gathers are all
 * the room there is. Add fills from the front and TakeLast empties from the back, so the visible
 * cloths stay in one row without gaps if they began so.
 */
#include "sights/appliances/DrumCloths.h"

#include "town/characters/Outfit.h"
#include "town/light/FlatLightReceiver.h"

namespace {

bool HasHue(const Color& color) { return color.g != color.b || color.r < color.g; }
bool IsThere(const ActionSpriteTint* cloth) { return cloth->object->IsActive(); }

void Dye(ActionSpriteTint* cloth, const Color& color) {
  cloth->SetExecuteColor(color);
  cloth->Execute();
}

}  // namespace

void DrumCloths::Find(const Transform* heap) {
  // This appends, so a second call for the same heap would list its cloths twice.
  for (const Transform* cloth : heap->Children()) {
    if (auto* tint = cloth->Get<ActionSpriteTint>()) _cloths.push_back(tint);
  }
}

bool DrumCloths::IsEmpty() const { return std::ranges::none_of(_cloths, IsThere); }

void DrumCloths::Add(const Color& color) {
  const auto next = std::ranges::find_if_not(_cloths, IsThere);
  // A full drum stays as it is, and the new color is not shown.
  if (next == _cloths.end()) return;
  (*next)->object->SetActive(true);
  Dye(*next, color);
}

bool DrumCloths::TakeLast() {
  const auto last = std::find_if(_cloths.rbegin(), _cloths.rend(), IsThere);
  if (last == _cloths.rend()) return false;
  // Dyed while still active, as in Add, and white again for its next use.
  Dye(*last, Color::kWhite);
  (*last)->object->SetActive(false);
  return true;
}

Color ColorOfClothes(const SceneObject* clothes) {
  const auto* outfit = clothes->Get<Outfit>();
  if (!outfit) {
    const auto* light = clothes->GetBelow<FlatLightReceiver>(Inactive::Include);
    return light ? light->GetOriginalColor(0) : Color::kWhite;
  }
  const std::vector<Color>& channels = outfit->tintChannels;
  if (!outfit->folded.empty()) {
    // A channel beyond the list gives white; a negative one would too, as it turns into a huge
    // number here.
    const auto channel = std::size_t(outfit->folded.front().channel);
    return channel < channels.size() ? channels[channel] : Color::kWhite;
  }
  const auto colored = std::ranges::find_if(channels, HasHue);
  return colored != channels.end() ? *colored : Color::kWhite;
}
