#include "sights/appliances/Hose.h"

#include "engine/physics/HingeJoint2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kFirstClamp = 0.1f;  // seconds
constexpr float kGive = 1.2f;        // a finger can stretch it by so much
constexpr Vector3 kBeside{2, 0, 0};  // world units; right below, all joints would stand on each other

// A draggable falls by itself. Any other end needs a body that does.
Rigidbody2D* Free(const Ref<SceneObject>& end) {
  auto* body = end->Get<Rigidbody2D>();
  if (!end->Get<Draggable>()) body->bodyType = BodyType::Dynamic;
  return body;
}

bool IsAtRest(const SceneObject* end) {
  const auto* draggable = end ? end->Get<Draggable>() : nullptr;
  return !end || (draggable && !draggable->IsInHand());
}

}  // namespace

void Hose::TieUp() {
  if (segments <= 0 || !Beginning() || !lineStartEnd.lineEnd) return;
  if (!IsLongEnough()) PutEndBesideStart();
  _chain.Make(*this);
  TieEnds();
  ListenTo(lineStartEnd.lineEnd);
  if (type == RopeTypes::Free_To_Free) ListenTo(lineStartEnd.lineStart);
  if (clampSegmentsBelowMinY) Start(StayAboveFloor());

  const Transform* end = lineStartEnd.lineEnd->transform;
  _isInZone = snapToSocketOnStart || (ropeEndSnapTransform && end->Parent() == ropeEndSnapTransform);
  SetRigidbodyToDefault(end->Get<Rigidbody2D>());
}

// --- the chain ---

void Hose::TieEnds() {
  if (type == RopeTypes::Free_To_Lock) {
    _chain.First()->bodyType = BodyType::Kinematic;
  } else {
    _chain.First()->Get<HingeJoint2D>()->connectedBody = Free(lineStartEnd.lineStart);
  }
  Free(lineStartEnd.lineEnd)->object->GetOrAdd<HingeJoint2D>()->connectedBody = _chain.Last();
}

Routine Hose::StayAboveFloor() {
  for (co_await Seconds{kFirstClamp};; co_await PhysicsStep()) _chain.StayAbove(minYPosition);
}

void Hose::OnLateUpdate() {
  if (!_chain.IsMade()) TieUp();  // its ends may have been in another room
  if (!_chain.IsMade() || !Beginning() || !lineStartEnd.lineEnd) return;
  HoldBack(lineStartEnd.lineEnd, Beginning());
  if (type == RopeTypes::Free_To_Free) HoldBack(lineStartEnd.lineStart, lineStartEnd.lineEnd->transform);
  _chain.DrawTo(lineStartEnd.lineEnd->transform);
}

// --- its ends ---

// Whatever a finger can hold: both kinds tell the same events.
void Hose::ListenTo(SceneObject* end) {
  if (auto* draggable = end->Get<Draggable>()) {
    ListenTo(draggable, end);
    // A draggable that is lifted up takes its body out of the physics, and would fall from the holder.
    draggable->onPointerMoved += {this, [end] { end->Get<Rigidbody2D>()->simulated = true; }};
    draggable->shouldTryToDoPlacement += {this, [this, end] { return !_isInZone && !StaysInAir(end); }};
  } else if (auto* clickable = end->Get<Clickable>()) {
    ListenTo(clickable, end);
  } else {
    Debug::LogWarningCat(Class().name, " Requires a clickable in ", end);
  }
}

template <class Input>
void Hose::ListenTo(Input* input, SceneObject* end) {
  input->onPointerDown += {this, [this, end] { Take(end); }};
  input->onPointerUp += {this, [this, end] { LetGo(end); }};
}

void Hose::Take(SceneObject* end) {
  auto* body = end->Get<Rigidbody2D>();
  _wasInZone = _isInZone;
  _typeBefore = body->bodyType;
  body->bodyType = BodyType::Kinematic;
  body->velocity = {};
  if (_isInZone && end == lineStartEnd.lineEnd) Tell(OnHoseHoldZoneExit, OnHoldZoneExit);
}

void Hose::LetGo(SceneObject* end) {
  auto* body = end->Get<Rigidbody2D>();
  body->bodyType = StaysInAir(end) ? BodyType::Kinematic : BodyType::Dynamic;
  const auto* draggable = end->Get<Draggable>();
  if (draggable && !draggable->WasDragged()) {  // it was only touched, but its zone has told that it left
    _isInZone = _wasInZone;
    body->bodyType = _typeBefore;
  }
  SetRigidbodyToDefault(body);
}

bool Hose::StaysInAir(const SceneObject* end) const {
  return end == lineStartEnd.lineStart ? lineStartEnd.setLineStartAsKinematic
                                       : lineStartEnd.setLineEndAsKinematic;
}

const Transform* Hose::Beginning() const {
  if (type == RopeTypes::Free_To_Lock) return transform;
  return lineStartEnd.lineStart ? lineStartEnd.lineStart->transform : nullptr;
}

float Hose::Length() const { return float(segments) * distanceBetweenJoints; }

bool Hose::IsLongEnough() const {
  const Vector3 end = lineStartEnd.lineEnd->transform->Position();
  return Distance(Beginning()->Position(), end) <= Length() * kGive;
}

// Brought back from another room, it lies where the child let it go.
void Hose::PutEndBesideStart() {
  lineStartEnd.lineEnd->transform->SetPosition(Beginning()->Position() + kBeside);
  if (auto* draggable = lineStartEnd.lineEnd->Get<Draggable>()) draggable->BeginFall();
}

// A finger that pulls the hose further than it gives loses it. It springs back, and flies no further than it
// is long, so that a child can fetch it from where it lies.
void Hose::HoldBack(const SceneObject* end, const Transform* other) {
  const Vector3 begin = other->Position(), here = end->transform->Position();
  const float reach = Distance(begin, here);
  if (reach <= Length()) return;
  auto* input = Find<InputManager>();
  auto* item = end->Get<IInput>();
  const auto* draggable = end->Get<Draggable>();
  const bool isPulledAway = input && Contains(input->GetInputs(), item) && reach > Length() * kGive;
  if (!isPulledAway && !(draggable && draggable->IsFalling())) return;
  end->transform->SetPosition(MoveTowards(begin, here, Length()));
  if (isPulledAway) input->DropInput(item);
}

// --- its holder ---

void Hose::isInZoneSetup(bool isInZone, Transform* holder) {
  // The zone has told of another thing.
  if (IsAtRest(lineStartEnd.lineStart) && IsAtRest(lineStartEnd.lineEnd)) return;
  ropeEndSnapTransform = holder;
  _isInZone = isInZone;
}

void Hose::SetRigidbodyToDefault(Rigidbody2D* body) {
  if (!_isInZone || !ropeEndSnapTransform) return;
  if (auto* draggable = body->Get<Draggable>()) draggable->EndFall();
  body->bodyType = BodyType::Kinematic;
  body->transform->SetParent(ropeEndSnapTransform);  // or it would fall when the room opens
  body->transform->SetPosition(ropeEndSnapTransform->Position());
  body->transform->SetLocalScale(Vector3::kOne);
  Tell(OnHoseHoldZoneEnter, OnHoldZoneEnter);
}
