/*
 * Turns the base class's three reports into custom analytics events. A click and an install carry
 * an index taken from the customizations of their place, while an impression sends none of its
 * own, since its targets already hold theirs, as in "f:0;h:-1".
 */
#include "market/promotion/catalogue/CrossPromoEventsHandler.h"

void CrossPromoEventsHandler::SendClickEvent(const GameInfo& game, const Customizer& place) {
  const std::string sender = place.FullPath();
  _analyticsEventPipe.InvokeCustomEvent("click", {{"target_game", game.BundleIdentifier},
                                                  {"placement", sender},
                                                  {"ab", GetABIndex(place.GetFullCustomizations(), sender)}});
}

void CrossPromoEventsHandler::SendImpression(const BundledImpressionData& data) {
  _analyticsEventPipe.InvokeCustomEvent("impression",
                                        {{"game_list", data.Targets}, {"placement", data.Sender}});
}

void CrossPromoEventsHandler::SendInstallEvent(const InstallTrackEntry& entry) {
  // These customizations were written down by the sending game at the tap.
  _analyticsEventPipe.InvokeCustomEvent("install", {{"sender_game", entry.SenderApplication},
                                                    {"placement", entry.Sender},
                                                    {"ab", GetABIndex(entry.Customizations, entry.Sender)}});
}
