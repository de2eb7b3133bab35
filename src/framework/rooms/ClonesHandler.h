#pragma once

// For everybody who has just brought shared things into the game: of each one only the copy that was saved
// last stays.
namespace ClonesHandler {

void HandleClones();

}
