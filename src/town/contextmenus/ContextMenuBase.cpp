/*
 * Passes a tap on to the listeners, with the button and its index.
 */
#include "town/contextmenus/ContextMenuBase.h"

void ContextMenuBase::Tap() { Tell(tapped, OnTap, this, _index); }
