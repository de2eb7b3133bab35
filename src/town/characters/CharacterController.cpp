#include "town/characters/CharacterController.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Scene.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/Debug.h"
#include "town/characters/CharacterFace.h"
#include "town/characters/OutfitBase.h"
#include "town/contextmenus/ContextMenu.h"

namespace {

constexpr std::size_t kRightArm = 1, kLeftArm = 2;  // among the limbs
constexpr float kEmptyArmsFor = 0.5f;  // seconds, of a baby that was just taken out of other arms

// What people do in a place, or nothing where they just are.
std::optional<CharacterState> StateIn(const Socket* socket) {
  using Values = SocketTagValues;
  const std::pair<const SocketTag*, CharacterState> kinds[] = {
      {Values::AREA_CHARACTER_SITTING(), CharacterState::Sitting},
      {Values::AREA_CHARACTER_SITTING_BABY(), CharacterState::Sitting},
      {Values::AREA_YETI_SITTING(), CharacterState::Sitting},
      {Values::AREA_CHARACTER_SLEEPING(), CharacterState::Sleeping},
      {Values::AREA_CHARACTER_SLEEPING_BABY(), CharacterState::Sleeping},
      {Values::AREA_YETI_SLLEEPING(), CharacterState::Sleeping},
      {Values::AREA_CHARACTER_LAYING_DOWN(), CharacterState::LayingDown},
      {Values::AREA_CHARACTER_SITTING_ON_TOILET(), CharacterState::SittingOnToilet}};
  for (const auto& [tag, state] : kinds) {
    if (tag && socket->HasTag(tag)) return state;
  }
  return std::nullopt;
}

// Only the head looks out of a bed.
bool IsInBed(std::optional<CharacterState> state) {
  return state == CharacterState::Sleeping || state == CharacterState::LayingDown;
}

SoundManager::SnoringSoundType SnoringOf(CharacterGender gender, CharacterAge age) {
  if (age >= CharacterAge::Baby) return SoundManager::SnoringSoundType::Babies;
  return static_cast<SoundManager::SnoringSoundType>(2 * int(age) + int(gender));
}

AudioClip* SnoringSound(const CharacterBase& who) {
  const SoundManager* sounds = SoundManager::GetSoundManager();
  if (!sounds) return nullptr;
  const auto found = sounds->GetSnoreSoundData(SnoringOf(who.Gender(), who.Age()));
  const auto* one = Random::Pick(found);
  return one ? one->clip.Get() : nullptr;
}

AudioClip* TootingSound() {
  const SoundManager* sounds = SoundManager::GetSoundManager();
  return sounds ? sounds->GetFartingSoundData().audioClip.Get() : nullptr;
}

// An arm that carries something heavy hangs down, and can reach for more.
bool IsArmUp(const Socket* hand) {
  SocketHandlerBase* item = hand->elements.empty() ? nullptr : hand->elements.front().Get();
  return item && !item->HasTag(SocketTagValues::CHARACTER_HAND_HEAVY());
}

const ConditionWords<CharacterController> controllerWords{{"is_character", ConditionWord::Where::Above}};

}  // namespace

// --- life ---

void CharacterController::OnCreate() {
  CharacterBase::OnCreate();
  _limbs = object->GetBelow<Limbs>(Inactive::Include);
  _face = object->GetBelow<CharacterFace>(Inactive::Include);
  for (const Transform* child : transform->Children()) {
    if (!_menu) _menu = child->Get<ContextMenu>();
  }
  _snoring.Setup([this] { return SnoringSound(*this); }, this);
  _farting.Setup(TootingSound, this);
  _socketHandler = Get<DraggableSocketHandler>();
  if (!_socketHandler) return Debug::LogError("SocketHandler not found on CharacterController!");
  _socketHandler->SetEnabled(true);  // in saves of before it is off for those who were in the strip of people
  ShowBody(!IsInSocket() || !IsInBed(StateIn(_socketHandler->CurrentSocket)));
  _socketHandler->onReceivedBySocket += {this, &CharacterController::TakePlace};
  _socketHandler->onRemovedFromSocket += {this, &CharacterController::StandUp};
  _socketHandler->shouldBeReceivedBySocket += {this, &CharacterController::ShouldTakePlace};
  _socketHandler->overrideSnappingOffset += {this, &CharacterController::OverrideSnappingOffsetForSleeping};
  if (auto* draggable = Get<Draggable>()) {
    draggable->onPointerDown += {this, &CharacterController::FoldMenu};
    draggable->onPointerMoved += {this, &CharacterController::FoldMenu};
  }

  if (!characterData) return;
  underwearLegStanding = characterData->underwearSprites.state1;
  underwearLegSitting = characterData->underwearSprites.state2;
  underwearTorso = FindRenderer(Torso(), "torso underwear");
  underwearPelvis = FindRenderer(Torso(), "pelvis underwear");
  underwearLegRight = FindRenderer(LegRight(), "underwear");
  underwearLegLeft = FindRenderer(LegLeft(), "underwear");
}

