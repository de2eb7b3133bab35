/*
 * Holds a FullScreen from its start, and closes on the button or the back key.
 */
#include "market/advertising/places/CustomAdPage.h"

#include "framework/shell/ScreenManagerBase.h"

void CustomAdPage::OnStart() {
  _screen.emplace();
  closeButton->onClick += {this, &CustomAdPage::Close};
  *ScreenManagerBase::OnBack += {this, [this] { return Close(), true; }};
}
