#pragma once

#include "market/grownups/ParentalViewSystem.h"

// A question to grown-ups, which vanishes once it is answered. The back key, or a door that leads to another
// room, counts as a wrong answer.
class AnsweredGate : public Component, public IParentalGate {
 public:
  Task<bool> ShowAsync(CancellationToken token) override;

 protected:
  void End(bool isPassed);
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override { End(false); }

 private:
  TaskSource<bool> _answer;
  CancellationToken _token;
  bool _hasEnded = false;
};
