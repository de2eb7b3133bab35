/*
 * Holds an amount within its bounds. SetCurrent reports attempts to go beyond them; RefillTick
 * clamps silently.
 */
#include "town/components/SimpleContainer.h"

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"

void SimpleContainer::SetCurrent(float amount) {
  current = amount;
  if (amount > maximum) {
    current = maximum;
    OnFull();
  } else if (amount < minimum) {
    current = minimum;
    OnEmpty();
  }
}

float SimpleContainer::Percent() const { return InverseLerp(minimum, maximum, current); }

void SimpleContainer::RefillTick() {
  const double now = Time::Now();
  const bool isDone = refillAmount > 0 ? isFull() : isEmpty();
  if (refillPeriod <= 0 || refillAmount == 0 || isDone || lastRefill < 0) {
    // Idle time earns nothing later.
    lastRefill = now;
    return;
  }
  if (now - lastRefill < refillPeriod) return;
  // Keeps the remainder: with period 2, a tick after 2.5 seconds leaves 1.5 until the next.
  lastRefill += refillPeriod;
  current = Clamp(current + refillAmount, minimum, maximum);
}
