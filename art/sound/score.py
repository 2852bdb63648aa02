"""Reads a score (songs/*.song, format in SOUND.md) and turns it into notes.

Every mistake in a score is reported with its file, section and part.
"""
import copy
import os
import re
from dataclasses import dataclass, field

import numpy as np

import synth

HERE = os.path.dirname(os.path.abspath(__file__))

SCALES = dict(major=[0, 2, 4, 5, 7, 9, 11], minor=[0, 2, 3, 5, 7, 8, 10], dorian=[0, 2, 3, 5, 7, 9, 10],
              mixolydian=[0, 2, 4, 5, 7, 9, 10], lydian=[0, 2, 4, 6, 7, 9, 11], phrygian=[0, 1, 3, 5, 7, 8, 10])
LETTERS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
NOTE_NAMES = ['C', 'Db', 'D', 'Eb', 'E', 'F', 'F#', 'G', 'Ab', 'A', 'Bb', 'B']
ACCIDENTALS = {'b': -1, '#': 1, '': 0, None: 0}
ROMAN = ['i', 'ii', 'iii', 'iv', 'v', 'vi', 'vii']
CHORD = re.compile(r'([b#]?)(vii|vi|v|iv|iii|ii|i|VII|VI|V|IV|III|II|I)'
                   r'(o7|o|h7|\+|M7|M9|add9|7sus4|sus4|sus2|69|6|7|9)?(?:/([b#]?)([1-7]))?')
ADDED_NOTES = {'': [], 'M7': [11], 'M9': [11, 14], 'add9': [14], '6': [9], '69': [9, 14], '7': [10], '9': [10, 14]}
OTHER_CHORDS = {'o': [0, 3, 6], 'o7': [0, 3, 6, 9], 'h7': [0, 3, 6, 10], '+': [0, 4, 8], 'sus4': [0, 5, 7],
                'sus2': [0, 2, 7], '7sus4': [0, 5, 7, 10]}
MELODY_NOTE = re.compile(r"([/^]?)([b#]?)([1-7])([',]*)([!?*]*)")
ROLE_OF_NAME = dict(lead='lead', harm='harm', pad='pad', bass='bass', drums='drums', arp='arp', bell='arp')
DRUM_LOUDNESS = {'x': .74, 'X': .98, 'o': .36}


class ScoreError(Exception):
    pass


@dataclass
class Part:
    instrument: str
    role: str
    vol: float = 0.0    # dB relative to the role's level
    pan: float = 0.0
    oct: int = 0
    reg: int = 0        # pitch around which chords lie
    voices: int = 4     # notes in a chord
    rev: float = 1.0    # share of the role's reverb
    gate: float = 0.0   # share of its length that a note sounds
    echo: float = 0.0   # level of a repeat three eighths later
    wide: int = 0       # played twice, left and right


@dataclass
class Score:
    name: str
    title: str = ''
    key: str = 'C major'
    tempo: float = 120.0
    meter: int = 4
    swing: float = 0.0
    room: str = 'meadow'
    tone: str = 'even'
    loop: str = 'yes'
    seed: int = 1
    parts: dict = field(default_factory=dict)
    grooves: dict = field(default_factory=dict)
    sections: dict = field(default_factory=dict)
    order: list = field(default_factory=list)


@dataclass
class Note:
    part: str
    beat: float
    beats: float
    pitch: int | str                # MIDI number, or the name of a drum
    loudness: float
    slide_from: int | None = None
    tied_from: int | None = None
    delay: float = 0                # seconds between the strings of a strummed chord


@dataclass
class Chord:
    name: str
    bass: int                       # pitch classes, C = 0
    notes: list
    beat: float = 0
    beats: float = 0


@dataclass
class Piece:
    notes: list
    chords: list
    sections: list                  # (name, first beat, beats)
    tempos: list                    # (beat, second, seconds a beat) wherever the tempo is set
    beats: float

    def chord_at(self, beat):
        return [chord for chord in self.chords if chord.beat <= beat + 1e-6][-1]

    def second(self, beat):
        at, second, pace = [tempo for tempo in self.tempos if tempo[0] <= beat + 1e-9][-1]
        return second + (beat - at) * pace


# ---------------------------------------------------------------- reading

