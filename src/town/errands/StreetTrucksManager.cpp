/*
 * Decides at each loaded room whether a truck is sent, and with what. SendTruck first checks that
 * the room is an entrance, that gifts are enabled and that nothing else is under way. It then asks
 * three lists in turn and copies the template that belongs to the first one with something in it.
 * The lists are worked out afresh each time from the save, the skin data and the installed games.
 */
#include "town/errands/StreetTrucksManager.h"

#include "engine/device/Device.h"
#include "engine/objects/NamedCopy.h"
#include "framework/rooms/SaveManager.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/gifts/SkinsManager.h"
#include "town/phone/PhoneSystemManager.h"

namespace {

constexpr int kFirstSender = 2001;  // games of the family with a lower number send no looks

}  // namespace

void StreetTrucksManager::HandleAwake(ManagerRunner*) {
  Find<RoomManager>()->OnRoomLoaded += {this, &StreetTrucksManager::SendTruck};
}

void StreetTrucksManager::SendTruck(Room* room) {
  const auto* gifts = Find<DailyGiftManager>();
  const auto* phone = Find<PhoneSystemManager>();
  if (room->RoomType != Room::RoomTypes::Entrance || !gifts || !gifts->enableDailyGifts) return;
  if (phone && (phone->HasScheduledTask() || phone->CurrentlyStartedTask)) return;
  if (ManagerRunner::FindManagerRunner()->DoNotInterrupt.RefCount() > 0) return;

  if (const auto things = OrderedThings(); !things.empty()) {
    Send(draggablesTruckTemplate.Get())->load = things;
  } else if (const auto gift = GiftSkins(); !gift.empty()) {
    // The looks have to be set before the truck's OnStart, which packs the boxes and removes a
    // truck that has none.
    Send(skinTruckTemplate.Get())->ids = gift;
  } else if (const auto bought = BoughtSkins(); !bought.empty()) {
    Send(boughtSkinsTruckTemplate.Get())->ids = bought;
  }
}

template <class Truck>
Truck* StreetTrucksManager::Send(const Truck* truck) const {
  Truck* sent = NamedCopy(truck);
  sent->object->hideFlags |= kNeverSaved;
  sent->delay = skinTruckDelay;
  return sent;
}

// --- what is due ---

std::vector<Ref<SceneObject>> StreetTrucksManager::OrderedThings() const {
  std::vector<Ref<SceneObject>> things;
  // An empty list for a missing template also keeps SendTruck from copying null; the other two
  // lists do the same.
  if (!draggablesTruckTemplate) return things;
  for (const UnlockedDraggableStatus& status : Find<SaveManager>()->commonJson.unlockedDraggablesStatus) {
    SceneObject* thing = status.delivered ? nullptr : draggablesTruckTemplate->GetGiftWithTag(status.keyTag);
    if (thing) things.push_back(thing);
  }
  return things;
}

// The first look of the first game that is on this device and has not sent any yet.
std::vector<SkinData> StreetTrucksManager::GiftSkins() const {
  const auto* skins = Find<SkinsManager>();
  if (!skinTruckTemplate || !skins || !skins->data) return {};
  const GamesData* games = GamesData::Start();
  for (const GameInfo& game : games->GameInfos()) {
    const std::string& sender = game.BundleIdentifier;
    const int id = games->GetGameIdFromIdentifier(sender);
    // Id 2000 is passed over; 2001 goes on if that game is installed and is not the active one.
    if (id < kFirstSender || !games->IsAppInstalled(id) || games->IsActiveGame(id)) continue;
    if (Find<SaveManager>()->ReceivedSkinsFromGame(sender)) continue;
    const auto looks = skins->data->GetSkinDataByGameBundleID(sender);
    // A game without looks in the data does not end the search: the next one is tried.
    if (!looks.empty()) return {*looks.front()};
  }
  return {};
}

// Those that go to one room: the others wait for another truck.
std::vector<SkinData> StreetTrucksManager::BoughtSkins() const {
  const auto* skins = Find<SkinsManager>();
  const auto* saves = Find<SaveManager>();
  std::vector<SkinData> looks;
  if (!boughtSkinsTruckTemplate || !skins || !skins->data) return looks;
  std::string room;
  for (const SkinBoughtInfo& bought : saves->commonJson.boughtSkins) {
    const SkinData* known = skins->data->GetSkin(bought.skinTag);
    if (!known) {
      Debug::LogWarning(std::string(Class().name) + " Can not find skin with tag=" + bought.skinTag);
      continue;
    }
    if (saves->IsSkinDelivered(bought.skinTag)) continue;
    // The first undelivered look that names a room decides where the truck's looks go. With rooms
    // A, B, none, A in that order, the first, third and fourth look come along, and B waits.
    if (room.empty()) room = bought.goToRoom;
    if (!bought.goToRoom.empty() && bought.goToRoom != room) continue;
    // Room and game are changed on a copy, so the shared skin data keeps its own.
    SkinData look = *known;
    look.originalRoomName = bought.goToRoom;
    look.gameBundleID = bought.bundleId;
    looks.push_back(look);
  }
  return looks;
}
