"""Renders sound effects from text (sfx/*.sfx, format in SOUND.md)."""
import re
from dataclasses import dataclass

import numpy as np
from scipy import fft
from scipy.ndimage import uniform_filter1d
from scipy.signal import fftconvolve, istft, stft

import mix
import score as scores
import synth
from measure import block_loudness
from synth import RATE, gain

# What a struck thing rings with: (ratio to its pitch, level, share of the ring)
MATERIALS = dict(
    wood=[(1, 1, 1), (2.57, .5, .55), (4.8, .22, .3)],
    metal=[(1, 1, 1), (1.51, .7, .9), (2.31, .6, .7), (3.43, .45, .5), (4.9, .3, .35), (6.7, .2, .2)],
    blade=[(1, .6, 1), (2.14, 1, .8), (3.37, .7, .6), (4.78, .55, .45), (6.2, .35, .3)],
    coin=[(1, 1, 1), (1.34, .55, .9), (2.63, .6, .6), (3.9, .3, .4)],
    glass=[(1, 1, 1), (2.32, .6, .6), (4.25, .4, .4), (6.63, .25, .25)],
    bone=[(1, 1, 1), (1.83, .6, .7), (3.1, .4, .4)],
    skin=[(1, 1, 1), (1.59, .5, .7), (2.14, .35, .6)],
    stone=[(1, 1, 1), (1.72, .8, .7), (2.9, .5, .5), (4.1, .3, .3)])
WAVES = dict(sine=[1], round=[1, .25, .14, .05, .03], hollow=[1, 0, .4, 0, .18, 0, .08],
             saw=[1 / k for k in range(1, 41)], square=[k % 2 / k for k in range(1, 41)],
             pulse=[np.sin(.2 * np.pi * k) / k for k in range(1, 41)])
TAKE_CENTS = (0, -1, .9, .45)       # times the effect's spread

OVER_MUSIC = 4.5        # LU by which the loudest 100 ms of an effect are above the music, before its own level
PEAK = gain(-1.8)
OPTIONS = set('f w len at vol att hold dec swell form fw am drive wave vib rough fm fmdec mat t60 n inst key oct seq step '
              'gate vel hit in wet'.split())
HEADER = {'takes', 'level', 'spread', 'late', 'loop', 'end', 'top'}


class Options(dict):
    def number(self, key, default):
        return float(self.get(key, default))

    def numbers(self, key, default):
        return [float(value) for value in str(self.get(key, default)).split(',')]

    def glide(self, key, default, n):
        return glide(self.get(key, default), n)


@dataclass
class Effect:
    name: str
    layers: list
    takes: int = 1
    level: float = 0        # dB relative to the usual level of effects
    spread: float = 55      # cents between takes
    late: float = 25        # ms within which it must be heard
    loop: float = 0         # seconds of a sound that repeats without a seam
    end: float = 0          # seconds after which it has faded, for sounds that the game waits for
    top: float = 14000      # low-pass, Hz


def read(path):
    effects = []
    for number, word, rest in scores.lines_of(path):
        words = rest.split()
        name = words.pop(0) if word == 'sound' else None
        try:
            options = dict(option.split('=', 1) for option in words)
        except ValueError:
            raise scores.ScoreError(f'{path}:{number}: options are key=value without spaces') from None
        if name:
            types = {'takes': int}
            if not HEADER.issuperset(options):
                raise scores.ScoreError(f'{path}:{number}: unknown option in "{word} {rest}"')
            effects.append(Effect(name, [], **{key: types.get(key, float)(value) for key, value in options.items()}))
            continue
        if word not in LAYERS and word != 'room' or not OPTIONS.issuperset(options):
            raise scores.ScoreError(f'{path}:{number}: unknown layer or option in "{word} {rest}"')
        for material in options.get('mat', 'wood').split('|'):
            if material not in MATERIALS:
                raise scores.ScoreError(f'{path}:{number}: no material is called {material}')
        effects[-1].layers.append((word, options))
    return effects


def glide(text, n):
    """'300>900>500': through these values in even steps of pitch."""
    values = [float(value) for value in str(text).split('>')]
    return np.exp(np.interp(np.linspace(0, len(values) - 1, n), range(len(values)), np.log(values)))


def normalise(samples):
    return .3 * samples / (np.std(samples) + 1e-9)


