#include "backstage/Backstage.h"

#include "backstage/DeveloperKeys.h"
#include "backstage/Photographs.h"
#include "engine/device/Device.h"
#include "engine/objects/NamedCopy.h"
#include "engine/scenes/Resources.h"
#include "framework/shell/ManagerRunner.h"

namespace Backstage {
namespace {

// It goes with the main scene when the game begins anew.
void ShowPanel() {
  SceneObject* panel = NamedCopy(Resources::Load<SceneObject>("templates/backstage/panel"));
  Scenes::Move(panel, ManagerRunner::FindManagerRunner()->object->scene);
}

}  // namespace

void Begin() {
  Photographs::ListenToKey();
  DeveloperKeys::Listen();
  Device& device = Device::Get();
  if (device.isDevelopmentBuild) *ManagerRunner::OnManagersReady += {&device, [] { ShowPanel(); }};
}

}  // namespace Backstage
