#pragma once

#include "framework/events/FrameworkEvent.h"

// The lock of a safe: its keys say one letter each, and the right ones in the right order open it, however
// often each of them is tapped.
class CipherLock : public Component {
 public:
  std::string cipherCode;              // plain letters and digits
  bool autoResetCode = true;           // who fails begins anew
  bool autoCheckCipher = true;         // with the last letter, or the first wrong one
  RUNTIME std::string insertedCipher;  // filled up with zeros
  RUNTIME int counter = 0;             // letters said so far
  FrameworkEvent OnUnlock, OnLock;
  FrameworkEvent OnInsertedCorrectKey, OnInsertedIncorrectKey;  // for its place

  void SetCipher(const std::string& code);  // only its first letter counts
  void CheckCipher();
  void Unlock() { OnUnlock.Invoke(); }
  void Lock();
  void ResetCipher();
  void SetCipherCodeLength() { insertedCipher.assign(cipherCode.size(), '0'); }

 private:
  void OnStart() override { SetCipherCodeLength(); }
};
