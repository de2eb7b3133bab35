/*
 * Answers which birds sit on a branch and which places are free by looking below its sockets each
 * time, so there is no list to keep in step. Results follow the order of the sockets.
 */
#include "game/puzzles/birds/TreeBranch.h"

namespace {

Bird* BirdOn(const Collider2D* place) { return place->object->GetBelow<Bird>(); }

}  // namespace

void TreeBranch::OnCreate() {
  if (branchClickable) branchClickable->onPointerDown += {this, [this] { OnTapped(this); }};
}

std::vector<Bird*> TreeBranch::Birds() const {
  std::vector<Bird*> birds;
  for (const Collider2D* place : birdSockets) {
    if (Bird* bird = BirdOn(place)) birds.push_back(bird);
  }
  return birds;
}

std::vector<Bird*> TreeBranch::OuterGroup() const {
  std::vector<Bird*> group;
  for (Bird* bird : Birds()) {
    // Another colour starts the group afresh: red, blue, blue leaves the two blue ones. Empty
    // places between birds do not split a group.
    if (!group.empty() && group.back()->color != bird->color) group.clear();
    group.push_back(bird);
  }
  return group;
}

std::vector<Transform*> TreeBranch::FreePlaces() const {
  std::vector<Transform*> places;
  for (const Collider2D* place : birdSockets) {
    if (!BirdOn(place)) places.push_back(place->transform);
  }
  return places;
}

void TreeBranch::Show(float seconds) {
  // Set before the slide, while isEnabled waits for its end.
  _isShown = true;
  Tweens::MoveLocalX(transform, showPosition, seconds)->onComplete += {this, [this] { isEnabled = true; }};
}

void TreeBranch::Call(bool isOn) {
  if (branchAnimator) isOn ? branchAnimator->Execute() : branchAnimator->ResetAnimation(true);
}
