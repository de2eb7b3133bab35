#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionTransform.h"
#include "framework/input/IInput.h"

class Draggable;
class KeyTag;
class Nimbra15FishMovement;
class Socket;

// What all kinds of fishing rods have in common. It finds those in the room, also when somebody brings one
// along in her hand. A rod's ActionTransform lets its line down; then a fish comes to the hook sooner or
// later. The line comes up with it, or when whoever holds the rod moves.
class Angling : public Component {
 protected:
  void Begin(KeyTag* rodTag, Nimbra15FishMovement* pond);  // in OnStart

  virtual void ListRods(std::span<const Ref<Draggable>> rods) = 0;  // for saves
  virtual Socket* HookOf(const Draggable* rod) const = 0;
  virtual Socket* BaitPlaceOf(const Draggable* rod) const = 0;  // who puts something there may want to cast
  virtual bool MayCast(const Draggable* rod) const = 0;         // it is in a socket, and its line is up
  virtual void HasBitten(const Draggable* /*rod*/) {}
  virtual void LineMoves(const Draggable* /*rod*/, bool /*isDown*/) {}
  virtual std::vector<Draggable*> CarriersOf(const Draggable* rod);

  void PullAllUp();

 private:
  struct Rod {
    Ref<Draggable> draggable;
    RoutineHandle bite;
    std::vector<Ref<Draggable>> carriers;  // while the line is out
  };

  void WatchAllRods() { Start(GetFishingRods(true)); }
  void WatchNewRods() { Start(GetFishingRods(false)); }
  Routine GetFishingRods(bool roomLoad);
  void Watch(Draggable* rod);
  Rod* Find(const Draggable* rod);

  void TryToCast(const Draggable* rod);
  static void PullUp(const Draggable* rod);
  void AwaitFish(const Draggable* rod);
  void EndCast(const Draggable* rod);
  void PullUpWhatIsCarried(DragInputData inputData);
  static Routine AwaitBite(Component* host, Ref<Nimbra15FishMovement> pond, Ref<Socket> hook);

  Ref<KeyTag> _rodTag;
  Ref<Nimbra15FishMovement> _pond;
  std::vector<Rod> _rods;
};
