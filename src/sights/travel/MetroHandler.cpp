/*
 * Runs a train ride between two games as a chain of callbacks. A ticket lights the board, the
 * board opens the map, and a chosen destination starts a countdown that calls the train in. When
 * the train has come, a second countdown closes the doors, their closing sends the train off, and
 * the end of that move leads to the other game or back to rest. In the game that is reached, the
 * saved destination starts the same chain with a shorter countdown. Rest stops the countdown and
 * clears the flags that these callbacks read.
 */
#include "sights/travel/MetroHandler.h"

#include "engine/physics/BoxCollider2D.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/navigation/WayOut.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/services/GamesData.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/InputManager.h"
#include "sights/travel/MetroStationStatic.h"

namespace {

constexpr int kUntilDeparture = 40, kUntilArrival = 15, kInStation = 30;  // on the board
constexpr float kMapCloses = 1;                                           // seconds after the choice

}  // namespace

void MetroHandler::OnCreate() {
  // The station is fetched only in OnStart, so this call switches off just the collider;
  // MetroStationStatic darkens the board itself.
  SetBoardOn(false);  // until somebody takes a ticket
  if (metroCome) metroCome->m_transform.OnExecuteEnd += {this, &MetroHandler::WaitInStation};
  if (metroLeave) metroLeave->curves.OnExecuteEnd += {this, &MetroHandler::GoOnElsewhere};
  BeforeSave({this, &MetroHandler::ComeToRest}, {this, &MetroHandler::Stay});
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnBeforeReset += {this, &MetroHandler::ForgetDestination};
    rooms->OnRoomLoaded += {this, &MetroHandler::ArriveOrStay};
  }
}

void MetroHandler::OnStart() {
  metroStationStatic = metroStationStaticGuid.Get<MetroStationStatic>();
  if (!metroStationStatic) return;
  clickable->onPointerTap += {this, &MetroHandler::OpenMap};
  ticketMachineClickable->onPointerTap += {this, [this] { SetBoardOn(true); }};
  metroStationStatic->metroCanvas->OnDestinationChecked += {this, &MetroHandler::Announce};
  door->onPointerTap += {this, &MetroHandler::CloseDoorArea};
  Doors()->m_transform.OnExecuteEnd += {this, &MetroHandler::OpenDoorArea};
  Doors()->m_transform.OnRevertEnd += {this, &MetroHandler::DriveOff};
}

// --- the choice ---

void MetroHandler::SetBoardOn(bool isOn) {
  Get<BoxCollider2D>()->SetEnabled(isOn);
  if (metroStationStatic) metroStationStatic->metroBoard->SetActive(isOn);
}

// Another game of the family cannot be reached without the hub.
void MetroHandler::OpenMap() {
  if (!CoreAppConnectionHandler::IsCoreApp() && CoreAppConnectionHandler::TryToShowPopup(true)) return;
  metroStationStatic->metroCanvas->EnableCanvas();
}

void MetroHandler::Announce(int gameId, const std::string& metroRoomName) {
  checkedGameId = gameId;
  checkedGameMetroRoomName = metroRoomName;
  goToApp = true;
  SetDoorAreaOpen(false);
  SetTimer(kUntilDeparture, false, true);
  PlayAnnouncementSound();
  clickable->SetEnabled(false);
  Invoke(&MetroHandler::CloseMap, kMapCloses);
}

void MetroHandler::CloseMap() { metroStationStatic->metroCanvas->DisableCanvas(); }

// --- the train ---

void MetroHandler::SetTimer(int newRemainingTime, bool newDecrementOne, bool newGoToStation) {
  remainingTime = newRemainingTime;
  decrementOne = newDecrementOne;
  goToStation = newGoToStation;
  // Both countdowns share remainingTime, so the old one has to end before a new one starts.
  _countdown.Stop();
  _countdown = Start(StartTimer());
}

Routine MetroHandler::StartTimer() {
  if (!metroStationStatic) co_await NextFrame();
  metroStationStatic->metroBoard->SetActive(true);
  metroStationStatic->HideDoorPassword();
  const int step = decrementOne ? 1 : 5;
  // The number is lowered before it is shown: 40 in steps of five makes eight rounds, 35 down to
  // 0, and so eight seconds; 30 one by one takes thirty. The division drops a remainder. A tap on
  // the door sets leaveStation, which ends the loop at its next check, up to a second later.
  for (int rounds = remainingTime / step; rounds > 0 && !leaveStation; --rounds) {
    remainingTime -= step;
    metroStationStatic->SetTimerText(std::to_string(remainingTime));
    co_await Seconds{1};
  }
  metroStationStatic->SetTimerText("");
  if (goToStation) {
    GoToStation();
  } else {
    // The end of this closing calls DriveOff, which sends the train away.
    Doors()->Revert();
    metroStationStatic->ShowDoorPassword();
  }
}

