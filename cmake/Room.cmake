# A room is a folder below src/: one library that may only include what it links. The normal build shares them, so that
# a changed source links its room and none of the programs.
#
#   room(engine_objects LINKS engine_maths)          classes with tables: components, assets, records
#   room(engine_maths PLAIN)                         nothing in it is reached by name, nor an interface of objects
#   room_test(engine_objects_test LINKS engine_objects)
#   room_test(town_test PARTS 4 LINKS ...)           a long one: begins first, and its parts run side by side
#   room_bench(objects_bench LINKS engine_objects)   tests try it with the least effort, so that none breaks unseen
#   room_bench(changes_bench TRY FirstTitle LINKS ...)   or this part of a long one
#
# The program and what plays it link all_rooms: every class that content may name.
#
# The sources of a room, or of a test, are compiled in one piece, in a quarter of the time. So what is theirs alone has
# names that the room has only once.
#
# LIBRARIES names what comes from outside the project; only the room itself sees it.

set(reflector ${PROJECT_SOURCE_DIR}/tools/reflector.py)
add_library(all_rooms INTERFACE)

# Every folder here that has a CMakeLists.txt.
function(add_rooms)
  file(GLOB lists CONFIGURE_DEPENDS */CMakeLists.txt)
  foreach(list ${lists})
    get_filename_component(folder ${list} DIRECTORY)
    add_subdirectory(${folder})
  endforeach()
endfunction()

# What nearly every class or test includes, read once for all of them.
function(common_headers name)
  file(CONFIGURE OUTPUT ${name}.cpp CONTENT "")
  add_library(${name} STATIC ${CMAKE_CURRENT_BINARY_DIR}/${name}.cpp)
  target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src)
  # ccache would preprocess the new headers with the help of the old precompiled ones, and find nothing changed.
  if(CMAKE_CXX_COMPILER_LAUNCHER)
    set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "env;CCACHE_DEPEND=1;${CMAKE_CXX_COMPILER_LAUNCHER}")
  endif()
  target_precompile_headers(${name} PRIVATE ${ARGN} <algorithm> <map> <unordered_map>
    ${PROJECT_SOURCE_DIR}/src/engine/objects/Copy.h ${PROJECT_SOURCE_DIR}/src/engine/objects/DataAsset.h
    ${PROJECT_SOURCE_DIR}/src/engine/objects/Routine.h)
endfunction()

function(room name)
  cmake_parse_arguments(ROOM "PLAIN" "" "LINKS;LIBRARIES" ${ARGN})
  file(GLOB sources CONFIGURE_DEPENDS *.cpp)
  if(NOT ROOM_PLAIN)
    file(GLOB headers CONFIGURE_DEPENDS *.h)
    set(table ${CMAKE_CURRENT_BINARY_DIR}/${name}_table.cpp)
    set(folders $<REMOVE_DUPLICATES:$<TARGET_PROPERTY:${name},INCLUDE_DIRECTORIES>>)
    set(definitions $<TARGET_PROPERTY:${name},COMPILE_DEFINITIONS>)
    add_custom_command(OUTPUT ${table} DEPENDS ${headers} ${reflector} DEPFILE ${table}.d VERBATIM
      COMMENT "Reading the classes of ${name}"
      COMMAND_EXPAND_LISTS
      COMMAND ${reflector} ${CMAKE_CURRENT_SOURCE_DIR} ${table} --name ${name} --dep ${table}.d
              "-I$<JOIN:${folders},;-I>"
              "$<$<BOOL:${definitions}>:-D$<JOIN:${definitions},;-D>>")
    add_custom_target(${name}_table DEPENDS ${table})  # without it each folder waits for the libraries below
    set_source_files_properties(${table} PROPERTIES COMPILE_OPTIONS "-fno-access-control;-Wno-invalid-offsetof;-g0")
    list(APPEND sources ${table})
  endif()
  add_library(${name} ${sources})
  target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
  target_link_libraries(${name} PUBLIC ${ROOM_LINKS} PRIVATE ${ROOM_LIBRARIES})
  if(NOT ROOM_PLAIN)
    string(FIND "${CMAKE_CURRENT_SOURCE_DIR}" "${PROJECT_SOURCE_DIR}/src/" place)
    if(place EQUAL 0)
      target_link_libraries(all_rooms INTERFACE ${name})
    endif()
    add_dependencies(${name} ${name}_table)
    target_link_options(${name} INTERFACE LINKER:-u,reflected_${name})  # or the linker leaves the table out
    target_precompile_headers(${name} REUSE_FROM engine_headers)
  endif()
endfunction()

function(room_test name)
  cmake_parse_arguments(TEST "" "PARTS" "LINKS" ${ARGN})
  file(GLOB sources CONFIGURE_DEPENDS *.cpp)
  add_executable(${name} ${sources})
  target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR})
  target_link_libraries(${name} PRIVATE ${TEST_LINKS} GTest::gmock GTest::gtest_main)
  target_precompile_headers(${name} REUSE_FROM test_headers)
  if(NOT TEST_PARTS)
    set(TEST_PARTS 1)
  endif()
  foreach(part RANGE 1 ${TEST_PARTS})
    set(test ${name})
    if(part GREATER 1)
      string(APPEND test _${part})
    endif()
    math(EXPR index "${part} - 1")
    add_test(NAME ${test} COMMAND ${name} --gtest_brief=1)
    # Tests leave the player's own files alone, and each other's.
    set(home ${CMAKE_CURRENT_BINARY_DIR}/home/${part})
    set_tests_properties(${test} PROPERTIES COST ${TEST_PARTS} ENVIRONMENT
      "GTEST_TOTAL_SHARDS=${TEST_PARTS};GTEST_SHARD_INDEX=${index};XDG_DATA_HOME=${home}/data;XDG_CACHE_HOME=${home}/cache")
  endforeach()
endfunction()

function(room_bench name)
  cmake_parse_arguments(BENCH "" "TRY" "LINKS" ${ARGN})
  add_executable(${name} ${name}.cpp)
  target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR})
  target_link_libraries(${name} PRIVATE ${BENCH_LINKS} benchmark::benchmark_main)
  add_test(NAME ${name} COMMAND ${name} --benchmark_min_time=0.001 --benchmark_filter=${BENCH_TRY})
endfunction()
