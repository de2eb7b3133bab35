#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/DataAsset.h"

struct UITexture {
  Ref<::Sprite> Sprite;
  Vector3 Position;
};

struct UIPopupTextureSelector {
  UITexture Background, ButtonOk, ButtonCancel;
};

// The pictures of pop-ups in this game of the family.
class UITextureSelector : public DataAsset {
 public:
  NOT_STORED UIPopupTextureSelector PopupTextures;
};
