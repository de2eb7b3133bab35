/*
 * Lays out short strings and reads the result back from the draw list, where a visible letter
 * takes four corners and a space takes none. The fixture shares one FontData, one TextLayout and
 * one DrawList: Lines refills the list, and the tests then look at its corners. Changes to data
 * last until the test ends, so later expectations build on earlier settings. The test of TextMesh
 * counts bright pixels in screenshots instead.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/MeshRenderer.h"
#include "engine/text/TextMesh.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/drawing/Stage.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class TextLayoutTest : public Stage {
 protected:
  TextLayoutTest() { data.fontSize = 20; }

  // Where each letter stands, by line from the top: their left edges.
  std::vector<std::vector<float>> Lines(const std::string& text, Vector2 area) {
    layout.Update(text, data, area, 1);
    // Without this the corners of the previous text would be counted too.
    list.Clear();
    list.visible = {-1000, -1000, 2000, 2000};
    // Turns the y axis over, so that y grows downwards from the top of the area and can be divided
    // into line numbers below.
    list.view = {{1, 0}, {0, -1}, {}};
    layout.Draw(list, {}, {0, 0}, Color::kWhite, Color::kWhite);
    std::vector<std::vector<float>> lines;
    const float height = Glyphs::Get().LineOf(nullptr, data.fontSize).height * data.lineSpacing;
    // The first of a letter's four corners is at its bottom left.
    for (std::size_t i = 0; i < list.Corners().size(); i += 4) {
      const Vector2 corner = list.Corners()[i].position;
      const auto line = std::size_t(corner.y / height);
      lines.resize(std::max(lines.size(), line + 1));
      lines[line].push_back(corner.x);
    }
    return lines;
  }
  std::vector<std::size_t> Counts(const std::string& text, Vector2 area) {
    std::vector<std::size_t> counts;
    for (const auto& line : Lines(text, area)) counts.push_back(line.size());
    return counts;
  }
  Vector2 SizeOf(const std::string& text) {
    // Without limits nothing wraps, so this is the natural size of the text at the current
    // settings.
    layout.Update(text, data, {kInfinity, kInfinity}, 1);
    return layout.Size();
  }

  FontData data;
  TextLayout layout;
  DrawList list;
};

TEST_F(TextLayoutTest, WrapsBetweenWords) {
  // One pixel more than "with a" needs, so rounding cannot push the last letter out.
  const float width = SizeOf("with a").x + 1;
  EXPECT_THAT(Counts("a big house with a door", {width, 200}), ElementsAre(4, 5, 5, 4));
  // A height of 50 has room for two lines at size 20.
  EXPECT_THAT(Counts("a big house with a door", {width, 50}), ElementsAre(4, 5)) << "the rest has no room";
  data.verticalOverflow = VerticalWrapMode::Overflow;
  // The line break ends the first line early, and the double spaces add no letters to any line.
  EXPECT_THAT(Counts("a\nbig  house  with", {width, 50}), ElementsAre(1, 3, 5, 4));
  // A word too long for the line is cut where the room ends, here after ten letters.
  EXPECT_THAT(Counts("abcdefghijklmnopqrstuvwxyz", {SizeOf("abcdefghij").x + 1, 50}).front(), 10u);
  // Two characters fit, but then 。 would begin the second line, so 好 moves down with it: 1, 2, 2.
  EXPECT_THAT(Counts("你好。朋友", {SizeOf("你好").x + 1, 50}), ElementsAre(1, 2, 2))
      << "no line begins with 。";
  // A soft hyphen takes no room where the word is not broken.
  EXPECT_EQ(SizeOf("Spiel\u00ADplatz"), SizeOf("Spielplatz"));
  data.horizontalOverflow = HorizontalWrapMode::Overflow;
  EXPECT_THAT(Counts("a big house with a door", {width, 50}), ElementsAre(18));
}

// It arrives turned round, so its first word is the last one.
TEST_F(TextLayoutTest, HebrewWrapsFromTheRight) {
  data.alignment = TextAnchor::UpperRight;
  const std::string lastWord = "םולש";
  const auto lines = Lines("בהז תיב " + lastWord, {SizeOf("תיב " + lastWord).x + 1, 200});
  ASSERT_EQ(lines.size(), 2u);
  // The last two words, of 3 and 4 letters, fill the upper line; the first word is left for the
  // lower one.
  EXPECT_EQ(lines[0].size(), 7u);
  EXPECT_EQ(lines[1].size(), 3u);
  // These are left edges of letters that differ in width, hence the wide tolerance.
  EXPECT_NEAR(lines[0].back(), lines[1].back(), 12) << "both end at the right edge";
}

TEST_F(TextLayoutTest, MarksCoverNeitherTheirLetterNorEachOther) {
  // Corners 0 and 2 lie opposite each other, at the bottom and the top; the smaller y is the
  // higher one.
  const auto bottom = [&](std::size_t letter) { return list.Corners()[letter * 4].position.y; };
  const auto top = [&](std::size_t letter) { return list.Corners()[letter * 4 + 2].position.y; };
  Lines("\uFC60\uFEE1", {200, 100});  // a doubled letter with its vowel
  // Two characters give three pictures, because the first is drawn as two marks, one on top of the
  // other.
  ASSERT_EQ(list.Corners().size(), 12u);
  EXPECT_NEAR(bottom(1), top(0), 0.01f);
  EXPECT_LT(top(1), bottom(1)) << "y goes down here";
  Lines("\u0652\uFEE0", {200, 100});  // a tall letter
  EXPECT_LE(bottom(0), top(1));
  Lines("\u0650\uFEF4", {200, 100});  // a mark that belongs below
  EXPECT_GT(top(0), top(1));
}

TEST_F(TextLayoutTest, StandsWhereItIsAligned) {
  const Vector2 size = SizeOf("home");
  data.alignment = TextAnchor::LowerRight;
  const Vector2 area{200, 100};
  // The left edge of the "h" is one text width away from the right side, give or take the gap
  // beside the letter.
  EXPECT_NEAR(Lines("home", area).back().front(), 200 - size.x, 3);
  // An "h" stands on the base line, which is one descent above the bottom.
  EXPECT_NEAR(list.Corners().front().position.y, 100 - Glyphs::Get().LineOf(nullptr, 20).descent, 2);
  data.alignment = TextAnchor::MiddleCenter;
  EXPECT_NEAR(Lines("home", area).back().front(), 100 - size.x / 2, 3);
  // The size may now grow from 20 towards 500 until the area stops it; the small excess allowed
  // below is for rounding.
  data.bestFit = true;
  data.maxSize = 500;
  layout.Update("home", data, area, 1);
  EXPECT_GT(layout.Size().x, 150);
  EXPECT_LE(layout.Size().x, 200.1f);
  EXPECT_LE(layout.Size().y, 100.1f);
}

TEST_F(TextLayoutTest, TagsChangeTheirPart) {
  struct Case {
    const char* text;
    std::size_t letters;
    Color32 first, last;
  };
  for (const Case& one :
       {Case{"<color=#ff0000>a</color>b", 2, kRed, kWhite},
        Case{"a<color=blue><b>b</b></color>", 2, kWhite, kBlue},
        Case{"1 < 2 <3> <color=hot>", 17, kWhite, kWhite}, Case{"a</b>", 5, kWhite, kWhite}}) {
    Lines(one.text, {1000, 100});
    ASSERT_EQ(list.Corners().size(), one.letters * 4) << one.text;
    EXPECT_EQ(list.Corners().front().color, one.first) << one.text;
    EXPECT_EQ(list.Corners().back().color, one.last) << one.text;
  }
  // The comma sets the size before the right side is measured. The left side brings its own size,
  // so it does not matter which side is worked out first. The 40 stays for the next line.
  EXPECT_EQ(SizeOf("<size=40>a</size>"), (data.fontSize = 40, SizeOf("a")));
  // With rich text off the tags are letters themselves and make the text wider.
  EXPECT_NE(SizeOf("a"), (data.richText = false, SizeOf("<i>a</i>")));
}

TEST_F(TextLayoutTest, KnowsAllLanguagesOfTheGame) {
  // A code point for private use, so this shows what is drawn for a letter that the fonts lack.
  const Glyph& unknown = Glyphs::Get().Draw(nullptr, 20, FontStyle::Normal, 0xE123);
  for (const char32_t letter : U"aßłЖщωשﺏﻼ你の한") {
    // The range over a string literal includes its closing zero.
    if (letter == 0) continue;
    const Glyph& glyph = Glyphs::Get().Draw(nullptr, 20, FontStyle::Normal, letter);
    EXPECT_TRUE(glyph.picture.texture) << unsigned(letter);
    EXPECT_NE(glyph.area, unknown.area) << unsigned(letter);
  }
}

TEST_F(TextLayoutTest, AMissingFontHasAStandIn) {
  // Must exist before the font is loaded, or it would miss the message.
  const Heard log;
  data.font = Font::Load("fonts/nowhere.ttf");
  EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("fonts/nowhere.ttf")));
  EXPECT_THAT(Counts("home", {200, 100}), ElementsAre(4));
}

TEST_F(TextLayoutTest, SignsStandInTheWorld) {
  auto* sign = SceneObject::Create("sign")->Add<TextMesh>();
  sign->text = "III\nIII";
  sign->fontSize = 40;
  sign->anchor = TextAnchor::MiddleCenter;
  const Rect area = sign->LocalBounds();
  // Ten units are 100 pixels for two lines, so about 50 for a line at size 40.
  EXPECT_NEAR(area.height, 10, 1.5f) << "ten pixels of the font are a unit";
  EXPECT_NEAR(area.Center().x, 0, 1e-3f);
  EXPECT_NEAR(area.Center().y, 0, 1e-3f);
  const auto count = [](const Bitmap& image) {
    return std::ranges::count_if(image.pixels, [](Color32 pixel) { return pixel.g > 128; });
  };
  EXPECT_GT(count(Drawing::Screenshot()), 300);
  sign->text = "T";
  Bitmap letter = Drawing::Screenshot();
  // Counted before the picture is cut in half below.
  const auto all = count(letter);
  letter.pixels.resize(letter.pixels.size() / 2);
  // The rows begin at the bottom, so the half that is kept shows the stem of the T, which has
  // fewer bright pixels than the half with the bar.
  EXPECT_LT(count(letter) * 2, all) << "it stands on its head";
  sign->Get<MeshRenderer>()->SetEnabled(false);
  EXPECT_EQ(count(Drawing::Screenshot()), 0);
}

}  // namespace
