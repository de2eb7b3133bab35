/*
 * Carries a translation from its key to the text component. SetKey ends in OnLocalize, as does the
 * event subscribed to in OnEnable; that looks the key up and passes the result to the virtual
 * SetText, where LocalizedTitle steps in first.
 */
#include "framework/texts/LocalizedText.h"

#include "engine/controls/Canvas.h"

template <class T>
void LocalizedTextComponent<T>::OnCreate() {
  if (auto* own = Get<LocalizedTextException>()) format = own;
}

template <class T>
void LocalizedTextComponent<T>::OnEnable() {
  if (Localization* settings = Localization::Instance()) settings->AddOnLocalizeEvent(this);
}

template <class T>
void LocalizedTextComponent<T>::SetKey(std::string key) {
  _key = std::move(key);
  OnLocalize();
}

template <class T>
void LocalizedTextComponent<T>::SetText(T* text, std::string value) {
  if (!text) {
    Log::Warning("Missing " + std::string(ClassOf<T>::info.name) + " component for " + Description(), this);
    return;
  }
  if (InLine) std::ranges::replace(value, '\n', ' ');
  text->text = std::move(value);
  // Comes last, so that the language's own position and size are applied to the new text.
  if (format) format->Format(text);
}

template class LocalizedTextComponent<::Text>;
template class LocalizedTextComponent<TextMesh>;

void LocalizedTitle::SetText(::Text* text, std::string value) {
  const bool isOriginal = value == OriginalTitle;
  if (OriginalTitleImage) OriginalTitleImage->SetActive(isOriginal);
  if (auto* canvas = object->GetAbove<Canvas>()) canvas->SetEnabled(!isOriginal);
  // For the original title the text component keeps its former content, as its canvas is switched
  // off.
  if (!isOriginal) LocalizedText::SetText(text, std::move(value));
}