void CharacterController::OnStart() {
  CharacterBase::OnStart();
  _input = Find<InputManager>();
  if (_menu) {
    _menu->OnMenuOpen += {this, &CharacterController::MenuOpened};
    _menu->OnMenuClose += {this, &CharacterController::ReparentEmotionsMenu};
    BeforeSave({this, &CharacterController::RestBeforeSave});
  }
  const auto listen = [this](Socket* hand, void (CharacterController::*changed)()) {
    if (!hand) return;
    hand->shouldReceiveSocketHandler += {this, &CharacterController::ShouldHandReceive};
    hand->onReceivedWithPreviews += {this, changed};
    hand->onRemovedWithPreviews += {this, changed};
  };
  listen(socketData.handRight, &CharacterController::MoveRightArm);
  listen(socketData.handLeft, &CharacterController::MoveLeftArm);
  for (Socket* foot : {socketData.shoeRight, socketData.shoeLeft}) {
    if (!foot) continue;
    foot->onReceivedHandlerBase += {this, &CharacterController::Socket_OutfitChange};
    foot->onRemovedHandlerBase += {this, &CharacterController::Socket_OutfitChange};
  }
  if (!IsInSocket()) ChangeBodyState(CharacterState::Standing);
  // Older versions have saved some of what hands hold as hidden.
  for (auto* item : GuestsOf({socketData.handRight, socketData.handLeft})) item->object->SetActive(true);
  SetHandsToDefault();
  Socket_OutfitChange();
  if (underwearTorso) underwearTorso->sprite = underwearTorsoSprite;
  if (underwearPelvis) underwearPelvis->sprite = underwearPelvisSprite;
  if (_limbs) _limbs->transform->SetLocalPosition({});
  _isInitialized = true;
  OnInitialized(this);
}

// A menu that has flown out does not stay behind for ever.
void CharacterController::OnDestroy() {
  if (IsMenuAway()) Destroy(_menu->object);
}

std::vector<Socket*> CharacterController::SocketsDrawnWithBody() const {
  auto sockets = CharacterBase::SocketsDrawnWithBody();
  sockets.push_back(socketData.mouth);
  return sockets;
}

std::vector<CharacterController*> CharacterController::Near(const Vector3& place, float distance) {
  std::vector<CharacterController*> people = Scenes::All<CharacterController>();
  std::erase_if(people, [&](const CharacterController* one) {
    return (one->transform->Position() - place).XY().Length() > distance;
  });
  return people;
}

// --- in a place ---

void CharacterController::TakePlace(Socket* socket) {
  const auto newState = StateIn(socket);
  if (IsInBed(newState)) {
    for (Socket* holder : {socketData.handRight, socketData.handLeft, socketData.mouth}) {
      if (holder) holder->TryToRemoveAll(true, false);
    }
  }
  if (newState) {
    ChangeBodyState(*newState);
  } else if (IsInSomebodysArms(socket)) {
    Get<Draggable>()->resetScaleAndRotationDuration = 0;
    FreezeLimbs();
  }
  if (IsMenuAway()) _menu->Close(-1, true, IsSleeping());
}

void CharacterController::StandUp(Socket* socket) {
  FoldMenu();  // around whoever has taken her seat
  ChangeBodyState(CharacterState::Standing);
  if (!IsInSomebodysArms(socket)) return;
  UnfreezeLimbs();
  Invoke<CharacterController>(&CharacterController::EnableHandSockets, kEmptyArmsFor);
}

