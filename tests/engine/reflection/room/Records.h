/*
 * Sample records for the tests of the reflection tables. They gather nested and private types,
 * templates, an enumeration with a negative value, holders, overloads, and fields that are stored,
 * renamed or left out. The tests rely on the default values and on the order of the fields, so a
 * change here changes what they expect.
 */
#pragma once

#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/reflection/Reflection.h"

// Records with what the reflector finds hard.
namespace Samples {

enum class Taste : std::uint8_t { Sweet = 1, Sour = 200 };

template <class T>
struct Between {
  T low{};
  T high{};
  T Middle() const { return (low + high) / 2; }
  void Set(const T& all) { low = high = all; }
};

struct Crumb {
  int weight = 3;
  // A record may contain a list of its own kind.
  std::vector<Crumb> smaller;
};

struct STORED Meal {
  struct Plate {
    enum Shape { Round, Square = -4 };
    Shape shape = Square;
  };

  std::string name = "soup";
  STORED_LAST Taste taste = Taste::Sour;
  Plate plate;
  Between<float> heat{1, 3};
  std::vector<bool> eaten;
  std::vector<Crumb> crumbs;
  std::optional<Between<int>> price;
  std::shared_ptr<Crumb> last;
  // A C++ keyword cannot name a member, so the stored name is given separately.
  NAMED("template") std::int64_t original = 1;
  NOT_STORED double smell = 0;
  RUNTIME std::set<int> guests;
  std::map<int, int> seats;
  Crumb* biggest = nullptr;

  int Eat(int bites) { return _left -= bites; }
  std::string Eat(const std::string& with) const { return name + " with " + with; }
  void Eat(const std::set<int>&) {}  // cannot be called by name
  static float Price(Taste of) { return of == Taste::Sweet ? 2 : 1; }

  void OnBeforeSerialize() { name += "!"; }

 private:
  struct Secret {
    unsigned number = 7;
  };
  STORED int _left = 10, _right = 20;
  STORED Secret _secret;
  void Throw(int) {}
  int _hidden = 0;
};

struct STORED Feast : Meal {
  // Second class named Plate, which makes that simple name ambiguous in a lookup.
  struct Plate {
    int number = 0;
  };
  std::vector<Plate> plates;
};

}  // namespace Samples
