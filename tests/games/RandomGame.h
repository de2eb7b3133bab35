#pragma once

#include <string>
#include <vector>

#include "tests/TestGame.h"
#include "tests/games/Ideas.h"

// A child that plays with several fingers in the whole town, and is called away at any moment.
class RandomGame {
 public:
  // Begins in `room`, with the files in `data`. Who begins in the main menu does so each time.
  // Damaged rooms may lack anything: there the game survives what it finds, as for players.
  RandomGame(const std::filesystem::path& data, const std::string& room, bool survives = false);

  void Play(Ideas& ideas, int gestures);
  void Play(const std::vector<Gesture>& gestures);
  void Do(const Gesture& gesture);

  void LetGo();          // of everything
  void SetClockRight();  // as if nobody had set it

  const std::vector<Gesture>& Gestures() const { return _gestures; }  // so far
  // The same as a story for tests/stories.
  const std::string& Story() const { return _story; }
  std::string Room() const;  // where the child is; empty while it is on its way

  TestGame game;

 private:
  void Open(const std::string& room);
  void SetClock(double hours);
  void Begin(TestGame::Ending ending, int app);

  std::vector<int> _fingers;  // that are down
  std::string _app, _room;
  bool _beginsInMenu = false;
  double _hoursOff = 0;  // of the clock
  std::vector<Gesture> _gestures;
  std::string _story;
};
