/*
 * Answers the socket's question whether it should receive a thing. OnCreate hooks Filter into the
 * socket beside it; Filter picks the filtering that belongs to the limiting type, looks the thing
 * up in the matching list and turns the result into yes or no. Nothing is remembered between two
 * questions.
 */
#include "town/places/SocketLimiter.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"
#include "framework/utility/TextExtensions.h"

namespace {

template <class Holder, class Values>
bool HoldsAny(const SceneObject* item, const Values& values) {
  // A thing without such a holder counts as not listed: Include refuses it, Exclude lets it in.
  auto* holder = item->Get<Holder>();
  return holder && std::ranges::any_of(values, [&](const auto& value) { return holder->ValueExists(value); });
}

}  // namespace

void SocketLimiter::OnCreate() {
  if (auto* socket = Get<Socket>()) {
    socket->shouldReceiveSocketHandler += {this, &SocketLimiter::Filter};
  } else {
    Debug::LogErrorCat("Socket not found for SocketLimiter on <b>", transform, "</b>.");
  }
}

bool SocketLimiter::Filter(SocketHandlerBase* handler) const {
  const FilteringType filtering = limitingType == LimitingType::ByDataHolder ? dhFiltering : filteringType;
  if (filtering == FilteringType::Disabled) return true;
  const SceneObject* item = handler->object;
  bool isListed = false;
  switch (limitingType) {
    case LimitingType::ByDataHolder:
      isListed = HoldsValue(item);
      break;
    case LimitingType::ByName:
      isListed = IsNamed(item);
      break;
    case LimitingType::ByCharacterAge:
      isListed = IsOfAge(item);
      break;
  }
  // Exclude turns the answer round: not listed gives false == false, so the thing may enter. With
  // an empty list Include therefore refuses everything and Exclude admits everything.
  return isListed == (filtering == FilteringType::Include);
}

bool SocketLimiter::IsNamed(const SceneObject* item) const {
  for (std::size_t i = 0; i < nameList.size(); ++i) {
    // With three names and nameStrict holding just one true, the first name must match wholly,
    // while a part is enough for the other two.
    const bool isStrict = i < nameStrict.size() && nameStrict[i];
    if (isStrict ? item->name == nameList[i] : HasText(item->name, nameList[i])) return true;
  }
  return false;
}

bool SocketLimiter::IsOfAge(const SceneObject* item) const {
  return std::ranges::any_of(ageList, [item](CharacterAge age) {
    // The age goes into the text as its number: a value of 2 asks "source char_age is 2", with the
    // thing as the source.
    const std::string condition = "source char_age is " + std::to_string(int(age));
    return RawConditions::Check(item, nullptr, condition);
  });
}

bool SocketLimiter::HoldsValue(const SceneObject* item) const {
  switch (dataHolderType) {
    case DataHolderType::KeyTag:
      return HoldsAny<DataHolderKeyTag>(item, keyTagList);
    case DataHolderType::String:
      return HoldsAny<DataHolderString>(item, stringList);
    case DataHolderType::Bool:
      return HoldsAny<DataHolderBool>(item, boolList);
    case DataHolderType::Int:
      return HoldsAny<DataHolderInt>(item, intList);
    case DataHolderType::Color:
      return HoldsAny<DataHolderColor>(item, colorList);
  }
  return false;
}
