/*
 * Runs a pet's states, movement, dirt, mouth, eyes and sounds. Dragging, landing and sockets lead
 * to ChangeState, which ends movement and sounds and then lets Enter set eyes, mouth, dirt and
 * animation and tell the listeners. Movement is kept apart from the state, in currentMovementMode:
 * a walking pet still counts as standing, and OnUpdate moves it on until the movement is over.
 * Animator, sockets and body parts may be missing, and the methods that use them check for that.
 */
#include "town/pets/Pet.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/AreaEffector2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/scenes/Resources.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

using Tags = SocketTagValues;

namespace {

constexpr float kBlinkPauseMin = 2, kBlinkPauseMax = 6;  // seconds
constexpr float kBlinkTimeMin = 0.1f, kBlinkTimeMax = 0.3f;
constexpr float kChewBy = -0.1f;   // world units
constexpr float kChewTime = 0.2f;  // seconds

// All legs share one picture, and both eyelids: the last word tells which.
std::string PictureOf(std::string part) {
  // Keeps the text from the last capital on, with that letter made small: "frontLeftLeg" gives
  // "leg", "leftEyelid" gives "eyelid". A name without capitals, such as "body", stays whole.
  const std::size_t word = part.find_last_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ");
  if (word == part.npos) return part;
  part.erase(0, word);
  part.front() += 'a' - 'A';
  return part;
}

const SpriteRenderer* BodyOf(const SceneObject* pet) {
  return First(pet->AllBelow<SpriteRenderer>(Inactive::Include),
               [](const SpriteRenderer* part) { return part->object->name == "body"; });
}

Socket* SocketOf(const SceneObject* part, const Pet* pet, const char* name) {
  // Warns when the part is missing. The helpers below take nullptr, so such a pet works without
  // that socket.
  if (part) return part->GetBelow<Socket>();
  Debug::LogWarning(Debug::Format("Pet does not have {0} reference!", {name}), pet);
  return nullptr;
}

void Hang(SceneObject* accessory, Socket* socket) {
  if (accessory && socket) socket->TryToReceive(accessory);
}

void DropAll(Socket* socket) {
  if (socket) socket->TryToRemoveAll(true, true);
}

void SetOpen(Socket* socket, bool isOpen) {
  if (socket) socket->SetEnabled(isOpen);
}

}  // namespace

// A scene may call a poodle by a name of its own, if its template has the picture of its body.
void Pet::FillReferences() {
  const SpriteRenderer* itsBody = BodyOf(object);
  const Sprite* own = itsBody ? itsBody->sprite.Get() : nullptr;
  // Cuts off the last word: a body picture "poodle_body" gives "poodle", and a part "frontLeftLeg"
  // then loads "poodle_leg". Without a body picture the object's own name is the kind. Pictures
  // already set are kept.
  const std::string kind = own ? own->name.substr(0, own->name.rfind('_')) : object->name;
  for (SpriteRenderer* part : object->AllBelow<SpriteRenderer>(Inactive::Include)) {
    if (!part->sprite) part->sprite = Resources::Load<Sprite>(kind + "_" + PictureOf(part->object->name));
  }
}

void Pet::CheckContent() const {
  const SpriteRenderer* itsBody = BodyOf(object);
  // A pet with no part named "body" passes; one whose body has no picture does not.
  if (itsBody && !itsBody->sprite)
    throw std::invalid_argument("there is no picture " + object->name + "_body");
}

void Pet::OnCreate() {
  _animator = Get<PetAnimator>();
  if (!_animator) Debug::LogErrorCat(Class().name, " Requires a pet animator controller component on it!");
  _mouthSocket = SocketOf(mouth, this, "mouth");
  _neckAccessorySocket = SocketOf(neck, this, "neck");
  _mouthAccessorySocket = SocketOf(mouthAccessory, this, "mouth accessory");
  _handler = Get<DraggableSocketHandler>();
  if (_handler) {
    _handler->onReceivedBySocket += {this, &Pet::ReceivedBySocket};
    _handler->onRemovedFromSocket += {this, &Pet::RemovedFromSocket};
  }
  if (auto* item = Get<Draggable>()) {
    item->onPointerDown += {this, &Pet::BeTaken};
    item->onPointerDrag += {this, &Pet::Carried};
    item->OnDroppedInAir += {this, &Pet::DroppedInAir};
    item->OnFellDown += {this, &Pet::Landed};
    item->OnPlacedOnGround += {this, &Pet::Landed};
  }
  // Lets the pet come to rest before a save, so that it is not stored in the middle of a step or a
  // blink.
  BeforeSave({this, &Pet::RestBeforeSave});
}

void Pet::OnEnable() {
  // Blinking opens the eyes first, which would wake the look of a sleeping pet.
  if (currentState != StateType::Sleeping) StartBlinking();
}

// It may have been asleep and dirty when the room was left.
void Pet::OnStart() {
  for (const PetDirtPositionsByState& dirt : dirtSceneObjects) dirt.Hide();
  // Before the change of state, because a pet that lies in a sleeping place has its mouth shut
  // again by Enter.
  OpenMouth();
  const Socket* place = _handler ? _handler->CurrentSocket.Get() : nullptr;
  // In a place without a known tag it sits at the start, whereas one received there later stands.
  if (place) ChangeState(StateIn(place, StateType::Sitting));
}

