/*
 * Subscribes to the game's managers on creation and passes their news on to the modules that
 * designers have filled in. Each callback names one event of a module by a pointer to member; a
 * Tell method then walks the modules and invokes that event on those whose filter fits. A manager
 * that the runner does not have is skipped, and its modules stay silent.
 */
#include "framework/reactions/ManagerEvents.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/MenuManagerBase.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kRayLength = 0.01f;  // downwards, in world units

// The body of what lies there, or its collider.
const Transform* WhatLiesAt(Vector2 place) {
  const Physics::Hits hits = Physics::CastRay(place, Vector2::kDown, kRayLength);
  if (hits.empty()) return nullptr;
  const Collider2D* collider = hits[0].collider;
  const Rigidbody2D* body = collider->Body();
  // Several colliders under one body count as that body, so `me` has to be the transform of the
  // body where there is one.
  return body ? body->transform : collider->transform;
}

}  // namespace

void ManagerEvents::OnCreate() {
  const ManagerRunner* runner = ManagerRunner::FindManagerRunner();
  if (!runner) return Debug::LogError("Manager Runner not found!", this);
  if (auto* input = runner->GetManager<InputManager>()) {
    input->pointerBeforeDown += {this, [this](Vector2 place) { OnPointerDown(place); }};
    input->pointerUp += {this, [this](Vector2 place) { OnPointerUp(place); }};
  }
  if (auto* menus = runner->GetManager<MenuManagerBase>()) {
    menus->OnResetBegin += {this, &ManagerEvents::OnResetBegin};
    menus->OnResetInterrupted += {this, &ManagerEvents::OnResetInterrupted};
    menus->OnResetEnd += {this, &ManagerEvents::OnResetEnd};
    menus->OnCharacterMenuOpened += {this, &ManagerEvents::OnMenuOpened};
    menus->OnCharacterMenuClosed += {this, &ManagerEvents::OnMenuClosed};
  }
  if (auto* rooms = runner->GetManager<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &ManagerEvents::OnRoomLoaded};
    rooms->OnRoomBeforeSave += {this, &ManagerEvents::OnRoomBeforeSave};
  }
  if (auto* environment = runner->GetManager<EnvironmentManagerBase>()) {
    environment->onDaytimeChanging += {this, &ManagerEvents::OnDaytimeChanging};
    environment->OnWeatherChanged += {this, &ManagerEvents::OnWeatherChanged};
  }
}

void ManagerEvents::TellFinger(FrameworkEventVector2 InputModule::*events, Vector2 place) {
  if (!IsEnabled()) return;
  // Empty means not looked yet, while a null inside means looked and found nothing. Without that
  // difference an empty place would be searched again for each module.
  std::optional<const Transform*> found;  // all modules share one look
  for (InputModule& module : inputModules) {
    if (module.type != InputModule::Type::Anywhere) {
      if (!found) found = WhatLiesAt(place);
      // With nothing at the place and `me` unset both sides are null, so OnMe fires and NotOnMe
      // does not.
      const bool isOnMe = *found == module.me;
      if (isOnMe != (module.type == InputModule::Type::OnMe)) continue;
    }
    (module.*events).Invoke(place);
  }
}

void ManagerEvents::TellRoom(FrameworkEvent RoomModule::*events, const Room* room) {
  if (!IsEnabled()) return;
  for (RoomModule& module : roomModules) {
    // Rooms are matched by name, not by address. A null room reaches only the modules that name
    // none.
    if (!module.room || (room && module.room->name == room->name)) (module.*events).Invoke();
  }
}

void ManagerEvents::TellMenu(FrameworkEvent MenuModule::*events, MenuModule::Type type, int category) {
  if (!IsEnabled()) return;
  for (MenuModule& module : menuModules) {
    if (module.type != type) continue;
    // A reset has no category, so the index is not asked. For the character menu, category 2
    // reaches modules with index 2 or -1, but not one with 0.
    const bool isMeant = type == MenuModule::Type::Reset || module.characterMenuIndex < 0 ||
                         module.characterMenuIndex == category;
    if (isMeant) (module.*events).Invoke();
  }
}

void ManagerEvents::OnDaytimeChanging(bool isDay) {
  TellEnvironment(isDay ? &EnvironmentModule::events1 : &EnvironmentModule::events2);
}

void ManagerEvents::OnWeatherChanged(WeatherState weather, bool isRoomLoad) {
  // Only sunny weather asks for isRoomLoad: loading a room where it rains or snows does send
  // events4 or events5.
  if (weather == WeatherState::sunny && !isRoomLoad) TellEnvironment(&EnvironmentModule::events3);
  if (weather == WeatherState::rain) TellEnvironment(&EnvironmentModule::events4);
  if (weather == WeatherState::snow) TellEnvironment(&EnvironmentModule::events5);
}

void ManagerEvents::TellEnvironment(FrameworkEvent EnvironmentModule::*events) {
  for (EnvironmentModule& module : environmentModules) (module.*events).Invoke();
}
