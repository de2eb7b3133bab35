#include "town/gifts/SkinController.h"

#include "engine/maths/Lists.h"
#include "town/gifts/SkinsManagerData.h"

void SkinController::SetItemSkins(std::vector<const SkinData*> skins, const SkinTag* shown) {
  _skins = std::move(skins);
  const auto current =
      std::ranges::find(_skins, shown, [](const SkinData* skin) { return skin->skinTag.Get(); });
  Turn(current == _skins.end() ? 0 : int(current - _skins.begin()));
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
  _current = (_current + by + count) % count;
  skinPreviewIcon->sprite = _skins[_current]->previewIcon;
}

void SkinController::Apply() {
  SkinTag* tag = _skins[_current]->skinTag;
  OnSkinSelected(tag);
  SkinSelected.Invoke(tag);
}