def lines_of(path):
    with open(path, encoding='utf-8') as file:
        for number, line in enumerate(file, 1):
            line = line.split('//')[0].strip()
            if line:
                word, *rest = line.split(None, 1)
                yield number, word, rest[0].strip() if rest else ''


def shared_grooves():
    grooves = {}
    for _, word, rest in lines_of(f'{HERE}/grooves.txt'):
        if word == 'groove':
            hits = grooves[rest] = []
        else:
            hits.append((word, rest.replace(' ', '')))
    return grooves


def read(path):
    score = Score(os.path.splitext(os.path.basename(path))[0], grooves=shared_grooves())
    motifs = {word: rest for _, word, rest in lines_of(f'{HERE}/motifs.txt')}
    section = groove = None
    for number, word, rest in lines_of(path):
        where = f'{path}:{number}'
        for motif in sorted(motifs, key=len, reverse=True):
            rest = rest.replace('$' + motif, motifs[motif])
        if word == 'part':
            name, instrument, *options = rest.split()
            score.parts[name] = read_part(name, instrument, options, where)
        elif word == 'groove':
            groove, section = score.grooves.setdefault(rest, []), None
            groove.clear()
        elif word == 'section':
            name, *source = rest.replace('=', ' ').split()
            section = score.sections[name] = copy.deepcopy(score.sections[source[0]]) if source else {}
            written = set()
        elif word == 'order':
            score.order = rest.split()
        elif section is not None:
            if word not in score.parts and word not in ('chords', 'dyn', 'key', 'tempo'):
                raise ScoreError(f'{where}: no part "{word}"')
            # a second line for the same part continues where the first one ends
            section[word] = f'{section[word]} | {rest.strip("| ")}' if word in written else rest
            written.add(word)
        elif groove is not None:
            groove.append((word, rest.replace(' ', '')))
        elif word in ('title', 'key', 'tempo', 'meter', 'swing', 'room', 'tone', 'loop', 'seed'):
            setattr(score, word, type(getattr(score, word))(rest))
        else:
            raise ScoreError(f'{where}: unknown line "{word}"')
    score.grooves = {name: hits for name, hits in score.grooves.items() if name in used_grooves(score)}
    return score


def read_part(name, instrument, options, where):
    if instrument != 'kit' and instrument not in synth.INSTRUMENTS:
        raise ScoreError(f'{where}: no instrument "{instrument}"; there are {" ".join(synth.INSTRUMENTS)}')
    part = Part(instrument, ROLE_OF_NAME.get(name, 'chords'))
    for option in options:
        key, value = option.split('=')
        setattr(part, key, type(getattr(part, key))(value))
    return part


def used_grooves(score):
    kits = [name for name, part in score.parts.items() if part.instrument == 'kit']
    lines = [section[kit] for section in score.sections.values() for kit in kits if kit in section]
    return {groove.split('*')[0].split('+')[0] for line in lines for groove in line.split()}


def bars_of(text):
    bars = []
    for bar in text.strip().strip('|').split('|'):
        bar = bar.strip()
        if bar.startswith('%') and bars:
            bars += [bars[-1]] * int(bar[1:] or 1)
        else:
            bars.append(bar)
    return bars


def slots(bar, meter, where):
    """'a b [c d] -' -> (start, length, token) of each token, the bar being 1 long and split evenly."""
    tokens = re.findall(r'\[|\]|[^\s\[\]]+', bar)
    found = []

    def group():
        items = []
        while tokens:
            token = tokens.pop(0)
            if token == ']':
                break
            items.append(group() if token == '[' else token)
        return items

    def place(items, start, length):
        for i, item in enumerate(items):
            share = length / len(items)
            if isinstance(item, list):
                place(item, start + i * share, share)
            else:
                found.append((start + i * share, share, item))

    items = group()
    if not items or 4 * meter % len(items) and 6 * meter % len(items):      # neither sixteenths nor triplets
        raise ScoreError(f'{where}: {len(items)} tokens in the bar "{bar}"')
    place(items, 0.0, 1.0)
    return found


# ---------------------------------------------------------------- keys and chords

