/*
 * Turns counters that others hold into objects that are shown or hidden. A change of the count
 * calls a listener, and the object is active at zero alone. The scriptable variant sums up several
 * shared counters in a single hide handle.
 */
#include "framework/shell/RefCountedHideBehaviour.h"

#include <algorithm>

void RefCountedHideBehaviour::OnCreate() {
  _counter.CountChanged +=
      {this, [this](const RefCounter*, unsigned count) { object->SetActive(count == 0); }};
}

void RefCountedHideBehaviour::SetActive(RefCounter::Handle& handle, bool active) {
  if (active) {
    handle.Dispose();
  } else {
    handle = GetHideHandle();  // in place of the one it may hold
  }
}

void RefCounterHideBehaviourScriptable::OnStart() {
  _refCountedHideBehaviour = Get<RefCountedHideBehaviour>();
  for (ScriptableHandle* asset : _handles) {
    asset->Counter().CountChanged += {this, &RefCounterHideBehaviourScriptable::Update};
  }
  // Handles taken before the subscription made no call here, so the present counts are read once.
  Update();
}

void RefCounterHideBehaviourScriptable::Update() {
  const bool isHeld =
      std::ranges::any_of(_handles, [](const auto& asset) { return asset->Counter().RefCount() > 0; });
  _refCountedHideBehaviour->SetActive(_handle, !isHeld);
}

Routine SceneObjectEnableRefCounter::TakeHandle() {
  co_await EndOfFrame();
  _handle = _scriptableRefCounter->GetHandle();
}

void SceneObjectEnableRefCounter::OnDisable() {
  // A routine still waiting for the end of the frame would otherwise take its handle after the
  // object is gone.
  StopRoutines();
  _handle.Dispose();
}
