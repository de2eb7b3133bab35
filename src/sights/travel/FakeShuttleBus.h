#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/identity/GuidComponent.h"
#include "town/errands/Driving.h"

class Draggable;
class Socket;

// Brings whoever comes through a door: they sit in the bus, and things lie in its boot. It drives away when
// the last of them has got out.
class FakeShuttleBus : public Component {
 public:
  GuidReference roomSpawnPointGuid;  // of that door
  std::vector<Ref<Socket>> characterSockets;
  std::vector<Ref<Socket>> normalSockets;  // the boot
  Vector2 destinationPosition;             // where it stops in the world
  bool leaveRoomToTheLeft = false;
  float travelDuration = 3;                       // seconds, in or out
  MAYBE Ref<ActionBase> doorAction, trunkAction;  // on: open
  Ref<Transform> frontWheel, rearWheel;
  Ref<AudioClip> engineSound, breakingSound, hornSound;
  bool alreadyComing = false;
  bool readyToLeave = false;  // the boot is empty
  bool isEmpty = false;       // so are the seats

 private:
  void OnCreate() override;
  void OnStart() override;
  void TakeAboard(Draggable* item);
  void BringInsideRoom();
  void Unload();
  void ThrowOut();
  void ThrowDraggablesOutFromTrunk();
  void LookWhoIsLeft();
  void TryToLeave();
  void WaitOutside();

  bool IsTheBusEmpty() const;
  void EmptyBoot();
  void EnableSockets(bool areEnabled);
  void OpenDoors(bool areOpen);
  void Play(AudioClip* sound, float delay = 0);
  void StartWheelRotation(bool isGoingLeft);
  float FarAway() const;

  TweenHandle _drive;
  Driving _driving;
};
