#pragma once

#include "engine/objects/Component.h"
#include "engine/text/TextLayout.h"

enum class TextAlignment { Left, Center, Right };

// A text in the world: on signs, clocks and displays. Its MeshRenderer shows it, and can be switched off.
class TextMesh : public Component {
 public:
  std::string text;
  float characterSize = 1;  // ten pixels of the font are so many units
  float lineSpacing = 1;
  TextAnchor anchor = TextAnchor::UpperLeft;  // which part of the text stands where the object is
  TextAlignment alignment = TextAlignment::Left;
  int fontSize = 0;  // 0 is the font's own
  FontStyle fontStyle = FontStyle::Normal;
  bool richText = true;
  Ref<Font> font;
  Color color = Color::kWhite;

  Rect LocalBounds() const;

 private:
  friend class MeshRenderer;
  void OnCreate() override;
  float Unit() const { return characterSize / 10; }
  Rect Lay(float pixelsPerUnit) const;

  mutable TextLayout _layout;
  mutable float _scale = 0;  // pixels per unit in which its letters are
  mutable float _seenScale = 0;

 public:
  // Kept for files.
  KEPT_BEFORE(characterSize) float offsetZ = 0;
  KEPT_BEFORE(fontSize) float tabSize = 4;
};
