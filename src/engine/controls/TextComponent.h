/*
 * Holds the stored settings of a styled text and feeds those that count to TextGraphic. Written
 * and Ink answer straight from the fields, Look turns the font settings into a FontData, and Room
 * takes the margin off the rectangle. TextGraphic asks for them anew whenever it draws or
 * measures, so a changed field takes effect without any call.
 */
#pragma once

#include "engine/controls/TextGraphic.h"
#include "engine/text/ColorGradientPreset.h"
#include "engine/text/StyleSheetAsset.h"
#include "engine/text/TextSpriteAsset.h"

// A text with more settings than Text. What counts are the text, font, colour, size, bold and italic,
// auto-sizing, alignment, line spacing, wrapping, cutting off, tags and margin; files keep the rest.
class TextComponentBase : public TextGraphic {
 public:
  enum class FontWeight {
    Thin = 100,
    ExtraLight = 200,
    Light = 300,
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
    Heavy = 800,
    Black = 900,
  };
  // Added up.
  enum Style : std::int32_t {
    kNormal = 0,
    kBold = 1,
    kItalic = 2,
    kUnderline = 4,
    kLowerCase = 8,
    kUpperCase = 16,
    kSmallCaps = 32,
    kStrikethrough = 64,
    kSuperscript = 128,
    kSubscript = 256,
    kHighlight = 512,
  };
  // These stay below 256 and the vertical ones start there, so that a sum of one of each can be
  // taken apart again: top and left give 257.
  enum class HorizontalAlignment {
    Left = 1,
    Center = 2,
    Right = 4,
    Justified = 8,
    Flush = 16,
    Geometry = 32
  };
  enum class VerticalAlignment {
    Top = 256,
    Middle = 512,
    Bottom = 1024,
    Baseline = 2048,
    Geometry = 4096,
    Capline = 8192,
  };
  // Look takes the alignment from the two separate fields, whatever this one holds.
  enum class Alignment { Converted = 65535 };  // or the sum of the other two
  // For drawing there are two cases: Overflow lets the text run out of its room, and the others
  // cut it off.
  enum class OverflowMode { Overflow, Ellipsis, Masking, Truncate, Scroll, Page, Linked };
  enum class TextureMapping { Character, Line, Paragraph, MatchAspect };
  enum class SortingOrder { Normal, Reverse };

