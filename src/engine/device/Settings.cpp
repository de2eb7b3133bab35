#include "engine/device/Settings.h"

#include <fcntl.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>
#include <optional>
#include <sstream>
#include <system_error>

#include "engine/device/Device.h"
#include "engine/device/TwoCopies.h"
#include "engine/log/Border.h"
#include "engine/time/Ahead.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

// A process killed at any moment leaves the old file or the new one.
void Replace(const fs::path& path, const std::string& text) {
  const fs::path aside = path.string() + ".new";
  const int file = open(aside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  const bool isWritten =
      file >= 0 && write(file, text.data(), text.size()) == ssize_t(text.size()) && !fsync(file);
  const int error = errno;
  if (file >= 0) close(file);
  if (!isWritten) throw std::system_error(error, std::generic_category(), aside.string());
  fs::rename(aside, path);
}

std::string Read(const fs::path& path) {
  std::stringstream text;
  text << std::ifstream(path).rdbuf();
  return std::move(text).str();
}

void EndFrame();

class Store {
 public:
  Store() {
    FrameLoop::Add(Phase::Freeing, &EndFrame);
    const TwoCopies::Found found = TwoCopies::Read(_path, &Read);
    _values = json::parse(found.text, nullptr, false);
    if (!_values.is_object()) _values = json::object();
    _isChanged = !found.isWhole && !_values.empty();
    if (!found.isDamaged) return;
    const fs::path aside = _path.string() + ".damaged";
    Log::Error((_values.empty() ? "The settings are lost" : "A copy of the settings is damaged") +
               std::string(" and kept as ") + aside.string());
    Guarded("Settings", nullptr, [&] { fs::rename(_path, aside); });
  }
  ~Store() { Flush(); }

  const json* Find(std::string_view key) const {
    const auto found = _values.find(key);
    return found == _values.end() ? nullptr : &*found;
  }

  void Set(std::string_view key, json value) {
    json& old = _values[std::string(key)];
    if (old == value) return;
    old = std::move(value);
    Change();
  }

  void Delete(std::string_view key) {
    if (_values.erase(std::string(key))) Change();
  }

  void Flush() {
    BeginFlush();
    if (_writing) _writing->Get();
  }

  void BeginFlush() {
    if (!std::exchange(_isChanged, false)) return;
    if (_writing) _writing->Get();
    _writing.emplace([path = _path, text = _values.dump(2, ' ', false, json::error_handler_t::replace)] {
      return Guarded("Settings", nullptr, [&] { TwoCopies::Write(path, text, &Replace); });
    });
  }

 private:
  void Change() {
    _isChanged = true;
    if (!FrameLoop::IsRunning()) Flush();
  }

  const fs::path _path = Device::Get().persistentData / "settings.json";
  json _values = json::object();
  bool _isChanged = false;
  std::optional<Ahead<bool>> _writing;  // the last one: the disk takes its time
};

PerGame<Store> store;

void EndFrame() { store->BeginFlush(); }

}  // namespace

bool Settings::Has(std::string_view key) { return store->Find(key); }

int Settings::GetInt(std::string_view key, int otherwise) {
  const json* value = store->Find(key);
  return value && value->is_number_integer() ? value->get<int>() : otherwise;
}

std::string Settings::GetText(std::string_view key, std::string_view otherwise) {
  const json* value = store->Find(key);
  return value && value->is_string() ? value->get<std::string>() : std::string(otherwise);
}

void Settings::SetInt(std::string_view key, int value) { store->Set(key, value); }

void Settings::SetText(std::string_view key, std::string_view value) { store->Set(key, value); }

void Settings::Delete(std::string_view key) { store->Delete(key); }

void Settings::Flush() { store->Flush(); }
