/*
 * Shapes the game's reports into events for the cloud service. The overloads of InvokeCustomEvent
 * differ only in how they build a name and parameters. Whatever goes out passes through Send,
 * which decides whether sending is possible now and copies the parameters into the cloud's own
 * type.
 */
#include "framework/services/AnalyticsEventPipe.h"

#include <algorithm>

#include "engine/device/Cloud.h"
#include "framework/services/ServicesManager.h"

namespace {

std::string RemoveWhitespaces(std::string text) {
  std::ranges::replace(text, ' ', '_');
  return text;
}

}  // namespace

void AnalyticsEventPipe::InvokeCustomEvent(const std::string& eventName) { Send(eventName, {}); }

void AnalyticsEventPipe::InvokeCustomEvent(const std::string& eventType, const std::string& eventName) {
  Send(eventType + '_' + eventName, {});
}

void AnalyticsEventPipe::InvokeCustomEvent(const std::string& eventName, const std::string& parameterName,
                                           const std::string& parameterValue) {
  // Here the value loses its blanks too, unlike in the overload that takes a list: "Main Room"
  // goes out as "Main_Room".
  Send(eventName, {{RemoveWhitespaces(parameterName), RemoveWhitespaces(parameterValue)}});
}

void AnalyticsEventPipe::InvokeCustomEvent(const std::string& eventType,
                                           const std::vector<AnalyticsParameter>& parameters) {
  if (!parameters.empty()) Send(eventType, parameters);
}

void AnalyticsEventPipe::InvokeScreenChangeEvent(const std::string& screenName) {
  InvokeCustomEvent("screen_view", "room_name", screenName);
}

void AnalyticsEventPipe::Send(const std::string& name, const std::vector<AnalyticsParameter>& parameters) {
  // Asked at each event, so a pipe that was made early starts to work once the cloud is ready.
  if (_isDisposed || !ServicesManager::IsCloudReady()) return;
  std::vector<Cloud::Parameter> sent;
  for (const auto& parameter : parameters)
    sent.push_back({parameter.parameterName, parameter.parameterValue});
  Cloud::Get().SendEvent(RemoveWhitespaces(name), sent);
}
