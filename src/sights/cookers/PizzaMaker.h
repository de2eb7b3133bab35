#pragma once

#include "engine/drawing/Sprite.h"
#include "town/kitchen/Oven.h"

class Draggable;

// Beside an oven: dough becomes a pizza there, of a kind that follows from what lies on it. The dough has
//   - the word "dough" in a DataHolderString,
//   - as its first child a picture, whose second child holds the toppings, in a socket,
//   - a hidden SocketCustomDisplay with the slices, whose animator shows how many are left.
// Toppings tell their kind by a DataHolderInt.
class PizzaMaker : public Component {
 public:
  struct PizzaSets {
    std::vector<Ref<Sprite>> traySprites;   // for each state of the animator
    std::vector<Ref<Sprite>> sliceSprites;  // whole, and what is left of a slice
  };

  static constexpr float kBaking = 4;  // seconds

  Ref<Oven> oven;
  std::vector<PizzaSets> pizzaSets;  // by kind

 private:
  void OnCreate() override;
  void BeginBaking();
  void StopCooking();  // the oven's own
  void PlaySound();    // it is done
  int Kind() const;
  void ShowPizza(const PizzaSets& set);
  void ClearToppings();

  Ref<Draggable> _dough;
};