void MetroHandler::WaitInStation() {
  _isInStation = true;
  SetTimer(kInStation, true, false);
}

void MetroHandler::CloseDoorArea() {
  SetDoorAreaOpen(false);
  leaveStation = true;
}

void MetroHandler::DriveOff() {
  // Doors that close at another time, as in Rest, find the flag cleared and do not start the
  // train. Clearing it here gives one departure for one stay.
  if (std::exchange(_isInStation, false)) LeaveTheStation();
}

void MetroHandler::GoOnElsewhere() {
  // An arriving train has goToApp false, since ArriveOrStay calls Rest first, so its departure
  // ends in Stay. So does a ride for which GoOut returns false.
  if (!goToApp || !GoToApplication()) Stay();
}

// The other game knows by the destination that a train comes.
bool MetroHandler::GoToApplication() {
  Find<InputManager>()->DropAllInputs();
  return GoOut(checkedGameId, checkedGameMetroRoomName, CONST_metroPercentigePosition, [this] {
    const std::string game = GamesData::Start()->GetIdentifierFromGameId(checkedGameId);
    Find<SaveManager>()->SetMetroDestinationBundleId(game);
  });
}

// --- the room ---

void MetroHandler::ArriveOrStay() {
  auto* save = Find<SaveManager>();
  if (save->MetroDestinationBundleId() != Device::Get().app) return Stay();
  // Rest has to come first: it stops any countdown and enables the board, which would undo the two
  // lines after it.
  Rest();
  clickable->SetEnabled(false);
  SetTimer(kUntilArrival, false, true);
  save->SetMetroDestinationBundleId("");
}

void MetroHandler::ComeToRest() {
  // The callback given to GoOut saves the destination, and by that IsLeavingGame knows a save on
  // the way out. Then the guests keep their seats; at other saves Stay puts them on the platform.
  IsLeavingGame() ? Rest() : Stay();
  SetBoardOn(false);
}

void MetroHandler::ForgetDestination() { Find<SaveManager>()->SetMetroDestinationBundleId(""); }

// Nobody is left in a train that nobody sees.
void MetroHandler::Stay() {
  checkedGameId = 0;
  RemoveFromSocketAndMoveToCollider();
  Rest();
}

void MetroHandler::Rest() {
  _countdown.Stop();
  CancelInvokes();
  // Cleared before the doors close below, or DriveOff would take their closing for the end of a
  // stay and send the train away.
  goToApp = leaveStation = _isInStation = false;
  SetDoorAreaOpen(false);
  if (Doors()->IsOn()) Doors()->Revert();
  if (metroLeave) {
    metroLeave->Revert();
    metroLeave->Halt(false);
  }
  if (metroCome) {
    metroCome->Revert();
    metroCome->Halt(false);
    Transform* train = metroCome->transform;
    train->SetLocalPosition({metroDefaultXPosition, train->LocalPosition().y});
  }
  clickable->SetEnabled(true);
  // Rest can run before OnStart, when no station has been fetched yet.
  if (!metroStationStatic) return;
  metroStationStatic->SetTimerText("");
  metroStationStatic->metroCanvas->DisableCanvas();
}

// --- its parts ---

// People get in and out as long as it is open.
void MetroHandler::SetDoorAreaOpen(bool isOpen) {
  Switch(door->clickableCollider, isOpen);
  GetSockets();
  for (const Socket* seat : sockets) seat->Get<Collider2D>()->SetEnabled(isOpen);
}

bool MetroHandler::IsLeavingGame() const {
  return checkedGameId != 0 && Find<SaveManager>()->MetroDestinationBundleId() ==
                                   GamesData::Start()->GetIdentifierFromGameId(checkedGameId);
}

void MetroHandler::GetSockets() {
  sockets.clear();
  const Transform* seats = socketsParent->FirstChild();
  if (!seats) return;
  for (const Transform* child : seats->Children()) {
    if (auto* socket = child->object->Get<Socket>()) sockets.push_back(socket);
  }
}

void MetroHandler::RemoveFromSocketAndMoveToCollider() {
  GetSockets();
  for (Socket* socket : sockets) {
    for (SocketHandlerBase* handler : GuestsOf(*socket)) {
      // Guests leave their seat before the platform takes them. There each gets a random local x,
      // from 7 to 18 by default, and keeps its height.
      socket->TryToRemove(handler, true, false);
      if (placementCollider) placementCollider->HoldMe(handler->object, {});
      const float x = Random::Range(draggablePosAfterDiscard);
      handler->transform->SetLocalPosition({x, handler->transform->LocalPosition().y});
      if (auto* item = handler->Get<Draggable>()) item->BeginFall();
    }
  }
}
