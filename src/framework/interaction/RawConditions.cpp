#include "framework/interaction/RawConditions.h"

#include <fmt/format.h>

#include <array>
#include <cctype>
#include <map>
#include <optional>
#include <unordered_map>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/json/JsonReader.h"
#include "engine/maths/Lists.h"
#include "engine/maths/Maths.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/utility/Debug.h"
#include "framework/utility/MathExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

enum class How { Text, Bool, Number, Color, Enum, Length, AsItIs };
using Where = ConditionWord::Where;

using Vocabulary = std::unordered_map<std::string, ConditionWord>;
Vocabulary& AllWords() {
  static Vocabulary words;  // classes add theirs before the program begins
  return words;
}

Value IsFirstComponentEnabled(const Transform& at) {
  for (const Component* component : at.object->Components()) {
    if (!Classes::RoomOf(component->Class()).starts_with("engine_")) return Value(component->IsEnabled());
  }
  return {};
}

const ConditionWords<Transform> objectWords{
    {"name", [](const Transform& at) { return at.object->name; }},
    {"sceneobject_active", [](const Transform& at) { return at.object->IsActive(); }},
    {"has_child", [](const Transform& at) { return at.ChildCount() > 0; }},
    {"is_first_component_found_enabled", &IsFirstComponentEnabled},
};
const ConditionWords<SpriteRenderer> spriteWords{
    {"renderer_color", [](const SpriteRenderer& sprite) { return GetSpriteColor(&sprite); }},
    {"renderer_spritename", &SpriteRenderer::sprite},
};
const ConditionWords<Rigidbody2D> bodyWords{{"physics_weight", &Rigidbody2D::mass}};

constexpr std::string_view kPrint = "print";

// Words for a member that the condition itself names.
constexpr std::pair<std::string_view, How> kMemberKeys[] = {
    {"_string", How::Text}, {"_bool", How::Bool},    {"_int", How::Number},
    {"_enum", How::Number}, {"_float", How::Number}, {"_array_length", How::Length},
};

// --- words ---

struct Words {
  std::array<std::string_view, 5> words;  // object, key, comparator, value, member or index

  explicit Words(std::string_view text) {
    for (std::string_view& word : words) {
      word = text.substr(0, text.find(' '));
      text.remove_prefix(std::min(text.size(), word.size() + 1));
    }
  }
};

std::string Lower(std::string_view text) {
  std::string lower(text);
  std::ranges::transform(lower, lower.begin(), [](unsigned char letter) { return std::tolower(letter); });
  return lower;
}

// 0 unless a whole number is written.
int IndexIn(std::string_view text) { return ToNumber<int>(text).value_or(0); }

// --- comparing ---

bool CompareBool(bool actual, std::string_view comparator) {
  return (comparator == "is" && actual) || (comparator == "is_not" && !actual);
}

bool CompareText(const std::string& actual, std::string_view comparator, std::string_view value) {
  if (comparator == "is") return actual == value;
  if (comparator == "is_not") return actual != value;
  const bool has = Lower(actual).find(Lower(value)) != std::string::npos;
  return comparator == "has" || comparator == "contains" ? has : comparator == "has_not" && !has;
}

template <class Number>
bool CompareNumber(Number actual, std::string_view comparator, Number value) {
  const auto isEqual = [&] {
    if constexpr (std::is_same_v<Number, float>) return Approximately(actual, value);
    return actual == value;
  };
  if (comparator == "==") return isEqual();
  if (comparator == "!=") return !isEqual();
  return comparator == "<" ? actual < value : comparator == ">" && actual > value;
}

// "1,0.5,0,1"
Color ToColor(std::string_view text) {
  Color color = Color::kClear;
  for (float* channel : {&color.r, &color.g, &color.b, &color.a}) {
    const std::string_view written = text.substr(0, text.find(','));
    text.remove_prefix(std::min(text.size(), written.size() + 1));
    *channel = ToNumber<float>(written).value_or(0);
  }
  return color;
}

// Every channel has to pass, also with "!=".
bool CompareColor(const Color& actual, std::string_view comparator, const Color& value) {
  return std::ranges::all_of(std::array{&Color::r, &Color::g, &Color::b, &Color::a}, [&](auto channel) {
    return CompareNumber(Simplify(actual.*channel, 2), comparator, value.*channel);
  });
}

