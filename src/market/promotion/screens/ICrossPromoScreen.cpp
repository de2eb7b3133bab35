#include "market/promotion/screens/ICrossPromoScreen.h"

#include "framework/shell/ScreenManagerBase.h"
#include "market/grownups/AnsweredGate.h"

void ICrossPromoScreen::OnStart() {
  _closeButton->onClick += {this, &ICrossPromoScreen::Close};
  *ScreenManagerBase::OnBack += {this, [this] {
                                   if (!Scenes::Get<AnsweredGate>()) Close();  // that lies above it
                                   return true;
                                 }};
}
