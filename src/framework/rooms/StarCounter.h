#pragma once

#include "engine/controls/Text.h"
#include "framework/rooms/CurrencyManager.h"

namespace Framework::Core {

// Shows how many stars the player has, and gives more.
class StarCounter : public Component {
 public:
  NOT_STORED Ref<Text> number;

  void AddStars(int count);

 private:
  void OnStart() override;
  void Show();

  Ref<Managers::CurrencyManager> _currencies;
};

}  // namespace Framework::Core
