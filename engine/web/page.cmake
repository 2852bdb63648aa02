# The game as a page for a phone's browser, built with emscripten by tools/web/build.
target_include_directories(game SYSTEM PRIVATE engine/web/standard)
target_compile_options(game PRIVATE -include engine/web/standard/missing.h)

file(GLOB platform CONFIGURE_DEPENDS engine/web/*.cpp)
add_executable(page game/main.cpp ${platform}
  engine/show/controls.cpp engine/show/mixer.cpp engine/show/painter.cpp)
add_dependencies(page names)
target_link_libraries(page game)
target_compile_definitions(page PRIVATE SOURCE_FOLDER="/")
configure_file(/usr/include/stb/stb_vorbis.h stb/stb_vorbis.h COPYONLY)  # no other header from there
target_include_directories(page SYSTEM PRIVATE engine/web/standard ${CMAKE_BINARY_DIR})
target_compile_options(page PRIVATE -include engine/web/standard/missing.h)
target_precompile_headers(page REUSE_FROM game)
set_target_properties(page PROPERTIES OUTPUT_NAME wren RUNTIME_OUTPUT_DIRECTORY program)

# What the game reads at once is loaded with it; the rest follows.
foreach(folder assets/rooms assets/story)
  target_link_options(page PRIVATE "--preload-file=${CMAKE_SOURCE_DIR}/${folder}@/${folder}")
endforeach()
foreach(list pictures.txt needed.txt)
  target_link_options(page PRIVATE "--preload-file=${SITE}/${list}@/${list}")
endforeach()
target_link_options(page PRIVATE "--exclude-file=*.md" -sALLOW_MEMORY_GROWTH
  -sINITIAL_MEMORY=67108864 -sENVIRONMENT=web -sFORCE_FILESYSTEM)
# A browser compiles a function when it is first called. The start-up code of all files must not be merged
# into a single function: that alone would take a slow phone a quarter of a second.
target_link_options(page PRIVATE -sBINARYEN_EXTRA_PASSES=--one-caller-inline-max-function-size=50)
file(GLOB texts CONFIGURE_DEPENDS assets/rooms/*.txt assets/story/*.txt)
set_target_properties(page PROPERTIES LINK_DEPENDS "${texts};${SITE}/pictures.txt;${SITE}/needed.txt")

# For ./test phone, which runs it without a browser.
target_include_directories(first_seconds SYSTEM PRIVATE engine/web/standard)
target_compile_options(first_seconds PRIVATE -include engine/web/standard/missing.h)
target_link_options(first_seconds PRIVATE -sNODERAWFS -sALLOW_MEMORY_GROWTH -sENVIRONMENT=node)

# The same page, played by bench/phone/run.
add_executable(played_page EXCLUDE_FROM_ALL $<TARGET_PROPERTY:page,SOURCES> bench/phone/play_back.cpp)
foreach(what COMPILE_DEFINITIONS COMPILE_OPTIONS INCLUDE_DIRECTORIES LINK_LIBRARIES LINK_OPTIONS LINK_DEPENDS)
  get_target_property(value page ${what})
  set_target_properties(played_page PROPERTIES ${what} "${value}")
endforeach()
add_dependencies(played_page names)
target_precompile_headers(played_page REUSE_FROM game)
target_link_options(played_page PRIVATE
  -Wl,--wrap=_ZN5World9run_frameEv -Wl,--wrap=_ZN7Painter5paintERK5World)
set_target_properties(played_page PROPERTIES OUTPUT_NAME wren RUNTIME_OUTPUT_DIRECTORY played)
