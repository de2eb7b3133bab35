#include "game/progress/rewards/StarCurrencyText.h"

#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/widgets/RunningNumber.h"

namespace {

constexpr float kHop = 0.15f;  // seconds, as the next one
constexpr float kLanding = 0.2f;
constexpr float kHopSize = 1.2f;

}  // namespace

void StarCurrencyText::OnCreate() {
  if (auto* features = Find<NewFeaturesManager>()) {
    features->OnCurrencyGraphicallyUpdated += {this, &StarCurrencyText::StarAnimation};
  }
  if (auto* currencies = Find<CurrencyManager>()) {
    currencies->OnStarCurrencyChanged += {this, &StarCurrencyText::StarAnimation};
    UpdateCurrencyInstant();
  }
}

void StarCurrencyText::UpdateCurrencyInstant() {
  if (!currencyText) return;
  Tweens::Kill(currencyText);
  currencyText->text = std::to_string(Find<CurrencyManager>()->GetStars());
}

void StarCurrencyText::StarAnimation() {
  if (soundEffect && !soundEffect->IsOn()) soundEffect->Execute();
  if (currencyText)
    RunNumber(currencyText.Get(), Find<CurrencyManager>()->GetStars(), float(animationDuration));
  if (!star) return;
  Tweens::Kill(star->transform);
  star->transform->SetLocalScale({1, 1, 1});
  Tweens::Scale(star->transform, kHopSize, kHop)
      ->SetEase(starAnimation)
      ->SetLoops(RoundToInt(float(animationDuration) / kHop))
      ->onComplete += {this, &StarCurrencyText::Land};
}

void StarCurrencyText::Land() { Tweens::Scale(star->transform, 1, kLanding); }
