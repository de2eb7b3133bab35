/*
 * Holds named styles as plain data, each with an opening and a closing part, as text and as
 * numbers.
 */
#pragma once

#include "engine/objects/DataAsset.h"

struct TextStyleRecord {
  NAMED("m_Name") std::string name;
  NAMED("m_HashCode") int hashCode = 0;
  NAMED("m_OpeningDefinition") std::string openingDefinition;
  NAMED("m_ClosingDefinition") std::string closingDefinition;
  // Nothing here derives these arrays from the definitions, so whoever changes one must see to the
  // others.
  NAMED("m_OpeningTagArray") std::vector<int> openingTagArray;
  NAMED("m_ClosingTagArray") std::vector<int> closingTagArray;
  NAMED("m_OpeningTagUnicodeArray") std::vector<unsigned> openingTagUnicodeArray;
  NAMED("m_ClosingTagUnicodeArray") std::vector<unsigned> closingTagUnicodeArray;
};

// Names for sets of tags in styled texts: kept for files.
class StyleSheetAsset : public DataAsset {
 public:
  NAMED("m_StyleList") std::vector<TextStyleRecord> styleList;
};
