/*
 * Writes the number of stars at once on creation, and lets it run to the new amount whenever
 * either manager reports a change. The amount is read afresh each time.
 */
#include "game/progress/rewards/StarCurrencyText.h"

#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/widgets/RunningNumber.h"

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
  // A count still running would write over the number set here.
  Tweens::Kill(currencyText);
  currencyText->text = std::to_string(Find<CurrencyManager>()->GetStars());
}

void StarCurrencyText::StarAnimation() {
  // Changes in quick succession share one sound instead of starting it over.
  if (soundEffect && !soundEffect->IsOn()) soundEffect->Execute();
  RunCounter(currencyText, star->transform, Find<CurrencyManager>()->GetStars(), float(animationDuration),
             starAnimation);
}
