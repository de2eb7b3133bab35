#pragma once

class Component;

// Nobody stops where something is parked: it would peep out below the car, or stand in its way.
namespace Parking {
// The free place in the street nearest to `wanted`; that itself when all is taken.
float Find(const Component* car, float wanted);
}  // namespace Parking
