#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/events/Interogation.h"
#include "framework/identity/KeyTag.h"
#include "framework/input/IBlocker.h"
#include "framework/input/IInput.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/serializer/RComponent.h"
#include "framework/shell/sound/SoundManager.h"

class AudioClip;
class Draggable;
class PlacementCollider;
class Rigidbody2D;
class RoomManager;
struct ZoneEventData;

// What all things have in common that a child can pick up: what designers set about them, and what they tell
// and ask others. What they do under a finger stands in Draggable.
class DraggableBase : public Component, public IInput, public IBlocker {
 public:
  FrameworkEvent pointerDown, pointerUp, pointerTap;

  Ref<Collider2D> draggableCollider;  // a trigger around the whole item, for fingers and zones
  Ref<Collider2D> supportCollider;    // a solid box at its base, for floors
  Ref<Rigidbody2D> draggableRigidbody2D;
  Ref<SortingGroup> sortingGroup;

  float xOffsetInHand = 0;  // lifts the item out from under the finger
  float yOffsetInHand = 0;
  SoundManager::DefaultDropSounds dropSound = {};
  float dropSoundPitch = 1;
  Ref<AudioClip> customDropSound;
  float respawnInterval = 30;   // seconds until it comes back after it was removed
  bool ignoreGravity = false;   // it stays where the finger leaves it
  float inputCoolDown = 0.05f;  // seconds after a tap in which further taps are silent
  bool destroyForever = false;
  bool destroyOnlyIfActive = false;
  float gravityScale = 2;
  bool kinematicWhenDown = true;  // once it lies, nothing pushes it
  bool resetScaleAndRotationOnDrag = true;
  float resetScaleAndRotationDuration = 0.1f;  // seconds
  Ref<KeyTag> keyTag;                          // what kind of thing it is

  // Where it belongs, taken from where it is first created.
  Vector3 initialLocalPosition;
  Quaternion initialRotation;
  std::vector<RComponent> alternateParentsIdentifiers;  // other places for it to come back to
  RComponent originalParent;
  std::string originalRoom;
  bool isRespawning = false;  // removed, and on its way back

  // --- what happens ---

  using ZoneEvent = Event<ZoneEventData*, DraggableEventData*>;
  ZoneEvent onZoneEnter, onZoneExit, onZoneStay, onZoneDrag, onZoneDrop;

  Event<DownInputData> onPointerDown;
  Event<UpInputData> onPointerUp;
  Event<HoldInputData> onPointerHold;
  Event<DragInputData> onPointerMoved;  // the first drag step after a press
  Event<DragInputData> onPointerDrag;   // every drag step
  Event<UpInputData> onPointerTap;

  Event<PlacementCollider*> OnPlacedOnGround;
  Event<DraggableBase*> OnDroppedInAir, OnBeginFall, OnEndFall;
  Event<const ContactReport&, DraggableBase*> OnFellDown;
  Event<Draggable*> onDestroyed, onBeforeRespawned, onRespawned;

  // --- what others have a say in ---

  Interogation<Vector2, int> shouldIgnoreBackground;  // world position and index of the finger
  Interogation<Vector2, int> shouldFollowPointer;
  Interogation<Vector2, int, bool> shouldTryToDoPlacement;  // and whether the finger was taken away from it
  Interogation<IBlocker*> shouldBlockInputBehind;
  Interogation<const std::vector<IBlocker*>&> canBeBlocked;
  Interogation<> shouldUpdateSortingOrderInHand;
  Question<int()> bonusOrderWhenHeld;  // lifts it above other things in hand
  // Finds what lies under the item in another way than by its whole collider.
  Question<const Blockers*(Vector2 worldPosition, LayerMask layers)> zoneCastOverride;

  RUNTIME bool muteNextDropsound = true;  // whatever stands in a room at first makes no noise
  RUNTIME bool skipNextTap = false;       // the next release ends a drag, however short that was

  // --- for others ---

  bool IsInHand() const { return _isInHand; }
  bool WasDragged() const { return _wasDragged; }  // since it was last pressed
  // World heights that decide where it rests and whether the camera moves.
  float GetLowestPoint() const;
  float GetHighestPoint() const;
  Component* Home();  // that it belongs into; nullptr while that is not loaded
  bool IsOriginallyFromThisRoom();
  bool IsOfKind(const KeyTag* kind) const { return keyTag && KeyTag::AreEqual(keyTag, kind); }

  void FillReferences();
  void SwapCollider(Collider2D* collider);  // the present drag collider is switched off
  void ShowSprites() { SetSpritesActive(true); }
  void HideSprites() { SetSpritesActive(false); }

  const Blockers& GetBlockersUnderMe(Vector2 worldPosition);
  ::RoomManager* RoomManager();  // nullptr where there are no rooms

  bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) override;
  SortingGroup* GetSortingGroup() override { return sortingGroup; }
  Collider2D* GetCollider() override { return draggableCollider; }
  bool CanBlock(IBlocker* toBlock) override { return shouldBlockInputBehind.AllTrue(toBlock); }
  bool CanBeBlockedBy(const std::vector<IBlocker*>& blockers) override {
    return canBeBlocked.AllTrue(blockers);
  }
  bool IsValidBlocker() override { return IsEnabled() && !_isHeldFast; }

 protected:
  void OnCreate() override;
  void OnStart() override;
  Component* FindParent(RComponent& parent);

  bool _isInHand = false;
  bool _isHeldFast = false;
  bool _wasDragged = false;

 private:
  LayerMask ZoneLayers();
  void SetSpritesActive(bool active);

  std::optional<LayerMask> _zoneLayers;
  Ref<::RoomManager> _roomManager;
};
