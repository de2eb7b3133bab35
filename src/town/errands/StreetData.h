/*
 * Plain records of versions and games; StreetGameData also writes itself to JSON text and reads
 * itself back.
 */
#pragma once

#include "engine/json/Json.h"

// What games of the family tell each other about their streets, as JSON.

struct STORED StreetDataHolder {
  std::string updated;
  double version = 0;
};

struct STORED StreetCommonData {
  double version = 0;
  std::int64_t date = 0;
};

struct STORED StreetGameData {
  struct AppStoreData {
    std::string amazon, android;
    int ios_app_id = 0;
  };

  AppStoreData app_store_data;
  std::string identifier;
  int id = 0;
  bool is_published = false;
  std::string name;

  const std::string& Identifier() const { return identifier; }

  static std::string ConvertToJson(const StreetGameData& sgd) { return Json::Write(sgd); }
  // Reads into a new record, so whatever Json::Read leaves untouched keeps its default, such as id
  // 0 and is_published false.
  static StreetGameData CreateFromJson(const std::string& json) {
    StreetGameData read;
    Json::Read(json, read);
    return read;
  }
};
