#include "town/things/Knock.h"

#include "engine/audio/AudioSource.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/space/SortingGroupExtensions.h"

namespace {

constexpr float kWobble = 0.06f;      // units, however large the thing is
constexpr float kWobbleTime = 0.35f;  // seconds
constexpr int kSwings = 4;
constexpr float kVolume = 0.6f;

// No part of a larger thing.
bool IsWhole(const SortingGroup* thing) {
  const Transform* above = thing->transform->Parent();
  return !above || !above->object->GetAbove<SortingGroup>();
}

// The size of what is seen of a thing at that place, or 0. What lies on it answers for itself.
float SizeAt(const SortingGroup* thing, Vector2 place) {
  float size = 0;
  thing->object->VisitBelow<SpriteRenderer>([&](const SpriteRenderer* part) {
    const Bounds area = part->WorldBounds();
    const Vector3 low = area.Min(), high = area.Max();
    const bool isThere = low.x < place.x && place.x < high.x && low.y < place.y && place.y < high.y;
    if (isThere && part->IsEnabled() && !part->object->GetAbove<Draggable>())
      size = std::max({size, area.Size().x, area.Size().y});
    return false;
  });
  return size;
}

}  // namespace

void Knock::OnStart() {
  if (auto* input = Find<InputManager>()) input->pointerUp += {this, &Knock::PointerUp};
}

// Who has left the place slides the room.
void Knock::PointerUp(Vector2 place, int pointerID) {
  const auto* input = Find<InputManager>();
  if (input->MetNobody(pointerID) && input->MayTap(pointerID)) Answer(place);
}

void Knock::Answer(Vector2 place) {
  _wobble->Kill(true);  // or a thing could be there only as long as it wobbles
  const std::vector<SortingGroup*> things = Scenes::All<SortingGroup>();
  const SortingGroup* front = nullptr;
  for (const SortingGroup* thing : things) {
    const bool isThere = IsWhole(thing) && SizeAt(thing, place) > 0;
    if (isThere && (!front || IsInFront(thing, front))) front = thing;
  }
  if (!front) return;

  const auto* own = front->Get<AudioSource>();
  SoundManager::Play(own && own->clip ? own->clip.Get() : wood.Get(),
                     {.volume = kVolume, .target = front->transform});
  const float strength = kWobble / SizeAt(front, place);
  _wobble = Tweens::PunchScale(front->transform, {strength, -strength, 0}, kWobbleTime, kSwings);
}
