/*
 * Hands out looks for things and lets the child choose among them. HandleStart ties it to the
 * rooms and the daily presents: a loaded room sets up the menu button and catches up on earlier
 * presents, and a present that is wanted leads to a visit, an unboxing and then Collect. Boxes
 * from trucks go the same way through Visit and Unpack. The button shows or hides the brushes, a
 * brush opens the chooser, and the choice goes back to the Skin. Names of unseen looks lie in one
 * setting, which the button, the brushes and the giving methods share.
 */
#include "town/gifts/SkinsManager.h"

#include <set>
#include <sstream>

#include "engine/animation/Animator.h"
#include "engine/device/Settings.h"
#include "engine/objects/NamedCopy.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/Visit.h"
#include "framework/utility/Debug.h"
#include "town/gifts/DailyGift.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/gifts/OldSettings.h"
#include "town/gifts/Skin.h"

namespace {

// That the key exists means there is news, so it is deleted and not emptied once the child has
// looked.
constexpr const char* kNewSkinsList = "skinnotification";  // names with commas in between
constexpr const char* kAnimationName = "Skin New";

std::set<std::string> NewSkins() {
  std::set<std::string> names;
  std::istringstream list(Settings::GetText(kNewSkinsList));
  for (std::string name; std::getline(list, name, ',');) names.insert(name);
  return names;
}

}  // namespace

void SkinsManager::HandleStart(ManagerRunner* runner) {
  auto* gifts = runner->GetManager<DailyGiftManager>();
  if (!gifts || !gifts->enableDailyGifts) {
    // Without presents there are no looks either: Skin::OnStart and CheckLook do nothing while
    // data is null.
    data = nullptr;
    return;
  }
  if (!data) return Debug::LogError("Please assign a SkinsManagerData to the SkinsManager");
  if (auto* rooms = runner->GetManager<RoomManager>()) {
    rooms->OnRoomBeforeSave += {this, &SkinsManager::HideController};
    rooms->OnRoomLoaded += {this, &SkinsManager::ShowButton};
  }
  gifts->shouldGiveGift += {this, [] { return false; }};  // all presents are unpacked here
  gifts->OnCollectTry += {this, &SkinsManager::VisitRoomOfGift};
  OldSettings::TakeOverSkins(*runner->GetManager<SaveManager>(), *data);
  SetupSkinsMenuButton(*runner);
}

// Passes silently without a tag, a manager or its data. Throws for a tag that data does not know,
// or for too few pictures: three parts need at least three sprites, and more are accepted.
void SkinsManager::CheckLook(const SkinTag* tag, std::size_t parts) {
  const auto* manager = Find<SkinsManager>();
  if (!tag || !manager || !manager->data) return;
  const SkinData* look = manager->data->GetSkin(tag);
  if (!look) throw std::invalid_argument("there is no look " + tag->name + " in " + manager->data->name);
  if (look->sprites.size() >= parts) return;
  throw std::invalid_argument(tag->name + " has no picture for each of " + std::to_string(parts) + " parts");
}

std::vector<Skin*> SkinsManager::Things() const {
  const Scene* scene = CurrentRoom() ? CurrentRoom()->SaveScene() : nullptr;
  // Inactive things count too, so a hidden one also gets its looks.
  return scene ? scene->All<Skin>(Inactive::Include) : std::vector<Skin*>();
}

// --- the button ---

void SkinsManager::SetupSkinsMenuButton(const ManagerRunner& runner) {
  Transform* parent = runner.GetRightUpperButtonsParent();
  if (!parent) return;
  if (!data->menuButton) return Debug::LogError("The SkinsManagerData has no menuButton");
  _menuSkinsButton = NamedCopy(data->menuButton.Get(), parent);
  // Hidden until ShowButton decides, for each room that is loaded.
  _menuSkinsButton->object->SetActive(false);
  _menuSkinsButton->OnTapped += {this, &SkinsManager::ToggleSkinButtons};
}

void SkinsManager::ShowButton(Room* room) {
  const bool hasSkins =
      Find<DailyGiftManager>()->IsInRoomWithGifts() || Find<SaveManager>()->ReceivedSkinsInRoom(room->name);
  if (_menuSkinsButton) {
    _menuSkinsButton->object->SetActive(hasSkins && room->RoomType != Room::RoomTypes::Entrance);
  }
  // Before the brushes and the button are set, since a look given here may be news that the button
  // has to mark.
  GiveEarlierGifts();
  SetOnSceneSkinButtonsState(false);
}

