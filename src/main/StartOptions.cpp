/*
 * Reads the words of the command line in a single pass. Flags set a bool, the other options take
 * the word after them, and words without leading dashes are collected in others. If an option is
 * repeated, its last value counts.
 */
#include "main/StartOptions.h"

#include <algorithm>
#include <stdexcept>
#include <string_view>

#include "engine/maths/Lists.h"

StartOptions::StartOptions(int count, char** words) : content(CONTENT_FOLDER) {
  // Starts at 1 because the first word is the program's own name.
  for (int i = 1; i < count; ++i) {
    const std::string word = words[i];
    if (word == "--window") {
      isInWindow = true;
      continue;
    }
    if (word == "--ads") {
      hasAds = true;
      continue;
    }
    if (!word.starts_with("--")) {
      others.push_back(word);
      continue;
    }
    constexpr std::string_view kWithValue[] = {"--build", "--app", "--room", "--data", "--content", "--seed"};
    if (!Contains(kWithValue, word)) {
      throw std::invalid_argument(
          word + " is none of --window, --ads, --build, --app, --room, --data, --content and --seed");
    }
    // Steps on to the value, and the loop's own step then passes it, so that "Kitchen" in "--room
    // Kitchen" does not end up in others.
    if (++i == count) throw std::invalid_argument(word + " needs a value");
    const std::string value = words[i];
    if (word == "--app") {
      app = value;
    } else if (word == "--room") {
      room = value;
    } else if (word == "--data") {
      // Made absolute at once, so that it keeps its meaning if the working directory changes
      // later.
      data = std::filesystem::absolute(value);
    } else if (word == "--content") {
      content = std::filesystem::absolute(value);
    } else if (word == "--seed") {
      seed = std::stoull(value);
    } else {
      // Only --build can get here: kWithValue has let no other option through, and the rest have
      // their branches above.
      if (value != "development") throw std::invalid_argument("the only --build is development");
      isDevelopmentBuild = true;
    }
  }
}