// A baby comes into the arms of whoever sits there, and does not take her seat.
bool CharacterController::ShouldTakePlace(Socket* socket, ZoneEventData*, DraggableEventData*) const {
  if (Age() != CharacterAge::Baby || !StateIn(socket)) return true;
  return std::ranges::none_of(socket->elements, [this](const SocketHandlerBase* element) {
    const auto* other = element ? element->Get<CharacterController>() : nullptr;
    if (!other) return false;
    const auto fitsInto = [this](Socket* hand) { return hand && hand->CanReceive(_socketHandler); };
    return fitsInto(other->socketData.handRight) || fitsInto(other->socketData.handLeft);
  });
}

bool CharacterController::IsInSomebodysArms(const Socket* socket) const {
  return Age() == CharacterAge::Baby && socket->object->GetAbove<CharacterController>(Inactive::Include);
}

void CharacterController::ChangeBodyState(CharacterState newState) {
  CharacterBase::ChangeBodyState(newState);
  if (_face) _face->ChangeEyes();
  if (newState == CharacterState::Standing || IsInSocket()) {
    const bool isInBed = IsInBed(newState);
    ShowBody(!isInBed);
    if (_menu) _menu->SetEnabled(!isInBed);
    Sprite* underwear = newState == CharacterState::Standing ? underwearLegStanding : underwearLegSitting;
    for (SpriteRenderer* leg : {underwearLegRight, underwearLegLeft}) {
      if (leg && !isInBed) leg->sprite = underwear;
    }
  }

  const auto playWhile = [](RandomIntervalAudioModule& sound, bool isOn) {
    isOn ? sound.StartPlaying() : sound.StopPlaying();
  };
  playWhile(_snoring, IsInSocket() && IsSleeping());
  playWhile(_farting, IsInSocket() && newState == CharacterState::SittingOnToilet);
}

void CharacterController::ShowBody(bool isShown) {
  const Transform* body = Torso() ? Torso()->transform->Parent() : nullptr;
  if (body) body->object->SetActive(isShown);
}

// The head comes to where others have their middle.
Vector2 CharacterController::OverrideSnappingOffsetForSleeping(Socket* socket, Vector2 offset) const {
  if (IsInBed(StateIn(socket)) && Head()) offset.y -= Head()->transform->LocalPosition().y;
  return offset;
}

// --- hands ---

void CharacterController::MoveRightArm() { ChangeRightHandState(IsArmUp(socketData.handRight)); }
void CharacterController::MoveLeftArm() { ChangeLeftHandState(IsArmUp(socketData.handLeft)); }

void CharacterController::SetHandsToDefault() {
  if (socketData.handRight) MoveRightArm();
  if (socketData.handLeft) MoveLeftArm();
}

// Babies are carried, and carry nobody.
bool CharacterController::ShouldHandReceive(SocketHandlerBase* item) const {
  const auto* other = item->Get<CharacterController>();
  return !other || (Age() != CharacterAge::Baby && other->Age() == CharacterAge::Baby);
}

// Each arm points to the nearest thing in a child's hand that is close to it, on its own side.
void CharacterController::OnUpdate() {
  if (!_input || !_limbs || _limbs->limbs.size() <= kLeftArm) return;
  Limbs::Module &right = _limbs->limbs[kRightArm], &left = _limbs->limbs[kLeftArm];
  right.lookAtTransform = left.lookAtTransform = nullptr;
  if (_input->InputsCount() == 0) return;
  if (!handLeftFull) ReachFor(left, socketData.handLeft, 1);
  if (!handRightFull) ReachFor(right, socketData.handRight, -1);
}

void CharacterController::ReachFor(Limbs::Module& arm, const Socket* hand, float side) const {
  if (!hand) return;
  // From where the hand hangs: once it is up, the thing may be on its other side.
  const Vector3 shoulder = arm.transform->Position();
  const Vector3 place =
      shoulder + arm.transform->Rotation().Inverse() * (hand->transform->Position() - shoulder);
  float nearest = kHandsReachDistance;
  _input->VisitInputs([&](const IInput* input) {
    const auto* item = dynamic_cast<const Draggable*>(input);
    if (!item) return;
    const Vector2 way = (item->transform->Position() - place).XY();
    if (way.x * side <= 0 || way.Length() >= nearest) return;
    nearest = way.Length();
    arm.lookAtTransform = item->transform;
  });
}

