/*
 * Passes presses on the arrows to the toy, and moves the remote between the toy and the camera.
 * Initialize must come first, because Toggle needs _toy. Toggle does the switching both ways; a
 * touch outside, a save and the character menu reach it through PutAway.
 */
#include "town/toys/RemoteControl.h"

#include "engine/drawing/Camera.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/MenuManagerBase.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/toys/RemoteControlledToy.h"

namespace {

constexpr float kDepth = 10;  // before the camera

}  // namespace

void RemoteControl::Initialize(RemoteControlledToy* toy) {
  _toy = toy;
  object->SetActive(false);
  using Directions = RemoteToyDirections;
  for (const auto& [arrow, direction] : {std::pair(left, Directions::Left),
                                         {right, Directions::Right},
                                         {up, Directions::Up},
                                         {down, Directions::Down}}) {
    if (!arrow) continue;
    // The direction is copied into the handler, which outlives this loop.
    arrow->onPointerDown += {toy, [toy, direction = direction] {
                               toy->SetDirection(direction);
                               toy->StartMoving();
                             }};
    arrow->onPointerUp += {toy, &RemoteControlledToy::StopMoving};
  }
  BeforeSave({this, &RemoteControl::PutAway});
  if (auto* menus = Find<MenuManagerBase>()) menus->OnCharacterMenuOpened += {this, &RemoteControl::PutAway};
}

void RemoteControl::Toggle(bool enable) {
  // PutAway also comes when the remote is already hidden. Without this check it would make a toy
  // fall that wasn't driving.
  if (enable == object->IsActive()) return;
  if (auto* input = Find<InputManager>()) input->pointerDown.Listen(enable, {this, &RemoteControl::Touched});
  if (enable) {
    transform->SetParent(Camera::Main()->transform);
    transform->SetLocalPosition({mainCameraPos.x, mainCameraPos.y, kDepth});
  } else {
    // An arrow may still be held down when the remote disappears, so the toy is stopped here too.
    _toy->StopMoving();
    transform->SetParent(_toy->transform);
    transform->SetLocalPosition({});
    _toy->EnableDraggableComponent();
  }
  object->SetActive(enable);
}

void RemoteControl::Touched(Vector2 place) {
  // Measured from the remote's own position, so its picture has to be centred there. Depth doesn't
  // matter.
  const Vector3 way = Vector3(place) - transform->Position();
  const Vector3 half = spriteRenderer->WorldBounds().extents;
  if (std::abs(way.x) > half.x || std::abs(way.y) > half.y) PutAway();
}

void RemoteControl::PlayClickSound() { SoundManager::Play(clickSound, {.target = transform}); }
