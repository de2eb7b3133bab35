#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/identity/ShareableTag.h"
#include "framework/interaction/Clickable.h"

struct SkinData;

// Lets a child leaf through the looks of a thing, round and round, and take one.
class SkinController : public Component {
 public:
  class FrameworkEventSkinTag : public FrameworkEventOf<SkinTag*> {};

  Ref<Clickable> previousSkinButton, nextSkinButton, applySkinButton;
  Ref<SpriteRenderer> skinPreviewIcon;
  FrameworkEvent ShowNextSkin, ShowPreviousSkin;
  NOT_STORED FrameworkEventSkinTag SkinSelected;

  Event<const SkinTag*> OnSkinSelected;

  void SetItemSkins(std::vector<const SkinData*> skins, const SkinTag* shown);

 private:
  void ShowNext();
  void ShowPrevious();
  void Apply();
  void Turn(int by);

  RUNTIME std::vector<const SkinData*> _skins;  // never empty
  int _current = 0;
};
