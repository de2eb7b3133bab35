/*
 * Tiles flip between X and O on each tap. After a tap the board reads the marks of all tiles anew
 * and tests the lines through the tile just turned, so it keeps no state of its own.
 */
#include "sights/arcade/TicTacToe.h"

#include "sights/arcade/Cells.h"

// --- a tile ---

void TicTacToePiece::OnCreate() {
  if (!clickable) clickable = Get<Clickable>();
  if (clickable) clickable->onPointerTap += {this, &TicTacToePiece::Turn};
  ShowMark(this, value ? Mark::X : Mark::O);
}

void TicTacToePiece::ChangeValue() {
  value = !value;
  ShowMark(this, value ? Mark::X : Mark::O);
}

// ChangeValue alone turns a tile silently; the board's check hangs on the event raised here.
void TicTacToePiece::Turn() {
  ChangeValue();
  Tell(OnChanged, Changed, this);
}

// --- the board ---

void TicTacToe::OnStart() {
  NumberPieces(pieces, rowCount);
  for (TicTacToePiece* piece : pieces) piece->OnChanged += {this, &TicTacToe::LookForLine};
}

void TicTacToe::LookForLine(const TicTacToePiece* piece) {
  std::vector<Mark> marks;
  for (const TicTacToePiece* one : pieces) marks.push_back(one->value ? Mark::X : Mark::O);
  if (IsLineThrough(piece->rowIndex, piece->columnIndex, rowCount, marks)) Match.Invoke();
}