def moving_band(samples, centre, octaves):
    """Band-pass whose centre may move."""
    n = len(samples)
    frequency, second, bins = stft(np.pad(samples, (512, 1024)), RATE, nperseg=512, noverlap=384)
    middle = centre[np.clip((second * RATE - 512).astype(int), 0, n - 1)]
    bins *= np.exp(-.5 * (np.log2(np.maximum(frequency, 30)[:, None] / middle) / (octaves / 2)) ** 2)
    band = istft(bins, RATE, nperseg=512, noverlap=384)[1][512:512 + n]
    return np.pad(band, (0, n - len(band)))


def envelope(options, n, rings):
    """Attack, hold and decay; or one hill over the whole length. What rings fades by itself."""
    t = np.arange(n) / RATE
    if 'swell' in options:
        top, x = options.number('swell', .5), t / t[-1]
        curve = np.where(x < top, np.sin(np.pi / 2 * x / top) ** 2, np.cos(np.pi / 2 * (x - top) / (1 - top)) ** 2)
    else:
        attack = options.number('att', .0005 if rings else .002)
        after = np.maximum(0, t - attack - options.number('hold', 0))
        curve = np.clip(t / attack, 0, 1) * np.exp(-after / options.number('dec', 99 if rings else n / RATE / 4))
    curve[:20] *= np.linspace(0, 1, 20)
    return synth.fade_out(curve, int(n * .4 if rings else .012 * RATE))


# ---------------------------------------------------------------- layers: options, samples wanted, dice, tuning -> samples

def tone(options, n, rng, tune):
    t = np.arange(n) / RATE
    frequency = options.glide('f', 440, n) * tune
    if 'vib' in options:
        rate, cents = options.numbers('vib', '')
        frequency = frequency * 2 ** (cents / 1200 * np.sin(2 * np.pi * rate * t))
    if 'rough' in options:
        frequency = frequency * 2 ** (options.number('rough', 0) / 80 * uniform_filter1d(rng.standard_normal(n), 220))
    phase = 2 * np.pi * np.cumsum(frequency) / RATE
    if options.get('wave') == 'fm':
        ratio, index = options.numbers('fm', '2,2')
        return normalise(np.sin(phase + index * np.exp(-t / options.number('fmdec', .1)) * np.sin(ratio * phase)))
    partials = WAVES[options.get('wave', 'round')][:max(1, int(14000 / frequency.max()))]
    return normalise(sum(level * np.sin(phase * number) for number, level in enumerate(partials, 1) if level))


def noise(options, n, rng, tune):
    return normalise(moving_band(rng.standard_normal(n), options.glide('f', 1500, n) * tune, options.number('w', 1.5)))


def ring(options, n, rng, tune):
    pitch, seconds = options.number('f', 1000) * tune, options.number('t60', .4)
    parts = [(pitch * ratio * (1 + .004 * rng.standard_normal()), level, seconds * share, rng.uniform(-.5, .5))
             for ratio, level, share in MATERIALS[options.get('mat', 'metal')]]
    samples = synth.partials(n, parts)
    return .3 * samples / (np.std(samples[:int(.05 * RATE)]) + 1e-9)


def grains(options, n, rng, grain):
    """Many tiny sounds that thin out."""
    samples = np.zeros(n)
    low, high = options.numbers('f', '500,3000')
    for _ in range(int(options.number('n', 20))):
        start = int(n * .92 * rng.uniform() ** 1.7)
        t = np.arange(min(int(RATE * rng.uniform(.015, .055)), n - start)) / RATE
        if len(t) > 50:
            piece = grain(low * (high / low) ** rng.uniform(), t)
            samples[start:start + len(t)] += (piece * np.exp(-4 * t / t[-1]) * np.clip(t / .0015, 0, 1)
                                              * rng.uniform(.3, 1) * (1 - .7 * start / n))
    return samples


def crackle(options, n, rng, tune):
    low, high = options.numbers('f', '500,3000')
    samples = grains(options, n, rng, lambda f, t: .5 * rng.standard_normal(len(t)) + np.sin(2 * np.pi * f * t))
    return normalise(moving_band(samples, np.full(n, np.sqrt(low * high)), np.log2(high / low) + 1))


def bubbles(options, n, rng, tune):
    return normalise(grains(options, n, rng, lambda f, t: np.sin(2 * np.pi * np.cumsum(f * (1 + 14 * t)) / RATE)))


def notes(options, n, rng, tune):
    """A few notes on one of the music's instruments: '3*.5,7,1'+5',.' with * length, + chord, . rest."""
    key = scores.Key(options.get('key', 'G_major').replace('_', ' '))
    step, samples, start = options.number('step', .1), np.zeros(n), 0
    for word in options['seq'].split(','):
        chord, _, length = word.partition('*')
        seconds = step * float(length or 1)
        for accidental, degree, octaves in re.findall(r"([b#]?)([1-7])([',]*)", chord):
            octave = octaves.count("'") - octaves.count(',') + int(options.get('oct', 0))
            note = synth.play(options['inst'], key.pitch(degree, accidental, octave), seconds * options.number('gate', 1),
                              options.number('vel', .85)).mean(0)[:max(0, n - start)]
            samples[start:start + len(note)] += note
        start += int(seconds * RATE)
    return normalise(samples)