// To things that have come into the room since.
void SkinsManager::GiveEarlierGifts() {
  const auto* gifts = Find<DailyGiftManager>();
  // GiftIndex is -1 before the first present, and then nothing is given. AddSkin refuses looks a
  // thing already has, so running through the same days on each load does no harm.
  for (int day = 0; day <= gifts->GiftIndex(); ++day) {
    // GetDailyGiftBase would log an error for each present that is not in this scene.
    const SceneObject* object = gifts->data->GetDailyGift(day)->reference.SceneObject();
    const auto* gift = object ? object->Get<DailyGiftSkin>() : nullptr;
    if (!gift) continue;
    for (Skin* thing : Things()) thing->AddSkin(gift->skinTag);
  }
}

// Whoever looks for something new never hides it.
void SkinsManager::ToggleSkinButtons() {
  _analytics.InvokeCustomEvent("decor_started");
  // Hidden brushes appear. Visible ones vanish, unless there is news: then they are set again,
  // with its marks.
  SetOnSceneSkinButtonsState(!_isShowingSkinIcons || Settings::Has(kNewSkinsList));
  // Only now, because the call above reads the list to mark the brushes. The button is updated
  // once more afterwards to lose its own mark.
  Settings::Delete(kNewSkinsList);
  ShowMenuButtonState();
}

void SkinsManager::SetOnSceneSkinButtonsState(bool active) {
  HideController();
  const std::set<std::string> news = NewSkins();
  bool atLeastOneActive = false;
  // The |= calls SetActive for each thing, where || would stop at the first one that has a choice.
  for (Skin* thing : Things()) atLeastOneActive |= thing->SetActive(active, news);
  // When no thing here has two looks, a wish to show leaves the state as it was, so a button that
  // said hidden goes on saying so.
  if (!active || atLeastOneActive) _isShowingSkinIcons = active;
  ShowMenuButtonState();
}

void SkinsManager::ShowMenuButtonState() {
  if (!_menuSkinsButton) return;
  _menuSkinsButton->Get<Image>()->sprite =
      _isShowingSkinIcons ? data->skinsAreVisibleSprite : data->skinsAreHiddenSprite;
  _menuSkinsButton->transform->Child(0)->object->SetActive(Settings::Has(kNewSkinsList));
}

void SkinsManager::AddAndSaveLastReceivedSkin(const SkinTag* tag) {
  std::set<std::string> news = NewSkins();
  // GiveSkin and Skin::AddSkin can both report the same look; the second report ends here.
  if (!news.insert(tag->name).second) return;
  std::string list;
  // The names b and a become a,b, as the set is sorted. A comma inside a name would split it when
  // the list is read.
  for (const std::string& name : news) list += (list.empty() ? "" : ",") + name;
  Settings::SetText(kNewSkinsList, list);
  if (CurrentRoom()) Find<SaveManager>()->AddRoomNameForReceivedSkins(CurrentRoom()->name);
}

void SkinsManager::ActivateAndAnimateNewSkinNotification() {
  if (!_menuSkinsButton) return;
  _menuSkinsButton->object->SetActive(true);
  ShowMenuButtonState();
  auto* animator = _menuSkinsButton->transform->Child(0)->Get<Animator>();
  // The mark is active only while there is news, which ShowMenuButtonState has just settled.
  if (animator && animator->object->IsActive()) animator->Play(kAnimationName);
}

// --- the chooser ---

void SkinsManager::ToggleController(Skin* skin) {
  // Asked before HideController takes the controller away. A second tap on the same thing just
  // closes it, while another thing gets a controller of its own.
  const bool wasOpen = _controller && _skinItem == skin;
  HideController();
  if (wasOpen) return;
  std::vector<const SkinData*> looks;
  for (const SkinTag* tag : skin->SkinsReceived()) {
    if (const SkinData* look = data->GetSkin(tag)) looks.push_back(look);
  }
  // SkinController must not get an empty list, as its Turn divides by the count.
  if (looks.empty() || !skinController) return;
  _skinItem = skin;
  _controller = Copy(skinController.Get(), skin->transform->Position(), Quaternion::kIdentity);
  _controller->SetItemSkins(std::move(looks), skin->Shown());
  _controller->OnSkinSelected += {this, &SkinsManager::ChooseSkin};
}

void SkinsManager::ChooseSkin(const SkinTag* tag) {
  if (_skinItem) {
    _analytics.InvokeCustomEvent("decor_changed",
                                 {{"room_name", CurrentRoom()->name}, {"skin_name", tag->name}});
    _skinItem->Show(tag);
  }
  HideController();
}

void SkinsManager::HideController() {
  if (_controller) DestroyNow(_controller->object);
}

// --- boxes ---