void Pet::OnDisable() {
  if (currentMovementMode != MovementMode::None) StopMovement();
  StopAllSounds();
}

void Pet::RestBeforeSave() {
  if (currentMovementMode != MovementMode::None) StopMovement();
  // Blink begins with open eyes, so starting it anew keeps closed lids out of the save.
  if (_blinking.IsRunning()) StartBlinking();
}

// --- under a finger ---

void Pet::BeTaken() {
  // Done even when the pet is not free, since Carried relies on it for turning the pet.
  _movement.BeginCarry();
  if (!IsFree()) return;
  const bool isJumping = _animator && _animator->IsJumpAnimationPlaying();
  // A pet that stands idle already is left alone: a change of state would restart its animation
  // and tell the listeners for nothing.
  if (isJumping || currentState != StateType::Standing || currentMovementMode != MovementMode::None) {
    ChangeState(StateType::Standing);
  }
}

void Pet::Carried() {
  // Comes with the movements of the finger, and ChangeState would stop the sounds each time, even
  // for a pet that is dragged already.
  if (currentState != StateType::Dragged) ChangeState(StateType::Dragged);
  _movement.CheckPositionAndFlip();
}

void Pet::Landed() {
  _isInTheAir = false;
  ChangeState(StateType::Standing);
}

// --- in its places ---

void Pet::ReceivedBySocket(Socket* socket) {
  // In a hand it looks away from who holds it.
  if (socket->HasTag(Tags::CHARACTER_HAND_RIGHT())) _movement.FlipLeft();
  if (socket->HasTag(Tags::CHARACTER_HAND_LEFT())) _movement.FlipRight();
  ChangeState(StateIn(socket, StateType::Standing));
}

StateType Pet::StateIn(const Socket* socket, StateType otherwise) {
  // True when the socket has at least one of the tags. The checks below go in order, so sitting
  // wins over a hand, and a hand over sleeping.
  const auto isOneOf = [socket](auto... tags) { return (socket->HasTag(tags) || ...); };
  if (isOneOf(Tags::AREA_PET_SITTING(), Tags::AREA_CHARACTER_SITTING())) return StateType::Sitting;
  if (isOneOf(Tags::CHARACTER_HAND_LEFT(), Tags::CHARACTER_HAND_RIGHT())) return StateType::Dragged;
  if (isOneOf(Tags::AREA_PET_SLEEPING())) return StateType::Sleeping;
  return otherwise;
}

void Pet::OnTriggerEnter(const ContactReport& contact) {
  const bool isMoving = currentMovementMode != MovementMode::None;
  // An area with an effector ends a walk or run; a pet at rest is not affected.
  if (isMoving && contact.collider->Get<AreaEffector2D>()) StopMovement();
}

// --- what it does ---

void Pet::ChangeState(StateType newState) {
  // Ended first, because StopMovement sets the idle animation, which would replace the one that
  // Enter starts. This and the silence come even when the new state is refused.
  if (currentMovementMode != MovementMode::None) StopMovement();
  StopAllSounds();
  if (newState < StateType::Standing || newState > StateType::Dragged) {
    return Debug::LogWarningFormat("{0} state {1} not defined in {2}!", Class().name, int(newState), Name());
  }
  // Being dragged is not entered twice in a row. Other states are, so a standing pet that lands
  // goes through Standing again and its listeners hear of it.
  if (newState != StateType::Dragged || currentState != StateType::Dragged) Enter(newState);
}

void Pet::Enter(StateType state) {
  // Set first, since ShowDirt and ShowState go by it.
  currentState = state;
  if (state == StateType::Sleeping) {
    for (Socket* socket : {_mouthSocket.Get(), _mouthAccessorySocket.Get()}) {
      // What it holds is let go while the socket is still open.
      DropAll(socket);
      SetOpen(socket, false);
    }
    StopMouthAnimation();
    // Before closing the eyes, or the running blink would open them again.
    StopBlinking();
    CloseEyes();
  } else {
    // A dragged pet keeps its mouth as it was, open or shut.
    if (state != StateType::Dragged) OpenMouth();
    StartBlinking();
  }
  if (_isDirty) ShowDirt();
  ShowState();
  Tell(OnStateChanged, StateChanged, state);
}

void Pet::ShowState() {
  if (!_animator) return;
  switch (currentState) {
    case StateType::Standing:
      return _animator->SetToIdle();
    case StateType::Sitting:
      return _animator->StartSitAnimation();
    case StateType::Sleeping:
      return _animator->StartSleepAnimation();
    case StateType::Dragged:
      return _animator->StartDragAnimation();
  }
}

void Pet::OnUpdate() {
  // Step says whether there is further to go; when it returns false the movement ends here.
  if (currentMovementMode != MovementMode::None && !_movement.Step()) StopMovement();
}

