#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "tests/TestGame.h"

class Collider2D;
class Draggable;

// How one object looks and what it does, each value as the lowest and the highest in some seconds: what moves
// by itself is not the same twice.
struct ObjectState {
  struct Range {
    float low, high;
  };
  std::string name;         // its path
  bool isThing = false;     // that a child can carry
  bool isLasting = false;   // and that comes back whenever it is removed
  bool comesAlong = false;  // to every room that the child goes to
  std::string person;       // who has it or is it, if so
  std::string trouble;      // why it cannot be had, if so
  bool isLockedIn = false;  // no finger would meet it, even if nothing were before it
  bool isBusy = false;      // it lies open, and something on it moves
  Vector2 place;
  std::optional<bool> answers;  // a button
  std::map<std::string, Range> values;
};

std::string RoomOf(const ObjectState& state);

// Some all over it, where a finger may meet it.
std::vector<Vector2> PointsOn(const Collider2D& collider);

// What no finger would meet, even if nothing were before it: such as what a machine has for sale, or works
// on. What is part of another thing is where that is.
bool IsLockedIn(Draggable* thing);

// What lies in the rooms of a save, by the numbers that objects keep for ever.
using TownState = std::map<int, ObjectState>;

// Every room's files, by its name.
using SavedRooms = std::map<std::string, std::string>;
SavedRooms ReadRoomFiles(const std::filesystem::path& data);

// Pets do as they like, and drop what they hold when they fall asleep. From now on they only do as they are
// told.
void KeepPetsQuiet();

// Looks at the room that is open now, several times: what moves by itself is not the same twice. Whoever only
// counts things looks once.
inline constexpr int kLooks = 12;
enum class Since { Opening, Playing };  // later, lifts and rafts are on their way
TownState LookAround(TestGame& game, int looks = kLooks, Since since = Since::Playing);

// Goes through these rooms of a save. Nothing may be in two of them.
enum class Purpose { Compare, Count };  // with whoever is in no room, but in the strip of people or in a car
TownState LookAt(const std::filesystem::path& data, const std::vector<std::string>& rooms,
                 std::vector<std::string>& faults, Purpose purpose = Purpose::Compare, int looks = kLooks);

// Whether a thing was carried on through a door. A lantern lights up what is there, and so on.
bool HasMovedOn(const TownState& before, const TownState& now);

// What is not as it was, one line each.
std::vector<std::string> Compare(const TownState& before, const TownState& now);
