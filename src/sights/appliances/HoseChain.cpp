/*
 * Builds the physical joints of a hose and the line that is drawn through them. Make creates the
 * joints in order, each hinged to the one before, and then the line; it has to run before DrawTo,
 * which needs both. The hose itself ties the first and the last joint to its ends. DrawTo rebuilds
 * the line from where the joints are now, and Soften rounds it without moving its two ends.
 */
#include "sights/appliances/HoseChain.h"

#include "engine/physics/HingeJoint2D.h"
#include "sights/appliances/Hose.h"
#include "town/light/FlatLightLine.h"

namespace {

constexpr float kHighestJoint = 10;  // world units
constexpr int kCapVertices = 5;
constexpr int kSoftness = 10;  // how often its corners are rounded

// Joints turn as sharply as they like, and a hose does not: each place moves towards those beside it.
void Soften(std::vector<Vector3>& line) {
  for (int round = 0; round < kSoftness; ++round) {
    Vector3 before = line.front();
    for (std::size_t i = 1; i + 1 < line.size(); ++i) {
      // The old place is kept for the next step, so a round works on unsoftened neighbours:
      // heights 0, 0, 4, 0, 0 become 0, 1, 2, 1, 0.
      const Vector3 place = line[i];
      line[i] = (before + place * 2 + line[i + 1]) / 4;
      before = place;
    }
  }
}

}  // namespace

void HoseChain::Make(const Hose& hose) {
  for (int i = 0; i < hose.segments; ++i) MakeJoint(hose, i);
  MakeLine(hose);
}

void HoseChain::MakeJoint(const Hose& hose, int index) {
  SceneObject* joint = SceneObject::Create("Joint" + std::to_string(index), hose.transform);
  // The chain is made anew at each start, so saved joints would pile up beside the new ones.
  joint->hideFlags |= kNeverSaved;
  auto* body = joint->Add<Rigidbody2D>();
  body->interpolation = Interpolation::Interpolate;
  body->collisionDetection = CollisionDetection::Continuous;
  body->linearDrag = hose.LinearDrag;
  body->mass = hose.Mass;
  body->gravityScale = hose.GravityScale;
  body->angularDrag = hose.AngDrag;

  auto* hinge = joint->Add<HingeJoint2D>();
  // Otherwise the engine would work out the anchor itself and the distance set below would not
  // hold.
  hinge->autoConfigureConnectedAnchor = false;
  // Last() is still the joint before, because this one joins the list at the end. The first gets
  // its hold from the hose.
  if (index > 0) hinge->connectedBody = Last();
  if (index > 1) hinge->connectedAnchor = {0, hose.distanceBetweenJoints};

  _joints.push_back(body);
}

void HoseChain::MakeLine(const Hose& hose) {
  SceneObject* object = SceneObject::Create("Line", hose.transform);
  object->hideFlags |= kNeverSaved;
  _line = object->Add<LineRenderer>();
  _line->material = hose.segmentMaterial;
  if (hose.segmentTexture) _line->OwnMaterial()->SetTexture(hose.segmentTexture);
  _line->textureMode = LineRenderer::TextureMode::Tile;
  _line->sortingLayer = SortingLayer::S_INTERACTIVE;
  _line->sortingOrder = hose.hoseSortingOrder;
  _line->widthMultiplier = hose.ropeWidth;
  _line->capVertices = kCapVertices;
  _line->startColor = _line->endColor = hose.ropeColor;
  object->Add<FlatLightLine>();
}

// But for the joints at both ends, which hang from what holds them.
void HoseChain::StayAbove(float floor) {
  // Of six joints this moves those at 2, 3 and 4; with fewer than four it moves none.
  for (std::size_t i = 2; i + 1 < _joints.size(); ++i) {
    Rigidbody2D* joint = _joints[i];
    const Vector3 place = joint->transform->Position();
    const float height = Clamp(place.y, floor, kHighestJoint);
    if (height != place.y) joint->velocity.y = 0;  // or it would fall ever faster
    joint->transform->SetPosition({place.x, height, 0});
  }
}

void HoseChain::DrawTo(const Transform* end) {
  std::vector<Vector3>& line = _line->positions;
  line.clear();
  for (const Rigidbody2D* joint : _joints) {
    const Vector3 place = joint->transform->Position();
    // A midpoint between joints gives Soften more to round: three joints make six points, the end
    // included.
    if (!line.empty()) line.push_back((line.back() + place) / 2);
    line.push_back(place);
  }
  line.push_back(end->Position());
  Soften(line);
}
