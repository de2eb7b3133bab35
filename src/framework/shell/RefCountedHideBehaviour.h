#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Routine.h"
#include "framework/shell/ScriptableHandle.h"

// Its object is there only while nobody wants it away.
class RefCountedHideBehaviour : public Component {
 public:
  [[nodiscard]] RefCounter::Handle GetHideHandle() { return _counter.GetHandle(); }
  // For whoever holds one handle at most: takes it, or lets go.
  void SetActive(RefCounter::Handle& handle, bool active);

 private:
  void OnCreate() override;

  RefCounter _counter;
};

// Hides the object beside it while somebody holds one of these counters.
class RefCounterHideBehaviourScriptable : public Component {
 public:
  std::vector<Ref<ScriptableHandle>> _handles;

 private:
  void OnStart() override;
  void Update();

  Ref<RefCountedHideBehaviour> _refCountedHideBehaviour;
  RefCounter::Handle _handle;
};

// Holds a counter while its object is active. One that is gone again within a frame never does.
class SceneObjectEnableRefCounter : public Component {
 public:
  Ref<ScriptableHandle> _scriptableRefCounter;

 private:
  void OnEnable() override { Start(TakeHandle()); }
  void OnDisable() override;
  Routine TakeHandle();

  RefCounter::Handle _handle;
};
