#include "game/puzzles/frame/MenuMiniGames.h"

#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kMenuGrowing = 0.5f;  // seconds, as all that follow
constexpr float kButtonTurn = 0.15f;
constexpr float kUnfolding = 0.3f;
constexpr float kBarClosing = 0.1f;

void Resize(Transform* part, float size, float seconds, Ease ease) {
  Tweens::Kill(part);
  Tweens::Scale(part, size, seconds)->SetEase(ease);
}

}  // namespace

void MenuMiniGames::OnCreate() {
  if (auto* features = Find<NewFeaturesManager>()) features->miniGameMenu = this;
  if (auto* games = Find<MiniGameManager>()) games->miniGamesMenu = this;
  openMenuButton->onClick += {this, &MenuMiniGames::OpenMenu};
  closeMenuButton->onClick += {this, &MenuMiniGames::CloseMenu};
  SpawnButtons();
  HideButtons();
}

void MenuMiniGames::SpawnButtons() {
  for (const MiniGameButtonData::Data& game : miniGameButtonData->MiniData) {
    MiniGameButton* button = NamedCopy(model.Get(), holder);
    button->Setup(game.miniGameData, Count(_buttons));
    _buttons.push_back(button);
  }
}

void MenuMiniGames::OnStart() {
  RoomButtons::OnStart();
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomBeforeSave += {this, &MenuMiniGames::CloseMenu};
  const auto* menus = Find<MenuManager>();
  if (menus && menus->menuMain) menus->menuMain->OnMenuOpen += {this, &MenuMiniGames::CloseMenu};
}

void MenuMiniGames::ShowButtons(bool isInstant) {
  Tween* growing = Grow(transform, 0, kMenuGrowing);
  if (isInstant) growing->Kill(true);
  ShowGameUnlockedWarning();
}
void MenuMiniGames::HideButtons() { Shrink(transform, kMenuGrowing); }

void MenuMiniGames::OpenMenu() {
  Resize(openMenuButton->transform, 0, kButtonTurn, Ease::InBounce);
  Resize(menu->transform, 1, kUnfolding, Ease::OutBounce);
  const auto* games = Find<MiniGameManager>();
  for (int i = 0; i < Count(_buttons); ++i) _buttons[i]->UpdateState(games->State(i));
}

void MenuMiniGames::CloseMenu() {
  const auto* menus = Find<MenuManager>();
  if (menus && menus->menuMain) menus->menuMain->Close(kBarClosing, false, false);
  Resize(openMenuButton->transform, 1, kButtonTurn, Ease::OutBounce);
  Resize(menu->transform, 0, kUnfolding, Ease::InSine);
  for (MiniGameButton* button : _buttons) button->CancelRoutine();
  ShowGameUnlockedWarning();
}

void MenuMiniGames::ShowGameUnlockedWarning() const {
  using States = MiniGameButton::ButtonStates;
  const auto* games = Find<MiniGameManager>();
  notificationIcon->object->SetActive(games->HasGame(States::CLAIMED) || games->HasGame(States::UNLOCKED));
}
