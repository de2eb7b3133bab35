#pragma once

// Where the buses of a street stop.
class IStreetBusMap {
 public:
  virtual ~IStreetBusMap() = default;
  virtual float XPosition() const = 0;  // in the world
};
