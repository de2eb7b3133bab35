#pragma once

#include <string>

// Brings a save along that lies elsewhere, once. A hub app that is new on the device takes over what another
// game of the family has saved; a game that has been played without the hub takes its own save there.
namespace AndroidSaveDataHandler {

// `version` names the save's folder. A save is whole if it has the file `saveFileName`.
void CopySaveFiles(const std::string& version, const std::string& saveFileName);

}  // namespace AndroidSaveDataHandler
