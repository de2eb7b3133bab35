/*
 * Turns a descriptor received from another process into a stream, and into a lock that owns such a
 * stream. The stream works on its own duplicate, so the caller's descriptor may be closed
 * afterwards.
 */
#include "framework/files/ParcelStream.h"

#include "framework/files/NativeFile.h"

ParcelStream::ParcelStream(const Descriptor& parcelDescr) : Stream(NativeFile::OpenFD(*parcelDescr, "r+")) {}

void ParcelStream::Lock() {
  if (NativeFile::LockFile(File()) != 0) throw IOException("Cannot lock file");
}

void ParcelStream::Unlock() { NativeFile::UnlockFile(File()); }

ParcelStreamFileLock::ParcelStreamFileLock(std::unique_ptr<ParcelStream> parcelStream, std::string fileName)
    : _parcelStream(std::move(parcelStream)), _fileName(std::move(fileName)) {}

void ParcelStreamFileLock::Lock() { Opened().Lock(); }

void ParcelStreamFileLock::Unlock() { Opened().Unlock(); }

void ParcelStreamFileLock::Dispose() {
  // Closing is not enough while the process that opened the file has not closed it yet.
  if (_parcelStream) _parcelStream->Unlock();
  // Closes the file and marks the lock as disposed: Lock and Unlock throw from now on, and another
  // Dispose does nothing.
  _parcelStream = nullptr;
}

ParcelStream& ParcelStreamFileLock::Opened() const {
  if (!_parcelStream) throw std::logic_error("Object already disposed! " + _fileName);
  return *_parcelStream;
}
