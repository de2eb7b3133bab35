#pragma once

#include <vector>

#include "engine/objects/Ref.h"

class Socket;

// Hides gifts that have not been earned. Earned ones grow, one after the other. A socket whose gift has been
// taken away is switched off, so that nothing else can be put there.
void ShowGifts(const std::vector<Ref<Socket>>& sockets, bool areEarned);
