#include "town/things/DraggableLookAt.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"

void DraggableLookAt::OnStart() {
  const auto warn = [this](const char* what) { Debug::LogWarningCat(Class().name, what, Name()); };
  if (!Get<Draggable>()) return warn(" could not find a draggable component on ");
  _handler = Get<DraggableSocketHandler>();
  if (!_handler) return warn(" could not find a draggable socket handler component on ");
  if (!sprites) sprites = transform->FirstChild();
  if (!sprites) return warn(" could not find Sprites GO on ");
  _look.animateSpeed = animateSpeed;
  _handler->onOverSocketStay += {this, &DraggableLookAt::LookAt};
  _handler->onOverSocketExit += {this, &DraggableLookAt::LookAway};
}

void DraggableLookAt::LookAt(Socket* socket) {
  if (!_handler->draggable->WasDragged() || !_handler->OnlyHoverAndDontReceive(socket)) return;
  _effect.Begin(this, {.sound = sound, .particles = particleEntity});
  _look.LookAt(socket, sprites.Get(), {clampMinDegrees, clampMaxDegrees});
}

void DraggableLookAt::LookAway(Socket* socket) {
  if (!_handler->OnlyHoverAndDontReceive(socket)) return;
  _effect.End();
  _look.StopLookAt();
}
