/*
 * Drives the running game through four stages in a fixed order: rooms, people, a reset and the
 * daily gift. They are nested routines under one walk, and each is awaited before the next begins,
 * so stopping that walk ends whatever stage it is in. The stages act on the game as a player's
 * taps would or through its managers, then poll until the effect shows or time runs out. Meanwhile
 * a listener on the log can end the walk at an error. Counters filled along the way make up the
 * closing line.
 */
#include "backstage/AutoTestUI.h"

#include <fmt/format.h>

#include "backstage/Rooms.h"
#include "backstage/RoomsToSee.h"
#include "engine/controls/Pointers.h"
#include "engine/maths/Lists.h"
#include "engine/time/Time.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/Visit.h"
#include "framework/utility/Debug.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/gifts/DailyGiftMenu.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"
#include "town/menus/MenuReset.h"

namespace {

constexpr int kRuns = 2;         // the second one finds each room as the first one has left it
constexpr float kStay = 1;       // seconds in each room
constexpr float kLook = 2;       // seconds at each category of people
constexpr float kPatience = 30;  // seconds
constexpr float kExtraSecondsToWait = 5;

bool IsPlaying() { return PlayedRoom(); }

}  // namespace

void AutoTestUI::OnStart() {
  MenuCharacter* strip = Find<MenuManager>()->menuCharacter;
  // The strip reports its people through this event, not as a result of the tap in MeetPeople.
  // CountPeople leaves the number in _inStrip, and MeetPeople waits for it there.
  if (strip) strip->OnMenuCharactersLoaded += {this, &AutoTestUI::CountPeople};
}

void AutoTestUI::StartTestSuite() {
  // The old listener has to be gone before a new one is made. If it were replaced in the
  // assignment below, the new handler would be built first and the old one's destructor would then
  // put back the listener from before both, so that no error would be heard.
  StopTestSuite();
  _consoles = std::make_unique<ConsolesHandler>([this] { HearError(); });
  _walk = ManagerRunner::FindManagerRunner()->Start(Walk());  // which is never hidden
}

void AutoTestUI::StopTestSuite() {
  _walk.Stop();
  _consoles.reset();
}

void AutoTestUI::HearError() {
  // Asked at each error, not when the walk starts, so the flag can be switched while the walk is
  // under way.
  if (!stopOnFirstConsole) return;
  // This destroys the handler whose callback is running. That works because the posted task holds
  // the callback by a shared pointer until it returns.
  StopTestSuite();
  Print("!!!!!! Received console. Stopping all tests. !!!!!!");
}

void AutoTestUI::Print(const std::string& text) {
  Debug::LogInfo("[AutoTest]" + text);
  if (result) result->text = text;
}

Routine AutoTestUI::Walk() {
  do {
    Print(">>>>> Starting navigation auto testing...");
    co_await VisitRooms();
    Print(">>>>> Starting characters auto testing...");
    co_await MeetPeople();
    Print(">>>>> Starting reset auto testing...");
    co_await BeginAnew();
    Print(">>>>> Starting daily auto testing...");
    co_await TakePresent();
    Print(fmt::format(
        ">>>>> All tests completed! Unique rooms loaded:{} Characters loaded:{} Gift collected:{} <<<<<",
        _roomCount, _peopleCount, _hasPresent ? "True" : "False"));
  } while (infiniteLoop);
  // Reached when infiniteLoop is off at the end of a round. Errors that the game logs after the
  // walk no longer concern it.
  _consoles.reset();
}

// What takes too long is a fault of the town.
template <class Condition>
Routine AutoTestUI::Await(Condition hasHappened, const char* what) {
  // The condition is copied into this routine's frame, but what it captures by reference stays in
  // the caller's. The caller must therefore await this routine and not just start it.
  const double end = Time::Now() + kPatience;
  const auto isOver = [&] { return hasHappened() || Time::Now() > end; };
  co_await Until(isOver);
  // The wait ends for either reason, so the condition is asked once more. Being late does not stop
  // the stage: the caller goes on and has to cope with what did not happen.
  if (!hasHappened()) Debug::LogErrorCat("The walk has waited in vain for ", what);
}

// --- rooms ---

Routine AutoTestUI::VisitRooms() {
  const Ref<RoomManager> manager = Find<RoomManager>();
  for (int run = 0; run < kRuns; ++run) {
    // Each run has its own list, so _roomCount ends up with what the last run has seen, not with
    // the sum of both.
    RoomsToSee rooms(navigationType == NavigationType::RoomNavigators);
    while (const Ref<Room> next = rooms.Next()) {
      const Ref<Room> left = manager->CurrentRoom();
      const bool isBehindDoor = OpenDoor(rooms.Door());
      if (!isBehindDoor) manager->SaveUnloadAndGoToRoom(next, RoomManager::kOwnStart);
      // Compares with the room that was left and not with the one that was meant, because a door
      // or a room may lead somewhere else. Between two rooms PlayedRoom() is empty, which does not
      // count as having arrived.
      const auto isElsewhere = [&] { return PlayedRoom() && PlayedRoom() != left; };
      co_await Await(isElsewhere, "another room");
      // The room in which the walk really stands is what gets entered. The intended one is passed
      // along only when no door was used.
      rooms.Enter(manager->CurrentRoom(), isBehindDoor ? nullptr : next.Get());
      _roomCount = rooms.SeenCount();
      Print(fmt::format("Loaded {} current: {} total: {}", manager->CurrentRoom()->name, _roomCount,
                        manager->Rooms.size()));
      co_await Seconds(kStay);
      co_await Until(&IsPlaying);  // some rooms send back whoever has no business there
    }
  }
}

