"""Plays a score's notes and mixes them into a finished track.

A looped track is one circle: notes, reverb, filters and limiter all wrap round from its end to its start.
"""
import json
import os
import subprocess
import wave
from dataclasses import asdict
from functools import lru_cache

import numpy as np
from scipy import fft
from scipy.ndimage import minimum_filter1d, uniform_filter1d

import score as scores
import synth
from measure import block_loudness, loudness, loudness_while_playing, mean_loudness
from synth import RATE, gain

SCRATCH = os.path.join(scores.HERE, 'check')

# Each part is measured and set to its role: loudness against the lead (dB), high-pass and low-pass (Hz),
# reverb, and how far it is ducked while the lead plays (dB).
ROLES = dict(lead=(0, 170, 14000, .20, 0), harm=(-3.5, 170, 11000, .24, 0), chords=(-3.5, 150, 12000, .16, 1.5),
             arp=(-5, 180, 14000, .26, 1.5), pad=(-6, 170, 8000, .34, 2), bass=(-1.5, 34, 5000, .03, 0),
             drums=(0, 34, 15500, .09, 0))
# Seconds until the reverb is silent, seconds before it starts, Hz above which it is dull, level;
# of a track in that room: how much reverb it has, and how wide it is
ROOMS = dict(
    room=(.55, .006, 6000, .8, .7, .85),
    meadow=(1, .014, 6500, .8, .8, 1),
    forest=(1.4, .018, 4500, .9, 1.1, 1.15),
    cave=(2.5, .03, 3600, 1, 1.4, 1.35),
    peaks=(2.3, .035, 7000, .95, 1.3, 1.5),
    village=(1.6, .02, 4500, .9, 1.1, .85),
    castle=(2.8, .028, 4200, 1, 1.3, 1.25),
    lab=(1.1, .01, 8000, .85, .7, 1.4),
    hall=(1.9, .022, 5500, .95, 1, 1.1),
)
# The tone of a track: dB in the octave around each frequency ...
TONE = {40: -6, 63: 0, 125: .5, 250: 0, 500: -2, 1000: -4.5, 2000: -7.5, 4000: -11.5, 8000: -17, 14000: -25}
# ... and what its mood adds to that
MOODS = dict(
    even=[0] * 10,
    bright=[-2, -2.5, -2, -1, -0.5, 0, 1, 2.5, 3, 2.5],
    glassy=[-4, -4, -3, -2, -1, 0.5, 2, 3, 4, 4],
    warm=[0, 0.5, 1.5, 2, 1, 0, -1.5, -3, -4, -5],
    dark=[2, 2.5, 2, 1, 0, -0.5, -2, -4, -5.5, -7],
    heavy=[3, 4, 2, -0.5, -2, -1.5, 0, 1, 0, -1],
    old=[-7, -6, -3, 1, 2.5, 2.5, 1, -3, -7, -10],
)

LOUDNESS = -18          # LUFS of every track; leaves room for effects on top
PEAK = gain(-2.7)       # peaks between the samples, and Vorbis, may add 1.5 dB
LEAD_IN = .015          # seconds before the first beat, so that no attack is cut by the loop point
CHORUSED = ('strings', 'warm', 'choir', 'epiano', 'synth', 'organ')


def bell(frequency, centre, octaves, decibels):
    """Gain of an equaliser's bell curve at each frequency."""
    return gain(decibels * np.exp(-.5 * (np.log2(frequency / centre) / octaves) ** 2))


def octave_levels(power, frequency):
    return np.array([10 * np.log10(power[(frequency >= c / 1.414) & (frequency < c * 1.414)].sum() + 1e-12) for c in TONE])


@lru_cache(maxsize=4)
def reverb(room, length):
    """Spectrum of the room's response to a click, for a piece of this many samples."""
    ring, pre_delay, dull_above, level, *_ = ROOMS[room]
    n = int(min(ring * 1.25, length / RATE * .9) * RATE)
    size = fft.next_fast_len(n)
    frequency = fft.rfftfreq(size, 1 / RATE) + 1
    rng = np.random.default_rng(7)
    t = np.arange(n) / RATE
    answer = np.zeros((2, length))
    for channel in answer:
        noise = fft.rfft(rng.standard_normal(size)) / (1 + (frequency / dull_above) ** 2)
        tail = np.zeros(n)
        for low, high, share in ((150, 600, 1.05), (600, 2400, 1.0), (2400, 7000, .62), (7000, 14000, .35)):
            colour = 1 / (1 + (low / frequency) ** 8) - 1 / (1 + (high / frequency) ** 8)
            tail += fft.irfft(noise * colour, size)[:n] * np.exp(-6.91 * t / (ring * share))
        tail *= np.clip(t / .012, 0, 1)
        start = int(pre_delay * RATE)
        heard = min(n, length - start)
        channel[start:start + heard] += tail[:heard]
        for _ in range(7):                                          # early reflections
            at = int((pre_delay * .5 + rng.uniform(.004, .045)) * RATE)
            if at < length:
                channel[at] += rng.choice([-1, 1]) * 10.8 * np.std(tail[:4000]) * np.exp(-at / RATE / .03)
    return fft.rfft(answer / np.sqrt(np.sum(answer ** 2) / 2)) * level * 1.5


