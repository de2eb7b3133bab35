/*
 * Gives a text another position, font size and line spacing in the selected language. Both Format
 * overloads get the record from Find and leave the text untouched when it returns nullptr.
 */
#include "framework/texts/LocalizedTextException.h"

#include "framework/texts/Localization.h"
#include "framework/utility/ListExtensions.h"

namespace {

void Place(Transform* transform, const Vector3& position) {
  if (auto* rectangle = As<RectTransform>(transform)) {
    // The z coordinate is dropped here.
    rectangle->SetAnchoredPosition(position.XY());
  } else {
    transform->SetPosition(position);
  }
}

}  // namespace

const LocalizedTextException::FormatException* LocalizedTextException::Find() const {
  const Localization* settings = Localization::Instance();
  if (!settings) return nullptr;
  // Points into Languages, so it holds only until that list changes. Of two records for one
  // language the first counts.
  return First(Languages, &FormatException::Language, settings->SelectedLanguage());
}

void LocalizedTextException::Format(Text* text) const {
  const FormatException* format = Find();
  if (!format) return;
  Place(text->transform, format->TextPosition);
  text->fontData.fontSize = format->FontSize;
  text->fontData.lineSpacing = format->FontSpacing;
}

void LocalizedTextException::Format(TextMesh* text) const {
  const FormatException* format = Find();
  if (!format) return;
  Place(text->transform, format->TextPosition);
  text->fontSize = format->FontSize;
  text->lineSpacing = format->FontSpacing;
}
