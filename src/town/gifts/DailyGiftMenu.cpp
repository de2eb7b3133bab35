/*
 * Runs the window of the daily presents as a chain of animations, each started by the end of the
 * one before. Show fills the icons and lets the window grow, ShowGift then reveals today's
 * present, and LetCollect at last wakes the buttons. A tap reports to DailyGiftManager and hides
 * the window, which is switched off when it has shrunk, or at once before a save. What was
 * received comes from the manager's GiftIndex; the window keeps no record of it.
 */
#include "town/gifts/DailyGiftMenu.h"

#include "engine/maths/Lists.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManagerData.h"
#include "framework/utility/Debug.h"
#include "town/gifts/DailyGiftManager.h"

namespace {

constexpr float kShowScaleSpeed = 0.7f, kShowoffSpeed = 1.3f, kHiding = 0.35f;  // seconds
constexpr const char* kDayKey = "daily_gifts_label_day_";
constexpr const char* kLocalizationKey = "daily_gifts_label_today";

void Play(Ref<AudioClip> SoundManagerData::*sound) {
  const auto* sounds = SoundManager::GetSoundManager();
  if (sounds && sounds->soundManagerData)
    SoundManager::Play(sounds->soundManagerData->*sound, {.is3D = false});
}

}  // namespace

void DailyGiftIcon::Show(Sprite* picture, Sprite* backgroundPicture) {
  if (background) background->sprite = backgroundPicture;
  effect->object->SetActive(false);
  if (!gift) return;
  gift->sprite = picture;
  gift->SetNativeSize();
}

void DailyGiftMenu::OnCreate() {
  object->GetAllBelow(_icons);
  // The alpha it was set up with becomes the goal of the fade in Show, which starts from 0.
  _maxAlpha = std::exchange(background->color.a, 0);
  const auto listenTo = [this](ButtonBase* button, const char* name, void (DailyGiftMenu::*onTap)()) {
    if (!button) return Debug::LogErrorCat("No ", name, " Button found in DailyGiftMenu!");
    button->OnTapped += {this, onTap};
  };
  listenTo(collectButton, "Accept", &DailyGiftMenu::Collect);
  listenTo(collectLaterButton, "Accept Later", &DailyGiftMenu::CollectLater);
  BeforeSave({this, &DailyGiftMenu::HideImmediate});
}

void DailyGiftMenu::Show() {
  // A second call while it is open would start the animation over.
  if (object->IsActive()) return;
  object->SetActive(true);
  const auto* gifts = Find<DailyGiftManager>();
  for (int day = 0; day < Count(_icons); ++day) {
    // With a GiftIndex of 2 the days 0, 1 and 2 show their own pictures, with label keys that end
    // in 1, 2 and 3. From day 3 on they look locked.
    const bool isReceived = day <= gifts->GiftIndex();
    _icons[day]->Show(isReceived ? gifts->data->GetDailyGift(day)->icon : lockedGift,
                      isReceived ? receivedIconBG : lockedIconBG);
    _icons[day]->check->SetActive(isReceived);
    _icons[day]->localization->SetKey(kDayKey + std::to_string(day + 1));
  }
  EnableButtons(false);
  content->SetLocalScale({});
  FadeTo(_maxAlpha, 1, kShowScaleSpeed)->SetEase(Ease::OutElastic, 0.2f)->onComplete +=
      {this, &DailyGiftMenu::ShowGift};
  Play(&SoundManagerData::dailyGiftPopup);
}

void DailyGiftMenu::ShowGift() {
  const auto* gifts = Find<DailyGiftManager>();
  const int today = gifts->GiftIndex() + 1;
  const auto* gift = gifts->data->GetDailyGift(today);
  // After the last day, or with fewer icons than days, there is nothing to reveal. The buttons
  // must wake all the same, or no tap could close the window.
  if (!gift || today >= Count(_icons)) return LetCollect();
  DailyGiftIcon* icon = _icons[today];
  icon->Show(gift->icon, currentIconBG);
  icon->localization->SetKey(kLocalizationKey);
  icon->transform->SetSiblingIndex(icon->transform->Parent()->ChildCount() - 1);  // before the others
  Tweens::PunchScale(icon->transform, {1, 1, 1}, kShowoffSpeed, 3, 0.3f)->onComplete +=
      {this, &DailyGiftMenu::LetCollect};
  icon->effect->object->SetActive(true);
  icon->effect->SetLocalScale({});
  Tweens::PunchScale(icon->effect, {2, 2, 2}, kShowoffSpeed, 1, 1);
  Tweens::RotateLocal(icon->effect, {0, 0, -180}, kShowoffSpeed);
  Play(&SoundManagerData::dailyGiftReveal);
}

void DailyGiftMenu::Collect() {
  Find<DailyGiftManager>()->TryToCollectGift();
  Play(&SoundManagerData::dailyGiftCollect);
  Hide();
}

void DailyGiftMenu::CollectLater() {
  Find<DailyGiftManager>()->TryToCollectGiftLater();
  Hide();
}

void DailyGiftMenu::EnableButtons(bool enabled) const {
  // OnCreate only logs a missing button, so either may be missing here.
  for (ButtonBase* button : Existing(std::vector{collectButton, collectLaterButton})) {
    button->SetInteractibility(enabled);
  }
}

Tween* DailyGiftMenu::FadeTo(float alpha, float size, float seconds) {
  // Showing and hiding move the same two targets, so a tween still running would pull against the
  // new one. The tween returned is the growth of content, not the fade: what callers hang on its
  // end waits for that.
  Tweens::Kill(background);
  Tweens::Kill(content);
  Tweens::Fade(background.Get(), alpha, seconds);
  return Tweens::Scale(content, size, seconds);
}

void DailyGiftMenu::Hide() {
  // No second tap while it shrinks.
  EnableButtons(false);
  FadeTo(0, 0, kHiding)->onComplete += {this, &DailyGiftMenu::HideImmediate};
}

void DailyGiftMenu::HideImmediate() {
  for (DailyGiftIcon* icon : _icons) Tweens::Kill(icon->transform, true);
  Tweens::Kill(background, true);
  Tweens::Kill(content);
  object->SetActive(false);
}
