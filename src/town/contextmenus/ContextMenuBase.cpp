#include "town/contextmenus/ContextMenuBase.h"

void ContextMenuBase::Tap() {
  tapped.Invoke();
  OnTap(this, _index);
}