class Key:
    def __init__(self, text):
        match = re.fullmatch(r'([A-G])([b#]?)\s*(\w*)', text.strip())
        if not match or (match[3] or 'major') not in SCALES:
            raise ScoreError(f'no such key: "{text}"')
        self.scale = SCALES[match[3] or 'major']
        tonic = (LETTERS[match[1]] + ACCIDENTALS[match[2]]) % 12
        self.tonic = 60 + tonic if tonic <= 6 else 48 + tonic        # G3 to F#4

    def pitch(self, degree, accidental='', octave=0):
        octaves, index = divmod(int(degree) - 1, 7)
        return self.tonic + self.scale[index] + 12 * (octaves + octave) + ACCIDENTALS[accidental]

    def contains(self, pitch):
        return (pitch - self.tonic) % 12 in self.scale


def read_chord(token, key, where):
    match = CHORD.fullmatch(token)
    if not match:
        raise ScoreError(f'{where}: unknown chord "{token}"')
    accidental, numeral, kind, bass_accidental, bass_degree = match.groups()
    kind = kind or ''
    root = key.pitch(ROMAN.index(numeral.lower()) + 1, accidental) % 12
    third = 3 if numeral.islower() else 4
    intervals = OTHER_CHORDS[kind] if kind in OTHER_CHORDS else [0, third, 7] + ADDED_NOTES[kind]
    bass = key.pitch(bass_degree, bass_accidental) % 12 if bass_degree else root
    name = NOTE_NAMES[root] + ('m' if kind in ADDED_NOTES and third == 3 else '') + kind
    return Chord(name + (f'/{NOTE_NAMES[bass]}' if bass != root else ''), bass, [(root + i) % 12 for i in intervals])


def voicings(chords, centre, count):
    """Close chords near the pitch centre, each as near as possible to the one before."""
    found = []
    for chord in chords:
        notes = chord.notes
        if len(notes) > count:      # the fifth is missed least, then the root, which the bass has anyway
            dropped = 2 if len(notes) - count == 1 else 0
            notes = [note for i, note in enumerate(notes) if i != dropped][-count:]
        best = None
        for lowest in range(centre - 9, centre + 7):
            if lowest % 12 not in notes:
                continue
            voicing = [lowest]
            while len(voicing) < count:
                voicing.append(next(p for p in range(voicing[-1] + 1, voicing[-1] + 13) if p % 12 in notes))
            cost = 1.4 * abs(np.mean(voicing) - centre - 3)
            if found:
                cost += sum(abs(a - b) for a, b in zip(voicing, found[-1]))
            if any(b - a == 1 for a, b in zip(voicing, voicing[1:])):
                cost += 4
            if best is None or cost < best[0]:
                best = cost, voicing
        found.append(best[1])
    return found


# ---------------------------------------------------------------- from lines to notes

