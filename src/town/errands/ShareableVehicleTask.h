#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/identity/ShareableTag.h"
#include "framework/shell/ManagerRunner.h"
#include "town/errands/Driving.h"
#include "town/phone/ShareableVehicleTaskBase.h"

class CharacterController;
class MainCameraController;
class Socket;
class SocketHandlerBase;

// A vehicle that drives into the street, waits there while a child plays with it, and drives on: away, or
// into another game of the family, with all who sit in it. While it drives nobody gets in or out.
//
// Each place in it is a seat. A kind of vehicle names its doors, and adds what only it does.
class ShareableVehicleTask : public ShareableVehicleTaskBase {
 public:
  void Execute(int newGameId) override;
  void Revert() override;
  void Stop(bool playBrakesSound) override;
  void End() override;
  void MoveToInitialPosition() override;
  void StartLeaveTheSceneProcess() override;

  // Closes it and drives there. 0 is this game: then it just drives away.
  void GoToEndPosition(int newGameId);
  bool IsTaskForCurrentGame() const;

 protected:
  struct Parts {
    MAYBE std::vector<Ref<ActionBase>> doors;
    AudioClip* doorOpenSound = nullptr;
    AudioClip* doorCloseSound = nullptr;
  };
  virtual Parts GetParts() const = 0;
  virtual bool TakesPlayerAlong() const { return false; }  // into the other game

  // Along the street: where it comes from, stops, and drives to.
  virtual float InitialPosition() const;
  virtual float StopPosition() const;
  virtual float FinalPosition() const;

  virtual void TransitionFromStartToExecute();  // it comes
  virtual void PrepareExecute() {}              // closed, before it drives in
  virtual void ArriveInStreet();
  virtual void LeaveScene();
  virtual void LeaveStreet();
  virtual void ComeToRest();  // before a save
  enum class Who { Everybody, NoPerson };
  void DiscardSockets(Who who = Who::Everybody);  // they get out
  void SetOpen(bool isOpen);
  std::vector<Socket*> Seats() const;

  void OnStart() override;
  void OnDestroy() override;

  using Arrival = void (ShareableVehicleTask::*)();
  virtual void Drive(float gotoX, Ease ease, Arrival arrived);
  static bool IsInStreet();
  static MainCameraController& GameCamera();
  static void CloseCharacterMenu();  // at once

  // In this street, or that of the game that it drives to, it is started as soon as the child is there.
  void AddTaskToJson() const;

  // Seats somebody, wherever she is. nullptr when she is nowhere, or the seat is taken.
  CharacterController* Bring(const CharacterTag* tag, Socket* seat) const;
  // Until the next one, or until it has gone.
  void PlayLoop(AudioClip* sound, float volume = 1) {
    _loop.Play(sound, {.volume = volume, .target = transform});
  }

  RefCounter::Handle peace;  // as long as it moves, no present comes up
  TweenHandle taskTween;     // the drive
  TweenHandle cameraTween;   // down to the street, before that

 private:
  void DriveOut();
  void ShowLeaving(float gotoX) const;
  void ArriveBack();
  void DiscardBabies(SocketHandlerBase* item);

  float Width() const;
  std::string TaskName() const;
  std::string BundleId() const;  // of the game that it drives to

  Driving _driving;
  LoopedSound _loop;
};