std::optional<float> NumberIn(const Value& value) {
  if (const auto* number = value.Get<float>()) return *number;
  if (const auto* number = value.Get<int>()) return float(*number);
  const ValueType* type = value.Type();
  if (!type || type->kind != Kind::Enum) return std::nullopt;
  return float(type->size == 1 ? *static_cast<const std::uint8_t*>(value.Data())
                               : *static_cast<const std::int32_t*>(value.Data()));
}

bool Compare(const Value& actual, How how, std::string_view comparator, std::string_view value);

bool CompareAnyElement(const Value& list, How how, std::string_view comparator, std::string_view value) {
  const ValueType& type = *list.Type();
  for (std::size_t i = 0; i < type.count(list.Data()); ++i) {
    if (Compare(Value(*type.element, type.at(list.Data(), i)), how, comparator, value)) return true;
  }
  return false;
}

How HowToCompare(const ValueType& type) {
  if (type.kind == Kind::List) return HowToCompare(*type.element);
  if (type == valueType<bool>) return How::Bool;
  if (type == valueType<Color>) return How::Color;
  if (type == valueType<std::string> || Accepts(valueType<Object*>, type)) return How::Text;
  if (type == valueType<Value>) return How::AsItIs;
  return type.kind == Kind::Enum ? How::Enum : How::Number;
}

bool Compare(const Value& actual, How how, std::string_view comparator, std::string_view value) {
  if (actual.IsNone()) return false;
  const ValueType* type = actual.Type();
  const bool isList = type->kind == Kind::List;
  if (isList && how != How::Length) return CompareAnyElement(actual, how, comparator, value);
  if (how == How::AsItIs) how = HowToCompare(*type);
  switch (how) {
    case How::Text: {
      const Object* object = actual.GetObject();
      const auto* text = actual.Get<std::string>();
      if (!object && !text) return false;
      return CompareText(object ? std::string(object->Name()) : *text, comparator, value);
    }
    case How::Bool: {
      const auto* flag = actual.Get<bool>();
      return flag && CompareBool(*flag, comparator);
    }
    case How::Color: {
      const auto* color = actual.Get<Color>();
      return color && CompareColor(*color, comparator, ToColor(value));
    }
    case How::Enum: {
      const auto wanted = ToNumber<float>(value);
      return wanted && CompareBool(*NumberIn(actual) == *wanted, comparator);
    }
    default: {
      const auto* whole = actual.Get<int>();
      const auto number = isList ? std::optional(float(type->count(actual.Data()))) : NumberIn(actual);
      const auto wantedWhole = ToNumber<int>(value);
      if (wantedWhole && (whole || isList)) {
        return CompareNumber(whole ? *whole : int(type->count(actual.Data())), comparator, *wantedWhole);
      }
      const auto wanted = ToNumber<float>(value);
      return number && wanted && CompareNumber(*number, comparator, *wanted);
    }
  }
}

// --- printing ---

// For designers who look for a mistake: "source socket_count print x" writes the count into the log, where
// they see it without asking for more than warnings.
void Print(const SceneObject* asked, const Debug::Message& actual, std::string_view value = {}) {
  const std::string found = actual.text.empty() ? "nothing" : actual.text;
  Debug::LogWarning(fmt::format("CompareString: {} print{}{}", found, value.empty() ? "" : " ", value),
                    asked);
}

std::string TextOf(const Color& color) {
  return fmt::format("RGBA({:.3f}, {:.3f}, {:.3f}, {:.3f})", color.r, color.g, color.b, color.a);
}

