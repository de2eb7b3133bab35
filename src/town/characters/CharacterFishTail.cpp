/*
 * Gives a character a tail and lets her float up and down with it while she stands.
 * EquipAndSetup() listens to her dragging, landing and body state, and changes the gravity and
 * drag of her rigidbody; LetGo() takes all of that back and has to run before the tail goes. In
 * between, the events decide whether she hovers, and OnUpdate() moves Body() and swings the fins
 * accordingly.
 */
#include "town/characters/CharacterFishTail.h"

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "town/characters/BabyOutfit.h"
#include "town/contextmenus/ContextMenu.h"

namespace {

constexpr float kWaterDrag = 2;
constexpr float kFollow = 0.1f;     // of the way to where she floats, in a thirtieth of a second
constexpr float kAboveBody = 0.1f;  // world units; babies wear it in their middle
constexpr int kTrousersButton = 9;  // the button for trousers, which no mermaid has
constexpr float kTau = 2 * kPi;

}  // namespace

void CharacterFishTail::OnCreate() {
  object->VisitBelow<Transform>([](Transform* part) { return part->object->hideFlags |= kNeverSaved, false; },
                                Inactive::Include);
}

// --- on and off ---

void CharacterFishTail::EquipAndSetup(CharacterController* wearer, float underwaterGravity) {
  // Frees an earlier wearer first. If the same one were equipped twice without this, the
  // underwater gravity would be stored as the gravity to go back to, and her own would be lost.
  LetGo();
  _wearer = wearer;
  auto* draggable = wearer->Get<Draggable>();
  draggable->onPointerDrag += {this, &CharacterFishTail::PointerDrag};
  draggable->onPointerUp += {this, &CharacterFishTail::PointerUp};
  draggable->OnPlacedOnGround += {this, &CharacterFishTail::Landed};
  draggable->OnFellDown += {this, &CharacterFishTail::Landed};
  wearer->onBodyStateChanged += {this, &CharacterFishTail::BodyStateChange};

  Rigidbody2D* body = draggable->draggableRigidbody2D;
  _gravityBefore = std::exchange(body->gravityScale, underwaterGravity);
  _dragBefore = std::exchange(body->linearDrag, kWaterDrag);

  const bool isBaby = wearer->Age() == CharacterAge::Baby;
  if (isBaby) ListenToOutfits(true, wearer);
  Body()->SetLocalPosition({});
  transform->SetLocalPosition({0, isBaby ? 0 : kAboveBody, 0});
  transform->SetLocalRotation(Quaternion::kIdentity);
  if (wearer->Torso()) transform->SetLocalScale(wearer->Torso()->transform->Parent()->LocalScale());

  _menu = wearer->object->GetBelow<ContextMenu>(Inactive::Include);
  // The button is reached by its index, so a menu needs at least ten modules to have one at 9.
  if (_menu && _menu->modules.size() > kTrousersButton) {
    _menu->ChangeButtonDisableTint(kTrousersButton, Color::kClear);
    _menu->ChangeButtonState(kTrousersButton, false, false);
  }
  // The event tells only of later changes, so the state she is already in has to be applied by
  // hand.
  BodyStateChange();
}

void CharacterFishTail::UnequipAndDestroy() {
  // She outlives the tail, and her events must not keep calling it once it is destroyed.
  LetGo();
  Destroy(object);
}

void CharacterFishTail::LetGo() {
  // Clearing the field at once makes a second call do nothing and stops OnUpdate().
  CharacterController* wearer = std::exchange(_wearer, nullptr);
  if (!wearer) return;
  if (Body()) Body()->SetLocalPosition({});
  if (wearer->Age() == CharacterAge::Baby) ListenToOutfits(false, wearer);
  wearer->onBodyStateChanged -= {this, &CharacterFishTail::BodyStateChange};
  if (auto* draggable = wearer->Get<Draggable>()) {
    draggable->onPointerDrag -= {this, &CharacterFishTail::PointerDrag};
    draggable->onPointerUp -= {this, &CharacterFishTail::PointerUp};
    draggable->OnPlacedOnGround -= {this, &CharacterFishTail::Landed};
    draggable->OnFellDown -= {this, &CharacterFishTail::Landed};
    draggable->draggableRigidbody2D->gravityScale = _gravityBefore;
    draggable->draggableRigidbody2D->linearDrag = _dragBefore;
  }
  if (_menu && _menu->modules.size() > kTrousersButton) {
    _menu->ChangeButtonDisableTint(kTrousersButton);
    _menu->ChangeButtonState(kTrousersButton, true, true);
  }
}

