/*
 * Checks reading, writing and error messages of JSON against the records in Shelf.h. Two ways of
 * reading are used: Fault() runs a strict reader that stops at the first refusal and returns its
 * message, while Json::Read() logs a value that does not fit and carries on. Text that is no JSON
 * at all throws in both before any field is touched. Writing is compared with exact text and then
 * read back.
 */
#include <gmock/gmock.h>

#include <cmath>

#include "engine/json/JsonReader.h"
#include "engine/objects/World.h"
#include "engine/reflection/Hash.h"
#include "tests/engine/json/records/Shelf.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Answers what is wrong with a text and where, or nothing.
std::string Fault(std::string_view text, Shelf& shelf) {
  // Refuses references and unknown fields too, so no part of a test's text can be passed over in
  // silence.
  struct Reader : JsonReader {
    void ReadReference(const Json& json, void*, const ClassInfo&) override {
      Refuse(json, "no objects here");
    }
    void OnUnknownField(const Json& json, const ClassInfo&) override { Refuse(json, "unknown"); }
  } reader;
  // Parsed outside the try, so a syntax error leaves this function as an exception instead of
  // becoming an answer. It also has to outlive the try, because error.at points into it.
  const Json json = Json::Parse(text);
  try {
    reader.ReadFields(json, &shelf, ClassOf<Shelf>::info);
    return {};
  } catch (const JsonError& error) {
    return json.PathTo(*error.at) + " in line " + std::to_string(error.at->line) + ": " + error.what();
  }
}

TEST(Json, ReadsEveryKindOfValue) {
  Shelf shelf;
  // The whole numbers sit at a limit of their field's type, such as 255 for the unsigned byte and
  // -128 for the signed one. The text also shows that a // comment is accepted.
  ASSERT_EQ(Fault(R"({
    // designers explain themselves
    "isFull": true, "dust": 255, "warmth": -128, "jars": -2147483648, "serial": 4294967295,
    "made": 9223372036854775807, "length": 0.1, "weight": 1e300, "owner": "Zoë \"Z\" 🍎", "wood": "Beech",
    "first": { "fill": 0.5 }, "others": [{}, { "label": "honey" }], "places": [true, false, true],
    "price": 3, "oldest": { "fill": 0 }, "nails": []
  })",
                  shelf),
            "");
  EXPECT_TRUE(shelf.isFull);
  EXPECT_EQ(shelf.dust, 255);
  EXPECT_EQ(shelf.warmth, -128);
  EXPECT_EQ(shelf.jars, INT32_MIN);
  EXPECT_EQ(shelf.serial, UINT32_MAX);
  EXPECT_EQ(shelf.made, INT64_MAX);
  EXPECT_EQ(shelf.length, 0.1f);
  EXPECT_EQ(shelf.weight, 1e300);
  EXPECT_EQ(shelf.owner, "Zoë \"Z\" 🍎");
  EXPECT_EQ(shelf.wood, Shelf::Wood::Beech);
  EXPECT_EQ(shelf.first.label, "jam") << "what the text does not name keeps its value";
  EXPECT_EQ(shelf.first.fill, 0.5f);
  ASSERT_EQ(shelf.others.size(), 2u);
  EXPECT_EQ(shelf.others[1].label, "honey");
  EXPECT_THAT(shelf.places, ElementsAre(true, false, true));
  EXPECT_EQ(shelf.price, 3);
  EXPECT_EQ(shelf.oldest->label, "jam");
  EXPECT_THAT(shelf.nails, testing::IsEmpty()) << "lists are replaced whole";
  // OnAfterDeserialize() has run once for the whole record.
  EXPECT_EQ(shelf.reads, 1);

  // A + behind the name of a list appends instead of replacing. The shelf still holds what was
  // read above, so three places become four and two jars become three.
  ASSERT_EQ(Fault(R"({"places+": [false], "others+": [{ "label": "plum" }]})", shelf), "");
  EXPECT_THAT(shelf.places, ElementsAre(true, false, true, false));
  ASSERT_EQ(shelf.others.size(), 3u);
  EXPECT_EQ(shelf.others[1].label, "honey");
  EXPECT_EQ(shelf.others[2].label, "plum");

  // Null empties an optional, a pointer and a text alike. An enum can also be given by its number,
  // here 1 for Oak, and infinity is written as a text because JSON has no number for it.
  ASSERT_EQ(
      Fault(R"({"price": null, "oldest": null, "owner": null, "wood": 1, "length": "-Infinity"})", shelf),
      "");
  EXPECT_FALSE(shelf.price);
  EXPECT_FALSE(shelf.oldest);
  EXPECT_EQ(shelf.owner, "");
  EXPECT_EQ(shelf.wood, Shelf::Wood::Oak);
  EXPECT_EQ(shelf.length, -INFINITY);
  ASSERT_EQ(Fault(R"({"uses": ["Books", "Shoes"]})", shelf), "");
  // Books is 1 and Shoes is 4, so the list of names is combined to 5.
  EXPECT_EQ(int(shelf.uses), 5);
}

