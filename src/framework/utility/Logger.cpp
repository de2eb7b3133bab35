/*
 * Writes developer notes to the log or to a console on the screen. Write builds the line and, for
 * the screen, goes through Instance, which creates the console when there is none, and on to Show.
 * Show needs the label that OnCreate makes. StatusLog and EditorLogWithTrace go straight to the
 * log.
 */
#include "framework/utility/Logger.h"

#include <execinfo.h>
#include <fmt/format.h>

#include <array>
#include <filesystem>

#include "engine/controls/Canvas.h"
#include "engine/controls/Image.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Scene.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

constexpr std::size_t kShownLines = 12;
constexpr float kHeight = 340;  // layout units
constexpr int kInFront = 10'000;
constexpr Color kBackground{0, 0.3f, 0.5f, 0.6f};

PerGame<Ref<Logger>> instance;

}  // namespace

Logger* Logger::Instance() {
  if (!*instance) {
    SceneObject* console = SceneObject::Create("RuntimeConsole");
    // Without this the console and its collected lines would go with the scene that was open when
    // it was made.
    Scenes::Survive(console);
    *instance = console->Add<Logger>();
  }
  return *instance;
}

// A strip along the top of the screen, which no finger notices.
void Logger::OnCreate() {
  object->Add<Canvas>()->sortingOrder = kInFront;
  auto* background = SceneObject::Create("background", transform)->Add<Image>();
  background->color = kBackground;
  background->isTouchable = false;
  RectTransform* strip = background->Rectangle();
  // Anchored to both upper corners, the strip takes the full width; the lower offset of -kHeight
  // alone gives it its height.
  strip->SetAnchors({0, 1}, {1, 1});
  strip->SetOffsetMin({0, -kHeight});
  strip->SetOffsetMax({});

  _label = SceneObject::Create("lines", strip)->Add<Text>();
  _label->isTouchable = false;
  _label->fontData.fontSize = 20;
  // Tags inside a logged text are shown as they were written.
  _label->fontData.richText = false;
  _label->fontData.alignment = TextAnchor::LowerLeft;  // the last line is always seen
  _label->fontData.verticalOverflow = VerticalWrapMode::Overflow;
  _label->Rectangle()->SetAnchors({0, 0}, {1, 1});
  _label->Rectangle()->SetOffsetMin({10, 0});
  _label->Rectangle()->SetOffsetMax({});
}

// Keeps the line with its frame number, then rebuilds the label from the end of the list.
void Logger::Show(std::string line) {
  frameLog.push_back({std::move(line), Time::FrameCount()});
  _label->text.clear();
  // Subtracting the smaller of the two counts keeps the unsigned index from wrapping below 0: 15
  // entries start at 3, 5 entries at 0.
  for (std::size_t i = frameLog.size() - std::min(frameLog.size(), kShownLines); i < frameLog.size(); ++i) {
    _label->text += fmt::format("{}  {}\n", frameLog[i].frame, frameLog[i].obj);
  }
}

void Logger::Write(const Debug::Message& object, std::string_view separator, bool gui,
                   std::string_view caller, int sourceLineNumber) {
  if (!Debug::IsDebugBuild()) return;
  // An empty message, such as one made from nullptr, reads "Caller:Save Line:12 :null", whatever
  // the separator.
  const bool isNone = object.text.empty();
  std::string line = fmt::format("Caller:{} Line:{}{}{}", caller, sourceLineNumber, isNone ? " :" : separator,
                                 isNone ? "null" : object.text);
  if (gui) {
    Instance()->Show(std::move(line));
  } else {
    Log::Information(line);
  }
}

void Logger::StatusLog(std::string_view caller, int sourceLineNumber, std::string_view file) {
  if (!Debug::IsDebugBuild()) return;
  // Files are named after their class.
  Log::Information(fmt::format("Type:{}Line:{} Caller:{}", std::filesystem::path(file).stem().native(),
                               sourceLineNumber, caller));
}

void Logger::EditorLogWithTrace(const Debug::Message& object) {
  if (!Debug::IsDebugBuild()) return;
  std::array<void*, 64> calls;
  const int count = backtrace(calls.data(), Count(calls));
  // backtrace_symbols returns one allocated block that holds the pointers and their strings, so
  // freeing the array frees it all.
  const std::unique_ptr<char*, decltype(&std::free)> names(backtrace_symbols(calls.data(), count),
                                                           &std::free);
  std::string text = object.text + ' ';
  // Entry 0 is this function itself and is left out.
  for (int i = 1; i < count; ++i) text += fmt::format("at {}\n", names.get()[i]);
  Log::Information(text);
}
