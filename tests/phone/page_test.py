"""Plays the built page in real browsers: from the title to the first coins, which must still be there
after a reload, in a new version, and once more without a network."""
import base64
import contextlib
import hashlib
import pathlib
import re
import shutil
import sys
import time

from browser import Browser, run_server, until

SITE = pathlib.Path('build/tried')      # a copy, into which the test puts a new version

# Where things are on the screen: the share of its width, and from there in pixels of the game.
START, LEFT, RIGHT, JUMP = (.5, -156, 168), (0, 36, 240), (0, 88, 240), (1, -36, 240)
DOWN, UP = {'type': 'pointerDown', 'button': 0}, {'type': 'pointerUp', 'button': 0}
SPACE = [{'type': 'keyDown', 'value': ' '}, {'type': 'keyUp', 'value': ' '}]

ALL_KEPT = '''
    const loaded = performance.getEntriesByType("resource").filter(it => !/offline.js$/.test(it.name));
    const kept = await Promise.all(loaded.map(it => caches.match(it.name, {ignoreSearch: true})));
    return loaded.length > 0 && kept.every(it => it);'''

UPDATE = '''
    const it = await navigator.serviceWorker.ready;
    await it.update();
    while (it.installing) await new Promise(done => setTimeout(done, 100));
    return it.waiting ? "complete" : "incomplete";'''


def file_hash(content):
    """What the offline worker knows a file by."""
    return hashlib.sha256(content).hexdigest()[:8]


def pause(milliseconds=0):
    return {'type': 'pause', 'duration': milliseconds}


class Player:
    def __init__(self, browser, address):
        self.browser = browser
        self.address = address

    def saved(self, value):
        return self.browser.run(
            f'return +(localStorage["/saves/savefile.ini"]?.match(/^{value}=(.*)$/m)?.[1] ?? -1)')

    def finger(self, name, place, *actions):
        side, x, y = place
        width, height = self.browser.run('return [innerWidth, innerHeight]')
        scale = height / 270
        to = {'type': 'pointerMove', 'x': round(side * width + x * scale), 'y': round(y * scale)}
        return {'type': 'pointer', 'id': name, 'parameters': {'pointerType': 'touch'}, 'actions': [to, *actions]}

    def press_start(self):
        self.browser.perform(self.finger('thumb', START, DOWN, pause(80), UP))

    def run_and_jump(self, jumps=9):
        """With two thumbs where the driver has them, and then a little back in case she jumped past the door."""
        press, release = (DOWN, UP) if self.browser.is_phone else SPACE
        jumping = [pause(), *[press, pause(80), release, pause(250)] * jumps]
        self.browser.perform(
            self.finger('thumb', RIGHT, DOWN, *[pause()] * 4 * jumps, UP),
            self.finger('other', JUMP, *jumping) if self.browser.is_phone else
            {'type': 'key', 'id': 'keys', 'actions': [pause(), *jumping]})
        self.browser.perform(self.finger('thumb', LEFT, DOWN, pause(300), UP))

    def begin(self):
        """From the title into the town, where the game saves."""
        before = self.saved('timeplayed')
        until('Start begins the game', lambda: self.saved('timeplayed') > before, self.press_start)
        until('the game no longer waits for files', lambda: self.browser.run('return loading.hidden'))

    def leave(self):
        """For a page next to the game's, which sees the same saves."""
        self.browser.open(self.address + 'elsewhere.html')
        return self.saved('current_score')

    def come_back(self, coins, when):
        self.browser.open(self.address)
        self.begin()
        if self.saved('current_score') != coins:
            raise RuntimeError('the coins are gone ' + when)


def open_in_a_tunnel(browser, address):
    """The network goes away for a few seconds before the page has all its files."""
    browser.devtools('Network.enable')
    browser.devtools('Network.setBlockedURLs', urls=['*/wren.data'])
    browser.open(address)
    until('the page says that something is missing', lambda: browser.run('return !hint.hidden && !loading.hidden'))
    browser.devtools('Network.setBlockedURLs', urls=[])
    for offline in True, False:
        browser.devtools('Network.emulateNetworkConditions', offline=offline, latency=0,
                          downloadThroughput=-1, uploadThroughput=-1)
        time.sleep(5)       # the page tries again after three


