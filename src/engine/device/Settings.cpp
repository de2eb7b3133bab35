#include "engine/device/Settings.h"

#include <fcntl.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <memory>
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
  fs::create_directories(path.parent_path());  // it is missing where the disk was full at the start
  const int file = open(aside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  const bool isWritten =
      file >= 0 && write(file, text.data(), text.size()) == ssize_t(text.size()) && !fsync(file);
  const int error = errno;
  if (file >= 0) close(file);
  if (!isWritten) throw std::system_error(error, std::generic_category(), aside.string());
  fs::rename(aside, path);
}

std::string Read(const fs::path& path) {
  if (!fs::exists(path)) return {};
  std::stringstream text;
  if (!(text << std::ifstream(path).rdbuf()) && fs::file_size(path) > 0) {
    throw std::runtime_error("cannot read " + path.string());
  }
  return std::move(text).str();
}

const TwoCopies::Disk kDisk{&Read, &Replace,
                            [](const fs::path& path, const fs::path& source) { fs::rename(source, path); }};

void EndFrame();

class Store {
 public:
  Store() {
    FrameLoop::Add(Phase::Freeing, &EndFrame);
    TakeOver();
    _isChanged = IsBehind();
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
    if (_writing) _writing->Get();
    _isChanged |= IsBehind();  // there may be space again
    BeginFlush();
    if (_writing) _writing->Get();
  }

  void BeginFlush() {
    if (!std::exchange(_isChanged, false)) return;
    if (_writing) _writing->Get();
    if (_copies->IsOutOfReach()) TakeOver();
    _writing.emplace([copies = _copies, text = _values.dump(2, ' ', false, json::error_handler_t::replace)] {
      return Guarded("Settings", nullptr, [&] { copies->Write(text, kDisk); });
    });
  }

 private:
  // What was set meanwhile counts.
  void TakeOver() {
    Guarded("Settings", nullptr, [this] {
      json read = json::parse(_copies->Read(kDisk), nullptr, false);
      if (!read.is_object()) return;
      read.update(_values);
      _values = std::move(read);
    });
  }

  bool IsBehind() const { return _copies->IsBehind() && !_values.empty(); }

  void Change() {
    _isChanged = true;
    if (!FrameLoop::IsRunning()) Flush();
  }

  const std::shared_ptr<TwoCopies> _copies =
      std::make_shared<TwoCopies>(Device::Get().persistentData / "settings.json");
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
