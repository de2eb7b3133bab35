#pragma once

#include <span>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"

// What both boards have in common. Their cells are in one list, row by row, and each shows an X or an O.

enum class Mark { None, X, O };

// Whether the row, the column or a diagonal through a cell shows one mark throughout.
bool IsLineThrough(int row, int column, int rowCount, std::span<const Mark> cells);

template <class Piece>
void NumberPieces(const std::vector<Ref<Piece>>& pieces, int rowCount) {
  for (int i = 0; i < Count(pieces) && rowCount > 0; ++i) {
    Piece* piece = pieces[i];
    piece->rowIndex = i / rowCount;
    piece->columnIndex = i % rowCount;
  }
}

template <class Piece>
void ShowMark(const Piece* piece, Mark mark) {
  piece->xPiece->SetActive(mark == Mark::X);
  piece->oPiece->SetActive(mark == Mark::O);
}
