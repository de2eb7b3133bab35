#pragma once

#include "engine/drawing/SpriteRenderer.h"

// A picture that was made while playing: a photograph, a copy, graffiti. It shows on the SpriteRenderer
// beside it, goes wherever that goes, also in saves and copies, and is gone with it.
class KeptPicture : public Component {
 public:
  std::string pictureName;
  std::vector<std::uint8_t> png;  // of the picture, as it was when somebody last needed it
  float pixelsPerUnit = 100;
  Vector2 pivot{0.5f, 0.5f};  // as a part of its size
  Ref<Sprite> blank;          // what content shows there

  static KeptPicture* On(SpriteRenderer* renderer);

  void Show(Bitmap pixels);
  Bitmap Pixels() const;  // none while it is blank
  void Forget();          // blank again
  void Keep();            // for copies: from now on they have it, too
  void OnBeforeSerialize() { Keep(); }
  void OnAfterDeserialize();

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override { Discard(); }
  void ShowTexture(Texture2D* texture);
  void Discard();
  void Hide();
  void ShowAgain();
  void SetSprite(Sprite* sprite);

  Ref<Sprite> _sprite;
  Bitmap _read;  // from a save
};