def drum(options, n, rng, tune):
    hit = synth.drum(options['hit'], rng.integers(synth.TAKES)).sum(0)
    samples = np.zeros(max(n, len(hit)))
    samples[:len(hit)] = hit
    return samples / np.abs(samples).max()


LAYERS = dict(tone=tone, noise=noise, ring=ring, crackle=crackle, bubbles=bubbles, notes=notes, drum=drum)
RINGING = ('ring', 'crackle', 'bubbles', 'notes', 'drum')


def play_layer(kind, options, take, rng, tune):
    choices = {key: value.split('|') for key, value in options.items()}
    options = Options({key: choice[take % len(choice)] for key, choice in choices.items()})
    samples = LAYERS[kind](options, int(options.number('len', .3) * RATE), rng, tune)
    n = len(samples)
    if 'form' in options:       # formants, the first one strongest
        bands = [normalise(moving_band(samples, glide(band, n), options.number('fw', .7))) * .6 ** i
                 for i, band in enumerate(options['form'].split(','))]
        samples = .8 * normalise(sum(bands)) + .15 * samples
    if 'am' in options:
        rate, depth = options.numbers('am', '')
        samples = samples * (1 - depth * (.5 + .5 * np.sin(2 * np.pi * rate * np.arange(n) / RATE + rng.uniform(0, 6))))
    if 'drive' in options:
        drive = options.number('drive', 1)
        samples = .5 * np.tanh(samples * drive) / np.tanh(drive)
    return samples * envelope(options, n, kind in RINGING) * gain(options.number('vol', 0))


def loudest_moment(samples):
    """LUFS of the loudest 100 ms; a mono file plays on both speakers."""
    return block_loudness(np.array([samples, samples]), .1, .01).max()


def trim(samples):
    loud = np.abs(samples) / np.abs(samples).max()
    first, last = np.nonzero(loud > gain(-45))[0][0], np.nonzero(loud > gain(-58))[0][-1]
    samples = synth.fade_out(samples[max(0, first - 30):last + 400], 700)
    samples[:20] *= np.linspace(0, 1, 20)
    return samples


def render(effect, take, ogg, *comments):
    rng = synth.dice('effect', effect.name, take)
    tune = 2 ** (TAKE_CENTS[take] * effect.spread / 1200)
    sounding = [(int(float(options.get('at', 0)) * RATE), play_layer(kind, options, take, rng, tune))
                for kind, options in effect.layers if kind != 'room']
    rooms = [options for kind, options in effect.layers if kind == 'room']
    tail = mix.ROOMS[rooms[0]['in']][0] * .7 if rooms else .01
    samples = np.zeros(max(at + len(layer) for at, layer in sounding) + int(tail * RATE))
    for at, layer in sounding:
        samples[at:at + len(layer)] += layer
    for room in rooms:
        length = fft.next_fast_len(int(3.2 * RATE), real=True)
        answer = fft.irfft(mix.reverb(room['in'], length), length)[0]
        samples += fftconvolve(samples, answer)[:len(samples)] * float(room.get('wet', .2))
    if effect.loop:
        length = int(effect.loop * RATE)
        samples = np.pad(samples, (0, -len(samples) % length)).reshape(-1, length).sum(0)

    frequency = np.maximum(fft.rfftfreq(len(samples), 1 / RATE), 1)
    colour = 1 / np.sqrt(1 + (38 / frequency) ** 6) / np.sqrt(1 + (frequency / effect.top) ** 6)
    samples = fft.irfft(fft.rfft(samples) * colour, len(samples))
    for _ in range(6):                                  # limiting lowers the loudness a little
        samples *= gain(mix.LOUDNESS + OVER_MUSIC + effect.level - loudest_moment(samples))
        samples, limited = mix.limit(samples, PEAK, .0015)
        if limited < .2:
            break
    if not effect.loop:
        samples = trim(samples)
    if effect.end and len(samples) > effect.end * RATE:
        samples = synth.fade_out(samples[:int(effect.end * RATE)], int(effect.end * RATE / 3))
    mix.save(samples, f'{mix.SCRATCH}/effect.{effect.name}.{take}.wav', ogg, 4, *comments)
    return len(samples) / RATE
