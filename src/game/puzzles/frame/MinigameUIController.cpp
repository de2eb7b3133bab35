#include "game/puzzles/frame/MinigameUIController.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/PerGame.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/widgets/RunningNumber.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "game/puzzles/frame/PowerUpButton.h"

namespace {

constexpr int kMovesPrice = 100;   // Hearts
constexpr float kBeforePrize = 1;  // seconds

PerGame<Ref<MinigameUIController>> presentFrame;

bool CanPay() { return Find<CurrencyManager>()->GetHearts() >= kMovesPrice; }

}  // namespace

MinigameUIController* MinigameUIController::Instance() { return *presentFrame; }

void MinigameUIController::OnCreate() {
  if (*presentFrame) return Destroy(object);
  *presentFrame = this;
}

void MinigameUIController::OnStart() {
  if (Instance() != this) return;
  auto* currencies = Find<CurrencyManager>();
  heartCurrencyText->text = std::to_string(currencies->GetHearts());
  currencies->OnHeartCurrencyChanged += {this, &MinigameUIController::UpdateHearts};
  buttonExtraMoves->onClick += {this, &MinigameUIController::WatchForMoves};
  buttonExtraMovesHearts->onClick += {this, &MinigameUIController::BuyMoves};
  buttonAgain->onClick += {this, &MinigameUIController::BeginAnew};
  rewardScreenCurrency->OnHidden += {this, &MinigameUIController::ShowXButton};
  InstantiateCurrentMiniGame();
}

// The game uses this frame as soon as it is made, so all else has to be ready. Without a game the child goes
// back, but only once the room is open: before that it cannot be left.
void MinigameUIController::InstantiateCurrentMiniGame() {
  if (const MiniGameData* game = Find<MiniGameManager>()->CurrentGame()) {
    NamedCopy(game->miniGameTemplate.Get(), miniGameParent);
  } else {
    Find<RoomManager>()->OnRoomLoaded += {this, &MinigameUIController::GoBackToLastRoom};
  }
}

FreemiumMinigameBase* MinigameUIController::Game() const {
  return miniGameParent->object->GetBelow<FreemiumMinigameBase>();
}

void MinigameUIController::GoBackToLastRoom() { Find<MiniGameManager>()->GoBackToLastRoom(); }

void MinigameUIController::UpdateHearts() {
  buttonExtraMovesHearts->interactable = CanPay();
  RunCounter(heartCurrencyText, heartTransform, Find<CurrencyManager>()->GetHearts(), animationDuration,
             starAnimation);
}

void MinigameUIController::ShowRemaining(int count) {
  HideOffers();  // whoever has moves needs no offer, wherever the moves came from
  remainingCounterPanel->SetActive(true);
  remainingCounterText->text = std::to_string(count);
  remainingCounterText->object->SetActive(true);
  checkMark->object->SetActive(false);
}

// --- more moves ---

void MinigameUIController::ActivateExtraMovesPanel() {
  if (!Game()->IsPlaying()) return;
  const bool hasAds = Find<NewFeaturesManager>()->HasAds();
  buttonExtraMoves->object->SetActive(hasAds);
  buttonExtraMovesHearts->object->SetActive(!hasAds);
  buttonExtraMovesHearts->interactable = CanPay();
  addMovesPanel->SetActive(true);
}

Task<> MinigameUIController::WatchForMoves() {
  buttonExtraMoves->interactable = false;  // until the film is over
  const bool wasWatched = co_await Find<NewFeaturesManager>()->DidWatchAd();
  buttonExtraMoves->interactable = true;
  if (!wasWatched) co_return;
  co_await Game()->WhenPlaying();
  OnExtraMovesAddWatched();
}

void MinigameUIController::BuyMoves() {
  if (!CanPay()) return;
  Find<CurrencyManager>()->AddHearts(-kMovesPrice);
  OnExtraMovesAddWatched();
}

void MinigameUIController::BeginAnew() {
  HideOffers();
  DestroyNow(Game()->object);
  InstantiateCurrentMiniGame();
  if (auto* help = object->GetBelow<PowerUpsController>()) help->ShowHelp();
}

// --- the prize ---

Task<> MinigameUIController::MiniGameFinished(int score, int multiplier) {
  HideOffers();
  remainingCounterText->object->SetActive(false);
  checkMark->object->SetActive(true);
  rewardScreenCurrency->Setup(score, multiplier);
  xButton->SetActive(false);
  co_await Delay(kBeforePrize);
  co_await rewardScreenCurrency->Show();
  Game()->GoToNextLevel();
}

// --- the room ---

void MinigameSliderHandler::OnStart() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &MinigameSliderHandler::HoldCamera};
}

void MinigameSliderHandler::HoldCamera() { CurrentRoom()->disableSlide = true; }
