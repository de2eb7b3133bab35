/*
 * Tells the input manager which inputs to ignore at a point. The answer is yes while this
 * component is enabled, the input is among the chosen ones and one of the listed colliders covers
 * the point.
 */
#include "town/things/ClickIgnorer.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"

void ClickIgnorer::OnStart() {
  if (!parent) parent = transform;
  // Sought on the parent, which therefore has to be settled first.
  if (!socket) socket = parent->Get<Socket>();
  if (auto* input = Find<InputManager>())
    input->shouldIgnoreIInput += {this, &ClickIgnorer::ShouldIgnoreInput};
}

bool ClickIgnorer::ShouldIgnoreInput(IInput* input, Vector2 position) {
  const auto isHere = [&](const Collider2D* collider) { return collider && collider->Contains(position); };
  return IsEnabled() && IsChosen(input) && std::ranges::any_of(colliders, isHere);
}

bool ClickIgnorer::IsChosen(const IInput* input) const {
  if (operationMode == OperationMode::Children) {
    return parent->object->VisitBelow<IInput>([&](IInput* below) { return below == input; });
  }
  const auto holds = [&](const Socket* place) {
    return place && std::ranges::any_of(place->elements, [&](const SocketHandlerBase* item) {
             return item && item->Get<Draggable>() == input;
           });
  };
  // A filled list replaces the single socket, which is then not looked at.
  return sockets.empty() ? holds(socket) : std::ranges::any_of(sockets, holds);
}
