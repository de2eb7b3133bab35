#pragma once

#include <functional>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

// The console: what the game is made of, and what can be chosen about it.
class DebuggerPanel : public Component {
 public:
  struct RUNTIME Option {
    const char *category, *name;
    std::function<std::string()> read;
    std::function<void()> change;  // on to its next value; none for what cannot be chosen
  };

  NOT_STORED Ref<Button> optionTemplate;

 private:
  void OnStart() override;
  void Add(const Option& option) const;
};
