/*
 * Shares one run among a position, a rotation and a scale module. The first that takes part tells
 * its end, which the handlers from OnIntroduced turn into the end of the whole.
 */
#include "framework/actions/modules/ActionModuleTransform.h"

#include "framework/utility/Debug.h"

void ActionModuleTransform::OnIntroduced(Component* owner) {
  for (ActionModule* member : Members()) {
    member->Introduce(owner);
    member->OnExecuteEnd += {owner, [this] { ExecuteEnd(); }};
    member->OnRevertEnd += {owner, [this] { RevertEnd(); }};
  }
}

void ActionModuleTransform::Play(const Run& run) {
  bool isLed = false;
  const auto play = [&](bool takesPart, ActionModule& member) {
    if (!takesPart) return;
    // The first gets false, those after it true. With rotation and scale chosen, rotation leads
    // and scale is silent.
    member.subModule = std::exchange(isLed, true);
    // Begin rather than Execute or Revert, so that isResumed reaches the members.
    member.Begin(run);
  };
  play(doPosition, position);
  play(doRotation, rotation);
  play(doScale, scale);
  if (!isLed) Debug::LogWarning("No transform action selected on " + run.target->object->name + "!");
}

void ActionModuleTransform::MarkHalted() {
  ActionModule::MarkHalted();
  // Stop reaches their tweens through the common target, but their marks have to be set here.
  for (ActionModule* member : Members()) member->MarkHalted();
}

void ActionModuleTransform::BeforeSave(Room* room) {
  ActionModule::BeforeSave(room);
  for (ActionModule* member : Members()) member->BeforeSave(room);
}

void ActionModuleTransform::PlayOn() {
  for (ActionModule* member : Members()) member->PlayOn();
}
