#include "engine/show/window.h"

#include <emscripten.h>

// clang-format off
// What the game saves is kept in the browser's own storage, file by file. It goes there when a new
// file replaces the old one, so that a save fails if the storage is full or blocked.
EM_JS(void, load_saves, (const char* path), {
    const folder = UTF8ToString(path);
    FS.mkdir(folder);
    try {
        if (!Module.leaving) localStorage.player = Module.tab;  // from now on no other tab saves
        for (const name in localStorage)
            if (name.startsWith(folder)) FS.writeFile(name, localStorage[name]);
    } catch (fault) {
        err("Nothing can be saved here: " + fault);
    }
    const node = FS.lookupPath(folder).node, as_usual = node.node_ops;
    node.node_ops = Object.assign({}, as_usual, {rename: (file, to, name) => {
        as_usual.rename(file, to, name);
        try {
            if (localStorage.player != Module.tab) return;
            for (const each in to.contents)
                localStorage[folder + "/" + each] =
                    UTF8ArrayToString(MEMFS.getFileDataAsTypedArray(to.contents[each]), 0);
        } catch (fault) {
            throw new FS.ErrnoError(51);  // no space left
        }
    }});
});
// clang-format on

std::string save_folder(const char*) {
    constexpr const char* saves = "/saves";
    load_saves(saves);
    return saves;
}
