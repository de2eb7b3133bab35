# Read by ctest. Tests save all the time, and on a disk that is busy with builds they would wait ten times as long as
# they run.
if(NOT DEFINED ENV{TMPDIR})
  execute_process(COMMAND df --output=avail --block-size=1G /dev/shm OUTPUT_VARIABLE gigabytes ERROR_QUIET)
  if(gigabytes MATCHES "[1-9][0-9]*[ \n]*$")
    set(ENV{TMPDIR} /dev/shm)
  endif()
endif()
