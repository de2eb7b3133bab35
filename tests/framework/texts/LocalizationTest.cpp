/*
 * Checks how Localization picks a language, looks up texts and passes changes on to labels and
 * titles. The Texts fixture opens a small content folder beside this source, resets the device
 * language and the stored choice, and collects log messages for comparison. Its tests therefore
 * start in English unless they change the device first. The last two tests do without the fixture:
 * one reads no content of its own, the other compares the game's real language files.
 */
#include "framework/texts/Localization.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <set>

#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/json/Json.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "engine/scenes/TextAsset.h"
#include "framework/texts/LocalizationImporter.h"
#include "framework/texts/LocalizedText.h"
#include "tests/framework/utility/actors/Actors.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Comes from the path the compiler saw, so the sources must still be there when the tests run.
const std::filesystem::path kHere = std::filesystem::path(__FILE__).parent_path();

class Texts : public testing::Test {
 protected:
  void SetUp() override {
    Resources::Open(kHere / "content");
    // Greek cannot be selected from this content, so the tests begin in English.
    Device::Get().language = "Greek";
    // BeginInTheLanguageOfTheDevice stores a choice and does not remove it, so it is dropped here
    // before the next test.
    Settings::Delete("language");
    Log::SetListener([this](const Log::Entry& entry) { log.push_back(entry.text); });
  }
  void TearDown() override {
    // The listener captures the fixture and must be gone before the fixture is. Removing it first
    // also keeps messages from EndGame out of the log.
    Log::SetListener({});
    EndGame();
  }

  std::vector<std::string> log;
};

TEST_F(Texts, ComeInTheSelectedLanguage) {
  EXPECT_EQ(Localization::Get("play"), "Play");
  EXPECT_EQ(Localization::Get("empty"), "[empty]");
  EXPECT_TRUE(Localization::Instance()->TrySelectLanguage(Language::Arabic));
  EXPECT_EQ(Localization::Get("play"), "12 \uFEFB");
  EXPECT_THAT(log, IsEmpty());
  // The Arabic texts lack this key, so the English one is returned and a single message tells of
  // it.
  EXPECT_EQ(Localization::Get("stop"), "Stop");
  EXPECT_THAT(
      log,
      ElementsAre("Could not find key stop for current language Arabic. Falling back to English with Stop"));
}

TEST_F(Texts, KeepTheLanguageWhenAnotherHasNone) {
  Localization* settings = Localization::Instance();
  for (Language language : {Language::German, Language::French, Language::Danish, Language::French}) {
    EXPECT_FALSE(settings->TrySelectLanguage(language));
  }
  EXPECT_EQ(settings->SelectedLanguage(), Language::English);
  // German and the first try of French give two messages each, the cause and the refusal. Danish
  // and the second try of French give only the refusal, which makes six in all.
  EXPECT_THAT(log,
              ElementsAre("Could not load text asset at path Resources/texts/Missing.json",
                          "German is not a supported language.", "Language asset for French not assigned!",
                          "French is not a supported language.", "Danish is not a supported language.",
                          "French is not a supported language."));
}

TEST_F(Texts, OneButtonLeadsThroughAllLanguages) {
  Localization* settings = Localization::Instance();
  // German and French, which cannot be selected in the test above, do not come up in the cycle.
  for (Language language : {Language::Arabic, Language::English, Language::Arabic}) {
    settings->SelectNextLanguage();
    EXPECT_EQ(settings->SelectedLanguage(), language);
  }
}

TEST_F(Texts, BeginInTheLanguageOfTheDevice) {
  // Must be set before Localization is first asked for, since the starting language is taken from
  // the device.
  Device::Get().language = "Arabic";
  Localization* settings = Localization::Instance();
  EXPECT_EQ(settings->SelectedLanguage(), Language::Arabic);
  EXPECT_EQ(settings->ConvertSystemLanguage("ChineseSimplified"), Language::SimplifiedChinese);
  // The name does not tell the script, so the result is Arabic, the language selected at that
  // moment.
  EXPECT_EQ(settings->ConvertSystemLanguage("Chinese"), Language::Arabic) << "in which script?";
  EXPECT_EQ(Localization::ChosenLanguage(), "Arabic");
  // The stored choice now wins over the Arabic of the device, and its name is turned round to the
  // device's spelling.
  Settings::SetText("language", "SimplifiedChinese");
  EXPECT_EQ(Localization::ChosenLanguage(), "ChineseSimplified") << "as hosted files are called";
}

