#include "framework/rooms/StarCounter.h"

#include "framework/shell/ManagerRunner.h"

namespace Framework::Core {

void StarCounter::OnStart() {
  _currencies = Find<Managers::CurrencyManager>();
  if (!_currencies) return;
  _currencies->OnStarCurrencyChanged += {this, &StarCounter::Show};
  Show();
}

void StarCounter::AddStars(int count) {
  if (_currencies) _currencies->AddStars(count, true);
}

void StarCounter::Show() { number->text = std::to_string(_currencies->GetStars()); }

}  // namespace Framework::Core
