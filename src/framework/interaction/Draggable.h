#pragma once

#include <array>

#include "engine/tween/Tween.h"
#include "framework/interaction/DraggableBase.h"
#include "framework/interaction/DraggableCameraMovementModule.h"
#include "framework/interaction/DraggableFallCollidersModule.h"
#include "framework/interaction/DraggableLockToCursorModule.h"
#include "framework/interaction/DraggablePlacementFallModule.h"
#include "framework/interaction/DraggableZonesModule.h"

class IHoldSceneObject;
class Room;
class Zone;

// Something that a child can pick up and carry: clothes, food, toys, characters. Let go, it stays where
// something holds it, or falls.
class Draggable : public DraggableBase {
 public:
  void CheckContent() const;

  void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex) override;
  void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex) override;
  void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded) override;

  // Takes it out of where it lies, as if the finger that touches it had moved.
  void PickUp();

  // No finger takes it, nor does one go on that is there already: a machine works on it. It is free again
  // when it leaves its socket, however that comes, and no save knows that it was held.
  void HoldFast(bool isHeld);

  // --- falling ---

  void BeginFall() { BeginFall(std::span<Collider2D* const>()); }
  void BeginFall(std::span<Collider2D* const> collidersToIgnore);
  void EndFall();
  bool IsFalling() const { return _isFalling; }
  // Until its fall ends, or begins anew, nothing on that way is solid for it.
  void PassThrough(Vector2 way) { _fallColliders.PassThrough(way); }
  // Nothing moves it any more.
  void Rest();
  // All in that layer that it has to fall through to land on the last one above the bottom of a zone.
  std::vector<Collider2D*> GetCollidersToIgnore(const Zone* zone, float distance, std::string_view layerName);
  // Of the item itself when there is no clip. A negative volume is that of its fall.
  void PlayDropSound(Transform* droppedOn, float volume = -1, AudioClip* clip = nullptr, bool force = false);
  void PlayTouchSound() { PlaySound(nullptr, kTouchVolume); }  // the same, softly

  // --- removal ---

  // Unless it is for good, the item comes back to where it belongs after a while, or as soon as there is
  // room.
  void DestroyMe(bool forever, bool scaleDown, bool deactivate);
  // At once, or, for one that was on its way back when the room was saved, after its time.
  void TryToRespawn(bool force);

  // --- into its place below its parent. Each ends the one before of its kind. ---

  Tween* TransformOffset(Vector2 offset, float duration);
  Tween* TransformRotate(float angle, float duration);
  Tween* TransformScale(Vector2 scale, float duration);
  void CancelReceivingTransforms();

  // --- colliders ---

  void CalculateColliders(bool draggable, bool support);  // fits them to the sprites
  void RefreshColliders();                                // their contacts begin anew

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDisable() override;
  void OnDestroy() override;
  void OnContactBegin(const ContactReport& contact) override;
  void OnContactEnd(const ContactReport& contact) override;

  static constexpr float kTouchVolume = 0.8f;

  void PointerDrag(Vector2 worldPosition, int pointerIndex, Vector2 delta);
  void LiftUp();
  void PutDown(Vector2 worldPosition, bool discarded);
  void Tap(Vector2 worldPosition, int pointerIndex);
  void PlaySound(AudioClip* clip, float volume);

  void PrepareForSave(Room* room);
  void SendGuestsHome();
  bool LeaveForAWhile(bool scaleDown, bool deactivate);
  void StopRespawnProcess();
  void Respawn();
  bool IsHeldBy(Component* place) const;
  bool RespawnIn(IHoldSceneObject* holder);
  void ListenToSockets(bool listen);
  void BecomeWhole();  // before its place hears of it
  void ComeBack();
  void ArriveAtLast();
  void Arrive();

  Vector2 _lastPointerPosition;  // at the press, then at each drag step
  Vector2 _smoothedDelta;        // what the finger moves in a thirtieth of a second
  double _tapsSilentUntil = 0;
  float _startFallPosition = 0;
  bool _isFalling = false;
  bool _wasCaught = false;  // it fell when it was pressed
  // By number. It follows the first; the others only help to hold it.
  std::vector<int> _fingers;
  bool _changesHands = false;

  DraggableZonesModule _zones{this};
  DraggableLockToCursorModule _lockToCursor{this};
  DraggableCameraMovementModule _cameraMovement{this};
  DraggablePlacementFallModule _placementFall{this};
  DraggableFallCollidersModule _fallColliders{this};

  TweenHandle _offsetTween, _rotateTween, _scaleTween;
  std::array<TweenHandle, 2> _resetTweens;  // it was picked up turned or scaled
};

// The finger that holds an object holds the item from now on, at that place. Without such a finger the item
// is only placed there, and the answer is false.
bool PutIntoHand(const Component* from, Draggable* item, const Vector3& place);
