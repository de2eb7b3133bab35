/*
 * Fires the event of each unused element whose game is active, clearing its flag first so that a
 * repeated check skips it.
 */
#include "sights/streets/StreetFirstStart.h"

#include "framework/services/GamesData.h"

void StreetFirstStart::StartCheck() {
  for (CheckElement& element : elements) {
    if (!element.IsFirstUse || !GamesData::Start()->IsActiveGame(element.GameID)) continue;
    element.IsFirstUse = false;
    element.OnStart.Invoke();
  }
}