// Those that she has.
std::vector<Socket*> CharacterController::Hands(bool left, bool right) const {
  std::vector<Socket*> hands;
  if (left && socketData.handLeft) hands.push_back(socketData.handLeft);
  if (right && socketData.handRight) hands.push_back(socketData.handRight);
  return hands;
}

void CharacterController::DiscardElementsFromHands(bool discardLeft, bool discardRight) {
  for (Socket* hand : Hands(discardLeft, discardRight)) hand->TryToRemoveAll(true, false);
}

void CharacterController::DisableHandSockets(bool disableLeft, bool disableRight) {
  for (Socket* hand : Hands(disableLeft, disableRight)) hand->SetEnabled(false);
}

void CharacterController::EnableHandSockets(bool enableLeft, bool enableRight) {
  for (Socket* hand : Hands(enableLeft, enableRight)) hand->SetEnabled(true);
}

void CharacterController::EnableMouthSocket(bool forced) {
  if (socketData.mouth && (forced || socketData.mouth->Count() == 0)) socketData.mouth->SetEnabled(true);
}

void CharacterController::DisableMouthSocket() {
  if (socketData.mouth) socketData.mouth->SetEnabled(false);
}

// --- clothes ---

// Below a preview too: the clothes that it stands in for are hidden meanwhile.
void CharacterController::Socket_OutfitChange() {
  bool isBaby = false, isShirt = false, isJacket = false, isPants = false;
  if (const Socket* worn = socketData.outfit) {
    for (const SocketHandlerBase* item : Existing(worn->elements)) {
      const auto* outfit = item->object->IsActive() ? item->Get<OutfitBase>() : nullptr;
      if (!outfit) continue;
      isBaby |= outfit->IsForBabies();
      isShirt |= outfit->isShirt;
      isJacket |= outfit->isJacket;
      isPants |= outfit->isPants;
    }
  }
  if (underwearTorso) underwearTorso->object->SetActive(!isShirt);
  for (SpriteRenderer* part : {underwearPelvis, underwearLegRight, underwearLegLeft}) {
    if (part) part->object->SetActive(!isPants);
  }
  if (!_menu || !_face) return;
  int button = Count(_face->emotions);  // they come after the feelings
  const bool hasShoes = !GuestsOf({socketData.shoeRight, socketData.shoeLeft}).empty();
  for (const bool isWorn : {isBaby, isShirt, isJacket, isPants, hasShoes}) {
    _menu->ChangeButtonState(button++, isWorn, isWorn);
  }
}

// --- limbs ---

void CharacterController::FreezeLimbs() {
  if (_limbs) _limbs->SetFreeze(true);
}

void CharacterController::UnfreezeLimbs() {
  if (_limbs) _limbs->SetFreeze(false);
}

void CharacterController::SetLimbsToDefault() {
  object->VisitBelow<Limbs>([](Limbs* limbs) { return limbs->SetToDefaults(false), false; },
                            Inactive::Include);
}

void CharacterController::LimbsSetActive(bool active, bool setToDefault) {
  if (!_limbs) return;
  if (setToDefault) _limbs->SetToDefaults(false);
  _limbs->SetEnabled(active);
}

// --- the menu with her feelings ---

bool CharacterController::IsMenuAway() const { return _menu && _menu->transform->Parent() != transform; }

void CharacterController::MenuOpened() {
  _menu->transform->SetParent(nullptr);
  _menu->transform->SetAngle(0);  // she may lie in somebody's arms
}

void CharacterController::ReparentEmotionsMenu() {
  if (!IsMenuAway()) return;
  _menu->transform->SetParent(transform);
  _menu->transform->SetLocalPosition({});
  _menu->transform->SetLocalRotation(Quaternion::kIdentity);
}

// Also while its buttons still fly: they would be dragged along.
void CharacterController::FoldMenu() {
  if (IsMenuAway()) _menu->Close(-1, true, false);
}

void CharacterController::RestBeforeSave() {
  if (IsMenuAway()) _menu->Close(0, true, true);
}

void CharacterController::SetMenuActive(bool active) {
  if (!_menu) return;
  if (active) _menu->Close();
  _menu->object->SetActive(active);
}

void CharacterController::RemovedFromMenu() {
  UnfreezeLimbs();
  SetLimbsToDefault();
  SetMenuActive(true);
  EnableMouthSocket(false);
  OnRemovedByDragFromMenu(this);
}
