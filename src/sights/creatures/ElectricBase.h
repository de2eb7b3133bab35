#pragma once

#include "engine/physics/ContactReport.h"
#include "sights/creatures/Flag.h"
#include "town/characters/CharacterController.h"

// A thing that electrifies whoever touches it, while it can be seen. What it does to people is undone before
// they are saved and when it is out of view, and comes again to those who are still on it.
class ElectricBase : public Component {
 public:
  ~ElectricBase() override = 0;

 protected:
  void OnStart() override;
  void OnUpdate() override;

  virtual void ComeBack() = 0;  // unless it is off
  virtual void Undo() = 0;

  bool IsVisible() const { return _isVisible; }
  std::vector<CharacterController*> CharactersOnMe() const;

 private:
  void UndoBeforeSave() { Undo(); }
  void GoOn();

  bool _isVisible = false;
};