TEST(Json, RefusesWhatAFieldCannotHold) {
  // Each text breaks one rule, and the answer names the path, the line and the reason. Limits are
  // missed by one: 256 for a byte, 128 for a signed byte, 2147483648 for an int. A + is refused on
  // a field that is no list. A misspelt enum name close to a real one gets a suggestion, while one
  // far from them all gets the list of names.
  const struct {
    const char* text;
    const char* fault;
  } cases[] = {
      {R"({"isFull": 1})", "isFull in line 1: 1 is neither true nor false"},
      {R"({"dust+": [1]})", "dust+ in line 1: unknown"},
      {R"({"dust": 256})", "dust in line 1: 256 is too large or too small here"},
      {R"({"warmth": 128})", "warmth in line 1: 128 is too large or too small here"},
      {R"({"jars": 2147483648})", "jars in line 1: 2147483648 is too large or too small here"},
      {R"({"jars": 1.5})", "jars in line 1: 1.5 is no whole number"},
      {R"({"serial": -1})", "serial in line 1: -1 is too large or too small here"},
      {R"({"made": 9223372036854775808})", "made in line 1: 9.22337204e+18 is no whole number"},
      {R"({"length": 1e39})", "length in line 1: 1e+39 is too large or too small here"},
      {R"({"owner": 3})", "owner in line 1: 3 is no text"},
      {R"({"wood": "beach"})", "wood in line 1: \"beach\" is no Shelf+Wood; did you mean \"Beech\"?"},
      {R"({"wood": "plastic"})", "wood in line 1: \"plastic\" is no Shelf+Wood; there are Oak, Beech"},
      {R"({"wood": 256})", "wood in line 1: 256 is no Shelf+Wood"},
      {R"({"wood": ["Oak", "Beech"]})", "wood in line 1: a list is no Shelf+Wood"},
      {R"({"uses": ["Books", "Toy"]})",
       "uses[1] in line 1: \"Toy\" is no Shelf+Uses; did you mean \"Toys\"?"},
      {R"({"nails": 3})", "nails in line 1: 3 is no list"},
      {R"({"first": [1]})", "first in line 1: a list is no Shelf+Jar"},
      {"{\"others\": [{},\n{\n\"fill\":\ntrue}]}", "others[1].fill in line 3: true is no number"},
      {"{\"nails\": [1,\n 2,\n \"three\"\n]}", "nails[2] in line 3: \"three\" is no whole number"},
      {"{\"nails\": [1,\n 2.5\n]}", "nails[1] in line 2: 2.5 is no whole number"},
  };
  for (const auto& [text, fault] : cases) {
    // A new shelf for each case, so nothing carries over from the one before.
    Shelf shelf;
    EXPECT_EQ(Fault(text, shelf), fault);
  }
}

