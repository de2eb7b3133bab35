/*
 * Steps the controller before and after the runner's update, where a full relight comes ahead of
 * the parts that changed singly.
 */
#include "town/light/FlatLightEngine.h"

#include "engine/time/Time.h"
#include "framework/shell/ManagerRunner.h"

void FlatLightEngine::OnStart() {
  auto* runner = Get<ManagerRunner>();
  if (!runner) return;
  runner->OnBeforeUpdate += {this, &FlatLightEngine::BeforeUpdate};
  runner->OnAfterUpdate += {this, &FlatLightEngine::AfterUpdate};
}

void FlatLightEngine::AfterUpdate() {
  manager->AfterTweens();
  // The flag is reset before the work, so a request made during it lasts into the next frame;
  // Constant keeps it set.
  if (std::exchange(refresh, manager->optiRefresh == FlatLightController::OptiRefresh::Constant)) {
    manager->Animate(Time::Frame());
    manager->RefreshLighting();
  }
  manager->RefreshChanged();
}
