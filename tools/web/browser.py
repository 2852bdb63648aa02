"""The game's page in a browser, for tests and measurements."""
import contextlib
import glob
import json
import os
import pathlib
import socket
import subprocess
import time
import urllib.error
import urllib.request

PHONE = {'width': 844, 'height': 390, 'pixelRatio': 2.0, 'touch': True}


@contextlib.contextmanager
def run_server(folder='build/site', cache_control='no-cache'):
    """Serves the page to this machine alone: yields its address and the server."""
    with subprocess.Popen([pathlib.Path(__file__).with_name('serve'), folder, cache_control],
                          stdout=subprocess.PIPE, text=True) as server:
        try:
            yield server.stdout.readline().strip(), server
        finally:
            server.kill()


class Browser:
    """Chromium with a phone's screen, or WebKit, which Safari is built on."""

    def __init__(self, engine, *arguments):
        self.is_phone = engine == 'Chromium'
        if self.is_phone:
            root = ['--no-sandbox'] * (os.geteuid() == 0)       # it refuses to start otherwise
            driver, wanted = 'chromedriver', {'goog:chromeOptions': {
                'args': ['--headless=new', '--use-angle=swiftshader', '--enable-unsafe-swiftshader',
                         *root, *arguments],
                'mobileEmulation': {'deviceMetrics': PHONE}}}
        else:
            driver, wanted = 'WebKitWebDriver', {'webkitgtk:browserOptions': {
                'binary': glob.glob('/usr/lib/*/webkit2gtk-4.*/MiniBrowser')[0],
                'args': ['--automation']}}
        with socket.create_server(('127.0.0.1', 0)) as free:
            port = free.getsockname()[1]
        self.driver = subprocess.Popen([driver, f'--port={port}'], stdout=subprocess.DEVNULL,
                                       stderr=subprocess.DEVNULL)
        self.session = f'http://127.0.0.1:{port}'
        until('the browser\'s driver answers', lambda: self.ask('/status', method='GET')['ready'])
        self.session += '/session'
        self.session += '/' + self.ask('', {'capabilities': {'alwaysMatch': wanted}})['sessionId']
        self.ask('/timeouts', {'script': 60_000})
        if not self.is_phone:
            self.ask('/window/rect', {'width': 844, 'height': 440})

    def __enter__(self):
        return self

    def __exit__(self, *_):
        with contextlib.suppress(OSError):
            self.ask('', method='DELETE')
        self.driver.kill()
        self.driver.wait()

    def ask(self, path, body=None, method='POST'):
        data = None if method != 'POST' else json.dumps(body or {}).encode()
        request = urllib.request.Request(self.session + path, data, method=method,
                                         headers={'Content-Type': 'application/json'})
        try:
            with urllib.request.urlopen(request, timeout=120) as answer:
                return json.load(answer)['value']
        except urllib.error.HTTPError as fault:
            raise RuntimeError(f"{path}: {json.load(fault)['value']['message']}") from None

    def open(self, address):
        self.ask('/url', {'url': address})

    def run(self, script):
        """What a script in the page returns, even if it has to wait for that."""
        result = self.ask('/execute/async', {'args': [], 'script':
            f'const done = arguments[0]; (async () => {{ {script} }})()'
            '.then(it => done([it]), fault => done(String(fault)))'})
        if isinstance(result, str):
            raise RuntimeError(result)
        return result[0]

    def perform(self, *hands):
        """Each hand's actions, all at the same time."""
        self.ask('/actions', {'actions': hands})

    def devtools(self, command, **options):
        """Sends a command of Chromium's DevTools protocol."""
        return self.ask('/goog/cdp/execute', {'cmd': command, 'params': options})

    def page_memory(self):
        """In MB: what the page's own process holds, without the files that it shares."""
        parents, memory = {}, {}
        for status in pathlib.Path('/proc').glob('[0-9]*/status'):
            with contextlib.suppress(OSError):
                facts = dict(line.split(':', 1) for line in status.read_text().splitlines())
                parents[int(facts['Pid'])] = int(facts['PPid'])
                if '--type=renderer' in status.with_name('cmdline').read_text():
                    memory[int(facts['Pid'])] = int(facts['RssAnon'].split()[0]) / 1024

        def is_ours(process):
            return process == self.driver.pid or process in parents and is_ours(parents[process])
        return max((it for process, it in memory.items() if is_ours(process)), default=0)


def until(what, holds, meanwhile=lambda: None, seconds=300):
    """Waits until a condition holds, and returns its value."""
    end = time.monotonic() + seconds
    while time.monotonic() < end:
        with contextlib.suppress(OSError):
            if found := holds():
                return found
        meanwhile()
        time.sleep(.1)
    raise TimeoutError(f'never: {what}')
