/*
 * Grows and shrinks the children of one transform in groups that follow each other, the album
 * button among them. OnCreate enters the row with the features manager, makes that button from its
 * template and begins with everything hidden. Showing needs the button, so OnCreate has to come
 * first.
 */
#include "game/progress/rewards/MenuRightUpperCornerButtons.h"

#include "engine/controls/Layout.h"
#include "engine/objects/NamedCopy.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr float kCornerShrinking = 0.3f;  // seconds
constexpr int kGroup = 5;                 // buttons that go together, a second before the next ones

// The division is between whole numbers: children 0 to 4 wait 0 seconds, 5 to 9 wait 1 second.
float DelayOf(int button) { return float(button / kGroup); }

}  // namespace

void StickerBookButton::ShowPackWarning() const {
  // The sign does not follow later changes of the saved packs, so ShowButtons asks for it anew
  // each time.
  const bool isWaiting = !Find<NewFeaturesManager>()->GetSavedPackInfoDatas().empty();
  warningImage->SetActive(isWaiting);
}

void MenuRightUpperCornerButtons::OnCreate() {
  if (auto* features = Find<NewFeaturesManager>()) features->rightUpperCornerButtons = this;
  _stickerBookButton = NamedCopy(stickerBookButtonTemplate.Get(), transform);
  _stickerBookButton->Button()->onClick += {this, &MenuRightUpperCornerButtons::SwitchToAlbum};
  HideButtons();
}

void MenuRightUpperCornerButtons::SwitchToAlbum() { Find<NewFeaturesManager>()->LoadStickerBookRoom(); }

void MenuRightUpperCornerButtons::HideButtons() {
  for (int i = 0; i < transform->ChildCount(); ++i) {
    Shrink(transform->Child(i), kCornerShrinking, DelayOf(i));
  }
}

void MenuRightUpperCornerButtons::ShowButtons(bool isInstant) {
  for (int i = 0; i < transform->ChildCount(); ++i) {
    Tween* growing = Grow(transform->Child(i), DelayOf(i));
    growing->onComplete += {this, &MenuRightUpperCornerButtons::UpdateVerticlaLayoutGroup};
    if (isInstant) growing->Kill(true);
  }
  _stickerBookButton->ShowPackWarning();
  OnButtonsShowed.Invoke();
}

void MenuRightUpperCornerButtons::UpdateVerticlaLayoutGroup() {
  Layout::Rebuild(static_cast<RectTransform*>(transform));
}
