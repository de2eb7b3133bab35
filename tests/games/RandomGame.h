#pragma once

#include <random>
#include <string>
#include <vector>

#include "tests/TestGame.h"

// What a child does next: with one of its fingers, at a place in the world, for some time.
struct Gesture {
  enum class Kind { Press, Move, Release, Wait, Pause, Quit, Kill };

  Kind kind = Kind::Wait;
  int finger = 0;
  Vector2 place = {};
  float seconds = 0;
};

// A child that plays with several fingers in the whole town, and is called away at any moment. It presses
// whatever a finger can press, so it learns of new rooms and things by itself.
class RandomGame {
 public:
  // Begins in `room`, with the files in `data`.
  RandomGame(const std::filesystem::path& data, std::string room);

  std::vector<Gesture> Play(unsigned seed, int gestures);  // answers what it did
  void Play(const std::vector<Gesture>& gestures);

  void LetGo();  // of everything

  // The game so far as a story for tests/stories.
  const std::string& Story() const { return _story; }
  std::string Room() const;  // where the child is; empty while it is on its way

  TestGame game;

 private:
  void Open(const std::string& room);
  void Do(const Gesture& gesture);
  void Begin(TestGame::Ending ending);
  Gesture Invent();
  Gesture InventPress(int finger);
  float Between(float low, float high) { return std::uniform_real_distribution(low, high)(_random); }
  bool Chance(float part) { return Between(0, 1) < part; }

  std::mt19937 _random;
  std::vector<int> _fingers;  // that are down
  std::string _story;
};
