#pragma once

#include "engine/time/Random.h"
#include "framework/actions/modules/ActionModule.h"

// An action whose work one module does. This is a whole one:
//
//   class ActionTransformPunch : public ModuleAction<ActionBase> {
//    public:
//     ActionModulePunch m_punch;
//
//    private:
//     ActionModule& Module() override { return m_punch; }
//   };
template <class Base>
class ModuleAction : public Base {
 public:
  ActionBasicProperty property;

  void Execute() override {
    if (!this->IsEnabled()) return;
    if constexpr (Base::kIsOnFirst) Base::Execute();
    Known().Execute(this->Target(), property);
    if constexpr (!Base::kIsOnFirst) Base::Execute();
  }
  void Revert() override {
    if (!this->IsEnabled()) return;
    if constexpr (Base::kIsOnFirst) Base::Revert();
    Known().Revert(this->Target(), property);
    if constexpr (!Base::kIsOnFirst) Base::Revert();
  }
  void Halt(bool finish) {
    if (this->IsEnabled()) Known().Halt(finish);
  }
  void NoEventsNextRound() { Module().noEventsNextRound = true; }

  // Counts from the next run, also of one that repeats itself.
  void SetDuration(float duration) {
    property.duration = duration;
    Module().SetDuration(duration);
  }
  void SetRandomDuration(float duration1, float duration2) {
    SetDuration(Random::Range(duration1, duration2));
  }
  void SetProperties(const ActionBasicProperty& newProperty) { property = newProperty; }

 protected:
  virtual ActionModule& Module() = 0;

  void OnCreate() override {
    Base::OnCreate();
    Known().InitSaveLoad();
  }

 private:
  // Events may call it before it is created.
  ActionModule& Known() {
    Module().Introduce(this);
    return Module();
  }
};
