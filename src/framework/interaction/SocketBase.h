#pragma once

#include <span>
#include <string_view>

#include "engine/maths/Lists.h"
#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/events/Interogation.h"
#include "framework/interaction/IHoldSceneObject.h"
#include "framework/interaction/ReceiveData.h"

class Collider2D;
struct DraggableEventData;
class Rigidbody2D;
class Socket;
class SocketHandlerBase;
class SocketTag;
class Zone;
struct ZoneEventData;

// What a place for items is, what it tells others, and the items in it as a group. How items come and go
// stands in Socket.
class SocketBase : public Component, public IHoldSceneObject {
 public:
  // What an item has to fulfil for one of the colliders that it was dropped on. They add up.
  enum ReceivingRestrictions : int {
    ItemIsInside = 1,
    PivotIsInside = 2,
    DontUseThis = 4,
    FitsInside = 8,  // by its size
    FitsInsideOnX = 16,
    FitsInsideOnY = 32,
    BaseIsInside = 64,  // not below
    CenterIsInsideOnX = 128,
  };
  enum class RemoveItemOptions { First = 0, Last = 1, Random = 2 };

  FrameworkEvent draggableEnter, draggableExit, draggableDrag, draggableStay;
  FrameworkEvent draggableDrop;  // never happens: see handlerReceiving
  FrameworkEvent handlerReceiving, handlerReceived, handlerRemoved;
  FrameworkEvent showContent, hideContent;
  FrameworkEventTransform SendEnterExitTarget;  // with the item's transform
  FrameworkEventTransform SendReceiveRemoveTarget;
  FrameworkEventTransform SendSnapPreviewTarget;  // its preview has come to rest here

  Ref<Zone> zone;                                // whose drops it hears
  std::vector<Ref<Collider2D>> colliders;        // those of the zone's that count, if not all
  std::vector<Ref<SocketHandlerBase>> elements;  // the items in it, the oldest first
  int maxAcceptedItems = -1;                     // below 0 there is no limit
  bool discardOldestItem = false;                // when it is full, instead of refusing
  ReceivingRestrictions receivingRestrictions{};
  bool snapSocketHandlers = true;
  bool allowSnapPreview = true;
  std::vector<Ref<SocketTag>> tags;  // the kinds of place that it is
  ReceiveData receiveData;

  // --- what happens ---

  using SocketHandlerBaseDelegate = Event<Socket*, SocketHandlerBase*>;
  // Around every attempt, refused ones too.
  SocketHandlerBaseDelegate onBeforeRecevingTry, onAfterRecevingTry;
  using ReceivingDelegate = Event<Socket*, SocketHandlerBase*, ReceiveData*>;
  ReceivingDelegate onReceivingHandlerBase;         // accepted, and on its way
  SocketHandlerBaseDelegate onReceivedHandlerBase;  // in its place
  SocketHandlerBaseDelegate onRemovedHandlerBase;
  // The same, also for copies that only show where a thing would go: for who dresses or poses them.
  ReceivingDelegate onReceivingWithPreviews;
  SocketHandlerBaseDelegate onReceivedWithPreviews, onRemovedWithPreviews;

  // An item is held over it that it would take.
  using SocketHandlerFullEventDelegate =
      Event<Socket*, SocketHandlerBase*, ZoneEventData*, DraggableEventData*>;
  SocketHandlerFullEventDelegate onEnteringOverSocket, onStayingOverSocket, onDraggingOverSocket,
      onExitingFromSocket;

  Event<Socket*> OnEnabled, OnDisabled;
  Event<Socket*> onAwaited;  // an item that belongs here cannot come back: there is no room, or it is hidden

  // --- what others may refuse ---

  Interogation<SocketHandlerBase*, ZoneEventData*, DraggableEventData*> shouldReceiveSocketHandler;
  Interogation<SocketHandlerBase*> shouldRemoveSocketHandler;

  // --- what it is and has ---

  int Count() const { return ::Count(elements); }
  bool IsFull() const;
  bool IsOpen() const { return IsActiveAndEnabled() && !disableElements; }  // fingers reach what is in it
  SocketHandlerBase* ElementAt(int index) const;  // nullptr, with a warning, when there is none
  bool HasElement(const SocketHandlerBase* element) const;

  bool HasTag(const SocketTag* socketTag) const;
  bool HasTag(std::span<const Ref<SocketTag>> socketTags) const;  // one of them
  bool HasTag(std::string_view socketTagName, bool exactComparison) const;

  // --- its items as a group ---

  void DisableAllElements() { SetElementsSimulated(false); }  // they take no part in the physics
  void EnableAllElements() { SetElementsSimulated(true); }
  void ToggleElements() { SetElementsSimulated(disableElements); }
  void ActivateAllElements() { SetElementsActive(true, nullptr); }
  void DeactivateAllElements() { SetElementsActive(false, nullptr); }
  void DeactivateAllElements(const SocketHandlerBase* ignored) { SetElementsActive(false, ignored); }
  void ShowSprites() { SetSpritesActive(true); }  // all at or below the socket
  void HideSprites() { SetSpritesActive(false); }

  void UpdateSorting();             // the oldest is drawn first
  void UpdateSortingByYPosition();  // the lowest is drawn last

 protected:
  void OnEnable() override;
  void OnDisable() override;

  void SetSimulated(const SocketHandlerBase* element, bool simulated);

  STORED bool firstStart = true;  // until it has taken in what it was furnished with
  STORED bool disableElements = false;
  STORED std::vector<Ref<Rigidbody2D>> nonsimulatedElements;  // they wait until it is enabled again

 private:
  void SetElementsSimulated(bool simulated);
  void SetElementsActive(bool active, const SocketHandlerBase* ignored);
  void SetSpritesActive(bool active);
};
