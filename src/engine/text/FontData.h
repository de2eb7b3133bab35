#pragma once

#include "engine/objects/Ref.h"
#include "engine/text/Font.h"

enum class FontStyle { Normal, Bold, Italic, BoldAndItalic };

enum class TextAnchor {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight,
};

enum class HorizontalWrapMode { Wrap, Overflow };
enum class VerticalWrapMode { Truncate, Overflow };

// How a text is written.
struct FontData {
  NAMED("m_Font") Ref<Font> font;  // the usual one unless set
  NAMED("m_FontSize") int fontSize = 14;
  NAMED("m_FontStyle") FontStyle fontStyle = FontStyle::Normal;
  NAMED("m_BestFit") bool bestFit = false;  // as large as there is room, between these two
  NAMED("m_MinSize") int minSize = 10;
  NAMED("m_MaxSize") int maxSize = 40;
  NAMED("m_Alignment") TextAnchor alignment = TextAnchor::UpperLeft;
  NAMED("m_RichText") bool richText = true;  // <b>, <i>, <size=30>, <color=#ff8800>, <color=red>
  NAMED("m_HorizontalOverflow") HorizontalWrapMode horizontalOverflow = HorizontalWrapMode::Wrap;
  NAMED("m_VerticalOverflow") VerticalWrapMode verticalOverflow = VerticalWrapMode::Truncate;
  NAMED("m_LineSpacing") float lineSpacing = 1;

  bool operator==(const FontData&) const = default;

  // Kept for files.
  KEPT_BEFORE(richText) NAMED("m_AlignByGeometry") bool alignByGeometry = false;
};