def put_new_version():
    """Puts its program in place, and returns what must change in the other files."""
    old = next(SITE.glob('program-*'))
    new = old.rename(SITE / 'program-12345678')
    script = new / 'wren.js'
    content = script.read_bytes()
    changed = content + b'Module.isNew = true;'
    script.write_bytes(changed)
    version = re.search(r'data-version="(\w+)', (SITE / 'index.html').read_text())[1]
    return {version: '87654321', old.name: new.name, file_hash(content): file_hash(changed)}


def change(name, words):
    text = (SITE / name).read_text()
    (SITE / name).write_text(re.sub('|'.join(words), lambda it: words[it[0]], text))


def is_new(browser, first=''):
    with contextlib.suppress(RuntimeError):     # while the page reloads
        return browser.run(first + 'return Module.calledRun && Module.isNew')


def update(browser, address):
    """Uploads a new version, file by file. It waits until it is complete, and takes over where the old one can't
    go on."""
    if browser.is_phone:    # its driver debugs the workers, and a new one would wait for minutes until that ends
        browser.devtools('Target.setAutoAttach', autoAttach=False, waitForDebuggerOnStart=False)
    words = put_new_version()
    for name, outcome in ('files.js', 'incomplete'), ('elsewhere.html', 'incomplete'), ('index.html', 'complete'):
        change(name, words)
        if (found := browser.run(UPDATE)) != outcome:
            raise RuntimeError(f'with the new {name}, the new version is {found}')

    browser.open(address)       # still the old one, which may also come back unchanged
    lack_picture = 'Module.wanted ??= fetch_file("gone.webp");'
    until('the new version begins where the old one lacks a picture', lambda: is_new(browser, lack_picture))


def play(browser, address, server):
    if browser.is_phone:
        open_in_a_tunnel(browser, address)
    else:
        browser.open(address)
    player = Player(browser, address)
    player.begin()
    until('sound after a tap', lambda: browser.run('return Module.audio.state == "running"'))
    coins = player.saved('current_score')
    until('coins are saved', lambda: player.saved('current_score') > coins, player.run_and_jump)
    player.come_back(player.leave(), 'after a while elsewhere')
    if browser.run('return isSecureContext'):
        until('the page is kept for offline', lambda: browser.run(ALL_KEPT))
        coins = player.leave()
        update(browser, address)
        player.come_back(coins, 'in a new version')
        server.kill()
        server.wait()
        player.come_back(coins, 'without a network')


def play_from_old_page(browser, address, _):
    """The browser has kept a page whose program is gone from the server."""
    browser.open(address + 'elsewhere.html')
    browser.run('await (await fetch(".")).blob()')
    change('index.html', put_new_version())
    browser.open(address)
    until('the new version begins', lambda: is_new(browser))
    Player(browser, address).begin()


def main():
    # As on a local network: at an address that browsers trust less, so without an offline store.
    phone = 'phone.test', '--host-resolver-rules=MAP phone.test 127.0.0.1'
    for play_in, engine, cache_control, host, *options in [
            (play, 'Chromium', 'no-cache', '127.0.0.1'),
            (play, 'WebKit', 'no-cache', '127.0.0.1'),
            (play, 'Chromium', 'no-cache', *phone),
            (play_from_old_page, 'Chromium', 'max-age=600', *phone)]:
        print(f'{engine} plays at {host}', flush=True)
        shutil.rmtree(SITE, ignore_errors=True)
        shutil.copytree('build/site', SITE)
        with run_server(SITE, cache_control) as (address, server), Browser(engine, *options) as browser:
            try:
                play_in(browser, address.replace('127.0.0.1', host), server)
            except (RuntimeError, OSError) as fault:
                print(fault, file=sys.stderr)
                picture = f'build/{engine}.png'
                with open(picture, 'wb') as file:
                    file.write(base64.b64decode(browser.ask('/screenshot', method='GET')))
                sys.exit(f'{picture} shows what was on the screen.')


main()
