/*
 * Describes a styled font as plain data, with no code that computes or checks a value.
 * TextFontAsset gathers the records: the face's measures, glyphs and characters, the pictures and
 * the adjustments between pairs. Several of these are there in two shapes, such as faceInfo and
 * fontInfo, or glyphTable and glyphInfoList, and nothing here keeps the two in step. The string in
 * NAMED stands apart from the member's own name, so renaming a member leaves it as it was.
 */
#pragma once

#include "engine/drawing/Material.h"
#include "engine/drawing/Texture2D.h"
#include "engine/text/Font.h"

// What files tell about a styled font besides its letters: measures, tables and pictures of the letters, made
// in advance. All of it is kept, none is needed: letters are drawn from the font itself.

struct FontFaceInfo {
  NAMED("m_FaceIndex") int faceIndex = 0;
  NAMED("m_FamilyName") std::string familyName;
  NAMED("m_StyleName") std::string styleName;
  NAMED("m_PointSize") int pointSize = 0;
  NAMED("m_Scale") float scale = 0;
  // Zero unless set, like the other measures here, so whoever divides by it must rule that out
  // first.
  NAMED("m_UnitsPerEM") int unitsPerEM = 0;
  NAMED("m_LineHeight") float lineHeight = 0;
  NAMED("m_AscentLine") float ascentLine = 0;
  NAMED("m_CapLine") float capLine = 0;
  NAMED("m_MeanLine") float meanLine = 0;
  NAMED("m_Baseline") float baseline = 0;
  NAMED("m_DescentLine") float descentLine = 0;
  NAMED("m_SuperscriptOffset") float superscriptOffset = 0;
  NAMED("m_SuperscriptSize") float superscriptSize = 0;
  NAMED("m_SubscriptOffset") float subscriptOffset = 0;
  NAMED("m_SubscriptSize") float subscriptSize = 0;
  NAMED("m_UnderlineOffset") float underlineOffset = 0;
  NAMED("m_UnderlineThickness") float underlineThickness = 0;
  NAMED("m_StrikethroughOffset") float strikethroughOffset = 0;
  NAMED("m_StrikethroughThickness") float strikethroughThickness = 0;
  NAMED("m_TabWidth") float tabWidth = 0;
};

// Measures in fractions, while GlyphRectRecord has whole numbers: a width of 10.4 here has no
// equal there.
struct GlyphMetricsRecord {
  NAMED("m_Width") float width = 0;
  NAMED("m_Height") float height = 0;
  NAMED("m_HorizontalBearingX") float horizontalBearingX = 0;
  NAMED("m_HorizontalBearingY") float horizontalBearingY = 0;
  NAMED("m_HorizontalAdvance") float horizontalAdvance = 0;
};

struct GlyphRectRecord {
  NAMED("m_X") int x = 0;
  NAMED("m_Y") int y = 0;
  NAMED("m_Width") int width = 0;
  NAMED("m_Height") int height = 0;
};

struct GlyphRecord {
  // Numbered from 0 to 4 by their order. A new one belongs at the end, or the numbers of those
  // after it shift.
  enum class ClassDefinition { Undefined, Base, Ligature, Mark, Component };

  NAMED("m_Index") unsigned index = 0;
  NAMED("m_Metrics") GlyphMetricsRecord metrics;
  NAMED("m_GlyphRect") GlyphRectRecord glyphRect;
  NAMED("m_Scale") float scale = 1;
  // 0 is the default and also a possible index, so it does not tell whether anybody has set it.
  NAMED("m_AtlasIndex") int atlasIndex = 0;
  NAMED("m_ClassDefinitionType") ClassDefinition classDefinitionType = ClassDefinition::Undefined;
};

struct TextElementRecord {
  // Begins at 1, so a zeroed byte is neither of the two. That is why elementType needs its own
  // default.
  enum class Type : std::uint8_t { Character = 1, Sprite = 2 };

  NAMED("m_ElementType") Type elementType = Type::Character;
  NAMED("m_Unicode") unsigned unicode = 0;
  NAMED("m_GlyphIndex") unsigned glyphIndex = 0;
  NAMED("m_Scale") float scale = 1;
};

// Adds nothing, but is a type of its own. Whatever is added to TextElementRecord appears here too.
struct CharacterRecord : TextElementRecord {};

