#pragma once

#include <string>
#include <string_view>

// Small values that the app keeps from one start to the next: an integer or a text by key. What is set
// during a frame is on its way to the disk when the frame ends, anything else is there at once.
namespace Settings {

bool Has(std::string_view key);
int GetInt(std::string_view key, int otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = {});

void SetInt(std::string_view key, int value);
void SetText(std::string_view key, std::string_view value);
void Delete(std::string_view key);

void Flush();  // to disk now

}  // namespace Settings
