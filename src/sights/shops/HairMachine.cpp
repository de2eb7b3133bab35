/*
 * Gives whoever sits under the hood the hair chosen in a row of heads. A guest's age picks the row
 * for babies or the one for everybody else, and hair that the row lacks is added to it as a new
 * head. The button starts the working animation, and its end swaps the hair for a copy of the
 * chosen style. _isWorking holds from the tap to that end and keeps the buttons off, even if
 * guests change meanwhile.
 */
#include "sights/shops/HairMachine.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "sights/shops/HairStyle.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterHair.h"
#include "town/light/FlatLightReceiver.h"

namespace {

constexpr float kHoodMoves = 0.5f;  // seconds

}  // namespace

void HairMachine::OnStart() {
  // Zero stands for not set: the height at which the hood hangs at the start is then where it
  // returns to.
  if (hairChanger && hairChangerYPos == 0) hairChangerYPos = hairChanger->Position().y;
  Switch(idleAnimator, true);
  okClickable->onPointerTap += {this, &HairMachine::BeginStyling};
  workingAnimator->OnAnimationEnd += {this, &HairMachine::EndStyling};
  BeforeSave({this, &HairMachine::Rest});
  sittingSocket->onReceivedHandlerBase += {this, &HairMachine::ReceiveGuest};
  sittingSocket->onRemovedHandlerBase += {this, &HairMachine::LoseGuest};
  LookWhoSits();
}

// --- the chair ---

// Whoever sat there may have been called to another room.
void HairMachine::LookWhoSits() {
  const auto* who = sittingSocket->object->GetBelow<CharacterController>();
  ServeFor(who);
  // Set at once, without a move, since the hood may still be down for a guest who is no longer
  // there.
  if (!who && hairChanger) SetYPosition(hairChanger, hairChangerYPos);
}

void HairMachine::ReceiveGuest(SocketHandlerBase* guest) {
  auto* who = guest->Get<CharacterController>();
  if (!who) return;
  // Has to come before the hair is looked at, because it decides which row a new style goes to.
  ServeFor(who);
  auto* hair = who->object->GetBelow<CharacterHair>();
  if (hair && IsNewHair(hair)) AddNewHairToList(hair);
  if (Socket* face = who->socketData.face) MoveHood(face->transform->Position().y + offsetFromFace);
}

void HairMachine::LoseGuest(SocketHandlerBase*) {
  // Work that has begun goes on, but its end finds nobody and changes no hair.
  ServeFor(nullptr);
  MoveHood(hairChangerYPos);
}

void HairMachine::ServeFor(const CharacterController* who) {
  logo->SetActive(!who);
  babyScrollableIsOn = who && who->Age() == CharacterAge::Baby;
  const auto show = [this](const Scrollable* row, bool isShown) {
    // Both rows stay where they are; the sorting order alone decides which one is in front.
    if (auto* order = row->Get<SortingGroup>())
      order->sortingOrder = isShown ? showingSortingOrder : defaultSortingOrder;
  };
  show(adultScrollable, who && !babyScrollableIsOn);
  show(babyScrollable, babyScrollableIsOn);
  // A guest who sits down while the machine still works gets the buttons when it ends.
  SetColliders(who && !_isWorking);
}

void HairMachine::SetColliders(bool enabled) {
  for (CircleCollider2D* button : colliders) button->SetEnabled(enabled);
}

void HairMachine::MoveHood(float height) {
  if (!hairChanger) return;
  // A guest may leave while the hood is still coming down, and two moves would pull it both ways.
  Tweens::Kill(hairChanger);
  Tweens::MoveY(hairChanger, height, kHoodMoves);
}

// --- its styles ---

// Compares the pictures that show without a hat.
bool HairMachine::IsNewHair(const CharacterHair* characterHair) {
  // Hair without such a picture does not count as new, as there is nothing to compare.
  return characterHair->normalSprite && std::ranges::none_of(Styles(), [&](const HairItem& known) {
           return known.characterHair && known.characterHair->normalSprite == characterHair->normalSprite;
         });
}

void HairMachine::AddNewHairToList(CharacterHair* characterHair) {
  Scrollable* row = babyScrollableIsOn ? babyScrollable : adultScrollable;
  const SceneObject* original = babyScrollableIsOn ? babyHead : adultHead;
  const SceneObject* head = Copy(original, row->transform);
  // The place on the guest's head is kept with the style, so that EndStyling can put a copy at the
  // same place on another head.
  const Vector2 place = characterHair->transform->LocalPosition().XY();
  SceneObject* copy = CopyHair(characterHair, place);
  // Added while the copy is not yet alive, so it wakes together with its light.
  copy->Add<FlatLightReceiver>();
  BringToLife(copy, head->transform);
  auto* hair = copy->Get<CharacterHair>();
  hair->SetSafeHair(false);
  // The row's current number is later used as an index into this list, so heads and styles must
  // stay in the same order.
  Styles().push_back({hair, place});
  // Comes last, when the new head is already below the row.
  row->Init();
}

// --- at work ---

void HairMachine::BeginStyling() {
  if (_isWorking) return;
  _isWorking = true;
  if (idleAnimator) idleAnimator->Pause();
  SetColliders(false);
  workingAnimator->Execute();
}

void HairMachine::EndStyling() {
  // An end of the animation that no tap has begun is ignored.
  if (!std::exchange(_isWorking, false)) return;
  Switch(idleAnimator, true);
  // Asked anew, because the guest may have left or changed since the tap.
  auto* who = sittingSocket->object->GetBelow<CharacterController>();
  SetColliders(who);
  auto* old = who ? who->object->GetBelow<CharacterHair>() : nullptr;
  const Scrollable* row = babyScrollableIsOn ? babyScrollable : adultScrollable;
  const HairItem* style = At(Styles(), row->current);
  // The machine is already free again here, so a missing guest, hair or style costs nothing but
  // the new look.
  if (!old || !style || !style->characterHair) return;
  SceneObject* made = CopyHair(style->characterHair, style->hairLocalPos);
  if (keepCharacterHairColor) {
    auto* hair = made->Get<CharacterHair>();
    // The style gives the shape and the guest's old hair the colours, so these must be copied
    // before the old hair is replaced.
    hair->color = old->color;
    hair->originalHairColor = old->originalHairColor;
  }
  ReplaceHair(who, old, made);
}

// Before a save it finishes at once what it has begun.
void HairMachine::Rest() {
  // When no work is under way, the animation is left alone.
  if (_isWorking) workingAnimator->ResetAnimation(true);
}
