#pragma once

#include <string>
#include <type_traits>
#include <vector>

#include "engine/reflection/Markers.h"
#include "engine/reflection/ValueTypes.h"
#include "framework/utility/Debug.h"

// A value of an event, whatever it is: numbers, "True", names of enumerations, texts as they are.
struct RUNTIME AnalyticsParameter {
  AnalyticsParameter(std::string name, const Debug::Message& value)
      : parameterName(std::move(name)), parameterValue(value.text) {}
  template <class T>
  requires std::is_enum_v<T> AnalyticsParameter(std::string name, T value)
      : parameterName(std::move(name)), parameterValue(EnumOf<T>::info.NameOf(std::int64_t(value))) {}

  std::string parameterName;
  std::string parameterValue;
};

// Reports what happens in the game. Each component that has something to tell holds its own:
//
//   AnalyticsEventPipe _analytics;
//   _analytics.InvokeCustomEvent("gift", {{"day", 3}, {"isOpened", true}});
//
// Blanks in names become "_". What happens before the service on the net is ready is lost.
class RUNTIME AnalyticsEventPipe {
 public:
  void InvokeCustomEvent(const std::string& eventName);
  void InvokeCustomEvent(const std::string& eventType, const std::string& eventName);  // "type_name"
  void InvokeCustomEvent(const std::string& eventName, const std::string& parameterName,
                         const std::string& parameterValue);
  // The parameters are sent as they are. Without any there is no event.
  void InvokeCustomEvent(const std::string& eventType, const std::vector<AnalyticsParameter>& parameters);
  void InvokeScreenChangeEvent(const std::string& screenName);

  void Dispose() { _isDisposed = true; }  // from now on nothing is sent

 private:
  void Send(const std::string& name, const std::vector<AnalyticsParameter>& parameters);

  bool _isDisposed = false;
};
