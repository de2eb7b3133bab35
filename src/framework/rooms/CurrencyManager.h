#pragma once

#include "engine/objects/Event.h"
#include "framework/rooms/SaveManager.h"

class ManagerRunner;

// What the player has earned, from 0 to a million of each, and on disk at the end of the frame. Whether
// something can be afforded is up to the one who sells it.
class CurrencyManager : public ManagerBase {
 public:
  enum class CurrenyType { Heart = 0, Star = 1, Fuel = 2, Diamond = 3 };

  Event<> OnHeartCurrencyChanged;
  Event<> OnStarCurrencyChanged;

  int Order() const override { return ManagerOrder::CURRENCY_MANAGER; }
  void HandleAwake(ManagerRunner* runner) override;

  int GetCurrency(CurrenyType type) const;
  void AddCurrency(CurrenyType type, int value);
  void AddHearts(int value) { AddCurrency(CurrenyType::Heart, value); }
  void AddStars(int value, bool eventCall);  // false: the caller shows the new amount itself
  void AddFuel(int value) { AddCurrency(CurrenyType::Fuel, value); }
  void AddDiamonds(int value) { AddCurrency(CurrenyType::Diamond, value); }
  int GetHearts() const { return GetCurrency(CurrenyType::Heart); }
  int GetStars() const { return GetCurrency(CurrenyType::Star); }
  int GetFuel() const { return GetCurrency(CurrenyType::Fuel); }
  int GetDiamonds() const { return GetCurrency(CurrenyType::Diamond); }

 private:
  void Add(CurrenyType type, int value);

  Ref<SaveManager> _saveManager;
};
