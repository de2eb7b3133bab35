#pragma once

#include "engine/drawing/DrawList.h"
#include "engine/drawing/SortingLayer.h"
#include "engine/objects/Component.h"

// Cuts pictures that ask for it (MaskInteraction) along the outline of its sprite. In a sorting group it
// reaches all that is drawn in the group, else all.
class SpriteMask : public Component {
 public:
  Ref<Sprite> sprite;
  float alphaCutoff = 0.2f;  // less than this is outside

  // Reaches only what is drawn in front of `back` and not in front of `front`.
  bool isCustomRangeActive = false;
  SortingLayer frontSortingLayer = SortingLayer::Default;
  int frontSortingOrder = 0;
  SortingLayer backSortingLayer = SortingLayer::Default;
  int backSortingOrder = 0;

  // Adds its shape as `view` shows it.
  void AddPieces(const Affine2& view, std::vector<MaskPiece>& pieces) const;

 private:
  void OnEnable() override;
  void OnDisable() override;

  // In world units around the pivot.
  mutable std::vector<MaskPiece> _pieces;
  mutable Ref<Sprite> _piecesOf;
  mutable float _piecesCutoff = 0;
};
