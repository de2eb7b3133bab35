/*
 * Fills a popup with pictures of gifts, and grows or shrinks it while its parts fade in or out.
 * Setup also connects the close button, so it has to run before that button can shrink the popup.
 * Growing and shrinking each kill the tween of the other first, so either can take over halfway.
 */
#include "game/wheels/gifts/NotificationPageGiftPopup.h"

#include "engine/tween/Tweens.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/NotificationPopupController.h"

namespace {

constexpr float kOpening = 0.5f;  // seconds, also of closing
constexpr float kBeforeShrinking = 0.2f;

}  // namespace

void NotificationPageGiftPopup::OnStart() { transform->SetLocalScale({scaleFrom, scaleFrom, scaleFrom}); }

void NotificationPageGiftPopup::Setup(const std::vector<Ref<OrvelPassRewardData>>& pageRewardData) {
  // Goes by the places, not by the gifts: with three places and two gifts the third place is
  // hidden, and a fourth gift would not be shown.
  for (int i = 0; i < Count(ImagesShow); ++i) {
    const auto& [image, shape] = ImagesShow[i];
    const auto* gift = At(pageRewardData, i);
    image->object->SetActive(gift);
    if (!gift || !(*gift)->Icon) continue;
    const Rect& size = (*gift)->Icon->rect;
    image->sprite = (*gift)->Icon;
    // The picture before has made one side shorter. Both get the length of the longer one again.
    const Vector2 before = image->Rectangle()->Size();
    image->Rectangle()->SetSize(Vector2::kOne * std::max(before.x, before.y));
    shape->aspectRatio = size.width / size.height;
    // An icon of 50 by 100 has the ratio 0.5 and keeps the full height, from which its width
    // follows. A wider or square one keeps the full width.
    shape->aspectMode = size.width < size.height ? AspectRatioControl::AspectMode::HeightControlsWidth
                                                 : AspectRatioControl::AspectMode::WidthControlsHeight;
  }
  if (!CloseButton) return;
  // Setup may run again for another page. Without this, each run would add one more call of
  // DoScaleDown to a click.
  CloseButton->onClick.RemoveAll();
  CloseButton->onClick += {this, &NotificationPageGiftPopup::DoScaleDown};
}

void NotificationPageGiftPopup::DoScaleUp() {
  Tweens::Kill(transform);
  Fade(1);
  Tween* growing = Tweens::Scale(transform, scaleTo, kOpening)->SetEase(Ease::OutQuad);
  growing->onComplete += {ps.Get(), [sparks = ps.Get()] { sparks->Play(); }};
}

void NotificationPageGiftPopup::DoScaleDown() {
  Tweens::Kill(transform);
  Fade(0);
  ps->Stop();
  ps->Clear();
  // Shrinking ends after 0.2 + 0.5 = 0.7 seconds and the fade after 0.5, so the parts have faded
  // when ClearScreen runs.
  Tweens::Scale(transform, scaleFrom, kOpening)
      ->SetDelay(kBeforeShrinking)
      ->SetEase(Ease::OutQuad)
      ->onComplete += {this, &NotificationPageGiftPopup::ClearScreen};
}

void NotificationPageGiftPopup::ClearScreen() {
  if (auto* popups = NotificationPopupController::Instance()) popups->bgFader->Fade(false);
}

void NotificationPageGiftPopup::Fade(float alpha) const {
  std::vector<Graphic*> parts{containerBackground, glowContainerBackground};
  // These buttons may be missing, so they are checked before their image is asked for. The other
  // parts are checked in the last loop.
  for (const Button* button : {CloseButton.Get(), watchAddButton.Get()}) {
    if (button) parts.push_back(button->Get<Image>());
  }
  for (const ImageShow& shown : ImagesShow) parts.push_back(shown.Image);
  parts.insert(parts.end(), popupTexts.begin(), popupTexts.end());
  for (Graphic* part : parts) {
    if (part) Tweens::Fade(part, alpha, kOpening)->SetEase(Ease::OutQuad);
  }
}
