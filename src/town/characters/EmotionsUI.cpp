#include "town/characters/EmotionsUI.h"

#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"
#include "engine/tween/Tweens.h"
#include "town/characters/CharacterFace.h"

namespace {

constexpr float kInstant = 0.1f;  // seconds

PerGame<Ref<EmotionsUI>> instance;

}  // namespace

EmotionsUI* EmotionsUI::Instance() { return *instance; }

void EmotionsUI::OnCreate() {
  if (*instance && *instance != this) return Destroy(object);
  *instance = this;
  if (transform->ChildCount() > 0) mainPanel = transform->Child(0);
  CloseWindow(true);
}

Tween* EmotionsUI::ScalePanel(float to, float seconds) {
  CancelInvoke(&EmotionsUI::AutoClose);
  _tweener->Kill();
  Tween* tween = Tweens::Scale(mainPanel, to, seconds);
  _tweener = tween;
  return tween;
}

void EmotionsUI::OpenWindow(CharacterFace* face) {
  if (!mainPanel || !face) return;
  mainPanel->object->SetActive(true);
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
  // A face in the panel is her mirror image.
  auto* image = mainPanel->object->GetBelow<CharacterFace>(Inactive::Include);
  if (image && characterFace) image->ChangeEmotion(characterFace->currentEmotion, true);
  ScalePanel(1, openTimer)->SetEase(animationCurve)->onComplete += {this, &EmotionsUI::SetTimer};
}

void EmotionsUI::SetTimer() {
  WindowOpened(characterFace);
  Invoke(&EmotionsUI::AutoClose, autoClose);
}

void EmotionsUI::CloseWindow(bool instant) {
  if (!mainPanel) return;
  ScalePanel(0, instant ? kInstant : openTimer)->SetEase(animationCurve)->onComplete +=
      {this, &EmotionsUI::ScheduledClose};
}

void EmotionsUI::ScheduledClose() {
  open = false;
  mainPanel->object->SetActive(false);
  WindowClosed(characterFace);
}
