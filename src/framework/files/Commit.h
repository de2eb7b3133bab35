#pragma once

#include <string>

#include "framework/files/IFileInterface.h"

// Changes many files as if they were one. All that is new is first written to a folder beside the save, then
// the list of the changes, and only then do they take place. Cut off before the list is there, nothing has
// changed; cut off later, whoever opens the save next finishes the list. One game commits at a time.
class Commit {
 public:
  explicit Commit(IFileInterface& files);  // waits for its turn
  ~Commit();
  Commit(const Commit&) = delete;
  Commit& operator=(const Commit&) = delete;

  void WriteFile(const std::string& path, Stream& content);
  void DeleteFile(const std::string& path);
  void DeleteDirectory(const std::string& path);
  // Once a change has taken place all of them count as done, even if the disk refuses the rest for now. When
  // this throws, nothing has changed.
  void Finish();

  static void FinishInterrupted(IFileInterface& files);
  // The same before a save is read: throws when the rest still cannot take place, since what is there is
  // neither the old save nor the new one.
  static void FinishPending(IFileInterface& files);

 private:
  void Add(char change, const std::string& path);
  void CarryOut(bool interrupted);
  std::string Content(int number) const;

  IFileInterface& _files;
  std::unique_ptr<ILockFile> _turn;
  std::string _folder;
  std::string _list;
  int _written = 0;
  bool _begun = false;       // the list is there, but not all of it has taken place
  bool _hasChanged = false;  // some of it has
};
