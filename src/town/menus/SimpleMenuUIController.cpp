#include "town/menus/SimpleMenuUIController.h"

#include "engine/controls/RectTransform.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/Debug.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kGrowing = 3;  // times as long as it turns

}  // namespace

void SimpleMenuUIController::OnStart() {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded +=
        {this, [this](const Room* room) { room->RoomType == Room::RoomTypes::MainMenu ? Hide() : Show(); }};
  }
  const auto* menus = Find<MenuManager>();
  MenuMain* menu = menus ? menus->menuMain.Get() : nullptr;
  if (!menu) {
    return Debug::LogWarningCat("MenuMain reference is null! SimpleMenuLayoutAnimation on ", Name(),
                                " will not work.");
  }
  menu->OnMenuOpen += {this, &SimpleMenuUIController::Hide};
  menu->OnHidden += {this, &SimpleMenuUIController::Hide};
  menu->OnMenuClose += {this, &SimpleMenuUIController::Show};
  menu->OnShown += {this, &SimpleMenuUIController::Show};
}

void SimpleMenuUIController::Show() {
  for (Transform* element : transform->Children()) {
    if (!As<RectTransform>(element)) continue;
    Tweens::Kill(element);
    element->object->SetActive(true);
    Tweens::RotateLocal(element, {}, duration)->SetDelay(sequencing);
    Tweens::Scale(element, 1, kGrowing * duration)->SetDelay(sequencing)->SetEase(Ease::OutElastic, 0);
  }
}

void SimpleMenuUIController::Hide() {
  for (Transform* element : transform->Children()) {
    if (!As<RectTransform>(element)) continue;
    Tweens::Kill(element);
    if (duration > 0) {
      Tweens::RotateLocal(element, {0, 0, spin}, duration)->SetDelay(sequencing);
      Tweens::Scale(element, 0, duration)->SetDelay(sequencing);
    } else {
      element->SetLocalAngle(spin);
      element->SetLocalScale(Vector3::kZero);
      element->object->SetActive(false);
    }
  }
}