def chorus(samples):
    """Each channel once more with a wandering delay; a whole number of turns keeps the loop closed."""
    length = samples.shape[1]
    at = np.arange(length)
    turns = max(1, round(.55 * length / RATE))
    wet = np.empty_like(samples)
    for i, channel in enumerate(samples):
        position = at - (.012 + .0035 * np.sin(2 * np.pi * turns * at / length + i * np.pi * .6)) * RATE
        index = np.floor(position).astype(np.int64)
        between = (position - index).astype(np.float32)
        wet[i] = .75 * channel + .55 * (channel[index % length] * (1 - between) + channel[(index + 1) % length] * between)
    return wet


def limit(samples, ceiling, window, mode='constant'):
    """Turns peaks down without distorting the wave; also returns by how many dB."""
    need = np.minimum(1, ceiling / np.maximum(np.abs(np.atleast_2d(samples)).max(0), 1e-9))
    size = int(window * RATE) | 1
    turn = uniform_filter1d(minimum_filter1d(need, 2 * size + 1, mode=mode, cval=1), size, mode=mode, cval=1)
    return samples * turn, -20 * np.log10(turn.min())


class Clock:
    """Beats to seconds, with the swing, stretched a little so that the track's length suits the FFT."""

    def __init__(self, score, piece):
        self.piece, self.late = piece, .5 + score.swing / 2
        music = piece.second(piece.beats)
        tail = 0 if score.loop == 'yes' else ROOMS[score.room][0] + .6
        self.length = fft.next_fast_len(int((music + tail) * RATE), real=True)
        self.stretch = self.length / ((music + tail) * RATE)

    def second(self, beat):
        whole, part = divmod(beat, 1)
        part = part * self.late / .5 if part < .5 else self.late + (part - .5) * (1 - self.late) / .5
        return self.piece.second(whole + part) * self.stretch


