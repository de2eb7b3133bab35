#pragma once

#include "game/progress/screens/UIScreen.h"

// The screen where packs are opened.
class UIPackOpenScreen : public UIContentScreen {};

// Kept for files, as the next one.
class UIPackOpen : public Component {};
class PackOpeningController : public Component {};
