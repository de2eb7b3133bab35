#pragma once

#include "market/grownups/ParentalViewSystem.h"

// A question that goes with its answer. Whatever else ends it is a no: the back key, a door that leads on.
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
