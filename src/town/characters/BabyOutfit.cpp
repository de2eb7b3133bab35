#include "town/characters/BabyOutfit.h"

#include "engine/objects/SceneObject.h"

namespace {

void ShowChild(const Transform* parent, int index, bool isShown) {
  if (parent->ChildCount() > index) parent->Child(index)->object->SetActive(isShown);
}

}  // namespace

void BabyOutfit::OnEnable() {
  Outfit::OnEnable();
  if (disableBabyPantsArea) DisableBabyPantsAreaClone();
}

void BabyOutfit::Equip(CharacterBase* characterBase, Socket* socket) {
  Outfit::Equip(characterBase, socket);
  if (character && disableBabyPantsArea) DisableBabyPantsAreaClone();
}

void BabyOutfit::SetDisableBabyPantsArea(bool isHidden) {
  disableBabyPantsArea = isHidden;
  isHidden ? DisableBabyPantsAreaClone() : EnableBabyPantsAreaClone();
}

void BabyOutfit::DisableBabyPantsAreaClone() {
  if (!TorsoParent()) return;
  TorsoParent()->object->VisitBelow<Transform>([this](const Transform* part) {
    if (part == TorsoParent()) return false;
    ShowChild(part, 0, true);
    ShowChild(part, 1, false);
    return false;
  });
  ShowChild(TorsoParent(), 0, true);
  LockAutoClonesUpdate();
}

void BabyOutfit::EnableBabyPantsAreaClone() {
  if (!TorsoParent() || TorsoParent()->ChildCount() == 0) return;
  ShowChild(TorsoParent(), 0, true);
  for (const int part : {0, 1}) ShowChild(TorsoParent()->Child(0), part, true);
}
