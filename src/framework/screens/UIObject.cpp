/*
 * Shows and hides things by their scale, so that a hidden object stays active and can still answer
 * events and updates. Show and Hide do nothing, and raise no event, when the wanted state is there
 * already. Focus and the leaving of a main menu end in these two, while clickables hold their
 * callback back until a shake is over.
 */
#include "framework/screens/UIObject.h"

#include "engine/tween/Tweens.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/texts/LocalizedText.h"
#include "framework/utility/Debug.h"

void UIObject::OnCreate() {
  // Read before Hide, which would leave only a zero to be read.
  DefaultScale = transform->LocalScale();
  if (HideOnStart) Hide();
}

void UIObject::OnStart() {
  if (!HideWhenNotInMainMenu) return;
  FindRooms();
  // The loading scene is there before them.
  if (!RoomManager) *ManagerRunner::OnManagersReady += {this, &UIObject::FindRooms};
}

void UIObject::FindRooms() {
  // OnStart may call this and the managers' event again; a manager that is known is not listened
  // to twice.
  if (RoomManager) return;
  RoomManager = Find<::RoomManager>();
  if (RoomManager) RoomManager->OnRoomBeforeSave += {this, &UIObject::HideWithMainMenu};
}

void UIObject::HideWithMainMenu(Room* room) {
  if (room->RoomType == Room::RoomTypes::MainMenu) Hide();
}

void UIObject::OnFocus(bool focused) {
  if (!focused && HideWhenFocusLost) Hide();
  if (focused && ShowWhenFocusGained && RoomManager && RoomManager->IsInMainMenu()) Show();
}

bool UIObject::IsHidden() const { return transform->LocalScale() == Vector3::kZero; }

void UIObject::Show() {
  if (!IsHidden()) return;
  transform->SetLocalScale(Vector3::kOne);
  ShowEvent();
}

void UIObject::Hide() {
  if (IsHidden()) return;
  transform->SetLocalScale(Vector3::kZero);
  HideEvent();
}

void UIPopup::SetMessage(const std::string& message) {
  if (auto* localized = Message->Get<LocalizedText>()) {
    localized->SetKey(message);
  } else {
    Message->text = message;
  }
}

void UIClickable::OnClick(std::function<void()> callback) {
  if (!shakeOnTap) return callback();
  _tweener->Kill();
  // One that was hidden when its room was saved has its full size.
  const Vector3 size = DefaultScale == Vector3::kZero ? Vector3::kOne : DefaultScale;
  _tweener = Tweens::PunchScale(transform, Vector3::kOne * ShakeStrenght, ShakeDuration, 2, 1);
  _tweener->onComplete += {this, [this, size, callback] {
                             // A tap during a shake finds the scale somewhere in between, so the
                             // end sets the known full size and not the one from the moment of the
                             // tap.
                             transform->SetLocalScale(size);
                             callback();
                           }};
}

void UICloseButton::OnPointerClick(const PointerEvent&) {
  OnClick([this] {
    if (Target) return Target->Hide();
    Debug::LogWarning("### UICloseButton target is null.");
  });
}
