/*
 * Translates the many settings of a text component into the FontData and the rectangle that
 * TextGraphic lays text out with. Settings without a counterpart fall back to the nearest one.
 */
#include "engine/controls/TextComponent.h"

namespace {

int ColumnOf(TextComponentBase::HorizontalAlignment alignment) {
  using enum TextComponentBase::HorizontalAlignment;
  // Justified and Flush count as left.
  return alignment == Right ? 2 : alignment == Center || alignment == Geometry ? 1 : 0;
}

int RowOf(TextComponentBase::VerticalAlignment alignment) {
  using enum TextComponentBase::VerticalAlignment;
  // Baseline, Geometry and Capline count as the middle.
  return alignment == Top ? 0 : alignment == Bottom ? 2 : 1;
}

}  // namespace

FontData TextComponentBase::Look() const {
  FontData data;
  // Without a font asset the font stays the default of FontData.
  if (fontAsset) data.font = fontAsset->sourceFontFile;
  data.fontSize = RoundToInt(fontSize);
  // Drops the other styles: bold and underline, 1 + 4 = 5, leave 1, which is bold.
  data.fontStyle = FontStyle(fontStyle & (kBold | kItalic));
  data.bestFit = enableAutoSizing;
  data.minSize = RoundToInt(fontSizeMin);
  data.maxSize = RoundToInt(fontSizeMax);
  // Anchors are numbered row by row, three to a row: bottom and centre give 2 * 3 + 1 = 7.
  data.alignment = TextAnchor(RowOf(verticalAlignment) * 3 + ColumnOf(horizontalAlignment));
  data.richText = isRichText;
  data.horizontalOverflow = enableWordWrapping ? HorizontalWrapMode::Wrap : HorizontalWrapMode::Overflow;
  // Each mode but Overflow cuts the text off, Ellipsis and Page included.
  data.verticalOverflow =
      overflowMode == OverflowMode::Overflow ? VerticalWrapMode::Overflow : VerticalWrapMode::Truncate;
  // A setting of 20 gives 1.2, and 0 leaves the lines as they are.
  data.lineSpacing = 1 + lineSpacing / 100;  // hundredths of the letters' size are added
  return data;
}

Rect TextComponentBase::Room() const {
  const Rect area = Rectangle()->Area();
  // The margin holds left, top, right and bottom in this order, while y grows upwards. In an area
  // of 200 by 100 from the origin, {10, 5, 20, 15} leaves x from 10 to 180 and y from 15 to 95.
  return Rect::FromMinMax(area.Min() + Vector2{margin.x, margin.w}, area.Max() - Vector2{margin.z, margin.y});
}