void PrintValue(const SceneObject* asked, const Value& actual, How how, std::string_view value) {
  const ValueType* type = actual.Type();
  if (type && type->kind == Kind::List) {
    const std::size_t count = type->count(actual.Data());
    if (how == How::Length) return Print(asked, count, value);
    if (count == 0) return Print(asked, nullptr, value);
    for (std::size_t i = 0; i < count; ++i) {
      PrintValue(asked, Value(*type->element, type->at(actual.Data(), i)), how, value);
    }
  } else if (const Object* object = actual.GetObject()) {
    Print(asked, std::string(object->Name()), value);
  } else if (const auto* text = actual.Get<std::string>()) {
    Print(asked, *text, value);
  } else if (const auto* flag = actual.Get<bool>()) {
    Print(asked, *flag);
  } else if (const auto* color = actual.Get<Color>()) {
    Print(asked, TextOf(*color), TextOf(ToColor(value)));
  } else if (type && type->kind == Kind::Enum) {
    Debug::LogWarning(fmt::format("CompareIntWithStringClauses: {} print", *NumberIn(actual)), asked);
  } else {
    const auto number = NumberIn(actual);
    Print(asked, number ? Debug::Message(*number) : nullptr, value);
  }
}

// --- looking ---

Component* FindComponent(const SceneObject* object, const ClassInfo& type, Where where) {
  if (where == Where::Here) return object->Get(type);
  return where == Where::Above ? object->GetAbove(type, Inactive::Include)
                               : object->GetBelow(type, Inactive::Include);
}

// A public field, or the answer of a method without arguments.
std::optional<Value> Read(Component* component, std::string_view member) {
  const ClassInfo& type = component->Class();
  if (const Field* field = type.FindField(member); field && field->IsPublic()) {
    return Value(*field->type, field->In(component));
  }
  if (const auto method = type.FindMethod(member, {})) return CallMethod(component, method, {});
  return std::nullopt;
}

// A class and a member: "Framework.Core.Zone+isBlocker".
std::pair<std::string_view, std::string_view> Split(std::string_view path) {
  const std::string_view className = path.substr(0, path.find('+'));
  return {className, path.substr(std::min(path.size(), className.size() + 1))};
}

// Nothing, and an error, where the class or its member is missing.
Value ReadMember(const SceneObject* object, std::string_view path) {
  const auto [className, member] = Split(path);
  const ClassInfo* type = Classes::FindIgnoringCase(className);
  if (!type || member.empty()) return {};
  if (!type->Is(ClassOf<Component>::info)) {
    Debug::LogErrorCat(type->SimpleName(), " is not a subclass of Component!");
    return {};
  }
  Component* component = FindComponent(object, *type, Where::Here);
  if (!component) {
    Debug::LogErrorCat("Instance of ", type->SimpleName(), " not found!");
    return {};
  }
  const auto actual = Read(component, member);
  if (!actual) Debug::LogErrorCat(member, " is not a Field nor a Property on ", className);
  return actual.value_or(Value());
}

// --- mistakes of designers ---

using Names = std::vector<std::string_view>;

[[noreturn]] void Refuse(std::string_view word, const std::string& why) {
  throw std::invalid_argument('"' + std::string(word) + "\" " + why);
}

// The one that is meant, or else all of its family: "dataholder_bool", "dataholder_int" and so on.
std::string MeantWord(std::string_view typed, const std::map<std::string_view, How>& known) {
  const std::string_view family = typed.substr(0, typed.find('_') + 1);
  Names all, relatives, endings;
  for (const auto& [word, how] : known) {
    all.push_back(word);
    if (!word.starts_with(family)) continue;
    relatives.push_back(word);
    endings.push_back(word.substr(family.size()));
  }
  const bool isClose = !Suggestion(typed.substr(family.size()), endings).empty();
  return relatives.empty() || isClose ? Suggestion(typed, all) : "; there are " + Listed(relatives);
}

Names Comparators(How how) {
  if (how == How::Text) return {"is", "is_not", "has", "has_not", "contains", kPrint};
  if (how == How::Bool || how == How::Enum) return {"is", "is_not", kPrint};
  return {"==", "!=", "<", ">", kPrint};
}

// A class may be named that is the base of the one with this member.
void CheckMember(std::string_view path) {
  const auto [className, member] = Split(path);
  const ClassInfo* type = Classes::FindIgnoringCase(className);
  Names components;
  bool isKnown = false;
  for (const ClassInfo* one : Classes::All()) {
    if (!one->Is(ClassOf<Component>::info)) continue;
    components.push_back(className.find('.') == className.npos ? one->SimpleName() : one->name);
    isKnown = isKnown || (type && one->Is(*type) && (one->FindField(member) || one->FindMethod(member, {})));
  }
  if (!type) Refuse(className, "is no component" + Suggestion(className, components));
  if (!isKnown) Refuse(member, "is no part of " + std::string(type->name));
}