struct LegacyFaceInfo {
  NAMED("Name") std::string name;
  // A fraction here, but a whole number in FontFaceInfo: 12.5 would become 12 on the way there.
  NAMED("PointSize") float pointSize = 0;
  NAMED("Scale") float scale = 0;
  NAMED("CharacterCount") int characterCount = 0;
  NAMED("LineHeight") float lineHeight = 0;
  NAMED("Baseline") float baseline = 0;
  NAMED("Ascender") float ascender = 0;
  NAMED("CapHeight") float capHeight = 0;
  NAMED("Descender") float descender = 0;
  NAMED("CenterLine") float centerLine = 0;
  NAMED("SuperscriptOffset") float superscriptOffset = 0;
  NAMED("SubscriptOffset") float subscriptOffset = 0;
  // One size, where FontFaceInfo keeps two, for superscript and subscript.
  NAMED("SubSize") float subSize = 0;
  NAMED("Underline") float underline = 0;
  NAMED("UnderlineThickness") float underlineThickness = 0;
  // This and the next have no NAMED, unlike the rest of the struct, so their own names are the
  // only ones they have.
  float strikethrough = 0;
  float strikethroughThickness = 0;
  NAMED("TabWidth") float tabWidth = 0;
  NAMED("Padding") float padding = 0;
  NAMED("AtlasWidth") float atlasWidth = 0;
  NAMED("AtlasHeight") float atlasHeight = 0;
};

struct LegacyTextElement {
  int id = 0;
  float x = 0;
  float y = 0;
  float width = 0;
  float height = 0;
  float xOffset = 0;
  float yOffset = 0;
  float xAdvance = 0;
  // Defaults to 0, not to 1 as in GlyphRecord: multiplying by an unset one makes everything
  // vanish.
  float scale = 0;
};

struct LegacyGlyph : LegacyTextElement {};

// The same four numbers as in GlyphAdjustmentValues, but without NAMED. Merging the two would
// change the names of one of them.
struct LegacyGlyphValueRecord {
  float xPlacement = 0;
  float yPlacement = 0;
  float xAdvance = 0;
  float yAdvance = 0;
};

struct KerningPairRecord {
  NAMED("m_FirstGlyph") unsigned firstGlyph = 0;
  NAMED("m_FirstGlyphAdjustments") LegacyGlyphValueRecord firstGlyphAdjustments;
  NAMED("m_SecondGlyph") unsigned secondGlyph = 0;
  NAMED("m_SecondGlyphAdjustments") LegacyGlyphValueRecord secondGlyphAdjustments;
  float xOffset = 0;
  NAMED("m_IgnoreSpacingAdjustments") bool ignoreSpacingAdjustments = false;
};

// Holds just the list, which puts the pairs one level deeper than a plain vector in TextFontAsset
// would.
struct KerningPairTable {
  std::vector<KerningPairRecord> kerningPairs;
};

struct GlyphAdjustmentValues {
  NAMED("m_XPlacement") float xPlacement = 0;
  NAMED("m_YPlacement") float yPlacement = 0;
  NAMED("m_XAdvance") float xAdvance = 0;
  NAMED("m_YAdvance") float yAdvance = 0;
};

struct GlyphAdjustment {
  NAMED("m_GlyphIndex") unsigned glyphIndex = 0;
  NAMED("m_GlyphValueRecord") GlyphAdjustmentValues glyphValueRecord;
};

struct GlyphPairAdjustment {
  // Single bits that can be combined: 4 and 256 together make 260, which has no name here. So test
  // for one with a mask after a cast to int, not with == or a switch.
  enum class LookupFlags { None = 0, IgnoreLigatures = 4, IgnoreSpacingAdjustments = 256 };

  NAMED("m_FirstAdjustmentRecord") GlyphAdjustment firstAdjustmentRecord;
  NAMED("m_SecondAdjustmentRecord") GlyphAdjustment secondAdjustmentRecord;
  NAMED("m_FeatureLookupFlags") LookupFlags featureLookupFlags = LookupFlags::None;
};

struct FontAdjustmentTable {
  NAMED("m_GlyphPairAdjustmentRecords") std::vector<GlyphPairAdjustment> glyphPairAdjustmentRecords;
};

struct FontCreationSettings {
  std::string sourceFontFileName;
  std::string sourceFontFileGUID;
  int pointSizeSamplingMode = 0;
  // Size, padding and atlas measures have counterparts in TextFontAsset. These are separate
  // values, and changing one side leaves the other alone.
  int pointSize = 0;
  int padding = 0;
  int packingMode = 0;
  int atlasWidth = 0;
  int atlasHeight = 0;
  int characterSetSelectionMode = 0;
  std::string characterSequence;
  std::string referencedFontAssetGUID;
  std::string referencedTextAssetGUID;
  int fontStyle = 0;
  float fontStyleModifier = 0;
  int renderMode = 0;
  bool includeFontFeatures = false;
};

