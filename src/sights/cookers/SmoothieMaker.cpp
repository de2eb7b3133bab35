/*
 * Runs a blender by taps and by the cup in its socket. PutInOrder derives the button, the red
 * light and what can be done with the cup from isOn and from whether a cup is there, so it follows
 * each arrival, loss, start and end. Start turns isOn on, sets colour, filling and sound going and
 * uses up the fruits; FinishBlending ends the work after kBlending seconds.
 */
#include "sights/cookers/SmoothieMaker.h"

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/kitchen/LiquidItem.h"
#include "town/light/FlatLightReceiver.h"
#include "town/light/FlatLightStatic.h"
#include "town/things/UseUp.h"

void SmoothieMaker::OnStart() {
  clickable->onPointerTap += {this, &SmoothieMaker::Start};
  socket->onReceivedHandlerBase += {this, &SmoothieMaker::PutInOrder};
  socket->onRemovedHandlerBase += {this, &SmoothieMaker::LoseCup};
  GoOn();
}

// If the child left while it worked, the fruits are used up and the cup fills by itself: only the end is
// missing.
void SmoothieMaker::GoOn() { isOn ? FinishBlending() : PutInOrder(); }

void SmoothieMaker::PutInOrder() {
  Draggable* cup = Cup();
  Switch(clickable->clickableCollider, cup);
  redButton->SetActive(isOn);
  if (cup) PrepareCup(cup, true);
}

// A cup that is here is held fast while it blends and takes fruits only while it does not. With
// isHere false it is let go, its fruit socket is closed and its flag is cleared, whatever isOn
// says.
void SmoothieMaker::PrepareCup(Draggable* cup, bool isHere) {
  cup->HoldFast(isHere && isOn);
  if (auto* fruits = cup->object->GetBelow<Socket>()) Switch(fruits->zone, isHere && !isOn);
  if (auto* flag = cup->Get<DataHolderBool>()) flag->SetValue(isHere, 0, true);
  auto* animator = cup->object->GetBelow<ActionSpriteAnimator>();
  auto* whirl = animator && animator->target ? animator->target->Get<SpriteRenderer>() : nullptr;
  if (whirl) whirl->SetEnabled(isOn);
}

void SmoothieMaker::LoseCup(SocketHandlerBase* cup) {
  // PutInOrder works on the cup that stands in the socket, so the one that leaves is dealt with
  // here.
  if (auto* draggable = cup->Get<Draggable>()) PrepareCup(draggable, false);
  PutInOrder();
}

Draggable* SmoothieMaker::Cup() const {
  const std::vector<SocketHandlerBase*> cups = GuestsOf(*socket);
  return cups.empty() ? nullptr : cups.front()->Get<Draggable>();
}

// --- blending ---

void SmoothieMaker::Start() {
  Draggable* cup = Cup();
  auto* liquid = cup ? cup->Get<LiquidItem>() : nullptr;
  // Turned down are a tap while it works, a cup without a LiquidItem, and one that is full, which
  // is an amount of 1 or more.
  if (isOn || !liquid || liquid->Amount() >= 1) return;
  const std::vector<DataHolderColor*> fruits = cup->object->AllBelow<DataHolderColor>();
  if (fruits.empty()) return;

  isOn = true;
  // With isOn set just before, this holds the cup, closes its fruit socket and shows the whirl.
  PutInOrder();
  SoundManager::Play(buttonClick);
  _whirring.Play(blenderLoop, this);
  if (auto* lid = cup->Get<ActionTransform>()) lid->Revert();
  auto* animator = cup->object->GetBelow<ActionSpriteAnimator>();
  auto* whirl = animator && animator->target ? animator->target->Get<SpriteRenderer>() : nullptr;
  // BlendColor looks for the fruits below the cup itself, so it has to run before they are used up
  // at the end.
  const Color color = BlendColor(cup, whirl);
  if (whirl) FlatLightStatic::FlatLightSpriteRendererSetColor(whirl, color);
  if (animator) animator->Execute();
  liquid->ChangeColor(color);
  liquid->StartAutoFill();
  for (DataHolderColor* fruit : fruits) UseUp(fruit->Get<Draggable>(), this, false);
  Invoke(&SmoothieMaker::FinishBlending, kBlending);
}

void SmoothieMaker::FinishBlending() {
  isOn = false;
  _whirring.Stop();
  SoundManager::Play(blenderStop);
  // The cup is looked up again, because GoOn gets here without Start and there may be none.
  Draggable* cup = Cup();
  if (auto* animator = cup ? cup->object->GetBelow<ActionSpriteAnimator>() : nullptr) {
    animator->Pause();
    animator->ResetAnimation(true);
  }
  PutInOrder();
}

// A whirl that has a colour of its own gives it to the drink.
Color SmoothieMaker::BlendColor(Draggable* cup, SpriteRenderer* whirl) const {
  // Without a FlatLightReceiver the drink is white, whatever fruits are in the cup.
  auto* light = cup->Get<FlatLightReceiver>();
  if (!light) return Color::kWhite;
  std::vector<Color> colors;
  // White counts as no colour of its own. It is left out, so it does not thin the mix, and the
  // fruits alone decide.
  if (light->IsControllingRenderer(whirl) && light->GetOriginalColor(whirl) != Color::kWhite) {
    colors.push_back(light->GetOriginalColor(whirl));
  }
  for (DataHolderColor* fruit : cup->object->AllBelow<DataHolderColor>()) colors.push_back(fruit->GetValue());
  return Mixed(colors);
}
