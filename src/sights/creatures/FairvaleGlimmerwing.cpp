#include "sights/creatures/FairvaleGlimmerwing.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Physics.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionSpriteTint.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kHoverHeight = 0.1f;  // world units, up from where she was let go
constexpr float kHoverSeconds = 3;    // each way
constexpr float kHighestHover = 7;
constexpr Vector3 kBesideHead{-0.5f, 0, 0};
constexpr int kBeforeEverything = 32001;  // more than any height in a room gives

}  // namespace

void FairvaleGlimmerwing::OnStart() {
  _draggable = Get<Draggable>();
  _draggable->onPointerDown += {this, &FairvaleGlimmerwing::PickedUp};
  _draggable->onPointerHold += {this, &FairvaleGlimmerwing::Held};
  _draggable->onPointerUp += {this, &FairvaleGlimmerwing::LetGo};
  if (auto* handler = Get<DraggableSocketHandler>()) {
    handler->onReceivedBySocket += {this, &FairvaleGlimmerwing::StopFlying};
  }
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &FairvaleGlimmerwing::RoomLoaded};

  if (isGlimmerwing) {
    BeforeSave({this, &FairvaleGlimmerwing::Rest}, {this, &FairvaleGlimmerwing::Fly});
    if (auto* menus = Find<MenuManager>()) {
      MenuCharacter* menu = menus->menuCharacter;
      menu->OnMenuCharactersLoaded += {this, &FairvaleGlimmerwing::MenuLoaded};
      menu->OnCharacterAdded += {this, &FairvaleGlimmerwing::FriendAdded};
      menu->OnCharacterRemoved += {this, &FairvaleGlimmerwing::FlyOn};
      menu->OnOpened += {this, &FairvaleGlimmerwing::MenuOpened};
    }
  } else if (wasFlying) {
    if (!overRoomNavigator) transform->SetPosition(flyingPosition);
    Fly();
  }
  overRoomNavigator = false;
  ListenToDoors();
}

void FairvaleGlimmerwing::ListenToDoors() {
  for (const RoomNavigator* door : Scenes::All<RoomNavigator>(Inactive::Include)) {
    auto* clickable = door->Get<Clickable>();
    if (clickable) clickable->onPointerDown += {this, &FairvaleGlimmerwing::DoorTouched};
  }
}

// --- hovering ---

// Moves within her parent, so that she is not left behind when that moves.
void FairvaleGlimmerwing::Fly() {
  const auto* handler = Get<DraggableSocketHandler>();
  if (_hover || !object->IsActiveInHierarchy() || (handler && handler->InSocket())) return;
  wasFlying = true;
  flyingPosition = transform->Position();
  flyingPosition.y = std::clamp(flyingPosition.y, 0.0f, kHighestHover);
  if (const Room* room = CurrentRoom())  // a mouse lets go of her beyond the window, too
    flyingPosition.x = Clamp(flyingPosition.x, room->LeftLimit, room->RightLimit);
  transform->SetPosition(flyingPosition);
  _hover = Tweens::MoveLocalY(transform, transform->LocalPosition().y + kHoverHeight, kHoverSeconds)
               ->SetEase(Ease::Linear)
               ->SetLoops(kEndless, LoopMode::ThereAndBack);
}

void FairvaleGlimmerwing::StopFlying() {
  _hover->Kill();
  wasFlying = false;
}

void FairvaleGlimmerwing::PickedUp() {
  StopFlying();
  _isHeld = true;
  wasTouched = isGlimmerwing;
}

void FairvaleGlimmerwing::Held() {
  const auto* box = As<BoxCollider2D>(_draggable->draggableCollider.Get());
  if (isGlimmerwing || overRoomNavigator || !box) return;
  for (const Physics::Hit& hit :
       Physics::CastBox(transform->Position().XY(), box->Size(), 0, Vector2::kDown)) {
    if (hit.collider->Get<RoomNavigator>()) overRoomNavigator = true;
  }
}

void FairvaleGlimmerwing::LetGo() {
  _isHeld = false;
  Fly();
}

void FairvaleGlimmerwing::DoorTouched() {
  if (_isHeld && !isGlimmerwing) overRoomNavigator = true;
}

