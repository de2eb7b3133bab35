#include "framework/texts/ArabicFixer.h"

#include <gmock/gmock.h>

namespace {

// What is drawn from left to right.
TEST(ArabicFixer, JoinsLettersFromRightToLeft) {
  const struct {
    const char* what;
    const char* text;
    const char* drawn;
  } cases[] = {
      {"initial, medial, final, isolated", "\u0628\u064A\u062A\u062F", "\uFEAA\uFE98\uFEF4\uFE91"},
      {"letters that end a word's part", "\u062F\u0627\u0631", "\u0631\u0627\u062F"},
      {"lam and alef at the start", "\u0644\u0627", "\uFEFB"},
      {"lam and alef after another letter", "\u0633\u0644\u0627\u0645", "\u0645\uFEFC\uFEB3"},
      {"hamza stands alone", "\u0645\u0627\u0621", "\u0621\uFE8E\uFEE3"},
      {"nothing is joined to a number", "3\u0628\u064A\u062A", "\uFE96\uFEF4\uFE913"},
      {"Hebrew has no forms", "\u05E9\u05DC\u05D5\u05DD 12", "12 \u05DD\u05D5\u05DC\u05E9"},
      {"each line on its own", "\u0644\u0627\n\n\u05E9\u05DC\n", "\uFEFB\n\n\u05DC\u05E9\n"},
  };
  for (const auto& [what, text, drawn] : cases) {
    EXPECT_EQ(ArabicFixer::Fix(text, {.useHinduNumbers = false}), drawn) << what;
  }
}

TEST(ArabicFixer, KeepsMarksWithTheirLetters) {
  const ArabicFixer::Style marks{.showTashkeel = true};
  // A mark is drawn before its letter, which then takes the place below it.
  EXPECT_EQ(ArabicFixer::Fix("\u062F\u0651\u064E\u062F\u064F", marks), "\u064F\u062F\uFC60\u062F");
  // Both typing orders of the two marks must give the single combined sign FC60.
  EXPECT_EQ(ArabicFixer::Fix("\u062F\u064E\u0651\u062F\u064F", marks), "\u064F\u062F\uFC60\u062F");
  EXPECT_EQ(ArabicFixer::Fix("\u062F\u0651\u062F\u064E", marks), "\u064E\u062F\u0651\u062F")
      << "only those of one letter are combined";
  EXPECT_EQ(ArabicFixer::Fix("\u062F\u0651\u064E", {.showTashkeel = true, .combineTashkeel = false}),
            "\u064E\u0651\u062F");
  EXPECT_EQ(ArabicFixer::Fix("\u064E\u062F", marks), "\u062F\u064E") << "one without a letter before it";
  // A mark between lam and alef does not keep them from merging; it is drawn before the merged
  // sign.
  EXPECT_EQ(ArabicFixer::Fix("\u0644\u064E\u0627", marks), "\u064E\uFEFB");
  // The default style drops the marks, and the letters join as if none had been there.
  EXPECT_EQ(ArabicFixer::Fix("\u0628\u064E\u064A\u0652\u062A"), "\uFE96\uFEF4\uFE91") << "without marks";
}

// Q and q stand for two Hebrew letters, so that the cases can be read.
std::string Drawn(std::string text, const ArabicFixer::Style& style = {.useHinduNumbers = false}) {
  const std::pair<std::string, std::string> letters[] = {{"Q", "\u05D3"}, {"q", "\u05D0"}};
  const auto replace = [](std::string& in, const std::string& what, const std::string& with) {
    // Stepping past the inserted text keeps it from being searched again.
    for (std::size_t at = 0; (at = in.find(what, at)) != in.npos; at += with.size())
      in.replace(at, what.size(), with);
  };
  // A Latin q or Q meant as such would be turned into Hebrew too, so the cases must do without
  // them in Latin words.
  for (const auto& [latin, hebrew] : letters) replace(text, latin, hebrew);
  text = ArabicFixer::Fix(text, style);
  for (const auto& [latin, hebrew] : letters) replace(text, hebrew, latin);
  return text;
}

TEST(ArabicFixer, LeavesWhatReadsFromLeftToRight) {
  // Runs that read from left to right move as a whole, so "Hello, World" keeps its order but lands
  // left of the Hebrew. Brackets around Hebrew are mirrored, which turns "1) Qq" into "qQ (1". A
  // tag that spans several lines is closed and opened again on each of them.
  const std::pair<const char*, const char*> cases[] = {
      {"Hello, World (1)!", "Hello, World (1)!"},
      {"Qq 12 Qq", "qQ 12 qQ"},
      {"Qq Hello, World", "Hello, World qQ"},
      {"Qq 1, 2, 3", "3 2, 1, qQ"},
      {"Qq 3 + 4", "4 + 3 qQ"},
      {"Qq 50% Qq", "qQ 50% qQ"},
      {"Qq (1)", "(1) qQ"},
      {"Qq [a (b)] Qq", "qQ [a (b)] qQ"},
      {"<b>Hi</b> Qq", "qQ <b>Hi</b>"},
      {"Qq <color=red>Hi Qq</color>", "<color=red>qQ Hi</color> qQ"},
      {"<b>Qq\nHi\nqQ</b> Q", "<b>qQ</b>\n<b>Hi</b>\nQ <b>Qq</b>"},
      {"(Qq 1)", "(1 qQ)"},
      {"Qq (Qq)!", "!(qQ) qQ"},
      {"Qq \"Hi!\" Qq", "qQ \"Hi!\" qQ"},
      {"Qq 12...", "12... qQ"},
      {"1) Qq", "qQ (1"},
  };
  for (const auto& [text, drawn] : cases) EXPECT_EQ(Drawn(text), drawn) << text;
}

TEST(ArabicFixer, WritesHinduNumbers) {
  EXPECT_EQ(Drawn("Qq 12", {}), "\u0661\u0662 qQ");
  EXPECT_EQ(Drawn("12", {}), "12") << "no Arabic line";
}

TEST(ArabicFixer, FixesSingleWordsInOtherTexts) {
  // Neighbouring right-to-left words and the number after them are reversed as one group, while
  // the English words and the last lam-alef keep their places.
  EXPECT_EQ(ArabicFixer::FixWords("Say \u0644\u0627 \u05E9\u05DC 3 times \u0644\u0627"),
            "Say \u0663 \u05DC\u05E9 \uFEFB times \uFEFB");
  EXPECT_EQ(ArabicFixer::FixWords(""), "");
}

}  // namespace
