#pragma once

#include "framework/events/FrameworkEvent.h"

// What happens at the first visit to a street in one game of the family.
class CheckElement {
 public:
  int GameID = 0;
  bool IsFirstUse = true;
  FrameworkEvent OnStart;
};

// Greets whoever comes to a street for the first time, in each game anew.
class StreetFirstStart : public Component {
 public:
  std::vector<CheckElement> elements;

  void StartCheck();

 private:
  void OnStart() override { StartCheck(); }
};