void Pet::StopMovement() {
  // Set before the listeners are told, so they find the pet at rest. There is no check for
  // movement here: callers ask first, or listeners would hear of an end without a beginning.
  currentMovementMode = MovementMode::None;
  StopMovementAnimation();
  StopAllSounds();
  Tell(OnStoppedMoving, StoppedMoving);
}

void Pet::StartMovementAnimation() {
  if (!_animator) return;
  // Anything but Walking counts as running, so the mode has to be set beforehand.
  currentMovementMode == MovementMode::Walking ? _animator->StartWalkAnimation()
                                               : _animator->StartRunAnimation();
}

void Pet::StopMovementAnimation() {
  if (_animator) _animator->SetToIdle();
}

void Pet::PlayTrick(PetTrickType trick) {
  // A jump changes neither state nor movement mode, so the pet goes on counting as standing.
  if (trick != PetTrickType::Jump) return;
  if (_animator) _animator->StartJumpAnimation();
  PlayJumpSound();
  Tell(OnTrickStarted, TrickStarted, trick);
}

void Pet::StopTrick() { Tell(OnTrickEnded, TrickEnded); }

// --- dirt ---

void Pet::SetDirty() {
  // Remembered beyond this state: Enter shows the dirt that belongs to the next one.
  _isDirty = true;
  ShowDirt();
  Tell(OnGotDirty, GotDirty);
}

void Pet::SetClean() {
  _isDirty = false;
  for (const PetDirtPositionsByState& dirt : dirtSceneObjects) dirt.Hide();
  Tell(OnGotClean, GotClean);
}

void Pet::ShowDirt() {
  for (const PetDirtPositionsByState& dirt : dirtSceneObjects) {
    if (dirt.petState == currentState) dirt.Show();
  }
}

void Pet::CalculateColliders() {
  if (auto* item = Get<Draggable>()) item->CalculateColliders(true, true);
}

// --- mouth and neck ---

void Pet::EnableMouth() { SetOpen(_mouthSocket, true); }
void Pet::DisableMouth() { SetOpen(_mouthSocket, false); }

// What hangs there covers the mouth.
void Pet::OpenMouth() {
  SetOpen(_mouthAccessorySocket, true);
  // The mouth itself opens only when its accessory socket is there and empty, or is missing
  // altogether.
  if (!_mouthAccessorySocket || _mouthAccessorySocket->Count() == 0) EnableMouth();
}

void Pet::PlayMouthAnimation() {
  // A second start halfway would take the lowered mouth for the closed one. From a height of 0.5
  // it goes to 0.4 in 0.2 seconds and back, without end.
  if (!mouth || _chewing) return;
  const float closed = mouth->transform->LocalPosition().y;
  _chewing = Tweens::MoveLocalY(mouth->transform, closed + kChewBy, kChewTime)
                 ->SetLoops(kEndless, LoopMode::ThereAndBack);
}

void Pet::StopMouthAnimation() {
  if (!_chewing) return;
  // Puts the mouth back where the chewing began; ending it alone would leave the mouth wherever it
  // was.
  _chewing->Rewind();
  _chewing->Kill();
}

void Pet::SetMouthAccessory(SceneObject* accessory) { Hang(accessory, _mouthAccessorySocket); }
void Pet::SetNeckAccessory(SceneObject* accessory) { Hang(accessory, _neckAccessorySocket); }
void Pet::RemoveMouthAccessory() { DropAll(_mouthAccessorySocket); }
void Pet::RemoveNeckAccessory() { DropAll(_neckAccessorySocket); }

// --- eyes ---

void Pet::ShowEyelids(bool areShown) {
  for (SceneObject* eyelid : {leftEyelid.Get(), rightEyelid.Get()}) {
    if (eyelid) eyelid->SetActive(areShown);
  }
}

void Pet::StartBlinking() {
  // Otherwise two blinks would run side by side and work the same lids.
  StopBlinking();
  _blinking = Start(Blink());
}

Routine Pet::Blink() {
  while (true) {
    OpenEyes();
    co_await Seconds{Random::Range(kBlinkPauseMin, kBlinkPauseMax)};
    CloseEyes();
    co_await Seconds{Random::Range(kBlinkTimeMin, kBlinkTimeMax)};
  }
}

// --- sounds ---

void Pet::PlayTapSound() {
  // Taps during a call are not heard, so calls do not pile up.
  if (_voice && _voice->IsPlaying()) return;
  _voice = SoundManager::Play(Random::Pick(tapSounds), {.target = transform});
}

void Pet::PlaySleepSound() { _sleepSound.Play(sleepAudioClip, this); }
void Pet::PlayWalkSound() { _walkSound.Play(walkAudioClip, this); }
void Pet::PlayRunSound() { _runSound.Play(runAudioClip, this); }

void Pet::PlayJumpSound() {
  // A new jump cuts off the sound of the last one and begins it from the start.
  _jumpSound.End();
  _jumpSound.Begin(this, {.sound = jumpAudioClip});
}

void Pet::StopAllSounds() {
  // The call from PlayTapSound is not among these and sounds to its end, even when the state
  // changes.
  for (LoopedSound* sound : {&_sleepSound, &_walkSound, &_runSound}) sound->Stop();
  _jumpSound.End();
}