TEST(Json, SoonStopsTellingOfATextThatIsAllWrong) {
  const Heard log;
  std::string text = R"({"nails": [true)";
  // Makes 5001 wrong elements, while fewer than 200 lines may reach the log.
  for (int i = 0; i < 5000; ++i) text += ", true";
  Shelf shelf;
  Json::Read(text + "]}", shelf);
  EXPECT_LT(log.Lines().size(), 200u);
}

TEST(Json, TellsWhereATextIsNoJson) {
  // Columns count from 1: in the second text the closing brace is the ninth character. A line
  // break counts as column 0 of the line it opens, which is where an unclosed text is reported.
  // The checks look for a part of the message, so some cases leave out the place.
  const std::pair<const char*, const char*> cases[] = {
      {"", "line 1, column 1: the rest is missing"},
      {"{\"a\": 1,}", "line 1, column 9: a name in quotes belongs here, or the , before it is too many"},
      {"{\"a\": [1,]}", "column 10: a value belongs here, or the , before it is too many"},
      {"{\"a\": {\"b\": 1}\n\"c\": 2}", "line 2, column 3: a , or } is missing before this"},
      {"[{}\n{}]", "line 2, column 1: a , or ] is missing before this"},
      {"{\"a\" = 1}", "a : is missing before this"},
      {"{\"a\": b}", "a text has to stand in quotes"},
      {"{\"a\": \"b,\n\"c\": 2}", "line 2, column 0: the text before this has no second quote"},
      {"{\"a\": \"pictures\\pot\"}", "folders are divided by /"},
      {"{\"a\": 1}}", "a } or ] too many stands before this"},
      {"{\"a\": \"\xff\"}", "line 1, column 8: syntax error"},
      {"{\"a\": 1e999}", "1e999"},
  };
  for (const auto& [text, error] : cases) {
    EXPECT_THAT([&] { Json::Parse(text); }, testing::ThrowsMessage<std::runtime_error>(HasSubstr(error)));
  }
  // Very deep nesting has to end in an exception as well, not in a stack overflow.
  EXPECT_THROW(Json::Parse(std::string(100000, '[')), std::runtime_error);
}

TEST(Json, WritesFieldsInDeclaredOrderBehindThoseOfTheBase) {
  PaintedShelf shelf;
  shelf.others.resize(1);
  // Only the map is filled here. OnBeforeSerialize() turns it into m_keys and m_values, sorted by
  // name as the map is, and the map itself does not appear in the text, nor does the counter of
  // reads.
  shelf.guests = {{"Ann", 2}, {"Bo", 1}};
  EXPECT_EQ(
      Json::Write(shelf),
      R"({"isFull":false,"dust":0,"warmth":0,"jars":0,"serial":0,"made":0,"length":1.0,"weight":1.0,)"
      R"("owner":"Nobody","wood":1,"first":{"label":"jam","fill":1.0},"others":[{"label":"jam","fill":1.0}],)"
      R"("places":[],"price":null,"oldest":null,"room":{"instanceID":0},"nails":[1,2],"uses":1,)"
      R"("paint":{"instanceID":0},"m_keys":["Ann","Bo"],"m_values":[2,1]})");
  EXPECT_EQ(Json::Write(Shelf::Jar(), Json::Style::Pretty),
            "{\n    \"label\": \"jam\",\n    \"fill\": 1.0\n}");
}