// --- what a baby wears shows no trousers above it ---

void CharacterFishTail::ListenToOutfits(bool listen, const CharacterController* wearer) {
  // What the baby already wears raises no event, so it is switched here. The listeners below take
  // care of clothes that come and go later.
  if (auto* worn = wearer->object->GetBelow<BabyOutfit>()) worn->SetDisableBabyPantsArea(listen);
  Socket* clothes = wearer->socketData.outfit;
  if (!clothes) return;
  clothes->onReceivingWithPreviews.Listen(listen, {this, &CharacterFishTail::OutfitReceiving});
  clothes->onRemovedWithPreviews.Listen(listen, {this, &CharacterFishTail::OutfitRemoved});
}

void CharacterFishTail::OutfitReceiving(SocketHandlerBase* item) {
  if (auto* outfit = item->Get<BabyOutfit>()) outfit->SetDisableBabyPantsArea(true);
}

void CharacterFishTail::OutfitRemoved(SocketHandlerBase* item) {
  // The outfit gets its trousers back as it leaves, since it may next be worn without a tail.
  if (auto* outfit = item->Get<BabyOutfit>()) outfit->SetDisableBabyPantsArea(false);
}

// --- as she moves ---

void CharacterFishTail::BodyStateChange() {
  const CharacterState state = _wearer->state;
  const bool isBent = state == CharacterState::Sitting;
  object->SetActive(state != CharacterState::Sleeping);
  if (mainRenderer) mainRenderer->sprite = isBent ? mainSpriteOne : mainSpriteZero;
  for (const SpriteLayer& fin : layers) {
    if (fin.renderer) fin.renderer->transform->SetLocalPosition(isBent ? fin.offsetOne : fin.offsetZero);
  }
  _isHovering = state == CharacterState::Standing;
  // Sets the height to zero at once, where OnUpdate() would let her sink to it slowly.
  if (isBent || state == CharacterState::Sleeping) Body()->SetLocalPosition({});
}

void CharacterFishTail::PointerDrag() {
  // Hovering stays off after the drag until she has landed, and then returns only if she stands.
  // While _isDragged is set, OnUpdate() leaves both her height and the fins as they are.
  _isHovering = false;
  _isDragged = true;
}

void CharacterFishTail::Landed() { _isHovering = _wearer && _wearer->state == CharacterState::Standing; }

void CharacterFishTail::OnUpdate() {
  if (!_wearer || _isDragged) return;
  // The remainder keeps the angle within one turn, so Wave() gets a cycle from 0 up to 1. At 10
  // seconds and a speed of 2, 20 leaves about 1.15, which is a cycle of 0.18.
  const auto time = float(std::fmod(Time::Now() * hoverSpeed, kTau));
  // 2 - cos runs from 1 to 3, so with a hoverHeight of 0.1 she floats between 0.1 and 0.3 and does
  // not dip below her resting height.
  float height = _isHovering ? (2 - std::cos(time)) * hoverHeight : 0;
  if (_wearer->state == CharacterState::Standing) height += baseOffset;
  // Going only part of the way hides the jump in the wanted height when hovering starts or stops.
  Body()->SetLocalPosition(Lerp(Body()->LocalPosition(), Vector3{0, height, 0}, Time::PartOfWay(kFollow)));
  Wave(time / kTau);
}

void CharacterFishTail::Wave(float cycle) const {
  const bool isBent = _wearer->state == CharacterState::Sitting;
  for (const SpriteLayer& fin : layers) {
    if (!fin.renderer) continue;
    // The swing is added to the fin's resting angle for the pose and set as a whole, so nothing
    // builds up over the frames: a pattern of 0.5, a strength of 10 and a rest of 5 give 10.
    const float swing = fin.pattern.Evaluate(cycle) * (isBent ? fin.strengthOne : fin.strength);
    fin.renderer->transform->SetLocalAngle(swing + (isBent ? fin.rotationOne : fin.rotationZero));
  }
}
