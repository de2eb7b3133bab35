/*
 * A press stores where the finger is, and the tap that follows grows a flower at that point,
 * unless the collider of an earlier flower covers it.
 */
#include "town/plants/Nimbra1FlowerBush.h"

#include "engine/objects/Copy.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"

namespace {

constexpr float kFlowerGrowth = 0.5f;  // seconds

}  // namespace

void Nimbra1FlowerBush::OnStart() {
  auto* clickable = Get<Clickable>();
  if (!clickable) return;
  clickable->onPointerDown += {this, &Nimbra1FlowerBush::Press};
  clickable->onPointerTap += {this, &Nimbra1FlowerBush::Grow};
}

// All that it has count, also those from before the last load.
bool Nimbra1FlowerBush::IsFree(Vector2 place) const {
  // The bush's own collider is passed over, or a tap on the bush would find the place taken by the
  // bush itself.
  return std::ranges::none_of(object->AllBelow<CircleCollider2D>(), [&](const CircleCollider2D* flower) {
    return flower->object != object && flower->Contains(place);
  });
}

void Nimbra1FlowerBush::Grow() {
  if (!IsFree(_place)) return;
  const SceneObject* flower = Copy(flowerToGenerate, transform);
  flower->transform->SetPosition(Vector3(_place));
  SoundManager::Play(sound, {.target = transform});
  // The copy begins at the template's scale and swells to 1 within half a second.
  Tweens::Scale(flower->transform, 1, kFlowerGrowth)->SetEase(Ease::OutElastic);
}