TEST(Json, ReadsBackWhatItWroteWithoutLoss) {
  PaintedShelf shelf;
  shelf.isFull = true;
  shelf.dust = 200;
  shelf.warmth = -100;
  shelf.serial = UINT32_MAX;
  shelf.made = INT64_MIN;
  shelf.length = 0.1f;
  // Minus zero equals zero, so only signbit() below can tell whether the sign survived.
  shelf.weight = -0.0;
  shelf.owner = "Zoë \"Z\"\n\t\\ 🍎";
  shelf.wood = Shelf::Wood::Beech;
  // 1e-45f gives the smallest positive float and 3.4028235e38f the largest. With infinity and NaN
  // they cover the ends of what a float can hold.
  shelf.others = {{"", 1e-45f}, {"honey", 3.4028235e38f}, {"wax", INFINITY},
                  {"air", NAN}, {"third", 1 / 3.0f},      {"rare", 7.038531e-26f}};
  shelf.places = {true, false};
  shelf.price = 4;
  shelf.oldest = std::make_shared<Shelf::Jar>(Shelf::Jar{"plum", 0});
  shelf.guests = {{"Ann", 2}};
  for (const Json::Style style : {Json::Style::Compact, Json::Style::Pretty}) {
    const std::string text = Json::Write(shelf, style);
    PaintedShelf copy;
    Json::Read(text, copy);
    // Comparing the texts covers every stored field at once, even the jar with NaN, which would
    // never equal itself as a number.
    EXPECT_EQ(Json::Write(copy, style), text);
    EXPECT_EQ(copy.made, INT64_MIN);
    EXPECT_EQ(copy.length, 0.1f);
    EXPECT_TRUE(std::signbit(copy.weight));
    EXPECT_EQ(copy.owner, shelf.owner);
    EXPECT_EQ(copy.others[0].fill, 1e-45f);
    EXPECT_EQ(copy.others[4].fill, 1 / 3.0f);
    EXPECT_EQ(copy.others[5].fill, 7.038531e-26f);
    // The map is not stored, so this holds only if OnAfterDeserialize() rebuilt it from the two
    // lists.
    EXPECT_EQ(copy.guests, shelf.guests);
  }
}

TEST(Json, ReadsOverARecord) {
  Shelf shelf;
  shelf.jars = 5;
  // A blank text is no error and changes nothing, and the count of reads stays 0.
  Json::Read(" \n", shelf);
  // The broken end is found before any field is set, so jars stays 5 although the 7 comes first in
  // the text.
  EXPECT_THROW(Json::Read(R"({"jars": 7, "nails": [)", shelf), std::runtime_error);
  EXPECT_THROW(Json::Read("[1]", shelf), std::runtime_error);
  EXPECT_EQ(shelf.jars, 5);
  EXPECT_EQ(shelf.reads, 0);

  const Heard log;
  // Unknown names are skipped without a line in the log, and "Jars" is one of them. Only the fill
  // that is no number is logged, and the fields behind it are still read.
  Json::Read(R"({"unknown": [{}], "Jars": 1, "first": {"fill": "half", "label": "fig"}, "nails": [3]})",
             shelf);
  EXPECT_EQ(shelf.jars, 5) << "names are compared to the letter";
  EXPECT_EQ(shelf.first.fill, 1) << "what does not fit changes nothing";
  EXPECT_EQ(shelf.first.label, "fig");
  EXPECT_THAT(shelf.nails, ElementsAre(3));
  EXPECT_THAT(log.Lines(), ElementsAre("JSON: first.fill in line 1: \"half\" is no number"));
}

TEST(Json, FindsAssetsByTheHashOfTheirName) {
  // Static, so that the lambda can use it without a capture.
  static Paint* red;
  red = MakeAsset<Paint>("Red");
  // The text holds only the hash of the name, and this function has to find the object for it.
  Json::findAsset = [](std::int32_t nameHash, const ClassInfo&) -> Object* {
    return nameHash == GetInt32Hash("Red") ? red : nullptr;
  };
  PaintedShelf shelf, copy;
  shelf.paint = red;
  const std::string text = Json::Write(shelf);
  EXPECT_THAT(text, HasSubstr("\"paint\":{\"instanceID\":" + std::to_string(GetInt32Hash("Red")) + "}"));
  Json::Read(text, copy);
  EXPECT_EQ(copy.paint, red);
  // The number 0 stands for no object and clears the reference that was set before.
  Json::Read(R"({"paint": {"instanceID": 0}})", copy);
  EXPECT_EQ(copy.paint, nullptr);
  // The function is shared by the whole program, so it is taken back before other tests run.
  Json::findAsset = nullptr;
  EndGame();
}

}  // namespace