void CheckValue(How how, std::string_view value) {
  if (how == How::Bool && Lower(value) == "false") Refuse(value, "is read by nobody: ask \"is_not true\"");
  const bool isNumber = how == How::Number || how == How::Enum || how == How::Length;
  if (isNumber && !ToNumber<float>(value)) Refuse(value, "is no number");
}

}  // namespace

void RawConditions::CheckWords(std::string_view condition) {
  if (condition.empty()) return;
  const auto [whose, what, comparison, value, last] = Words(condition).words;
  if (Lower(whose) != "source" && Lower(whose) != "target") Refuse(whose, "is neither source nor target");

  std::map<std::string_view, How> known(std::begin(kMemberKeys), std::end(kMemberKeys));
  for (const auto& [word, meaning] : AllWords()) known.emplace(word, HowToCompare(*meaning.answer));
  const std::string word = Lower(what), comparator = Lower(comparison);
  const auto meant = known.find(word);
  if (meant == known.end()) Refuse(what, "is no question" + MeantWord(word, known));
  if (word.starts_with('_')) CheckMember(last);

  const How how = meant->second;
  if (how == How::AsItIs) return;
  const Names comparators = Comparators(how);
  if (!Contains(comparators, comparator)) {
    Refuse(comparison, "does not fit " + word + SuggestionOrAll(comparator, comparators));
  }
  if (comparator != kPrint) CheckValue(how, value);
  if (comparator != kPrint && how == How::Text && value.empty()) Refuse(comparison, "needs a word behind it");
  if (word == "name" && !last.empty()) Refuse(last, "is one word too much: a value has no blanks");
}

void RawConditions::Block::CheckWithoutSource() const {
  for (const Module& module : modules) {
    for (const std::string& condition : module.conditions) {
      const std::string_view whose = Words(condition).words.front();
      if (Lower(whose) == "source")
        Refuse(whose, "is nobody here: a \"sourceType\" says who it is, if there is one");
    }
  }
}

bool RawConditions::Check(const SceneObject* source, const SceneObject* target, std::string_view condition,
                          Transform** result) {
  if (result) *result = nullptr;
  if (condition.empty()) return true;
  const auto [whose, what, comparison, value, last] = Words(condition).words;
  const std::string word = Lower(what), comparator = Lower(comparison);
  const SceneObject* object = Lower(whose) == "source" ? source : target;
  if (result && object) *result = object->transform;

  const bool prints = comparator == kPrint;
  const auto judge = [&](const Value& actual, How how) {
    if (prints) PrintValue(object, actual, how, value);
    return !prints && Compare(actual, how, comparator, value);
  };
  if (!object) return judge({}, How::AsItIs);
  for (const auto& [key, how] : kMemberKeys) {
    if (key == word) return judge(ReadMember(object, last), how);
  }
  const auto known = AllWords().find(word);
  if (known == AllWords().end()) return false;
  const auto& [type, where, ask, answer] = known->second;
  Component* component = FindComponent(object, *type, where);
  if (result && component) *result = component->transform;
  if (ask) return judge(component ? ask(component, IndexIn(last)) : Value(), How::AsItIs);
  if (prints) Print(object, component);
  return CompareBool(component, comparator);
}

void ConditionWord::Add(std::string_view word, ConditionWord meaning) {
  AllWords().insert_or_assign(std::string(word), std::move(meaning));
}

bool RawConditions::Module::Check(const SceneObject* source, const SceneObject* target,
                                  Transform** result) const {
  if (result) *result = nullptr;
  return std::ranges::all_of(conditions, [&](const std::string& condition) {
    return RawConditions::Check(source, target, condition, result);
  });
}

bool RawConditions::Block::Check(const SceneObject* source, const SceneObject* target,
                                 Transform** result) const {
  if (result) *result = nullptr;
  return modules.empty() || std::ranges::any_of(modules, [&](const Module& module) {
           return module.Check(source, target, result);
         });
}
