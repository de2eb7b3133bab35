#pragma once

#include "framework/files/IFileInterface.h"
#include "framework/files/ServiceSocket.h"
#include "framework/files/Stream.h"

// A file that another process opened and handed over.
class ParcelStream final : public Stream {
 public:
  explicit ParcelStream(const Descriptor& parcelDescr);

  void Lock();  // refused at once while another opening of the file has the lock
  void Unlock();
};

class ParcelStreamFileLock final : public ILockFile {
 public:
  ParcelStreamFileLock(std::unique_ptr<ParcelStream> parcelStream, std::string fileName);
  ~ParcelStreamFileLock() override { Dispose(); }

  void Lock() override;
  void Unlock() override;
  void Dispose() override;

 private:
  ParcelStream& Opened() const;

  std::unique_ptr<ParcelStream> _parcelStream;
  std::string _fileName;
};
