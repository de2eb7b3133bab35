/*
 * Changes the values of the curve modules, found by kind or by index, while ModuleAction runs
 * them; a kind that is not in the list is passed over silently.
 */
#include "framework/actions/ActionTransformCurves.h"

#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

ActionModuleTransformCurves::Module* ActionTransformCurves::GetModule(AnimationType type) {
  return First(curves.modules, &ActionModuleTransformCurves::Module::type, type);
}

void ActionTransformCurves::SetValues(AnimationType type, Vector2 value) {
  if (auto* module = GetModule(type)) module->value = value;
}

void ActionTransformCurves::SetValue(AnimationType type, float x) {
  // Only x is written; y keeps what it had.
  if (auto* module = GetModule(type)) module->value.x = x;
}

void ActionTransformCurves::SetValueForModule(int index, float x, float y) {
  // With three modules, index 3 is warned about and changes nothing, while -1 is ignored without a
  // word.
  if (index >= Count(curves.modules)) {
    return Debug::LogWarningFormat(
        object, "{0} You're trying to set a value to a module with an index higher than max on ",
        Class().name);
  }
  if (index >= 0) curves.modules[index].value = {x, y};
}
