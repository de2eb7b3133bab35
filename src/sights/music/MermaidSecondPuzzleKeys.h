#pragma once

#include "sights/music/MermaidSecondPuzzleGame.h"

class Socket;
class SocketHandlerBase;

// Each key brings the next piece of its picture into the chest, unless one is out already.
class MermaidSecondPuzzleKeys : public Component {
 public:
  // Where the pieces are kept. Saves know two of the pictures by other words.
  Ref<Socket> mermaidPuzzles;
  NAMED("zephyraPuzzles") Ref<Socket> vorrikPuzzles;
  NAMED("rosewildPuzzles") Ref<Socket> quennaPuzzles;
  Ref<Socket> keySocket;
  Ref<Socket> chestSocket;
  Ref<MermaidSecondPuzzleGame> puzzleGame;

 private:
  void OnStart() override;
  void SpawnPuzzle(SocketHandlerBase* key);
};
