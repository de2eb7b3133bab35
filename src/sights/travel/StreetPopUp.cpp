/*
 * Fills a pop-up with what is known of a game, then runs its life in two routines: ShowForAWhile
 * opens it and waits, ShrinkAway closes it and destroys the object. The button cuts the wait
 * short; a save or a disabled object ends it without the closing animation.
 */
#include "sights/travel/StreetPopUp.h"

#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "town/phone/AppStatusController.h"

namespace {

constexpr Vector2 kSignBelowPictures{0, -4};

}  // namespace

void StreetPopUp::OnStart() {
  OkButton->onClick += {this, &StreetPopUp::Hide};
  BeforeSave({this, &StreetPopUp::DestroyMe});
}

// Hidden, it would never close.
void StreetPopUp::OnDisable() { Destroy(object); }

// --- what it tells ---

void StreetPopUp::Setup(AppStatusController* game) {
  const AppInfoData& info = game->Info();
  SetIcon(info.Icon);
  SetComingSoonText(game->IsAppPublished());
  SetSampleImages(info.SampleImages);
  // The icon from the info is shown until the loaded one arrives; if none does, it stays.
  LoadIcon(game);
}

Task<> StreetPopUp::LoadIcon(Ref<AppStatusController> game) {
  if (const Ref<Sprite> icon = co_await game->LoadIconAsync()) SetIcon(icon);
}

void StreetPopUp::SetIcon(Sprite* sprite) {
  if (sprite && Icon) Icon->sprite = sprite;
}

void StreetPopUp::SetComingSoonText(bool isPublished) {
  if (auto* sign = NimbraSign.SceneObject ? NimbraSign.SceneObject->Get<RectTransform>() : nullptr) {
    sign->SetAnchoredPosition(isPublished ? kSignBelowPictures : Vector2::kZero);
  }
  if (!GameName) return;
  GameName->object->SetActive(!isPublished);
  GameName->SetKey(isPublished ? "" : "coming_soon");
}

// Some games have fewer pictures than there are frames.
void StreetPopUp::SetSampleImages(const std::vector<Ref<Sprite>>& sprites) {
  for (std::size_t i = 0; i < std::min(SampleImages.size(), sprites.size()); ++i) {
    SampleImages[i]->sprite = sprites[i];
  }
}

// --- how it comes and goes ---

void StreetPopUp::Animate(const StreetPopUpHandler::PopupAnimationProperties& properties) {
  _animation = properties;
  transform->SetLocalScale({0, 0, 1});
  _routineShow = Start(ShowForAWhile());
}

void StreetPopUp::Hide() {
  // Stops the wait, which would otherwise start ShrinkAway a second time.
  _routineShow.Stop();
  OkButton->interactable = false;
  _routineShow = Start(ShrinkAway());
}

Routine StreetPopUp::ShowForAWhile() {
  ScaleTo(_animation.EndScale, Ease::OutBounce);
  // The bounce is part of the wait: with one second each, closing starts after two seconds and the
  // object is gone after three.
  co_await Seconds{_animation.AnimationDuration + _animation.WaitTime};
  _routineShow = Start(ShrinkAway());
}

Routine StreetPopUp::ShrinkAway() {
  ScaleTo({}, Ease::InBounce);
  co_await Seconds{_animation.AnimationDuration};
  Destroy(object);
}

void StreetPopUp::ScaleTo(Vector2 scale, Ease ease) {
  // A tap on the button can come while it still bounces open, and two tweens would pull at one
  // scale.
  Tweens::Kill(transform);
  Tweens::Scale(transform, Vector3{scale.x, scale.y, 1}, _animation.AnimationDuration)->SetEase(ease);
}
