#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Clickable.h"
#include "town/components/Scrollable.h"

class CharacterController;
class CharacterHair;
class CircleCollider2D;
class Socket;
class SocketHandlerBase;

// A hood that gives people new hair. It knows every style that has sat below it: those of babies in one row,
// all others in another one.
class HairMachine : public Component {
 public:
  struct HairItem {
    Ref<CharacterHair> characterHair;  // on a head in the row
    Vector2 hairLocalPos;              // on the head that it came from
  };

  MAYBE Ref<Transform> hairChanger;  // the hood
  float offsetFromFace = 0.25f;      // how high it hangs above a face
  Ref<Socket> sittingSocket;
  Ref<Clickable> okClickable;
  Ref<Scrollable> adultScrollable, babyScrollable;  // the rows
  MAYBE Ref<ActionBaseAnimator> idleAnimator;
  Ref<ActionBaseAnimator> workingAnimator;
  Ref<SceneObject> adultHead, babyHead;  // templates of those in the rows
  Ref<SceneObject> logo;                 // while nobody sits there
  std::vector<HairItem> hairs, babyHairs;
  std::vector<Ref<CircleCollider2D>> colliders;  // of its buttons
  bool babyScrollableIsOn = false;
  int defaultSortingOrder = -7, showingSortingOrder = -2;  // of a row behind its screen, and in front
  bool keepCharacterHairColor = false;
  float hairChangerYPos = 0;  // of the hood while nobody sits there, in the world

 private:
  void OnStart() override;
  void LookWhoSits();
  void ReceiveGuest(SocketHandlerBase* guest);
  void LoseGuest(SocketHandlerBase*);
  void ServeFor(const CharacterController* who);
  void MoveHood(float height);

  std::vector<HairItem>& Styles() { return babyScrollableIsOn ? babyHairs : hairs; }
  bool IsNewHair(const CharacterHair* characterHair);
  void AddNewHairToList(CharacterHair* characterHair);

  void BeginStyling();
  void EndStyling();
  void Rest();
  void SetColliders(bool enabled);

  bool _isWorking = false;

 public:
  // Kept for files.
  KEPT_BEFORE(hairChangerYPos) MAYBE Ref<Transform> cloneParent;
};
