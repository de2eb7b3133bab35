/*
 * Numbers the languages that texts can be in and finds their names by reflection.
 */
#pragma once

#include "engine/reflection/Reflection.h"

// Files hold these numbers: they never change.
enum class Language {
  English = 0,
  German = 1,
  Spanish = 2,
  Russian = 3,
  Japanese = 4,
  Korean = 5,
  SimplifiedChinese = 6,
  TraditionalChinese = 7,
  Arabic = 8,
  Danish = 9,
  Dutch = 10,
  Finnish = 11,
  French = 12,
  Hebrew = 13,
  Indonesian = 14,
  Italian = 15,
  Norwegian = 16,
  Portuguese = 17,
  Romanian = 18,
  Swedish = 19,
  Turkish = 20,
};

// Localization saves the chosen language by this name, not by its number.
inline std::string_view NameOf(Language language) {
  return EnumOf<Language>::info.NameOf(std::int64_t(language));
}
