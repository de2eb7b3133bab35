/*
 * Steps through a list of looks, previews the current one and reports the one that is applied,
 * with the place in the list kept in _current.
 */
#include "town/gifts/SkinController.h"

#include "engine/maths/Lists.h"
#include "town/gifts/SkinsManagerData.h"

void SkinController::SetItemSkins(std::vector<const SkinData*> skins, const SkinTag* shown) {
  _skins = std::move(skins);
  // A look that is not in the list gives way to the first one. Turn counts from _current, which is
  // still 0 in a new controller.
  Turn(std::max(IndexOf(_skins, shown, &SkinData::skinTag), 0));
  previousSkinButton->onPointerUp += {this, &SkinController::ShowPrevious};
  nextSkinButton->onPointerUp += {this, &SkinController::ShowNext};
  applySkinButton->onPointerUp += {this, &SkinController::Apply};
}

void SkinController::ShowNext() {
  ShowNextSkin.Invoke();
  Turn(1);
}

void SkinController::ShowPrevious() {
  ShowPreviousSkin.Invoke();
  Turn(-1);
}

void SkinController::Turn(int by) {
  const int count = Count(_skins);
  // Adding count keeps the sum from going negative: with three looks, one back from 0 is (0 - 1 +
  // 3) % 3 = 2.
  _current = (_current + by + count) % count;
  skinPreviewIcon->sprite = _skins[_current]->previewIcon;
}

void SkinController::Apply() {
  SkinTag* tag = _skins[_current]->skinTag;
  OnSkinSelected(tag);
  SkinSelected.Invoke(tag);
}