class Section:
    """One section at its place in the piece; its methods write the notes of one part."""

    def __init__(self, score, name, start):
        if name not in score.sections:
            raise ScoreError(f'{score.name}: the order names an unknown section "{name}"')
        self.lines = score.sections[name]
        self.score, self.name, self.start, self.meter = score, name, start, score.meter
        self.key = Key(self.lines.get('key', score.key))
        self.dynamics = [float(value) for value in self.lines.get('dyn', '0.85').split('>')]
        self.melodies = {}
        self.chords = []
        bars = bars_of(self.lines['chords'])
        self.bars, self.beats = len(bars), len(bars) * self.meter
        for bar, text in enumerate(bars):
            for at, length, token in slots(text, self.meter, f'{score.name} section {name}'):
                if token == '-':
                    self.chords[-1].beats += length * self.meter
                    continue
                chord = read_chord(token, self.key, f'{score.name} section {name}')
                chord.beat, chord.beats = start + (bar + at) * self.meter, length * self.meter
                self.chords.append(chord)

    def loudness(self, beat):
        first, last = self.dynamics[0], self.dynamics[-1]
        return first + (last - first) * (beat - self.start) / self.beats

    def chord_index(self, beat):
        begun = [i for i, chord in enumerate(self.chords) if chord.beat <= beat + 1e-6]
        return begun[-1] if begun else 0

    def notes(self, name, part):
        line = self.lines[name]
        where = f'{self.score.name} section {self.name} part {name}'
        if part.instrument == 'kit':
            return self.drum_notes(name, line, where)
        if line.startswith('@'):
            return self.second_voice(name, line)
        if line.replace(' ', '') == '~hold':
            return self.held_chords(name, part)
        if line.startswith('~'):
            return self.pattern_notes(name, part, line[1:], where)
        return self.melody_notes(name, part, line, where)

    def drum_notes(self, name, line, where):
        """'skip*3 fill3+crash': a groove for each bar; after + a drum that also sounds on beat one."""
        grooves = []
        for word in line.split():
            groove, _, times = word.partition('*')
            grooves += [groove] * int(times or 1)
        notes = []
        for bar in range(self.bars):
            groove, *extra = grooves[bar % len(grooves)].split('+')
            if groove != 'off' and groove not in self.score.grooves:
                raise ScoreError(f'{where}: no groove "{groove}"')
            beat = self.start + bar * self.meter
            hand = synth.dice(self.score.name, name, beat)      # soft hits come and go, so that no two bars are the same
            for drum, pattern in self.score.grooves.get(groove, []):
                if drum not in synth.DRUMS:
                    raise ScoreError(f'{where}: no drum "{drum}"; there are {" ".join(synth.DRUMS)}')
                step, loudness = self.meter / len(pattern), self.loudness(beat) ** .8
                notes += [Note(name, beat + i * step, .1, drum, DRUM_LOUDNESS[hit] * loudness)
                          for i, hit in enumerate(pattern) if hit in 'xX' or hit == 'o' and hand.random() < .75]
            notes += [Note(name, beat, .1, drum, .85 * self.loudness(beat)) for drum in extra]
        return notes

    def second_voice(self, name, line):
        """'@lead -2': that part's melody, this many scale steps away."""
        source, steps = line[1:].split()
        if source not in self.melodies:
            raise ScoreError(f'{self.score.name} section {self.name} part {name}: {source} has no melody above it')
        return [Note(name, note.beat, note.beats, self.harmonise(note, int(steps)), note.loudness * .9)
                for note in self.melodies[source]]

    def harmonise(self, note, steps):
        chord = self.chords[self.chord_index(note.beat)].notes
        if len(chord) > 3 and (chord[0] - 1) % 12 in chord:      # its root would rub against the major seventh
            chord = chord[1:]
        direction = 1 if steps > 0 else -1
        pitch, left = note.pitch, abs(steps)
        while left:
            pitch += direction
            left -= self.key.contains(pitch)
        melody_in_chord, melody_in_key = note.pitch % 12 in chord, self.key.contains(note.pitch)
        if steps and pitch % 12 not in chord and (melody_in_chord or not melody_in_key or note.beats >= .9):
            candidates = [p for p in range(note.pitch - 12, note.pitch + 13)
                          if p % 12 in chord and (p - note.pitch) * direction >= 3]
            pitch = min(candidates, key=lambda p: abs(p - pitch))
        return pitch

    def held_chords(self, name, part):
        """One long chord for each chord; a note that two chords share is held over, for two bars at most."""
        notes, held = [], {}
        for chord, voicing in zip(self.chords, voicings(self.chords, part.reg or 57, part.voices)):
            still_held = {}
            for pitch in voicing:
                note = held.get(pitch)
                if note and note.beats < 2.1 * self.meter:
                    note.beats += chord.beats
                else:
                    note = Note(name, chord.beat, chord.beats, pitch + 12 * part.oct, .72 * self.loudness(chord.beat))
                    notes.append(note)
                still_held[pitch] = note
            held = still_held
        return notes

    def pattern_notes(self, name, part, line, where):
        """A pattern that repeats over the chords: whole chords, single chord notes or a bass line."""
        bars = [slots(bar, self.meter, where) for bar in bars_of(line)]
        chord_notes = voicings(self.chords, part.reg or (57 if part.role == 'pad' else 60), part.voices)
        notes, latest = [], []
        for bar in range(self.bars):
            for at, length, token in bars[bar % len(bars)]:
                beat, beats = self.start + (bar + at) * self.meter, length * self.meter
                if token == '-':
                    for note in latest:
                        note.beats += beats
                    continue
                latest = []
                if token == '.':
                    continue
                loudness = {'!': .95, '?': .5}.get(token[-1], .74)
                token = token.rstrip('!?')
                index = self.chord_index(beat)
                voicing = chord_notes[index]
                if token in ('x', 'X', 'o', 'd', 'u'):
                    loudness = {'x': loudness, 'X': .95, 'o': .48, 'd': .8, 'u': .58}[token]
                    gap = synth.strum_gap(part.instrument) * (.7 if token == 'u' else 1)
                    pitches = [(pitch, i * gap) for i, pitch in enumerate(voicing[::-1] if token == 'u' else voicing)]
                elif token.isdigit():
                    octave, i = divmod(int(token) - 1, len(voicing))
                    pitches = [(voicing[i] + 12 * octave, 0)]
                elif token in ('R', 'F', 'T', 'S', 'O', 'A'):
                    pitches = [(self.bass_pitch(token, index, beat), 0)]
                else:
                    raise ScoreError(f'{where}: unknown pattern token "{token}"')
                latest = [Note(name, beat, beats, pitch + 12 * part.oct, loudness * self.loudness(beat), delay=delay)
                          for pitch, delay in pitches]
                notes += latest
        return notes

    def bass_pitch(self, token, index, beat):
        chord = self.chords[index]
        root = 31 + (chord.bass - 31) % 12                          # G1 to F#2
        if token == 'O':
            return root + 12
        if token == 'R' or abs(chord.beat - beat) < 1e-6:           # a new chord is always heard with its bass note
            return root
        if token != 'A':
            note = chord.notes[{'T': 1, 'F': 2, 'S': 3}[token] % len(chord.notes)]
            return root + (note - root) % 12
        target = 31 + (self.chords[(index + 1) % len(self.chords)].bass - 31) % 12
        if target == root:
            return root + 7
        semitone, other = (target - 1, target - 2) if target > root else (target + 2, target + 1)
        return semitone if self.key.contains(semitone) or semitone % 12 in chord.notes else other

    def melody_notes(self, name, part, line, where):
        bars = bars_of(line)
        if len(bars) != self.bars:
            raise ScoreError(f'{where}: {len(bars)} bars, its chords have {self.bars}')
        notes, previous = [], None
        for bar, text in enumerate(bars):
            for at, length, token in slots(text, self.meter, where):
                beat, beats = self.start + (bar + at) * self.meter, length * self.meter
                touches = bool(notes) and abs(notes[-1].beat + notes[-1].beats - beat) < .01
                if token == '-':
                    if touches:
                        notes[-1].beats += beats
                    continue
                if token == '.':
                    continue
                match = MELODY_NOTE.fullmatch(token)
                if not match:
                    raise ScoreError(f'{where}: unknown note "{token}"')
                ornament, accidental, degree, octaves, marks = match.groups()
                pitch = self.key.pitch(degree, accidental, octaves.count("'") - octaves.count(',')) + 12 * part.oct
                loudness = .80 + (.08 if abs(beat % self.meter) < .01 else .02 if abs(beat % 1) < .01 else -.05)
                loudness = (loudness + .14 * ('!' in marks) - .22 * ('?' in marks)) * self.loudness(beat)
                if ornament == '^':
                    grace = pitch - 2 if self.key.contains(pitch - 2) else pitch - 1
                    notes.append(Note(name, beat - .11, .11, grace, loudness * .7))
                note = Note(name, beat, beats * (.5 if '*' in marks else 1), pitch, loudness)
                if ornament == '/':
                    note.slide_from = previous
                elif (touches and part.instrument in synth.SLURRING and '*' not in marks and '!' not in marks
                        and 0 < abs(previous - pitch) <= 9):
                    note.tied_from = previous
                notes.append(note)
                previous = pitch
        self.melodies[name] = notes
        return notes


def arrange(score):
    notes, chords, sections, beat = [], [], [], 0.0
    tempos = [(0.0, 0.0, 60 / score.tempo)]
    for name in score.order:
        section = Section(score, name, beat)
        at, second, pace = tempos[-1]
        tempos.append((beat, second + (beat - at) * pace, 60 / float(section.lines.get('tempo', score.tempo))))
        playing = [part for part in score.parts if section.lines.get(part, 'off') != 'off']
        for part in sorted(playing, key=lambda part: section.lines[part].startswith('@')):     # '@' last: it follows a melody
            notes += section.notes(part, score.parts[part])
        chords += section.chords
        sections.append((name, beat, section.beats))
        beat += section.beats
    return Piece(notes, chords, sections, tempos, beat)
