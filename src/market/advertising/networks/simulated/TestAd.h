#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

// Stands for whatever a network shows, and tells its name. It leads nowhere.
class TestAd : public Component {
 public:
  NOT_STORED Ref<Text> networkName;
  // Only an ad that fills the screen has these two.
  MAYBE NOT_STORED Ref<Image> progress;
  MAYBE NOT_STORED Ref<Button> closeButton;
  NOT_STORED float duration = 0;  // seconds; a strip stays

  Event<bool> onClosed;  // with whether it was seen to its end

  static TestAd* Show(std::string_view nameOfTemplate, std::string_view network);

 private:
  void OnStart() override;
  void OnUpdate() override;
  void Close(bool isSeen);

  float _seconds = 0;
};

// The strip of one network.
class TestStrip {
 public:
  void Show(std::string_view network);
  void Hide();

 private:
  Ref<TestAd> _shown;
};
