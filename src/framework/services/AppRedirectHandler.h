#pragma once

#include "framework/services/CrossPromoConfiguration.h"
#include "framework/services/Customizer.h"

// The address of a game's page, for whoever comes from that place: "{SENDER}" and the like are filled in.
std::string AddressOf(const GameInfo& game, std::string_view address, const std::string& sender);

// Leads to the page of another game of the family. Where that is, the configuration on the net tells.
class RUNTIME AppRedirectHandler {
 public:
  explicit AppRedirectHandler(std::string urlPropertyKey) : _urlPropertyKey(std::move(urlPropertyKey)) {}

  // Group and configuration may be none: they have not arrived yet.
  void Redirect(const CrossPromoConfiguration* configuration, const GamesGroup* group,
                const GameInfo& gameInfo, const Customizer& customizer) const;

 private:
  std::string _urlPropertyKey;
};
