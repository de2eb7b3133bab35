/*
 * Plain records for pictures set among letters, with an asset that holds them in a character
 * table, a glyph table and a legacy list; there is no logic here.
 */
#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/text/TextFontAsset.h"

struct SpriteCharacterRecord : TextElementRecord {
  NAMED("m_Name") std::string name;
  NAMED("m_HashCode") int hashCode = 0;
};

struct SpriteGlyphRecord : GlyphRecord {
  Ref<Sprite> sprite;
};

// One record carries what the two above divide between them: the name and hash code, and the
// sprite.
struct LegacySpriteRecord : LegacyTextElement {
  std::string name;
  int hashCode = 0;
  int unicode = 0;
  Vector2 pivot;
  Ref<Sprite> sprite;
};

// Pictures among the letters of styled texts: kept for files.
class TextSpriteAsset : public TextRenderAsset {
 public:
  NAMED("m_Version") std::string version;
  NAMED("m_FaceInfo") FontFaceInfo faceInfo;
  Ref<Texture> spriteSheet;
  NAMED("m_SpriteCharacterTable") std::vector<SpriteCharacterRecord> spriteCharacterTable;
  NAMED("m_SpriteGlyphTable") std::vector<SpriteGlyphRecord> spriteGlyphTable;
  std::vector<LegacySpriteRecord> spriteInfoList;
  std::vector<Ref<TextSpriteAsset>> fallbackSpriteAssets;
};
