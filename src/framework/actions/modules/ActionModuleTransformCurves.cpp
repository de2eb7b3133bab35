#include "framework/actions/modules/ActionModuleTransformCurves.h"

#include "framework/utility/space/TransformExtensions.h"

namespace {

using Type = ActionModuleTransformCurves::AnimationType;

void Place(Transform* target, Type type, Vector2 at) {
  switch (type) {
    case Type::Position:
      return target->SetPosition(at);
    case Type::LocalPosition:
      return target->SetLocalPosition(at);
    case Type::Rotation:
      return target->SetAngle(-at.x);
    case Type::LocalRotation:
      return target->SetLocalAngle(-at.x);
    case Type::UniformScale:
    case Type::FreeScale:
      return SetLocalScale(target, at);
  }
}

// One tween for each axis, or one for all.
std::vector<Tween*> StartTweens(Transform* target, const ActionModuleTransformCurves::Module& module,
                                bool isForward, float seconds) {
  const Vector2 to = isForward ? module.value : module.origin;
  const Vector2 scale = isForward ? module.value : Vector2{1, 1};
  switch (module.type) {
    case Type::Position:
      return {Tweens::MoveX(target, to.x, seconds), Tweens::MoveY(target, to.y, seconds)};
    case Type::LocalPosition:
      return {Tweens::MoveLocalX(target, to.x, seconds), Tweens::MoveLocalY(target, to.y, seconds)};
    case Type::Rotation:
      return {Tweens::Rotate(target, {0, 0, -to.x}, seconds, module.rotateMode)};
    case Type::LocalRotation:
      return {Tweens::RotateLocal(target, {0, 0, -to.x}, seconds, module.rotateMode)};
    case Type::UniformScale:
      return {Tweens::Scale(target, scale.x, seconds)};
    case Type::FreeScale:
      return {Tweens::ScaleX(target, scale.x, seconds), Tweens::ScaleY(target, scale.y, seconds)};
  }
  return {};
}

}  // namespace

bool ActionModuleTransformCurves::Module::UseOnlyX() const {
  return type == Type::Rotation || type == Type::LocalRotation || type == Type::UniformScale;
}

void ActionModuleTransformCurves::Play(const Run& run) {
  for (std::size_t i = 0; i < modules.size(); ++i) {
    if (modules[i].enabled) PlayOne(modules[i], run, i == 0);
  }
}

void ActionModuleTransformCurves::PlayOne(Module& module, const Run& run, bool isFirst) {
  const float begun = std::exchange(module.savedProgress, 0.0f);
  if (begun > 0) Place(run.target, module.type, run.isForward ? module.origin : module.value);

  const Curves& curves = run.isForward || !module.separateSets ? module.curveExecute : module.curveRevert;
  const float delay = std::exchange(wasPaused, false) ? 0 : run.Delay();
  const std::vector<Tween*> tweens = StartTweens(run.target, module, run.isForward, run.property.duration);
  for (Tween* tween : tweens) {
    tween->SetDelay(delay)->SetEase(tween == tweens.front() ? curves.curveX : curves.curveY);
    isFirst&& tween == tweens.back() ? EndWith(tween) : Keep(tween);
  }
  if (begun <= 0) return;
  for (Tween* tween : tweens) tween->GoTo(begun);
}

void ActionModuleTransformCurves::MarkHalted() {
  ActionModule::MarkHalted();
  wasPaused = true;
}

// --- saving ---

void ActionModuleTransformCurves::BeforeSave(Room* room) {
  ActionModule::BeforeSave(room);
  std::size_t next = 0;
  for (Module& module : modules) {
    if (!module.enabled || next >= RunningTweens().size()) continue;
    const TweenHandle& tween = RunningTweens()[next];  // a second axis has come as far
    if (tween) module.savedProgress = tween->Elapsed();
    next += module.UseOnlyX() ? 1 : 2;
  }
}

void ActionModuleTransformCurves::PlayOn() {
  for (Module& module : modules) module.savedProgress = 0;
}