  NAMED("m_text") std::string text;
  NAMED("m_isRightToLeft") bool isRightToLeft = false;
  // Only its source font file goes into the layout; without an asset the default font is used.
  NAMED("m_fontAsset") Ref<TextFontAsset> fontAsset;
  NAMED("m_sharedMaterial") Ref<Material> sharedMaterial;
  NAMED("m_fontSharedMaterials") std::vector<Ref<Material>> fontSharedMaterials;
  NAMED("m_fontMaterial") Ref<Material> fontMaterial;
  NAMED("m_fontMaterials") std::vector<Ref<Material>> fontMaterials;
  NAMED("m_fontColor32") Color32 fontColor32{255, 255, 255};
  // Multiplied with the colour of the graphic, so white leaves that one unchanged. Ink reads this
  // field and not fontColor32.
  NAMED("m_fontColor") Color fontColor = Color::kWhite;
  NAMED("m_enableVertexGradient") bool enableVertexGradient = false;
  NAMED("m_colorMode")
  ColorGradientPreset::ColorMode colorMode = ColorGradientPreset::ColorMode::FourCornersGradient;
  NAMED("m_fontColorGradient") VertexColorGradient fontColorGradient;
  NAMED("m_fontColorGradientPreset") Ref<ColorGradientPreset> fontColorGradientPreset;
  NAMED("m_spriteAsset") Ref<TextSpriteAsset> spriteAsset;
  NAMED("m_tintAllSprites") bool tintAllSprites = false;
  NAMED("m_StyleSheet") Ref<StyleSheetAsset> styleSheet;
  NAMED("m_TextStyleHashCode") int textStyleHashCode = 0;
  NAMED("m_overrideHtmlColors") bool overrideHtmlColors = false;
  NAMED("m_faceColor") Color32 faceColor{255, 255, 255};
  // Rounded to a whole number for the layout, as are the two limits below: 35.6 becomes 36.
  NAMED("m_fontSize") float fontSize = 36;
  NAMED("m_fontSizeBase") float fontSizeBase = 36;
  // Bold letters come from fontStyle, not from this weight.
  NAMED("m_fontWeight") FontWeight fontWeight = FontWeight::Regular;
  // Becomes bestFit, with fontSizeMin and fontSizeMax as the limits.
  NAMED("m_enableAutoSizing") bool enableAutoSizing = false;
  NAMED("m_fontSizeMin") float fontSizeMin = 18;
  NAMED("m_fontSizeMax") float fontSizeMax = 72;
  // Look passes on just the bits for bold and italic.
  NAMED("m_fontStyle") Style fontStyle = kNormal;
  NAMED("m_HorizontalAlignment") HorizontalAlignment horizontalAlignment = HorizontalAlignment::Left;
  NAMED("m_VerticalAlignment") VerticalAlignment verticalAlignment = VerticalAlignment::Top;
  // The fields horizontalAlignment and verticalAlignment decide where the text goes.
  NAMED("m_textAlignment") Alignment textAlignment = Alignment::Converted;
  NAMED("m_characterSpacing") float characterSpacing = 0;
  NAMED("m_wordSpacing") float wordSpacing = 0;
  // In hundredths, on top of a factor of 1: 50 gives 1.5, and -100 would give 0.
  NAMED("m_lineSpacing") float lineSpacing = 0;
  NAMED("m_lineSpacingMax") float lineSpacingMax = 0;
  NAMED("m_paragraphSpacing") float paragraphSpacing = 0;
  NAMED("m_charWidthMaxAdj") float charWidthMaxAdj = 0;
  // Applies to drawing and to measuring the height; the wanted width is measured without a limit,
  // so nothing there makes a line wrap.
  NAMED("m_enableWordWrapping") bool enableWordWrapping = true;
  NAMED("m_wordWrappingRatios") float wordWrappingRatios = 0.4f;
  NAMED("m_overflowMode") OverflowMode overflowMode = OverflowMode::Overflow;
  NAMED("m_linkedTextComponent") Ref<TextComponentBase> linkedTextComponent;
  Ref<TextComponentBase> parentLinkedComponent;
  NAMED("m_enableKerning") bool enableKerning = false;
  NAMED("m_enableExtraPadding") bool enableExtraPadding = false;
  bool checkPaddingRequired = false;
  // Decides whether the layout is told to treat the text as rich text.
  NAMED("m_isRichText") bool isRichText = true;
  NAMED("m_parseCtrlCharacters") bool parseCtrlCharacters = true;
  NAMED("m_isOrthographic") bool isOrthographic = true;
  NAMED("m_isCullingEnabled") bool isCullingEnabled = false;
  NAMED("m_horizontalMapping") TextureMapping horizontalMapping = TextureMapping::Character;
  NAMED("m_verticalMapping") TextureMapping verticalMapping = TextureMapping::Character;
  NAMED("m_uvLineOffset") float uvLineOffset = 0;
  NAMED("m_geometrySortingOrder") SortingOrder geometrySortingOrder = SortingOrder::Normal;
  NAMED("m_IsTextObjectScaleStatic") bool isTextObjectScaleStatic = false;
  NAMED("m_VertexBufferAutoSizeReduction") bool vertexBufferAutoSizeReduction = false;
  NAMED("m_useMaxVisibleDescender") bool useMaxVisibleDescender = true;
  NAMED("m_pageToDisplay") int pageToDisplay = 1;
  // Left, top, right and bottom, in layout units. Negative values make the room larger than the
  // rectangle.
  NAMED("m_margin") Vector4 margin;
  NAMED("m_isUsingLegacyAnimationComponent") bool isUsingLegacyAnimationComponent = false;
  NAMED("m_isVolumetricText") bool isVolumetricText = false;

 protected:
  const std::string& Written() const override { return text; }
  FontData Look() const override;
  // Has to stay within what Rectangle() describes plus the margin, as TextGraphic takes the
  // difference of both sizes for the space around the text when it measures.
  Rect Room() const override;
  // Both colours count, so changing or fading either one shows.
  Color Ink() const override { return color * fontColor; }
};

// A styled text in a rectangle.
class TextComponent : public TextComponentBase {
 public:
  // These fields are stored only: text, font, room and colour all come from the base class.
  NAMED("m_hasFontAssetChanged") bool hasFontAssetChanged = false;
  NAMED("m_baseMaterial") Ref<Material> baseMaterial;
  NAMED("m_maskOffset") Vector4 maskOffset;
};