def perform(score, piece, clock):
    """Plays the notes as people would, never quite on time -> one buffer for each part, and what was played when."""
    rng = np.random.default_rng(score.seed + 99)
    buffers = {name: np.zeros((2, clock.length), np.float32) for name in score.parts}
    leads = [note.pitch for note in piece.notes if score.parts[note.part].role == 'lead'] or [60]
    middle, cache, hits, played = np.median(leads), {}, {}, []

    def sound(*note):
        if note not in cache:
            cache[note] = synth.play(*note)
        return cache[note]

    def add(buffer, samples, second):
        at = int((second + LEAD_IN) * RATE)
        at = at % clock.length if score.loop == 'yes' else max(0, at)
        while samples.shape[1]:
            room = min(clock.length - at, samples.shape[1])
            buffer[:, at:at + room] += samples[:, :room]
            samples, at = samples[:, room:], 0
            if score.loop != 'yes':
                break

    for note in piece.notes:
        part, start, end = score.parts[note.part], clock.second(note.beat), clock.second(note.beat + note.beats)
        if part.instrument == 'kit':
            hits[note.pitch] = hits.get(note.pitch, -1) + 1
            steps = 0
            if note.pitch == 'timp':            # from its D to the chord's bass note
                steps = (piece.chord_at(note.beat).bass + 3) % 12 - 5
            if note.pitch == 'swell':           # ends where the next bar begins
                start = clock.second((note.beat // score.meter + 1) * score.meter) - synth.DRUMS['swell'][1]
            samples = synth.drum(note.pitch, hits[note.pitch] % synth.TAKES, steps)
            samples = samples * np.float32(note.loudness ** 1.3 * (1 + .06 * rng.standard_normal()))
            add(buffers[note.part], samples, start + rng.normal(0, .0018))
            continue
        loudness = note.loudness * (1 + .05 * rng.standard_normal())
        if part.role == 'lead' and part.instrument in synth.SUSTAINED:
            loudness *= 1 + .006 * (note.pitch - middle)
        loudness = round(np.clip(loudness, .1, 1.1) * 16) / 16      # few steps, so that notes can be reused
        gate = part.gate or {'lead': .94, 'harm': .94, 'pad': .97}.get(part.role, .92)
        seconds = round(max(.05, (end - start) * gate), 2)
        samples = sound(part.instrument, note.pitch, seconds, loudness, note.slide_from, note.tied_from)
        if part.wide:                                               # two players, one on each side
            second = sound(part.instrument, note.pitch, seconds, max(.1, loudness - .17), note.slide_from, note.tied_from) * 1.2
            lag = int(rng.uniform(.001, .013) * RATE)
            both = np.zeros((2, max(samples.shape[1], second.shape[1] + lag)), np.float32)
            both[0, :samples.shape[1]] = samples[0]
            both[1, lag:lag + second.shape[1]] = second[1]
            both[0, lag:lag + second.shape[1]] += .18 * second[0]
            both[1, :samples.shape[1]] += .18 * samples[1]
            samples = both
        hurry = np.clip(rng.normal(0, .003 if part.role in ('lead', 'bass') else .005), -.01, .01)
        add(buffers[note.part], samples, start + hurry + note.delay)
        played.append((note.part, round(start, 4), round(end, 4), int(note.pitch), loudness,
                       round(note.beat, 4), round(note.beats, 4)))
    return buffers, played


def average(samples, seconds, mode):
    """Mean of everything within this many seconds of each moment, worked out for every hundredth of a second."""
    step = RATE // 100
    coarse = np.pad(samples, (0, -len(samples) % step), 'edge').reshape(-1, step).mean(1)
    coarse = uniform_filter1d(coarse.astype(float), max(1, round(seconds * 100)), mode=mode)
    return np.interp(np.arange(len(samples)), np.arange(len(coarse)) * step + step / 2, coarse)


def lead_presence(score, buffers, length):
    """0 to 1: how much of the lead is heard at each moment."""
    leads = [np.abs(buffers[name]).sum(0) for name, part in score.parts.items() if part.role == 'lead']
    envelope = average(sum(leads) if leads else np.zeros(length), .12, 'wrap')
    envelope = np.clip(envelope / (np.percentile(envelope[::100], 90) + 1e-9), 0, 1)
    return average(envelope, .15, 'wrap')


def balance(score, buffers, length):
    """Sets every part to its role; returns the parts and their reverb together."""
    frequency = np.maximum(fft.rfftfreq(length, 1 / RATE), 1)
    presence = lead_presence(score, buffers, length)
    stems, sent = {}, 0
    for name, part in score.parts.items():
        samples = buffers[name]
        if not samples.any():
            continue
        level, highpass, lowpass, send, ducking = ROLES[part.role]
        if part.instrument in CHORUSED:
            samples = chorus(samples)
        if ducking:
            samples = samples * gain(-ducking * presence).astype(np.float32)
        samples = samples * np.array([[min(1, 1 - part.pan)], [min(1, 1 + part.pan)]], np.float32)
        colour = 1 / np.sqrt(1 + (highpass / frequency) ** 4) / np.sqrt(1 + (frequency / lowpass) ** 4)
        if part.role == 'pad':
            colour *= bell(frequency, 2200, .8, -3.5)               # room for the lead
        if part.role in ('chords', 'arp'):
            colour *= bell(frequency, 280, .7, -2)
        if part.role in ('lead', 'harm', 'drums'):
            colour *= bell(frequency, 3200, .9, 2.5)
        if part.role not in ('bass', 'drums'):
            colour *= bell(frequency, 520, .7, -3)
        if part.role == 'bass':
            colour *= bell(frequency, 800, 1.1, 6)                  # all that phones play of it
        spectrum = fft.rfft(samples.astype(np.float32)) * colour.astype(np.float32)
        if part.echo:
            turn = np.exp(-2j * np.pi * frequency * 1.5 * 60 / score.tempo) / np.sqrt(1 + (frequency / 3000) ** 2)
            spectrum *= (1 + part.echo * turn + (part.echo * turn) ** 2).astype(np.complex64)
        samples = fft.irfft(spectrum, length)
        volume = gain(level + part.vol - loudness_while_playing(samples) - 20)
        stems[name] = samples * volume
        sent = sent + spectrum * (volume * send * part.rev)
    sent = sent * (ROOMS[score.room][4] / np.sqrt(1 + (220 / frequency) ** 4))
    wet = fft.irfft(sent * reverb(score.room, length), length)
    return stems, wet


def over_average(mix, seconds, mode):
    """dB by which each moment is louder than the whole; a moment lasts this many seconds."""
    power = (mix ** 2).sum(0)
    return average(10 * np.log10(average(power, seconds, mode) / np.mean(power) + 1e-9), seconds / 2, mode)


def master(mix, score):
    """Width, tone, glue, loudness and peaks of the whole. Also returns the missing tone and the limiter's work."""
    length = mix.shape[1]
    loop = score.loop == 'yes'
    mode = 'wrap' if loop else 'nearest'
    middle = mix.mean(0)
    mix = middle + (mix - middle) * ROOMS[score.room][5]
    frequency = np.maximum(fft.rfftfreq(length, 1 / RATE), 1)
    spectrum = fft.rfft(mix)
    missing = np.array(list(TONE.values())) - octave_levels((np.abs(spectrum) ** 2).sum(0), frequency)
    missing -= np.mean(missing[1:9])
    correction = np.clip(missing * .3, -3, 3)       # no more, or all tracks would sound alike
    correction[0] = min(0, correction[0])
    correction += MOODS[score.tone]
    curve = np.interp(np.log2(frequency), np.log2(list(TONE)), correction)
    mix = fft.irfft(spectrum * gain(curve) / np.sqrt(1 + (32 / frequency) ** 6), length)

    mix *= gain(-.2 * np.maximum(-6, over_average(mix, 4, mode)))           # sections come nearer to each other
    mix *= gain(-.33 * np.maximum(0, over_average(mix, .25, mode) + 1))     # and beats stick together

    limited = 0
    for _ in range(2):                                              # limiting lowers the loudness a little
        heard = np.concatenate([mix, mix[:, :2 * RATE]], 1) if loop else mix
        mix *= gain(LOUDNESS - loudness(heard))
        mix, turned_down = limit(mix, PEAK, .004, mode)
        limited = max(limited, turned_down)
    if not loop:
        synth.fade_out(mix, int(.3 * RATE))
    return mix, missing, limited


def save(samples, wav, ogg, quality, *comments):
    rng = np.random.default_rng(1)
    samples = np.atleast_2d(samples).T
    dither = rng.random(samples.shape, np.float32) - rng.random(samples.shape, np.float32)
    with wave.open(wav, 'wb') as file:
        file.setnchannels(samples.shape[1])
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes(np.round(samples * 32767 + dither).clip(-32768, 32767).astype('<i2').tobytes())
    options = [word for comment in comments for word in ('-c', comment)]
    subprocess.run(['oggenc', '-Q', '-s', '1', '-q', str(quality), *options, '-o', wav + '.ogg', wav], check=True)
    os.replace(wav + '.ogg', ogg)       # never half a file where the game looks


def render(score, ogg, *comments):
    """Writes the track, and into SCRATCH what check.py looks at."""
    piece = scores.arrange(score)
    clock = Clock(score, piece)
    buffers, played = perform(score, piece, clock)
    stems, wet = balance(score, buffers, clock.length)
    mix, missing, limited = master(sum(stems.values()) + wet, score)
    save(mix, f'{SCRATCH}/{score.name}.wav', ogg, 1.5, f'TITLE={score.title}', *comments)

    np.savez(f'{SCRATCH}/{score.name}.npz', **{name: stem.sum(0).astype(np.float16) for name, stem in stems.items()})
    sections = [(name, clock.second(beat), clock.second(beat + beats)) for name, beat, beats in piece.sections]
    loud = [mean_loudness(block_loudness(mix[:, int(start * RATE):int(end * RATE)])) for _, start, end in sections]
    with open(f'{SCRATCH}/{score.name}.json', 'w', encoding='utf-8') as file:
        json.dump(dict(title=score.title, key=score.key, meter=score.meter, loop=score.loop == 'yes', tone=score.tone, beats=piece.beats,
                       parts={name: asdict(part) for name, part in score.parts.items()}, notes=played,
                       drums=[(round(note.beat, 3), note.pitch) for note in piece.notes if isinstance(note.pitch, str)],
                       chords=[asdict(chord) for chord in piece.chords], sections=sections, section_loudness=loud,
                       missing_tone=[round(float(value), 1) for value in missing], limited=round(float(limited), 1)), file)
    return clock.length / RATE
