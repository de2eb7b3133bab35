#pragma once

// How code puts an item into a socket, where that differs from a child's drop.
struct ReceivingSetting {
  bool ignoreMaxLimit = false;      // a full socket keeps its oldest item and holds one more than it should
  bool sendElementEvent = true;     // tell the items that are already there
  bool addToElementList = true;     // the socket counts it among its items
  bool disableTweens = false;       // it is in its place at once
  float overrideTweenDuration = 0;  // seconds, where above 0

  static ReceivingSetting FullSilent() {
    return {.ignoreMaxLimit = true, .sendElementEvent = false, .addToElementList = false};
  }
  static ReceivingSetting IgnoreMaxLimit() { return {.ignoreMaxLimit = true}; }
  static ReceivingSetting DisableTweens() { return {.disableTweens = true}; }
  static ReceivingSetting SkipFrame() { return {.overrideTweenDuration = 0.01f}; }
};
