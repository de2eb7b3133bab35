#include "main/StartOptions.h"

#include <stdexcept>

StartOptions::StartOptions(int count, char** words) : content(CONTENT_FOLDER) {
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
    if (++i == count) throw std::invalid_argument(word + " needs a value");
    const std::string value = words[i];
    if (word == "--app") {
      app = value;
    } else if (word == "--room") {
      room = value;
    } else if (word == "--data") {
      data = std::filesystem::absolute(value);
    } else if (word == "--content") {
      content = std::filesystem::absolute(value);
    } else if (word == "--seed") {
      seed = std::stoull(value);
    } else if (word == "--build") {
      if (value != "development") throw std::invalid_argument("the only --build is development");
      isDevelopmentBuild = true;
    } else {
      throw std::invalid_argument(
          word + " is none of --window, --ads, --build, --app, --room, --data, --content and --seed");
    }
  }
}