// False when there is none.
bool AutoTestUI::OpenDoor(RoomNavigator* door) {
  if (!door) return false;
  // A door may be hidden itself or through its parent, so both are shown before it is used.
  // Parents further up are left as they are.
  if (Transform* frame = door->transform->Parent()) frame->object->SetActive(true);
  door->object->SetActive(true);
  door->LoadRoom();
  return true;
}

// --- people ---

Routine AutoTestUI::MeetPeople() {
  co_await GoTo(this, Find<RoomManager>()->FindRoom(Room::RoomTypes::Entrance));  // it has a menu bar
  const Ref<MenuMain> bar = Find<MenuManager>()->menuMain;
  bar->Open();
  const auto isOpen = [&] { return bar->IsOpen(); };
  co_await Await(isOpen, "the menu bar");
  // The people of this room are counted here, hidden ones too, and CountPeople leaves them out of
  // each category. With 5 in the room and a strip of 8, of whom 2 belong to the room, the count is
  // 5 + 6 = 11.
  _peopleCount = Count(CurrentRoom()->SaveScene()->All<CharacterController>(Inactive::Include));
  for (int category = 0; category < MenuCharacter::kFavourites; ++category) {
    // Has to come before the tap. Otherwise the number of the previous category would end the wait
    // at once and be added a second time.
    _inStrip.reset();
    bar->GetModuleAt(category).interactionBase->Tap();
    const auto areLoaded = [this] { return _inStrip.has_value(); };
    co_await Await(areLoaded, "the strip of people");
    // A category that did not load in time adds nothing.
    _peopleCount += _inStrip.value_or(0);
    co_await Seconds(kLook);
  }
  bar->Close(0, true, true);
}

void AutoTestUI::CountPeople(const std::vector<Ref<CharacterController>>& people) {
  const Scene* here = CurrentRoom()->SaveScene();
  // An empty strip gives 0, which is still a value, so the wait in MeetPeople ends for it too.
  _inStrip = int(std::ranges::count_if(people, [&](const auto& one) { return one->object->scene != here; }));
}

// --- a new beginning ---

Routine AutoTestUI::BeginAnew() {
  co_await GoTo(this, Find<RoomManager>()->FindRoom(Room::RoomTypes::MainMenu));
  co_await Seconds(kStay);
  Find<MenuManager>()->menuReset->ResetAllRooms();
  co_await Await(&IsPlaying, "the main menu");
}

// --- a present ---

Routine AutoTestUI::TakePresent() {
  const Ref<DailyGiftManager> gifts = Find<DailyGiftManager>();
  gifts->data->primalDelay = dailyGiftDelay;
  gifts->ResetDailyGift();
  const auto& rooms = gifts->data->roomsWithGifts;
  Room* const entrance = Find<RoomManager>()->FindRoom(Room::RoomTypes::Entrance);
  co_await GoTo(this, rooms.empty() ? entrance : rooms.front().Get());

  // In an endless walk the flag may still be set from the round before.
  _hasPresent = false;
  // Await would give up after 30 seconds, long before a present that takes 120. Here the limit is
  // 120 + 5 = 125 seconds, and a present that does not come is printed, not logged as an error.
  const double end = Time::Now() + dailyGiftDelay + kExtraSecondsToWait;
  const auto isOver = [&] { return Time::Now() > end || Scenes::Get<DailyGiftMenu>(); };
  co_await Until(isOver);
  const Ref<DailyGiftMenu> window = Scenes::Get<DailyGiftMenu>();
  if (!window) {
    Print("No daily gift received!");
    co_return;
  }
  co_await Unpack(window);
  const auto isCollected = [&] { return gifts->GiftIndex() >= 0; };
  co_await Await(isCollected, "the present");
  // Asked again, since Await also returns when its time is up.
  _hasPresent = isCollected();
  Print("Collected daily gift!");
}

// Whatever else tries to take the window away leaves it open, for a second present.
Routine AutoTestUI::Unpack(Ref<DailyGiftMenu> window) {
  const auto isAwake = [&] { return window->collectButton->GetImage()->isTouchable; };
  co_await Await(isAwake, "the button of the present");
  Pointers::Tap(window->collectButton->object);
}
