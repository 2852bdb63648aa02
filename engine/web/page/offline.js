// Keeps what comes over the network, so that the game plays without one. files.js gives each file a
// mark of its content: a new version fetches only what changed.
importScripts("files.js");

const core = ["index.html", "elsewhere.html", "pictures.js", "wren.js", "wren.wasm", "wren.data"];
const marked = name => name + "?" + files[name];

async function kept(name) {
    const store = await caches.open("wren"), known = await store.match(marked(name));
    if (known) return known;
    const fresh = await fetch(name, {cache: "no-cache"});  // not again if the page has just had it
    if (fresh.ok) await store.put(marked(name), fresh.clone());
    return fresh;
}

// A new version waits until it has its core whole, and until no page plays the old one.
addEventListener("install", event => event.waitUntil(Promise.all(core.map(kept))));

addEventListener("activate", event => event.waitUntil((async () => {
    const store = await caches.open("wren"), current = new Set(Object.keys(files).map(marked));
    for (const {url} of await store.keys())
        if (!current.has(url.slice(registration.scope.length))) await store.delete(url);
    await clients.claim();
})()));

addEventListener("fetch", event => {
    const name = event.request.url.slice(registration.scope.length).replace(/[?#].*/, "") || core[0];
    if (files[name]) event.respondWith(kept(name));
});

// The page tells how the names begin of those that it wants to have at hand, one after the other.
addEventListener("message", event => event.waitUntil((async () => {
    for (const name in files)
        if (event.data.some(start => name.startsWith(start))) await kept(name);
})()));