// Needed ahead of the class, because the two refer to each other: FontWeightEntry has references
// to TextFontAsset, which in turn holds lists of FontWeightEntry.
class TextFontAsset;

struct FontWeightEntry {
  Ref<TextFontAsset> regularTypeface;
  Ref<TextFontAsset> italicTypeface;
};

// What styled texts are made of.
class TextRenderAsset : public DataAsset {
 public:
  // Neither hash is worked out here; both stay 0 until somebody sets them.
  int hashCode = 0;
  Ref<Material> material;
  int materialHashCode = 0;
};

// The font of styled texts.
class TextFontAsset : public TextRenderAsset {
 public:
  enum class PopulationMode { Static, Dynamic };
  // The numbers are written out because they have wide gaps, so a mode cannot serve as an index
  // into a table. 0 is none of them, hence the named default of atlasRenderMode.
  enum class RenderMode {
    Smooth = 4117,
    Raster = 4118,
    SmoothHinted = 4121,
    RasterHinted = 4122,
    DistanceField = 4134,
    AntiAliasedDistanceField = 4165,
    AntiAliasedDistanceFieldHinted = 4169,
    DistanceField8 = 8230,
    DistanceField16 = 16422,
    DistanceField32 = 32806,
    Color = 69652,
    ColorHinted = 69656,
  };

  NAMED("m_Version") std::string version;
  NAMED("m_SourceFontFileGUID") std::string sourceFontFileGUID;
  NAMED("m_SourceFontFile") Ref<Font> sourceFontFile;
  // The default is not the first value: unset means Dynamic, while a plain 0 would be Static.
  NAMED("m_AtlasPopulationMode") PopulationMode atlasPopulationMode = PopulationMode::Dynamic;
  NAMED("m_FaceInfo") FontFaceInfo faceInfo;
  NAMED("m_GlyphTable") std::vector<GlyphRecord> glyphTable;
  NAMED("m_CharacterTable") std::vector<CharacterRecord> characterTable;
  NAMED("m_AtlasTextures") std::vector<Ref<Texture2D>> atlasTextures;
  NAMED("m_AtlasTextureIndex") int atlasTextureIndex = 0;
  NAMED("m_IsMultiAtlasTexturesEnabled") bool isMultiAtlasTexturesEnabled = false;
  NAMED("m_ClearDynamicDataOnBuild") bool clearDynamicDataOnBuild = false;
  NAMED("m_UsedGlyphRects") std::vector<GlyphRectRecord> usedGlyphRects;
  NAMED("m_FreeGlyphRects") std::vector<GlyphRectRecord> freeGlyphRects;
  NAMED("m_fontInfo") LegacyFaceInfo fontInfo;
  // A single picture beside the list in atlasTextures; setting one does not fill the other.
  Ref<Texture2D> atlas;
  NAMED("m_AtlasWidth") int atlasWidth = 0;
  NAMED("m_AtlasHeight") int atlasHeight = 0;
  NAMED("m_AtlasPadding") int atlasPadding = 0;
  NAMED("m_AtlasRenderMode") RenderMode atlasRenderMode = RenderMode::Smooth;
  NAMED("m_glyphInfoList") std::vector<LegacyGlyph> glyphInfoList;
  NAMED("m_KerningTable") KerningPairTable kerningTable;
  NAMED("m_FontFeatureTable") FontAdjustmentTable fontFeatureTable;
  // Separate from fallbackFontAssetTable below, just as fontWeights is from fontWeightTable. Code
  // that wants all entries has to look into both.
  std::vector<Ref<TextFontAsset>> fallbackFontAssets;
  NAMED("m_FallbackFontAssetTable") std::vector<Ref<TextFontAsset>> fallbackFontAssetTable;
  NAMED("m_CreationSettings") FontCreationSettings creationSettings;
  NAMED("m_FontWeightTable") std::vector<FontWeightEntry> fontWeightTable;
  std::vector<FontWeightEntry> fontWeights;
  float normalStyle = 0;
  float normalSpacingOffset = 0;
  float boldStyle = 0.75f;
  float boldSpacing = 7;
  // A single byte, as is tabSize, so only 0 to 255 fit: 300 would turn into 44.
  std::uint8_t italicStyle = 35;
  std::uint8_t tabSize = 10;
};
