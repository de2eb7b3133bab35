#pragma once

#include <string>

#include "engine/json/Json.h"

std::string ReadText(const std::string& file);  // throws when it cannot

// A JSON file that designers wrote.
class ContentFile {
 public:
  explicit ContentFile(std::string path);

  const std::string path;
  const Json& Root() const { return _root; }

  // Runs `read`, and tells where in this file stands what it cannot use.
  template <class Read>
  void Check(Read&& read) const {
    try {
      read();
    } catch (const JsonError& error) {
      Fail(error);
    }
  }

 private:
  [[noreturn]] void Fail(const JsonError& error) const;
  Json _root;
};
