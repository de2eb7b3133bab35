#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/identity/GuidComponent.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/PlacementCollider.h"

class MetroStationStatic;
class Socket;

// The departures board, and the train that it calls. Who sits in the train when it leaves gets out at the
// station of another game.
class MetroHandler : public Component {
 public:
  static constexpr float CONST_metroPercentigePosition = 0.5f;  // of the view, where the train arrives

  bool goToApp = false;                            // this train leads to another game
  std::vector<Ref<Socket>> sockets;                // the seats
  MAYBE Ref<PlacementCollider> placementCollider;  // the platform
  MAYBE Ref<ActionTransform> metroCome;            // on the train
  MAYBE Ref<ActionTransformCurves> metroLeave;
  Ref<Clickable> door;  // with an ActionTransform that opens it
  GuidReference metroStationStaticGuid;
  Ref<Clickable> clickable;  // the board
  Ref<ActionAudioControl> announcementSound;
  float metroDefaultXPosition = 48.68f;     // local, of the train when nobody sees it
  Vector2 draggablePosAfterDiscard{7, 18};  // from where to where people get out, on the platform
  Ref<Transform> socketsParent;             // the seats are below its first child
  Ref<Clickable> ticketMachineClickable;

  // A second for each number: one by one, or in steps of five. Then the train comes in, or closes its doors.
  void SetTimer(int remainingTime, bool decrementOne, bool goToStation);
  void GoToStation() { Switch(metroCome, true); }
  void LeaveTheStation() { Switch(metroLeave, true); }
  void PlayAnnouncementSound() { announcementSound->Execute(); }

 private:
  void OnCreate() override;
  void OnStart() override;

  void SetBoardOn(bool isOn);
  void OpenMap();
  void Announce(int gameId, const std::string& metroRoomName);
  void CloseMap();
  Routine StartTimer();
  void WaitInStation();
  void OpenDoorArea() { SetDoorAreaOpen(true); }
  void CloseDoorArea();
  void DriveOff();
  void GoOnElsewhere();
  bool GoToApplication();

  void ArriveOrStay();
  void ComeToRest();
  void ForgetDestination();
  void Stay();
  void Rest();

  ActionTransform* Doors() const { return door->Get<ActionTransform>(); }
  void SetDoorAreaOpen(bool isOpen);
  bool IsLeavingGame() const;
  void GetSockets();
  void RemoveFromSocketAndMoveToCollider();

  Ref<MetroStationStatic> metroStationStatic;
  RoutineHandle _countdown;
  int remainingTime = 0;
  bool decrementOne = false, goToStation = false;
  bool leaveStation = false;  // somebody has tapped the door
  bool _isInStation = false;
  int checkedGameId = 0;  // 0: nobody has chosen
  std::string checkedGameMetroRoomName;

 public:
  // Kept for files.
  KEPT_BEFORE(metroDefaultXPosition) float goToStationTime = 5, leaveStationTimer = 30;
};
