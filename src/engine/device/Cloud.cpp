/*
 * Does a cloud's work on the device: events and reports go to the log, and the configuration comes
 * from a JSON file. Fetching only fills _fetched; ConfigurationText sees those texts after
 * ActivateConfiguration has copied them. Get creates this plain kind for a game unless Use has put
 * another in its place.
 */
#include "engine/device/Cloud.h"

#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<std::unique_ptr<Cloud>> cloud;

}  // namespace

Cloud& Cloud::Get() {
  if (!*cloud) Use(std::make_unique<Cloud>());
  return **cloud;
}

// Destroys the one before, so a reference that Get gave out earlier must not be used after this.
void Cloud::Use(std::unique_ptr<Cloud> other) { *cloud = std::move(other); }

Task<std::string> Cloud::CheckDependencies() { co_return ""; }

Task<> Cloud::StartServices(std::string) { co_return; }

void Cloud::SendEvent(const std::string& name, const std::vector<Parameter>& parameters) {
  if (!_isCollecting) return;
  std::string line = "Event: " + name;
  for (const Parameter& parameter : parameters) line += ' ' + parameter.name + '=' + parameter.value;
  Log::Information(line);
}

void Cloud::Report(const std::exception& exception) {
  Log::Information(std::string("Reported: ") + exception.what());
}

Task<Cloud::FetchStatus> Cloud::FetchConfiguration() {
  const std::filesystem::path file = Device::Get().persistentData / "remoteConfig.json";
  // Cleared first, so texts of an earlier fetch don't outlive a missing file. The active ones
  // stay.
  _fetched.clear();
  // No file is no failure, just a configuration without texts.
  if (!std::filesystem::exists(file)) co_return FetchStatus::Success;
  try {
    // Malformed JSON and values of the wrong type both throw and end as Failure.
    nlohmann::json::parse(std::ifstream(file)).get_to(_fetched);
    co_return FetchStatus::Success;
  } catch (const nlohmann::json::exception& exception) {
    Log::Warning(file.string() + " holds no texts by key: " + exception.what());
    co_return FetchStatus::Failure;
  }
}

Task<> Cloud::ActivateConfiguration() {
  _configuration = _fetched;
  co_return;
}

std::string Cloud::ConfigurationText(const std::string& key) const {
  const auto text = _configuration.find(key);
  // An unknown key looks the same as an empty text.
  return text == _configuration.end() ? "" : text->second;
}
