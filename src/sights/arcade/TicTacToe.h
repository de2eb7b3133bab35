#pragma once

#include "framework/interaction/Clickable.h"

// A tile of a TicTacToe: each tap turns it.
class TicTacToePiece : public Component {
 public:
  int rowIndex = 0, columnIndex = 0;  // its board tells
  bool value = false;                 // it shows the X
  MAYBE Ref<Clickable> clickable;     // on its own object unless set
  Ref<SceneObject> xPiece, oPiece;
  FrameworkEvent Changed;

  Event<TicTacToePiece*> OnChanged;

  virtual void ChangeValue();

 private:
  void OnCreate() override;
  void Turn();
};

// A board of tiles. Whoever turns the last one of a line, so that all of them show the same, is told.
class TicTacToe : public Component {
 public:
  std::vector<Ref<TicTacToePiece>> pieces;  // row by row
  int rowCount = 3;
  FrameworkEvent Match;

 private:
  void OnStart() override;
  void LookForLine(const TicTacToePiece* piece);
};
