#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "tests/games/RandomGame.h"

// What a child does on purpose. Each of these ends when it has let go, unless it says otherwise, and looks
// where things are by then: whatever it asks for may be gone.
class Hands {
 public:
  explicit Hands(RandomGame& child) : _child(child) {}

  void Wait(float seconds);
  void Look(Vector2 place);

  // Keeps hold of it. False when no finger would meet it.
  bool Take(const Ref<Draggable>& thing);
  void DropAt(Vector2 place);     // what Take has taken
  void HoverOver(Vector2 place);  // with it, and drops it beside that
  // Answers whether it has come there, or been used up.
  bool Put(const Ref<Draggable>& thing, const Ref<Socket>& place);
  void PullOut(const Ref<Draggable>& thing);  // whatever holds it
  void Tap(const Ref<Clickable>& button);
  void TapBoth(const Ref<Clickable>& button, const Ref<Clickable>& other);
  void TakeOff(const Ref<Draggable>& garment);  // by the menu of whoever wears it

  // Into the strip of people.
  void PutIntoStrip(const Ref<Draggable>& person);
  bool CallFromStrip(const std::string& person, int category);  // who may be in another room

  bool LeaveByADoor();  // with all that it holds
  bool CarryOut(const Ref<Draggable>& thing);
  void Quit();  // and begin again

  std::vector<std::string> faults;  // that the child notices meanwhile

 private:
  void FeelHeld(Vector2 place);
  bool GoThrough(const Ref<Clickable>& door);
  void Press(const Ref<Clickable>& button, int finger);
  void TapControl(const SceneObject* control);
  void OpenStrip(int category);

  RandomGame& _child;
};

// While the game goes on, some of them may go.
template <class T>
std::vector<Ref<T>> Kept(const std::vector<T*>& all) {
  return {all.begin(), all.end()};
}

// Where a finger meets it, as near to its middle as can be.
std::optional<Vector2> GripOf(Draggable* thing);
Vector2 MiddleOf(const Socket* place);
bool FitsInto(const Socket* place, Draggable* thing);  // from elsewhere
