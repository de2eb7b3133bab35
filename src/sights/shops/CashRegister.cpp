/*
 * Sells whatever tagged product enters the zone. Scan puts a copy of its picture and its price on
 * display, marks it as paid, opens the till and has a receipt made; a timer then brings back the
 * waiting state. The product in hand and the last one sold are kept apart, so that a product that
 * comes back too soon is not sold twice. Both timers belong to this bookkeeping, and a new sale
 * cancels them.
 */
#include "sights/shops/CashRegister.h"

#include <fmt/format.h>

#include "engine/objects/Copy.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/text/TextMesh.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/rooms/BeforeSave.h"
#include "sights/shops/Product.h"

namespace {

constexpr float kUntilAgain = 1.5f, kUntilIdle = 3;  // seconds
constexpr float kDollarsPerUnit = 5;                 // of half the product's height

// A copy that shows the product and does nothing else.
SceneObject* PictureOf(const Draggable* product) {
  SceneObject* picture = CopyAsTemplate(product->transform->Child(0)->object);
  // Runs before the caller brings the copy to life, so the product's own behaviour does not start
  // a second time in its picture. Hidden parts are searched as well.
  for (Component* part : picture->AllBelow<Component>(Inactive::Include)) {
    if (!As<Transform>(part) && !As<SpriteRenderer>(part)) DestroyNow(part);
  }
  return picture;
}

// "$1,234.50"
std::string Price(float dollars) {
  std::string text = fmt::format("{:.2f}", dollars);
  // Counts back from the end: ".50" and three digits make six. "1234.50" has 7 characters, so a
  // comma goes in at 1; "123.45" has 6 and gets none.
  for (int at = Count(text) - 6; at > 0; at -= 3) text.insert(std::size_t(at), 1, ',');
  return '$' + text;
}

}  // namespace

void CashRegister::OnStart() {
  zone->onDraggableEnter += {this, &CashRegister::Scan};
  // A save then finds the till closed and waiting, not halfway through a sale.
  BeforeSave({this, &CashRegister::ReturnToNormal});
  ReturnToNormal();
}

void CashRegister::Scan(ZoneEventData*, DraggableEventData* event) {
  draggable = event->draggable;
  if (!IsProduct(draggable, keyTag)) return;
  // The same product entering again is not sold, but starts the wait after which it may be. If
  // another thing has entered by then, CanCheckAgain leaves the mark as it is.
  if (draggable == oldDraggable) return Invoke(&CashRegister::CanCheckAgain, kUntilAgain);

  // Drops the idle timer of the sale before, which would otherwise close the till in the middle of
  // this one.
  CancelInvokes();
  Switch(beepSound, true);
  if (psEntity) {
    psEntity->Stop();
    psEntity->Play();
  }
  AddImageToScreen();
  SetPrice();
  TakePayment();
  Invoke(&CashRegister::ReturnToNormal, kUntilIdle);
  oldDraggable = draggable;
}

void CashRegister::CanCheckAgain() {
  if (oldDraggable == draggable) oldDraggable = nullptr;
}

void CashRegister::AddImageToScreen() {
  if (newGo) DestroyNow(newGo);
  // The receiver must let go of the old picture's renderers even if the new product has no picture
  // to put in their place.
  lightReceiver->CleanTargets();
  if (draggable->transform->ChildCount() == 0) return;
  newGo = PictureOf(draggable);
  BringToLife(newGo, transformParent);
  ScaleGoToFit(newGo->transform);
  for (SpriteRenderer* part : newGo->AllBelow<SpriteRenderer>())
    lightReceiver->AddTarget(part, Color::kWhite);
  lightReceiver->Refresh();
}

void CashRegister::ScaleGoToFit(Transform* picture) const {
  auto* box = As<BoxCollider2D>(draggable->draggableCollider.Get());
  if (!box) return;
  const Vector2 size = box->Size();
  // The longer side of the box decides. A box of 0.9 by 0.3 gives 0.9 / 0.45 = 2, so the picture
  // shrinks to half; a result below 1 enlarges it.
  const float larger = size.x > size.y ? size.x / width : size.y / height;
  if (larger <= 0) return;
  picture->SetLocalRotation({});
  picture->SetLocalScale(picture->LocalScale() / larger);
  picture->SetLocalPosition({-box->Offset().x, -box->Offset().y * picture->LocalScale().y, 0});
}

void CashRegister::SetPrice() {
  const Collider2D* body = draggable->draggableCollider;
  // A product 2 units high costs 2 / 2 * 5, shown as "$5.00"; one without a collider costs
  // "$0.00".
  ShowPrice(Price(body ? body->WorldBounds().Size().y / 2 * kDollarsPerUnit : 0));
}

// Empties the sign instead of hiding it: a hidden object would not be found again.
void CashRegister::ShowPrice(const std::string& price) {
  if (auto* sign = priceTextGUID.Get<TextMesh>()) sign->text = price;
}

void CashRegister::TakePayment() {
  if (!IsPaidFor(draggable)) draggable->Get<DataHolderBool>()->SetValue(true, 0, true);
  // Has to be asked before ShowProduct switches the screens. A second product within the idle time
  // finds the till open and makes no drawer sound.
  const bool isOpen = screens->ChildCount() > 1 && screens->Child(1)->object->IsActive();
  if (!isOpen) Switch(drawerSound, true);
  ShowProduct(true);
  spawner->SpawnItem();
}

void CashRegister::ReturnToNormal() {
  CancelInvokes();
  oldDraggable = nullptr;
  ShowProduct(false);
  ShowPrice({});
}

void CashRegister::ShowProduct(bool isShown) {
  if (screens->ChildCount() > 1) {
    screens->Child(0)->object->SetActive(!isShown);
    screens->Child(1)->object->SetActive(isShown);
  }
  drawerGo->SetActive(isShown);
  keyboardLightGo->SetActive(isShown);
}
