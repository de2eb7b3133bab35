#include "town/menus/InGameAnalyticsManager.h"

#include "engine/time/Date.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/DailyGiftManagerBase.h"
#include "framework/utility/TextExtensions.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuCharacterElement.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"
#include "town/menus/MenuReset.h"

namespace {

using EventTypes = InGameAnalyticsManager::EventTypes;

std::string NameOf(EventTypes type) {
  return std::string(EnumOf<EventTypes>::info.NameOf(std::int64_t(type)));
}

// Objects are called "CH_anna" there.
std::string NameOf(const CharacterController& character) {
  std::string name = Without(character.object->name, "CH_");
  std::ranges::replace(name, ' ', '_');
  return name;
}

}  // namespace

void InGameAnalyticsManager::OnStart() {
  if (const auto* menus = Find<MenuManager>()) {
    if (menus->menuReset) menus->menuReset->OnResetEnd += {this, &InGameAnalyticsManager::ReportReset};
    if (MenuCharacter* people = menus->menuCharacter) {
      people->OnCharacterRemoved += {this, &InGameAnalyticsManager::ReportCharacter};
      people->OnFavouriteSet += {this, &InGameAnalyticsManager::ReportFavorite};
    }
    if (MenuMain* bar = menus->menuMain) {
      bar->OnMenuOpen += {this, &InGameAnalyticsManager::ReportMenu};
      for (int i = 0; i < bar->ModulesCount(); ++i) {
        ContextMenuBase* button = bar->GetModuleAt(i).interactionBase;
        if (button) button->OnTap += {this, &InGameAnalyticsManager::ReportMenuButton};
      }
    }
  }
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &InGameAnalyticsManager::ReportRoom};
  if (auto* gifts = Find<DailyGiftManagerBase>()) {
    gifts->OnCollected += {this, &InGameAnalyticsManager::ReportGift};
  }
}

void InGameAnalyticsManager::ReportReset() {
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::Reset));
}

void InGameAnalyticsManager::ReportCharacter(CharacterController* character) {
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::CharacterRemovedFromMenu),
                                        {{"character", NameOf(*character)}});
}

void InGameAnalyticsManager::ReportFavorite(MenuCharacterElement* element) {
  _analyticsEventPipe.InvokeCustomEvent(
      NameOf(EventTypes::FavoriteCharacter),
      {{"character", NameOf(*element->character)}, {"favorite", element->favourite}});
}

void InGameAnalyticsManager::ReportMenu() {
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::Menu), "Open");
}

void InGameAnalyticsManager::ReportMenuButton(ContextMenuBase* button) {
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::Menu),
                                        Without(button->object->name, "Menu Button "));
}

void InGameAnalyticsManager::ReportRoom(Room* room) {
  _analyticsEventPipe.InvokeScreenChangeEvent(room->name);
  _miniGame = Scenes::Get<MiniGameBase>();
  if (_miniGame) _miniGame->OnGameStart += {this, &InGameAnalyticsManager::ReportGameStart};
}

void InGameAnalyticsManager::ReportGameStart(const std::string& gameName) {
  _analyticsEventPipe.InvokeCustomEvent(
      NameOf(EventTypes::MiniGameStart),
      {{"name", gameName}, {"time", Date::Utc().Format("%m/%d/%Y %H:%M:%S +00:00")}});
  _miniGame->OnGameStop += {this, &InGameAnalyticsManager::ReportGameStop};
}

// Once for each start, however often the game tells that it has ended.
void InGameAnalyticsManager::ReportGameStop(int score, int highScore) {
  _miniGame->OnGameStop -= {this, &InGameAnalyticsManager::ReportGameStop};
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::MiniGameStop),
                                        {{"name", _miniGame->GameName},
                                         {"score", score},
                                         {"high_score", highScore},
                                         {"time", Date::Local().Format("%m/%d/%Y")}});
}

void InGameAnalyticsManager::ReportGift() {
  _analyticsEventPipe.InvokeCustomEvent(NameOf(EventTypes::DailyGift),
                                        {{"gift_index", Find<DailyGiftManagerBase>()->GiftIndex()}});
}
