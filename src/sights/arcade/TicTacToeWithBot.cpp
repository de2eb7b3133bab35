/*
 * Runs a game between a visitor's taps and random answers, with nextIsX as the shared record of
 * whose mark comes next. A tap marks its cell and raises OnChanged; the board then covers itself,
 * strikes the cell off the free list, tests for an end and, if there is none, answers within the
 * same call. An end schedules ClearPieces, and until that has run, cells refuse taps.
 */
#include "sights/arcade/TicTacToeWithBot.h"

#include "engine/time/Random.h"
#include "sights/arcade/ArcadeEvents.h"
#include "sights/arcade/Cells.h"

// --- a cell ---

void TicTacToeWithBotPiece::OnCreate() {
  if (!ticTacToe) ticTacToe = object->GetAbove<TicTacToeWithBot>(Inactive::Include);
  if (!clickable) clickable = Get<Clickable>();
  if (clickable) clickable->onPointerTap += {this, &TicTacToeWithBotPiece::Play};
}

void TicTacToeWithBotPiece::Play() {
  if (alreadyUsed || !ticTacToe || ticTacToe->IsResting()) return;
  ChangeValue();
  Tell(OnChanged, Changed, this);
}

void TicTacToeWithBotPiece::ChangeValue() {
  alreadyUsed = true;
  if (clickable) clickable->SetEnabled(false);
  value = ticTacToe && ticTacToe->nextIsX;
  ShowMark(this, value ? Mark::X : Mark::O);
}

void TicTacToeWithBotPiece::Clear() {
  alreadyUsed = false;
  if (clickable) clickable->SetEnabled(true);
  ShowMark(this, Mark::None);
}

// --- the board ---

// No saved game goes on. The machine has made the first cross.
void TicTacToeWithBot::OnStart() {
  NumberPieces(pieces, rowCount);
  ClearPieces();
  for (TicTacToeWithBotPiece* piece : pieces) piece->OnChanged += {this, &TicTacToeWithBot::AnswerMove};
  // Only here does the machine begin. ClearPieces leaves nextIsX true, so after a later clearing
  // the next tap makes the X.
  TicTacToeWithBotPiece* first = Random::Pick(_remainingPieces);
  if (!first) return;
  first->ChangeValue();
  Take(first);
}

void TicTacToeWithBot::ClearPieces() {
  CancelInvoke(&TicTacToeWithBot::ClearPieces);
  nextIsX = true;
  _remainingPieces = pieces;
  for (TicTacToeWithBotPiece* piece : _remainingPieces) piece->Clear();
  Block(false);
}

void TicTacToeWithBot::AnswerMove(TicTacToeWithBotPiece* piece) {
  Block(true);
  Take(piece);
  if (!IsGameOver(piece, true)) BotPLacesPiece();
}

void TicTacToeWithBot::BotPLacesPiece() {
  TicTacToeWithBotPiece* piece = Random::Pick(_remainingPieces);
  if (!piece) return;
  piece->ChangeValue();
  Take(piece);
  if (!IsGameOver(piece, false)) Block(false);
}

// Must follow ChangeValue, which still needs the old nextIsX to choose the mark.
void TicTacToeWithBot::Take(const TicTacToeWithBotPiece* piece) {
  nextIsX = !nextIsX;
  std::erase_if(_remainingPieces, [&](const auto& free) { return free.Get() == piece; });
}

bool TicTacToeWithBot::IsGameOver(const TicTacToeWithBotPiece* last, bool isOfPlayer) {
  std::vector<Mark> marks;
  for (const TicTacToeWithBotPiece* one : pieces) {
    marks.push_back(!one->alreadyUsed ? Mark::None : one->value ? Mark::X : Mark::O);
  }
  const bool isLine = IsLineThrough(last->rowIndex, last->columnIndex, rowCount, marks);
  // The line is tested before the free list, so a line made with the last free cell is a match and
  // not a full board.
  if (!isLine && !_remainingPieces.empty()) return false;
  (isLine ? Match : Failed).Invoke();
  // A line of the machine invokes Match too, but is reported here as not won.
  TellGameOver(this, isLine && isOfPlayer);
  Invoke(&TicTacToeWithBot::ClearPieces, kClearDelay);
  return true;
}

void TicTacToeWithBot::Block(bool isBlocked) const { blockerClickable->object->SetActive(isBlocked); }