TEST_F(Texts, ChangeAtOnceWhereverTheyAreShown) {
  Localization* settings = Localization::Instance();
  auto* sign = SceneObject::Create("sign")->Add<Sign>();
  settings->AddOnLocalizeEvent(sign);
  // Adding calls the listener at once, so two calls make 2 changes. It is still registered only
  // once: the switch to Arabic adds one change, and selecting Arabic again adds none.
  settings->AddOnLocalizeEvent(sign);
  EXPECT_EQ(sign->changes, 2);
  settings->TrySelectLanguage(Language::Arabic);
  settings->TrySelectLanguage(Language::Arabic);
  EXPECT_EQ(sign->changes, 3);
  DestroyNow(sign->object);
  settings->TrySelectLanguage(Language::English);
  EXPECT_EQ(sign->changes, 3) << "nobody calls what is gone";
}

TEST_F(Texts, AreWrittenOnControlsAndInTheWorld) {
  // Built as a template so that the fields are set before BringToLife wakes the label. The
  // LocalizedTextMesh below is added to a live object and reports its missing TextMesh at once.
  SceneObject* button = SceneObject::CreateTemplate("button");
  auto* text = button->Add<Text>();
  auto* label = button->Add<LocalizedText>();
  label->Text = text;
  label->InLine = true;
  // Applies to Arabic only: there the font size becomes 30 and the position 7, 8, while English
  // keeps size 14.
  button->Add<LocalizedTextException>()->Languages = {{Language::Arabic, {7, 8, 9}, 30, 2}};
  BringToLife(button);
  EXPECT_EQ(text->text, "[]");
  label->SetKey("rhyme");
  EXPECT_EQ(text->text, "Two lines");
  label->SetKey("play");
  EXPECT_EQ(text->fontData.fontSize, 14);
  Localization::Instance()->TrySelectLanguage(Language::Arabic);
  EXPECT_EQ(text->text, "12 \uFEFB");
  EXPECT_EQ(text->fontData.fontSize, 30);
  EXPECT_EQ(As<RectTransform>(text->transform)->AnchoredPosition(), Vector2(7, 8));

  auto* sign = SceneObject::Create("sign")->Add<LocalizedTextMesh>();
  EXPECT_THAT(log, ElementsAre("Missing TextMesh component for sign (LocalizedTextMesh)"));
  sign->Text = sign->object->Add<TextMesh>();
  sign->SetKey("play");
  EXPECT_EQ(sign->Text->text, "12 \uFEFB");
}

TEST_F(Texts, ShowATitleAsAPictureInItsOwnLanguage) {
  SceneObject* board = SceneObject::CreateTemplate("board");
  auto* canvas = board->Add<Canvas>();
  auto* title = SceneObject::CreateTemplate("title", board->transform)->Add<LocalizedTitle>();
  title->Text = title->object->Add<Text>();
  title->OriginalTitle = "Play";
  title->OriginalTitleImage = SceneObject::Create("picture");
  BringToLife(board);
  title->SetKey("play");
  // The English text equals OriginalTitle, so the picture is shown and the canvas of the parent
  // board is switched off. The Arabic text differs, which reverses both.
  EXPECT_TRUE(title->OriginalTitleImage->IsActive() && !canvas->IsEnabled());
  Localization::Instance()->TrySelectLanguage(Language::Arabic);
  EXPECT_FALSE(title->OriginalTitleImage->IsActive() || !canvas->IsEnabled());
  EXPECT_EQ(title->Text->text, "12 \uFEFB");
}

TEST(TextsWithoutSettings, AreTheirKeys) {
  EXPECT_EQ(Localization::Get("play"), "[play]");
  EndGame();
}

// In the game a missing one would show in another language.
TEST(TextsOfTheTown, AreTheSameInAllLanguages) {
  Resources::Open(kHere / "../../../content");
  // Keys found under each language name; an empty text is reported but its key still counts.
  std::map<std::string, std::set<std::string>> languages;
  for (const LocalizationAsset& file : Localization::Instance()->InputFiles()) {
    LanguageObject texts;
    Json::Read(file.TextAssetPath.LoadFromResources<TextAsset>()->text, texts);
    for (const auto& [key, value] : texts.entries) {
      EXPECT_FALSE(value.empty()) << key;
      languages[texts.languageName].insert(key);
    }
  }
  // Without this, the comparison below would pass with no files loaded.
  EXPECT_GE(languages.size(), 3u);
  // If no file called itself English, the lookup would add an empty set, and languages that have
  // keys would fail. Adding to a map leaves the running loop valid.
  for (const auto& [name, keys] : languages) EXPECT_EQ(keys, languages["English"]) << name;
  EndGame();
}

}  // namespace
