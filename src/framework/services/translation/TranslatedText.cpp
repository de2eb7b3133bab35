/*
 * Puts texts from the Translator into Text controls and sets fonts by language. TranslatedText
 * loads its key at the start and again on each UpdateKey, while WriteTranslated serves a single
 * text without a component. TranslationPreloader asks for the same language tables early, so that
 * later requests can share them.
 */
#include "framework/services/translation/TranslatedText.h"

#include "framework/texts/Localization.h"
#include "framework/utility/Debug.h"

namespace {

// Ready to be drawn; empty when there is none.
Task<std::string> Translate(Translator* translator, std::string key, CancellationToken token) {
  const auto translating = translator->GetTranslationAsync(Localization::ChosenLanguage(), key, token);
  co_return Localization::ReadyToDraw(co_await translating);
}

}  // namespace

void TranslatedText::UpdateKey(const std::string& newKey) {
  _key = newKey;
  // The old load is cancelled before a new one begins, so a late answer for the former key cannot
  // overwrite the newer text. An empty key only cancels and leaves the shown text alone.
  _tokenSource.Cancel();
  _tokenSource = {};
  if (!_key.empty()) Show(_tokenSource);
}

Task<> TranslatedText::Show(CancellationToken token) {
  Translator* translator = TranslationSystem::Instance();
  if (!translator) {
    Debug::LogError("No translation system!");
    co_return;
  }
  const auto translating = Translate(translator, _key, token);
  const std::string text = co_await translating;
  if (text.empty() && !_showMissingKey) co_return;
  // A key "play" without a translation shows as MISSING_KEY:'play'.
  _text->text = text.empty() ? "MISSING_KEY:'" + _key + "'" : text;
  OnTextSet(this);
}

Task<> WriteTranslated(Text* text, std::string name) {
  std::string translated;
  if (Translator* translator = TranslationSystem::Instance()) {
    const auto translating = Translate(translator, name, {});
    translated = co_await translating;
  }
  text->text = translated.empty() ? name : translated;
}

void TranslationPreloader::OnStart() {
  if (Translator* translator = TranslationSystem::Instance()) {
    translator->PreloadLanguageAsync(Localization::ChosenLanguage());
  }
}

void FontChanger::OnCreate() {
  for (const LanguageObject& one : _fonts) {
    if (one.language != Localization::ChosenLanguage()) continue;
    _text->fontData.font = one.fontAsset;
    // The fraction is cut off: size 30 with a multiplier of 1.25 becomes 37.
    _text->fontData.fontSize = int(float(_text->fontData.fontSize) * one.fontSizeMultiplier);
  }
}
