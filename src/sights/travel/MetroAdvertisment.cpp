/*
 * Shows posters in an endless round: ChangeAd slides the present one out and the next one in, then
 * calls itself again after the slide and the time on show.
 */
#include "sights/travel/MetroAdvertisment.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/Lists.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr int kGoing = -26, kComing = -25;  // sorting orders: the new one covers the old one

}  // namespace

void MetroAdvertisment::OnStart() {
  // A single poster would have to leave and come at once, and with none the modulo in ChangeAd
  // would divide by zero.
  if (advertisment.size() > 1) ChangeAd();
}

void MetroAdvertisment::ChangeAd() {
  Slide(advertisment[index], posOutOfScene, kGoing);
  index = (index + 1) % Count(advertisment);
  Transform* next = advertisment[index];
  next->SetLocalPosition({next->LocalPosition().x, startPosY});
  Slide(next, endPosY, kComing);
  Invoke(&MetroAdvertisment::ChangeAd, animationDuration + onBoardTime);
}

void MetroAdvertisment::Slide(const Transform* poster, float to, int order) {
  poster->object->Get<SpriteRenderer>()->sortingOrder = order;
  Tweens::MoveLocalY(poster->object->transform, to, animationDuration)->SetEase(Ease::InOutSine);
}
