/*
 * Makes a TextAsset from a file, reading the text before making the object.
 */
#include "engine/scenes/TextAsset.h"

#include "engine/scenes/ContentFile.h"

TextAsset* TextAsset::Load(const std::string& file) {
  std::string text = ReadText(file);
  auto* asset = MakeObject<TextAsset>();
  asset->text = std::move(text);
  return asset;
}
