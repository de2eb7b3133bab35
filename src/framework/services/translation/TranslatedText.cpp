#include "framework/services/translation/TranslatedText.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"

void TranslatedText::UpdateKey(const std::string& newKey) {
  _key = newKey;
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
  const std::string text = co_await translator->GetTranslationAsync(Device::Get().language, _key, token);
  if (text.empty() && !_showMissingKey) co_return;
  _text->text = text.empty() ? "MISSING_KEY:'" + _key + "'" : text;
  OnTextSet(this);
}

void TranslationPreloader::OnStart() {
  if (Translator* translator = TranslationSystem::Instance()) {
    translator->PreloadLanguageAsync(Device::Get().language);
  }
}

void FontChanger::OnCreate() {
  for (const LanguageObject& one : _fonts) {
    if (one.language != Device::Get().language) continue;
    _text->fontData.font = one.fontAsset;
    _text->fontData.fontSize = int(float(_text->fontData.fontSize) * one.fontSizeMultiplier);
  }
}
