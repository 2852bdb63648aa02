"""Plays the built page in real browsers: from the title to the first coins, which must still be there
after a reload, and once more without a network."""
import base64
import sys

from browser import Browser, offered, until

# Where things are on the screen: the share of its width, and from there in pixels of the game.
START, LEFT, RIGHT, JUMP = (.5, -146, 156), (0, 36, 222), (0, 88, 222), (1, -36, 222)
DOWN, UP = {'type': 'pointerDown', 'button': 0}, {'type': 'pointerUp', 'button': 0}
SPACE = [{'type': 'keyDown', 'value': ' '}, {'type': 'keyUp', 'value': ' '}]

ALL_KEPT = '''
    const loaded = performance.getEntriesByType("resource").filter(it => !/offline.js$/.test(it.name));
    const kept = await Promise.all(loaded.map(it => caches.match(it.name, {ignoreSearch: true})));
    return loaded.length > 0 && kept.every(it => it);'''


def pause(milliseconds=0):
    return {'type': 'pause', 'duration': milliseconds}


class Player:
    def __init__(self, browser):
        self.browser = browser

    def saved(self, value):
        return self.browser.run(
            f'return +(localStorage["/saves/savefile.ini"]?.match(/^{value}=(.*)$/m)?.[1] ?? -1)')

    def finger(self, name, place, *actions):
        side, x, y = place
        width, height = self.browser.run('return [innerWidth, innerHeight]')
        to = {'type': 'pointerMove', 'x': round(side * width + x * height / 252), 'y': round(y * height / 252)}
        return {'type': 'pointer', 'id': name, 'parameters': {'pointerType': 'touch'}, 'actions': [to, *actions]}

    def press_start(self):
        self.browser.perform(self.finger('thumb', START, DOWN, pause(80), UP))

    def run_and_jump(self, jumps=9):
        """With two thumbs where the driver has them, and a little back if she jumped past the door."""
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


def play(browser, address, server=None):
    browser.open(address)
    player = Player(browser)
    player.begin()
    until('sound after a tap', lambda: browser.run('return Module.audio.state == "running"'))
    coins = player.saved('current_score')

    def has_more():
        return player.saved('current_score') > coins

    until('coins are saved', has_more, player.run_and_jump)
    if server:
        until('the page is kept for offline', lambda: browser.run(ALL_KEPT))
    for network in [True, False] if server else [True]:
        if not network:
            server.kill()
            server.wait()
        browser.ask('/refresh')
        player.begin()
        if not has_more():
            raise RuntimeError('the coins are gone after a reload' + ' offline' * (not network))


def main():
    for engine, host, *options in [
            ('Chromium', '127.0.0.1'), ('WebKit', '127.0.0.1'),
            # As a phone sees it: by an address that browsers do not trust with everything.
            ('Chromium', 'phone.test', '--host-resolver-rules=MAP phone.test 127.0.0.1')]:
        print(f'{engine} plays at {host}', flush=True)
        with offered() as (address, server), Browser(engine, *options) as browser:
            try:
                play(browser, address.replace('127.0.0.1', host), server if not options else None)
            except (RuntimeError, TimeoutError) as fault:
                picture = f'build/{engine}.png'
                with open(picture, 'wb') as file:
                    file.write(base64.b64decode(browser.ask('/screenshot', method='GET')))
                sys.exit(f'{fault}. {picture} shows what was there.')


main()
