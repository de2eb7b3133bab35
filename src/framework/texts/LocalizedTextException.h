#pragma once

#include <vector>

#include "engine/controls/Text.h"
#include "engine/text/TextMesh.h"
#include "framework/texts/Language.h"

// Moves and resizes the text on its object in some languages.
class LocalizedTextException : public Component {
 public:
  struct FormatException {
    ::Language Language = Language::English;
    Vector3 TextPosition;  // anchored for a control, else in the world
    int FontSize = 0;
    float FontSpacing = 1;
  };

  std::vector<FormatException> Languages;

  void Format(Text* text) const;
  void Format(TextMesh* text) const;

 private:
  const FormatException* Find() const;
};
