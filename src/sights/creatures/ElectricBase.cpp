/*
 * Tells a component when it comes into the camera's view or leaves it: OnUpdate compares each
 * frame and calls ComeBack or Undo at a change, and GoOn calls ComeBack again after a save if it
 * is in view.
 */
#include "sights/creatures/ElectricBase.h"

#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/BoundsExtensions.h"

namespace {

// There is no event for what comes into view.
bool IsInView(const Component* thing) {
  const auto* looks = thing->object->GetBelow<Renderer>();
  // Without a Renderer it counts as out of view.
  if (!looks) return false;
  const Bounds bounds = looks->WorldBounds();
  const Rect view = CalculateMainCameraBounds();
  // A partial overlap is enough: a thing from x 9 to 11 is in view where the view ends at 10.
  return bounds.Min().x < view.Max().x && bounds.Max().x > view.Min().x && bounds.Min().y < view.Max().y &&
         bounds.Max().y > view.Min().y;
}

}  // namespace

ElectricBase::~ElectricBase() = default;

void ElectricBase::OnStart() {
  BeforeSave({this, &ElectricBase::UndoBeforeSave}, {this, &ElectricBase::GoOn});
}

void ElectricBase::OnUpdate() {
  if (_isVisible == IsInView(this)) return;
  _isVisible = !_isVisible;
  _isVisible ? ComeBack() : Undo();
}

void ElectricBase::GoOn() {
  if (_isVisible) ComeBack();
}

std::vector<CharacterController*> ElectricBase::CharactersOnMe() const {
  std::vector<CharacterController*> characters;
  for (const Transform* child : transform->Children()) {
    auto* character = child->Get<CharacterController>();
    if (character && character->object->IsActive()) characters.push_back(character);
  }
  return characters;
}
