#include "game/progress/cards/CardElementData.h"

#include <map>

#include "engine/time/PerGame.h"

namespace {

PerGame<std::map<int, std::string>> cards;  // names, by identifier

}  // namespace

void CardElementData::CheckContent() const {
  const std::string& known = cards->emplace(identifier, name).first->second;
  if (known == name) return;
  throw std::invalid_argument(known + " has the identifier " + std::to_string(identifier) + ", too");
}