// --- her friend ---

CharacterController* FairvaleGlimmerwing::GetCharacter(const std::string& characterName) const {
  const std::vector<CharacterController*> characters = Scenes::All<CharacterController>(Inactive::Include);
  return First(characters, &CharacterController::Name, characterName);
}

// Looks only from left to right, since the strip of people lowers the view. On the left a whole width counts,
// and on the right her middle.
bool FairvaleGlimmerwing::IsVisible(const Component* who) {
  if (!who->object->IsActiveInHierarchy()) return false;
  const Bounds looks = CalculateBoundsFromRenderers(who);
  const Rect view = CalculateMainCameraBounds();
  return looks.center.x + looks.Size().x > view.Min().x && looks.center.x < view.Max().x;
}

bool FairvaleGlimmerwing::IsBeside(const CharacterController* character) const {
  return transform->IsBelow(character->transform);
}

void FairvaleGlimmerwing::ComeTo(CharacterController* character) {
  StopFlying();
  if (auto* handler = Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(false);
  transform->SetParent(character->transform->Child(0)->Child(0));
  transform->SetLocalPosition(kBesideHead);
  transform->SetLocalAngle(0);
  transform->SetLocalScale({1, 1, 1});
  if (_draggable->sortingGroup) _draggable->sortingGroup->sortingOrder = kBeforeEverything;
  _draggable->Rest();
  ChangeToStand();
}

void FairvaleGlimmerwing::RoomLoaded() {
  _draggable->Rest();
  auto* character = isGlimmerwing ? GetCharacter(attachedCharacter) : nullptr;
  if (!character) return;
  ComeTo(character);
  Fly();
}

void FairvaleGlimmerwing::Rest() {
  if (auto* character = GetCharacter(attachedCharacter)) ComeTo(character);
}

// Who was carried off is not left alone: her friend drops in.
void FairvaleGlimmerwing::MenuLoaded() {
  auto* character = GetCharacter(attachedCharacter);
  if (!character || !character->object->IsActive()) return;
  const bool isAway = std::exchange(wasTouched, false) && !IsBeside(character);
  const Vector3 place = transform->Position();
  ComeTo(character);
  if (isAway) {
    character->Get<DraggableSocketHandler>()->DiscardFromCurrentSocket(true);
    MenuCharacter::BringIntoRoom(character);
    character->transform->SetPosition(place);
    character->Get<Draggable>()->BeginFall();
  }
  Fly();
}

void FairvaleGlimmerwing::FriendAdded(CharacterController* character) {
  if (character->Name() == attachedCharacter && !IsVisible(this)) ComeTo(character);
}

void FairvaleGlimmerwing::FlyOn(CharacterController* character) {
  if (character->Name() != attachedCharacter) return;
  StopFlying();
  Fly();
  if (auto* action = object->GetBelow<ActionTransform>(Inactive::Include)) action->Execute();
  _draggable->SetEnabled(true);
}

void FairvaleGlimmerwing::MenuOpened() {
  auto* character = GetCharacter(attachedCharacter);
  if (!character || IsVisible(character) || IsVisible(this)) return;
  ComeTo(character);
  Fly();
}

// --- her looks ---

void FairvaleGlimmerwing::ShowState(const Transform* state) {
  for (Transform* one : {sitState.Get(), standingState.Get(), sleepState.Get()}) {
    if (one) one->object->SetActive(one == state);
  }
}

void FairvaleGlimmerwing::ChangeDress(Sprite* sitting, Sprite* standing) {
  if (sittingDress) sittingDress->sprite = sitting;
  if (standingDress) standingDress->sprite = standing;
}

void FairvaleGlimmerwing::ChangeColor(Color newColor) {
  defaultColor = newColor;
  TintDress(standingDress);
  TintDress(sittingDress);
}

void FairvaleGlimmerwing::TintDress(SpriteRenderer* dress) const {
  auto* tint = dress ? dress->object->GetBelow<ActionSpriteTint>(Inactive::Include) : nullptr;
  if (!tint) return;
  tint->SetExecuteColor(defaultColor);
  tint->Execute();
}
