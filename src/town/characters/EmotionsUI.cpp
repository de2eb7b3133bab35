/*
 * Grows a panel with a fresh picture of a character's head, and shrinks it after a while.
 * OpenWindow leads to ScheduledOpen, which takes the picture and starts the growing; SetTimer then
 * reports it and arms the closing. CloseWindow shrinks the panel, and ScheduledClose hides it and
 * frees the picture. Both directions go through ScalePanel, which drops the movement before it.
 */
#include "town/characters/EmotionsUI.h"

#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/SceneObjectCapture.h"
#include "town/characters/CharacterFace.h"
#include "town/characters/CharacterPose.h"

namespace {

constexpr float kInstant = 0.1f;  // seconds
constexpr int kWidth = 328;       // pixels, as large as the glass
constexpr int kHeight = 400;
constexpr float kSeen = 2.5f;           // world units from top to bottom: a head
constexpr float kAboveTheHead = 0.15f;  // world units: many wear something there

PerGame<Ref<EmotionsUI>> instance;

}  // namespace

EmotionsUI* EmotionsUI::Instance() { return *instance; }

void EmotionsUI::OnCreate() {
  if (*instance && *instance != this) return Destroy(object);
  *instance = this;
  if (transform->ChildCount() > 0) mainPanel = transform->Child(0);
  CloseWindow(true);
}

void EmotionsUI::OnStart() { BeforeSave({this, &EmotionsUI::Rest}); }

Tween* EmotionsUI::ScalePanel(float to, float seconds) {
  // Otherwise a timer armed earlier would close the panel in the midst of the new movement.
  CancelInvoke(&EmotionsUI::AutoClose);
  _tweener->Kill();
  Tween* tween = Tweens::Scale(mainPanel, to, seconds);
  _tweener = tween;
  return tween;
}

void EmotionsUI::OpenWindow(CharacterFace* face) {
  if (!mainPanel || !face) return;
  mainPanel->object->SetActive(true);
  // For another face the panel shrinks first, so by default it takes 1 + 1 seconds until it is
  // full again. The same face gets a new picture and a new timer without shrinking.
  const bool isForAnother = open && characterFace != face;
  characterFace = face;
  if (isForAnother) {
    ScalePanel(0, openTimer)->onComplete += {this, &EmotionsUI::ScheduledOpen};
    return;
  }
  if (!open) mainPanel->SetLocalScale({});
  ScheduledOpen();
}

void EmotionsUI::ScheduledOpen() {
  open = true;
  Reflect();
  ScalePanel(1, openTimer)->SetEase(animationCurve)->onComplete += {this, &EmotionsUI::SetTimer};
}

// Her real head, with all that she wears.
void EmotionsUI::Reflect() {
  auto* who = characterFace ? characterFace->object->GetAbove<CharacterController>() : nullptr;
  const Transform* place = mainPanel->FindChild("image");
  if (!who || !who->Head() || !place) return;
  ForgetImage();
  _image = place->Get<SpriteRenderer>();
  // The pose ends with this function and puts her back, so the picture has to be taken before
  // that.
  CharacterPose pose(who);
  pose.Stand();
  const Vector2 head = who->Head()->WorldBounds().center.XY() + Vector2{0, kAboveTheHead};
  // With the head's centre 3 units straight above her position, the last value is (0, -3.15).
  const SceneObjectCapture::View view{false, kSeen / 2, who->transform->Position().XY() - head};
  Texture2D* picture = SceneObjectCapture::Capture(kWidth, kHeight, who->object, view);
  if (picture) _image->sprite = Sprite::Create(picture);
}

void EmotionsUI::ForgetImage() {
  Sprite* picture = _image ? _image->sprite.Get() : nullptr;
  if (!picture) return;
  Destroy(picture->texture);
  Destroy(picture);
}

void EmotionsUI::Rest() {
  if (!open) return;
  _tweener->Kill();
  // No tween here: the panel has to be closed before the room is saved.
  mainPanel->SetLocalScale({});
  ScheduledClose();
}

void EmotionsUI::SetTimer() {
  // The waiting counts from full size: by default it grows for 1 second and begins to shrink 3
  // seconds later.
  WindowOpened(characterFace);
  Invoke(&EmotionsUI::AutoClose, autoClose);
}

void EmotionsUI::CloseWindow(bool instant) {
  if (!mainPanel) return;
  ScalePanel(0, instant ? kInstant : openTimer)->SetEase(animationCurve)->onComplete +=
      {this, &EmotionsUI::ScheduledClose};
}

void EmotionsUI::ScheduledClose() {
  // Still true while the panel shrinks, so another face that comes in that time is treated as a
  // change of faces.
  open = false;
  mainPanel->object->SetActive(false);
  ForgetImage();
  WindowClosed(characterFace);
}
