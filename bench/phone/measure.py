"""Measures the page as a phone sees it: Chromium with a phone's screen, a processor at a quarter of its
speed, and a connection of 20 Mbit/s with a latency of 40 ms."""
import json
import statistics
import subprocess
import sys
import time

from browser import Browser, run_server, until

HOST = 'phone.test'     # an address without storage for offline play, as on a local network
ROUNDS = 5

# Strips of the title that show the logo, Start and Bear Zone, in the game's pixels: from and to, counted from
# the screen's middle, and down, from its top.
STRIPS = [(-69, 92, 70), (-184, -137, 168), (140, 204, 168)]

WATCH = '''
const measured = window.measured = {
    moments: %s, next: 0, detours: 0,   // what play_back.cpp does, and how often it went astray
    work: 0, frames: 0,                 // the game's ms and frames for the current picture
    pictures: [],                       // the work for each
    waits: [],                          // how long the world waited for a file, in frames
    shown: 0,                           // when the first picture appeared
    title: [],                          // the strips, every tenth of a second
};
let drawn = 0, resumed = 0, is_waiting = false;
for (const kind of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const draw = kind.prototype.drawArrays;
    kind.prototype.drawArrays = function(...all) {
        ++drawn;
        if (!measured.moments.length) draw.apply(this, all);    // otherwise skipped: a phone leaves it to its card
    };
}
function sample(now) {
    const gl = Module.ctx, {width, height} = gl.canvas, scale = height / 270;
    measured.title.push([now, ...%s.map(([from, to, y]) => {
        const strip = new Uint8Array(4 * Math.round((to - from) * scale));
        gl.readPixels(Math.round(width / 2 + from * scale), Math.round(height - y * scale),
                      strip.length / 4, 1, gl.RGBA, gl.UNSIGNED_BYTE, strip);
        return strip;
    })]);
}
const request = requestAnimationFrame;
window.requestAnimationFrame = callback => request(() => {
    drawn = measured.work = measured.frames = 0;
    callback();
    const now = performance.now();
    if (drawn && now < %d && now - (measured.title.at(-1)?.[0] ?? 0) > 100) sample(now);
    if (drawn && !measured.shown) {
        measured.shown = resumed = now;
        is_waiting = false;
    } else if (measured.frames) {
        if (is_waiting) measured.waits.push((now - resumed) * .06 - 1);
        is_waiting = false;
        resumed = now;
    } else if (measured.work) {
        is_waiting = true;
    }
    if (measured.work) measured.pictures.push(measured.work);
});'''


# When the logo and buttons had appeared: their strips have not changed in the two seconds since.
TITLE_READY = '''
    const title = measured.title, last = title.at(-1) ?? [];
    const is_last = sample => sample.slice(1).every((strip, i) =>
        strip.reduce((sum, it, at) => sum + Math.abs(it - last[i + 1][at]), 0) < 4 * strip.length);
    let since = title.length - 1;
    while (since > 0 && is_last(title[since - 1])) --since;
    return since >= 0 && last[0] - title[since][0] > 2000 && title[since][0];'''
LOADED = '''
    const page = performance.getEntriesByType("navigation"), files = performance.getEntriesByType("resource");
    return [...page, ...files].filter(it => it.responseEnd < measured.shown)
        .reduce((sum, it) => sum + it.transferSize, 0);'''


def phone(address, moments=()):
    """A slow phone on a slow network, with the page open."""
    browser = Browser('Chromium', f'--host-resolver-rules=MAP {HOST} 127.0.0.1')
    browser.open('about:blank')
    time.sleep(3)       # a browser that has only just started keeps any page waiting; players' haven't
    browser.devtools('Network.enable')
    browser.devtools('Network.emulateNetworkConditions', offline=False, latency=40,
                      downloadThroughput=20e6 / 8, uploadThroughput=20e6 / 8)
    browser.devtools('Emulation.setCPUThrottlingRate', rate=4)
    browser.devtools('Page.addScriptToEvaluateOnNewDocument',
                      source=WATCH % (json.dumps(moments), json.dumps(STRIPS), 0 if moments else 60_000))
    browser.open(address.replace('127.0.0.1', HOST))
    return browser


def spread(values, unit):
    low, *_, high = sorted(values)
    return f'{statistics.median(values):.2f} {unit} ({low:.2f} to {high:.2f} of {len(values)})'


def measure_start():
    first, title, megabytes = [], [], []
    with run_server() as (address, _):
        for _ in range(ROUNDS):
            with phone(address) as browser:
                title.append(until('the title is complete', lambda: browser.run(TITLE_READY)) / 1000)
                first.append(browser.run('return measured.shown') / 1000)
                megabytes.append(browser.run(LOADED) / 1e6)
    print('loaded before the first picture:', spread(megabytes, 'MB'))
    print('the first picture after:', spread(first, 's'))
    print('logo and buttons after:', spread(title, 's'), flush=True)


def play(moments):
    """Replays a recording in a page. Returns what it measured, and its peak memory."""
    memory = []

    def has_ended():
        memory.append(browser.page_memory())
        return browser.run('return measured.next > measured.moments.length')

    with run_server('build/played') as (address, _), phone(address, moments) as browser:
        until('the recorded game ends', has_ended, seconds=300 + len(moments) / 10)
        return browser.run('return {...measured, moments: 0, title: 0}'), max(memory)


def measure_play(minutes):
    recorded = subprocess.check_output(['build/dev/record', minutes], text=True)
    measured, memory = play([[float(it) for it in line.split()] for line in recorded.splitlines()])
    work, waits, detours = sorted(measured['pictures']), measured['waits'], measured['detours']
    print(f'{minutes} minutes of play, {len(work)} pictures; put back on course {detours} times')
    print(f'waits of more than 2 frames for a file: {sum(it > 2 for it in waits)}; '
          f'the longest {max(waits, default=0):.0f} frames')
    print(f'step and painting per picture: {work[len(work) * 99 // 100]:.1f} ms at the 99th percentile, '
          f'{work[len(work) // 2]:.1f} at the median')
    print(f'peak memory of the page: {memory:.0f} MB', flush=True)


def main():
    measure_start()
    measure_play(sys.argv[1])


main()
