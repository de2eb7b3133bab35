#pragma once

#include "framework/interaction/Clickable.h"

class TicTacToeWithBot;

// A cell of a TicTacToeWithBot: a tap leaves the mark there whose turn it is.
class TicTacToeWithBotPiece : public Component {
 public:
  int rowIndex = 0, columnIndex = 0;  // its board tells
  bool value = false;                 // its mark is an X
  MAYBE Ref<Clickable> clickable;     // on its own object unless set
  Ref<SceneObject> xPiece, oPiece;
  FrameworkEvent Changed;
  bool alreadyUsed = false;
  MAYBE Ref<TicTacToeWithBot> ticTacToe;  // the one that it is part of unless set

  Event<TicTacToeWithBotPiece*> OnChanged;

  virtual void ChangeValue();
  void Clear();

 private:
  void OnCreate() override;
  void Play();
};

// Noughts and crosses against the machine, which answers every mark at once, anywhere. When a game is over,
// the board rests for a moment and is empty again.
class TicTacToeWithBot : public Component {
 public:
  static constexpr int kClearDelay = 1;  // seconds

  std::vector<Ref<TicTacToeWithBotPiece>> pieces;  // row by row
  int rowCount = 3;
  Ref<Clickable> blockerClickable;  // before the cells while they take no taps
  bool nextIsX = false;
  FrameworkEvent Match;   // a line is complete, whoever made it
  FrameworkEvent Failed;  // the board is full

  void ClearPieces();
  void BotPLacesPiece();
  bool IsResting() { return IsInvoking(&TicTacToeWithBot::ClearPieces); }

 private:
  void OnStart() override;
  void AnswerMove(TicTacToeWithBotPiece* piece);
  void Take(const TicTacToeWithBotPiece* piece);
  bool IsGameOver(const TicTacToeWithBotPiece* last, bool isOfPlayer);
  void Block(bool isBlocked) const;

  std::vector<Ref<TicTacToeWithBotPiece>> _remainingPieces;  // without a mark
};
