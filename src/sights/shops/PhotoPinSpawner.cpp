/*
 * Gives each photo that the socket receives a pin, after a short wait, and takes the pin away when
 * the photo leaves. photoPinPairs links the two: spawning looks there for a pin that already
 * exists, and removal finds there which one to destroy.
 */
#include "sights/shops/PhotoPinSpawner.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Random.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/space/SceneObjectCapture.h"

namespace {

constexpr float kWhenItHangs = 0.01f, kWhenItSlides = 0.3f;  // seconds until its pin comes

}  // namespace

void PhotoPinSpawner::OnStart() {
  photoFrameSocket = Get<Socket>();
  if (!photoFrameSocket) return;
  photoFrameSocket->onReceivedHandlerBase += {this, &PhotoPinSpawner::PhotoSocketReceive};
  photoFrameSocket->onRemovedHandlerBase += {this, &PhotoPinSpawner::PhotoSocketRemove};
  if (!discardOnAwake) return;
  for (SocketHandlerBase* photo : GuestsOf(*photoFrameSocket)) PhotoSocketReceive(photo);
}

void PhotoPinSpawner::PhotoSocketReceive(SocketHandlerBase* photo) { Start(WaitAndSpawn(photo)); }

Routine PhotoPinSpawner::WaitAndSpawn(Ref<SocketHandlerBase> photo) {
  const Transform* picture = photo->transform->FirstChild();
  // A picture at full scale counts as hanging already and gets its pin after 0.01 seconds, any
  // other after 0.3.
  const bool hangs = picture && picture->LocalScale() == Vector3::kOne;
  co_await Seconds{hangs ? kWhenItHangs : kWhenItSlides};
  // It may have been taken off again.
  if (photo && photo->CurrentSocket == photoFrameSocket) SpawnNewPin(photo);
}

void PhotoPinSpawner::SpawnNewPin(SocketHandlerBase* photo) {
  const auto isItsOwn = [photo](const PaperPinData& one) { return one.socketHandlerBase == photo; };
  // A photo may be received again while its pin is still there, and it keeps that one.
  if (pinTemplates.empty() || std::ranges::any_of(photoPinPairs, isItsOwn)) return;
  const SceneObject* original = pinTemplates[Random::Range(0, Count(pinTemplates))];
  const Rect area = SceneObjectCapture::CalculateSpritesView(photo->object);
  // The middle of the upper edge: a photo from x 1 to 3 with its top at y 4 gets its pin at (2,
  // 4).
  SceneObject* pin = Copy(original, {area.Center().x, area.Max().y, 0}, {}, transform);
  auto *pins = pin->Get<SortingGroup>(), *papers = photo->Get<SortingGroup>();
  if (pins && papers) pins->sortingOrder = papers->sortingOrder;
  photoPinPairs.push_back({pin, photo});
}

void PhotoPinSpawner::PhotoSocketRemove(SocketHandlerBase* photo) {
  std::erase_if(photoPinPairs, [photo](const PaperPinData& one) {
    // Pairs whose photo no longer exists go too, whichever photo is being removed.
    if (one.socketHandlerBase && one.socketHandlerBase != photo) return false;
    Destroy(one.pin);
    return true;
  });
}
