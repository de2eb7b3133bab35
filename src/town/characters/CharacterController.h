#pragma once

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/rooms/Shareable.h"
#include "framework/shell/sound/RandomIntervalAudioModule.h"
#include "town/characters/CharacterBase.h"
#include "town/components/Limbs.h"

class CharacterFace;
class ContextMenu;
struct DraggableEventData;
class InputManager;
class Socket;

// Somebody who lives in the town. She sits, sleeps or lies as the place asks where a child puts her, reaches
// for what is held near her hands, carries babies, and has a round menu with her feelings.
class CharacterController final : public CharacterBase, public IShareableCategoryProvider {
 public:
  static constexpr float kHandsReachDistance = 1;  // world units

  // All that are no farther from that place, in world units.
  static std::vector<CharacterController*> Near(const Vector3& place, float distance);

  Event<CharacterController*> OnRemovedByDragFromMenu, OnAddedByDragToMenu;  // the character menu
  Event<CharacterController*> OnInitialized;

  MAYBE Ref<SpriteRenderer> underwearTorso, underwearPelvis, underwearLegRight, underwearLegLeft;
  Ref<Sprite> underwearLegStanding, underwearLegSitting;
  Ref<Sprite> underwearTorsoSprite, underwearPelvisSprite;
  bool showInMenu = true;

  bool IsInitialized() const { return _isInitialized; }  // has her looks
  bool IsSleeping() const { return state == CharacterState::Sleeping; }
  bool IsInSocket() const { return _socketHandler && _socketHandler->InSocket(); }
  CharacterFace* Face() const { return _face; }
  int GetShareableCategory() const override { return characterData ? characterData->GetMenuCategory() : 0; }

  void ChangeBodyState(CharacterState newState) override;

  // --- for those who take her somewhere, or give her something ---

  void AddedToMenu() { OnAddedByDragToMenu(this); }
  void RemovedFromMenu();
  void SetHandsToDefault();  // as what they hold asks for
  void DiscardElementsFromHands(bool discardLeft, bool discardRight);
  void DisableHandSockets(bool disableLeft, bool disableRight);
  void EnableHandSockets(bool enableLeft, bool enableRight);
  void EnableHandSockets() { EnableHandSockets(true, true); }
  void EnableMouthSocket(bool forced);  // otherwise only if it is empty
  void DisableMouthSocket();

  void FreezeLimbs();
  void UnfreezeLimbs();
  void SetLimbsToDefault();  // those of a baby in her arms too
  void LimbsSetActive(bool active, bool setToDefault);

  void SetMenuActive(bool active);
  void EnableEmotionsMenu() { SetMenuActive(true); }
  void DisableEmotionsMenu() { SetMenuActive(false); }

 protected:
  std::vector<Socket*> SocketsDrawnWithBody() const override;
  void Socket_OutfitChange() override;  // underwear, and the buttons to undress

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

  void TakePlace(Socket* socket);
  void StandUp(Socket* socket);
  bool IsInSomebodysArms(const Socket* socket) const;
  std::vector<Socket*> Hands(bool left, bool right) const;
  Vector2 OverrideSnappingOffsetForSleeping(Socket* socket, Vector2 offset) const;
  void ShowBody(bool isShown);

  bool ShouldTakePlace(Socket* socket, ZoneEventData*, DraggableEventData*) const;
  void MoveRightArm();
  void MoveLeftArm();
  bool ShouldHandReceive(SocketHandlerBase* item) const;

  void ReachFor(Limbs::Module& arm, const Socket* hand, float side) const;

  bool IsMenuAway() const;  // it has flown out, and stays there while she moves
  void FoldMenu();
  void MenuOpened();
  void ReparentEmotionsMenu();
  void RestBeforeSave();

  Ref<Limbs> _limbs;  // among others an arm on each side
  Ref<CharacterFace> _face;
  Ref<ContextMenu> _menu;
  Ref<DraggableSocketHandler> _socketHandler;
  Ref<InputManager> _input;
  RandomIntervalAudioModule _snoring, _farting;
  bool _isInitialized = false;
};