void SkinsManager::Unpack(const DailyGiftUnbox* unbox, Sprite* box, const std::vector<Ref<Sprite>>& icons,
                          const std::function<void()>& unpacked) {
  Transform* parent = GetManagerRunner()->GetUIParent();
  if (!unbox)
    Debug::LogErrorCat(Class().name, ": Please associate a DailyGiftUnbox for the unboxing animation!");
  // The callback does not run in this case, so nothing is given or collected. Otherwise it waits
  // for CompleteAnimation of the opened box.
  if (!unbox || !parent) return;
  auto* opened = Copy(unbox, parent);
  opened->Fill(box, icons);
  opened->OnAnimationComplete += {this, unpacked};
}

void SkinsManager::VisitRoomOfGift() {
  const auto* gifts = Find<DailyGiftManager>();
  // With GiftIndex at -1 this is day 0. After the last day it is null, and no visit starts.
  const auto* gift = gifts->data->GetDailyGift(gifts->GiftIndex() + 1);
  if (!gift) return;
  if (!gift->room) {
    return Debug::LogErrorFormat(
        "No scene (scene:) found with the respective gift (icon: {0}). Something is gone horribly wrong!",
        gift->icon ? gift->icon->name : "");
  }
  // One visit at a time: a new one takes the place of one still under way, here and in
  // GoToRoomAndCollectSkins.
  _visit.Stop();
  _visit = Visit(gift->room, [this] { UnpackGift(); });
}

void SkinsManager::UnpackGift() {
  auto* gifts = Find<DailyGiftManager>();
  // Looked up on arrival, because the reference has to lead to an object in the loaded scene.
  const auto* gift = As<DailyGiftSkin>(gifts->data->GetDailyGiftBase(gifts->GiftIndex() + 1));
  if (!gift) return gifts->Collect();  // a toy needs no box
  const SkinData* look = data->GetSkin(gift->skinTag);
  if (!look) {  // it stays due
    return Debug::LogErrorCat(Class().name, ": There is no look for the gift ", gift->object->name);
  }
  // The tag is copied into the callback, which runs only when the animation is over. Collect comes
  // last, as whoever hands over a present in the manager's place has to end with it.
  Unpack(dailyGiftUnbox, nullptr, {look->previewIcon}, [this, gifts, tag = look->skinTag] {
    GiveSkin(tag);
    ActivateAndAnimateNewSkinNotification();
    gifts->Collect();
  });
}

void SkinsManager::GoToRoomAndCollectSkins(const SkinTruckBoxInfo& box) {
  _visit.Stop();
  // The box is captured by value, as the caller's own may be gone by the time the visit and the
  // animation are over.
  _visit = Visit(Find<RoomManager>()->FindRoom(box.unboxTruckSkinRoom), [this, box] {
    // Bought and Unlocked share the second kind of box.
    Unpack(box.unboxTruckSkinLoadType == LoadType::Gifts ? truckSkinUnbox : boughtSkinsUnbox,
           box.unboxTruckSkinIcon, box.unboxTruckSkinIcons, [this, box] { GiveSkins(box); });
  });
}

void SkinsManager::GiveSkin(SkinTag* tag) {
  // It is news even when no thing in this room suits it. AddSkin then sorts out which things take
  // it.
  AddAndSaveLastReceivedSkin(tag);
  for (Skin* thing : Things()) thing->AddSkin(tag);
}

void SkinsManager::GiveSkins(const SkinTruckBoxInfo& box) {
  auto* saves = Find<SaveManager>();
  if (box.unboxTruckSkinLoadType == LoadType::Gifts) {
    for (const SkinData* look : data->GetSkinDataByGameBundleID(box.unboxTruckSkinID))
      GiveSkin(look->skinTag);
    saves->AddBundleIdForReceivedGifts(box.unboxTruckSkinID);
  } else {
    // Each is for one thing. What does not fit into this box comes with the next one.
    std::size_t given = 0;
    // A copy, since AddSkin writes to SaveManager while this runs.
    for (const SkinBoughtInfo& bought : std::vector(saves->commonJson.boughtSkins)) {
      const SkinData* look = data->GetSkin(bought.skinTag);
      if (!look || given == boughtSkinsUnbox->icons.size()) continue;
      // any_of stops at the first thing that takes the look, so one look fills one place. Looks
      // already received take none: with three icons, two known looks and four new ones that suit
      // things here, three new ones are given and the fourth waits.
      given += std::ranges::any_of(Things(), [&](Skin* thing) { return thing->AddSkin(look->skinTag); });
    }
  }
  ActivateAndAnimateNewSkinNotification();
}
