#pragma once

#include "framework/identity/KeyTag.h"
#include "framework/interaction/DraggableSocketHandler.h"

class AudioClip;
class Draggable;

// Lets things of a kind stand on each other: dropped on one that has a Zone, a thing becomes the new top of
// its pile. Each stands below the picture of the one under it, so a pile moves, shakes and is saved as one.
class DraggableStackableBase : public Component {
 public:
  ~DraggableStackableBase() override = 0;

  MAYBE Ref<::KeyTag> KeyTag;  // only equal kinds stack
  bool canStack = true;
  bool canStackOnTopOfThis = true;
  int stackLimit = -1;  // the highest pile that it may complete; 0 never stacks, -1 has no limit
  Ref<AudioClip> stackingSound;
  float stackHeightOffset = 0.3f;  // above the place of the one under it
  bool addTint = false;            // shows where it would go, and takes part in that itself
  Color stackTopColor = Color::kGreen;
  MAYBE Ref<SceneObject> stack;                                // holds what stands on it, once something did
  MAYBE std::vector<Ref<DraggableStackableBase>> editorStack;  // a pile to begin with, from the bottom
  bool firstStart = true;                                      // that one is still to be built
  FrameworkEventTransform ChildReceived, ChildRemoved;
  FrameworkEvent ReceivedInStack, RemovedFromStack;

  Event<DraggableStackableBase*> OnChildReceived, OnChildRemoved;
  Event<> OnReceivedInStack, OnRemovedFromStack;

  void SetCanStack(bool can) { canStack = can; }
  void SetCanStackOnTopOfThis(bool can) { canStackOnTopOfThis = can; }
  void SetStackLimit(int limit) { stackLimit = limit; }
  void ToggleChildrenSockets(bool enable);

  bool IsInStack() const { return _inStack; }  // the lowest one too
  DraggableStackableBase* StackableParent() const { return _stackableParent; }
  DraggableStackableBase* GetItemInStack() const;  // that stands on it, or nullptr
  bool HasItemInStack() const { return GetItemInStack(); }
  std::vector<DraggableStackableBase*> ItemsInStackFromTop() const;  // itself, and all under it

  bool ShouldGoIntoStack(const DraggableStackableBase* top) const;
  void AddToStack(DraggableStackableBase* below);

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override { LeaveStack(); }
  void BuildEditorStack();

  void EnterZone(ZoneEventData* zone);
  void ExitZone(ZoneEventData* zone);
  void Drop(ZoneEventData* zone);
  void LetGo() { _wasJustStacked = false; }
  bool MayGoIntoSockets() { return !_wasJustStacked; }
  void DragOff();
  void ObeyGravity();
  void LeaveStack();
  void Removed();
  void Respawned();

  void Free();
  bool HasDraggablesInSockets() const;
  void Tint(const Color& color);
  void ResetTint();

  STORED Ref<DraggableStackableBase> _stackableParent;
  STORED bool _inStack = false;

  Ref<Draggable> _draggable;
  Ref<DraggableSocketHandler> _handler;
  bool _wasJustStacked = false;  // other places under it get nothing of this drop
  std::vector<Ref<DraggableStackableBase>> _tinted;
  std::optional<Color> _colorBefore;  // it is tinted itself
};

// What content and saves name.
class DraggableStackable : public DraggableStackableBase {};
