#pragma once

#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "town/phone/AppInfo.h"

// A game of the family: whether it is here and published, and what the town is made to believe. That it is
// published, nobody believes but this row.
class AppSimulationElement : public Component {
 public:
  NOT_STORED Ref<Text> gameIdText;
  NOT_STORED Ref<Toggle> realInstalledToggle, realPublishedToggle;
  NOT_STORED Ref<Toggle> simulatedInstalledToggle, simulatedPublishedToggle;

  void Show(const AppInfoData& app);
};

// The games that the town can be made to believe in, until it ends.
class AppSimulationsTest : public Component {
 public:
  NOT_STORED Ref<AppInfo> appInfoData;
  NOT_STORED Ref<AppSimulationElement> elementTemplate;

 private:
  void OnStart() override;
};
