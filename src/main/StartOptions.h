#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// What the program can be told when it starts:
// --window --ads --build development --room Kitchen --data FOLDER --content FOLDER --seed 7 --app NAME
struct StartOptions {
  StartOptions(int count, char** words);  // throws when one is unknown or has no value

  bool isInWindow = false;  // or the town fills the screen, as on a tablet
  bool hasAds = false;      // simulated ones
  bool isDevelopmentBuild = false;
  std::string app = "town";  // another name makes it another game of the family
  std::string room = "MainMenu";
  std::filesystem::path data;     // where all files of the game go, instead of the player's own folders
  std::filesystem::path content;  // the sample town's
  std::optional<std::uint64_t> seed;
  std::vector<std::string> others;  // words that belong to no option
};
