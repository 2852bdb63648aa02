// Keeps what comes over the network, so that the game also plays offline. files.js has a hash of each file's
// content, so that a new version fetches only what has changed.
importScripts("files.js");

const core = Object.keys(files).filter(name => /html$|^program/.test(name));
const key_of = name => name + "?" + files[name];
const name_of = url => url.replace(/[?#].*/, "").replace(registration.scope, "");

// During an update, a server may still send a file from the old version, or a maintenance page.
// Once kept, that would stay. Some hosts insert things into pages, so only their version is checked.
async function keep(name, answer) {
    const content = await answer.arrayBuffer(), digest = await crypto.subtle.digest("SHA-256", content);
    const hash = new DataView(digest).getUint32(0).toString(16).padStart(8, "0");
    const is_right = name.endsWith(".html") ? new TextDecoder().decode(content).includes(files[name])
                                            : hash == files[name];
    if (!is_right) throw Error("Wrong version of " + name);
    const store = await caches.open("wren");
    await store.put(key_of(name), new Response(content, {headers: answer.headers}));
}

async function fetch_missing(names) {
    for (const name of names)
        if (!await caches.match(key_of(name)))
            await keep(name, await fetch(name, {cache: "no-cache"}));  // not twice if the page has just loaded it
}

async function forget_old() {
    const store = await caches.open("wren"), current = new Set(["all", ...Object.keys(files).map(key_of)]);
    for (const {url} of await store.keys())
        if (!current.has(url.slice(registration.scope.length))) await store.delete(url);
}

// A new version waits until it has its core and all that the old one had, and no page is playing the old one.
addEventListener("install", event => event.waitUntil((async () => {
    const store = await caches.open("wren"), had = (await store.keys()).map(it => name_of(it.url));
    const had_all = had.includes("all");
    const wanted = [...core, ...(had_all ? Object.keys(files) : had.filter(name => files[name]))];
    await fetch_missing(wanted).catch(async fault => {
        // The phone is too full for both versions. The old one makes way unless it has all its files:
        // whatever it lacks may be gone from the server.
        if (fault.name != "QuotaExceededError" || had_all) throw fault;
        await forget_old();
        await fetch_missing(wanted);
    });
})()));

addEventListener("activate", event => event.waitUntil(forget_old().then(() => clients.claim())));

// From the store, otherwise from the network: a full phone keeps nothing.
async function respond(event, name) {
    const known = await caches.match(key_of(name)).catch(() => {});
    if (known) return known;
    const fresh = await fetch(event.request, {cache: "no-cache"});
    event.waitUntil(keep(name, fresh.clone()).catch(() => {}));
    return fresh;
}

addEventListener("fetch", event => {
    const name = name_of(event.request.url) || "index.html";
    if (files[name]) event.respondWith(respond(event, name));
});

// The page says which files came before the worker did, or that it wants all of them kept.
addEventListener("message", event => event.waitUntil((async () => {
    if (event.data == "begin") return skipWaiting();
    const all = event.data == "all";
    await fetch_missing(Object.keys(files).filter(name => all || event.data.includes(registration.scope + name)));
    if (all) await (await caches.open("wren")).put("all", new Response());
})()));
