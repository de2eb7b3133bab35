#include "sights/appliances/Hose.h"

#include "engine/physics/HingeJoint2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/InputManager.h"
#include "town/light/FlatLightLine.h"

namespace {

constexpr float kFirstClamp = 0.1f;  // seconds
constexpr float kHighestJoint = 10;  // world units
constexpr int kCapVertices = 5;
constexpr float kGive = 1.2f;  // a finger can stretch it by so much
constexpr int kSoftness = 10;  // how often its corners are rounded

// A thing lies where the child has left it, and falls by itself.
Rigidbody2D* Free(SceneObject* end) {
  auto* body = end->Get<Rigidbody2D>();
  if (!end->Get<Draggable>()) body->bodyType = BodyType::Dynamic;
  return body;
}

bool IsAtRest(const SceneObject* end) {
  const auto* draggable = end ? end->Get<Draggable>() : nullptr;
  return !end || (draggable && !draggable->IsInHand());
}

// Joints turn as sharply as they like, and a hose does not: each place moves towards those beside it.
void Soften(std::vector<Vector3>& line) {
  for (int round = 0; round < kSoftness; ++round) {
    Vector3 before = line.front();
    for (std::size_t i = 1; i + 1 < line.size(); ++i) {
      const Vector3 place = line[i];
      line[i] = (before + place * 2 + line[i + 1]) / 4;
      before = place;
    }
  }
}

}  // namespace

void Hose::OnStart() {
  if (segments <= 0 || !lineStartEnd.lineEnd) return;
  for (int i = 0; i < segments; ++i) MakeJoint(i);
  MakeLine();
  TieEnds();
  ListenTo(lineStartEnd.lineEnd);
  if (type == RopeTypes::Free_To_Free) ListenTo(lineStartEnd.lineStart);
  if (clampSegmentsBelowMinY) Start(StayAboveFloor());

  const Transform* end = lineStartEnd.lineEnd->transform;
  _isInZone = snapToSocketOnStart || (ropeEndSnapTransform && end->Parent() == ropeEndSnapTransform);
  SetRigidbodyToDefault(end->Get<Rigidbody2D>());
}

// --- the chain ---

void Hose::MakeJoint(int index) {
  SceneObject* joint = SceneObject::Create("Joint" + std::to_string(index), transform);
  joint->hideFlags |= kNeverSaved;
  auto* body = joint->Add<Rigidbody2D>();
  body->interpolation = Interpolation::Interpolate;
  body->collisionDetection = CollisionDetection::Continuous;
  body->linearDrag = LinearDrag;
  body->mass = Mass;
  body->gravityScale = GravityScale;
  body->angularDrag = AngDrag;

  auto* hinge = joint->Add<HingeJoint2D>();
  hinge->autoConfigureConnectedAnchor = false;
  if (index > 0) hinge->connectedBody = _lineConnections.back();
  if (index > 1) hinge->connectedAnchor = {0, distanceBetweenJoints};

  _lineConnections.push_back(body);
}

void Hose::MakeLine() {
  SceneObject* object = SceneObject::Create("Line", transform);
  object->hideFlags |= kNeverSaved;
  _line = object->Add<LineRenderer>();
  _line->material = segmentMaterial;
  if (segmentTexture) _line->OwnMaterial()->SetTexture(segmentTexture);
  _line->textureMode = LineRenderer::TextureMode::Tile;
  _line->sortingLayer = SortingLayer::S_INTERACTIVE;
  _line->sortingOrder = hoseSortingOrder;
  _line->widthMultiplier = ropeWidth;
  _line->capVertices = kCapVertices;
  _line->startColor = _line->endColor = ropeColor;
  object->Add<FlatLightLine>();
}

void Hose::TieEnds() {
  Rigidbody2D* first = _lineConnections.front();
  if (type == RopeTypes::Free_To_Lock) {
    first->bodyType = BodyType::Kinematic;
  } else {
    first->Get<HingeJoint2D>()->connectedBody = Free(lineStartEnd.lineStart);
  }
  Free(lineStartEnd.lineEnd)->object->GetOrAdd<HingeJoint2D>()->connectedBody = _lineConnections.back();
}

// All but the first two and the last one.
Routine Hose::StayAboveFloor() {
  for (co_await Seconds{kFirstClamp};; co_await PhysicsStep()) {
    for (std::size_t i = 2; i + 1 < _lineConnections.size(); ++i) {
      Rigidbody2D* joint = _lineConnections[i];
      const Vector3 place = joint->transform->Position();
      const float height = Clamp(place.y, minYPosition, kHighestJoint);
      if (height != place.y) joint->velocity.y = 0;  // or it would fall ever faster
      joint->transform->SetPosition({place.x, height, 0});
    }
  }
}

void Hose::OnLateUpdate() {
  if (_lineConnections.empty() || !lineStartEnd.lineEnd) return;
  HoldBack();
  std::vector<Vector3>& line = _line->positions;
  line.clear();
  for (const Rigidbody2D* joint : _lineConnections) {
    const Vector3 place = joint->transform->Position();
    if (!line.empty()) line.push_back((line.back() + place) / 2);
    line.push_back(place);
  }
  line.push_back(lineStartEnd.lineEnd->transform->Position());
  Soften(line);
}

// --- its ends ---

// Whatever a finger can hold: both kinds tell the same events.
void Hose::ListenTo(SceneObject* end) {
  if (auto* draggable = end->Get<Draggable>()) {
    ListenTo(draggable, end);
    // It takes its body out of the physics when it is lifted up, and would fall from the holder.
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
  if (draggable && !draggable->WasDragged()) {  // only touched, but the zone has seen it leave
    _isInZone = _wasInZone;
    body->bodyType = _typeBefore;
  }
  SetRigidbodyToDefault(body);
}

bool Hose::StaysInAir(const SceneObject* end) const {
  return end == lineStartEnd.lineStart ? lineStartEnd.setLineStartAsKinematic
                                       : lineStartEnd.setLineEndAsKinematic;
}

// It is only so long. A finger that goes further loses it.
void Hose::HoldBack() {
  const bool isLocked = type == RopeTypes::Free_To_Lock;
  const Transform* start = isLocked ? _lineConnections.front()->transform : lineStartEnd.lineStart->transform;
  const float length = static_cast<float>(segments) * distanceBetweenJoints * kGive;
  if (Distance(start->Position(), lineStartEnd.lineEnd->transform->Position()) <= length) return;
  auto* input = Find<InputManager>();
  for (const SceneObject* end : {lineStartEnd.lineStart.Get(), lineStartEnd.lineEnd.Get()}) {
    if (input && end) input->DropInput(end->Get<IInput>());
  }
}

// --- its holder ---

void Hose::isInZoneSetup(bool isInZone, Transform* holder) {
  if (IsAtRest(lineStartEnd.lineStart) && IsAtRest(lineStartEnd.lineEnd)) return;  // it was another thing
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
