"""Music and effects, played by a few soft instruments from the notes in sample/tunes/.

A tune file has a tempo, the chords (one a bar) and a line for each voice: instrument, loudness, then notes. Bars are
parted by "|" and share their time evenly among their notes; "." is a rest, "-" holds the note before, "+" joins notes
that sound together. A voice of bare figures is a pattern that every bar repeats: 1, 2, 3, 4... are the tones of its
chord from below, 0 is the bass.

effects.txt has a line for each effect: its name, then sounds "instrument:note@second*loudness"; second and loudness may
be left out. "loop" after the name gives the length of a sound that the game repeats.
"""

import math
import random
import re
from functools import lru_cache
from pathlib import Path

from maker.rules import names

RATE = 22050
TUNES = Path(__file__).parents[1] / "tunes"
STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
CHORDS = {"": (0, 4, 7), "m": (0, 3, 7), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "maj7": (0, 4, 7, 11), "6": (0, 4, 7, 9), "sus": (0, 5, 7), "add9": (0, 4, 7, 14)}


def pitch(note):
    """Half tones above the lowest C, of a name such as F#4."""
    letter, sharp, octave = re.fullmatch(r"([A-G])([#b]?)(\d)", note).groups()
    return STEPS[letter] + {"#": 1, "b": -1, "": 0}[sharp] + 12 * int(octave)


def frequency(half_tones):
    return 440.0 * 2 ** ((half_tones - 57) / 12)


# Instruments: (frequency, seconds) -> samples, about 1 at their loudest.

def struck(partials):
    """Something that is hit and rings: partials (multiple, loudness, seconds until it has faded to a third)."""
    def play(base, seconds):
        count = int(RATE * min(max(seconds, 0.25) + 0.9, 3.0))
        samples = [0.0] * count
        for multiple, loudness, fall in partials:
            if base * multiple > RATE * 0.45:
                continue
            # A ringing filter: each sample follows from the two before it.
            shrink = math.exp(-1 / (fall * RATE))
            turn = math.tau * base * multiple / RATE
            first, second = 2 * shrink * math.cos(turn), -shrink * shrink
            before, now = 0.0, math.sin(turn) * loudness
            for i in range(count):
                samples[i] += now
                before, now = now, first * now + second * before
        for i in range(600):
            samples[-1 - i] *= i / 600
        for i in range(40):
            samples[i] *= i / 40
        return samples
    return play


def blown(overtones, rise, shake):
    """Something that sounds as long as one blows or bows."""
    def play(base, seconds):
        count = int(RATE * (seconds + 0.12))
        attack, release = int(RATE * rise), int(RATE * 0.14)
        samples, phase = [], 0.0
        for i in range(count):
            time = i / RATE
            phase += math.tau * base * (1 + shake * min(1, time * 3) * math.sin(33 * time)) / RATE
            loud = min(1.0, i / attack, (count - i) / release)
            samples.append(loud * loud * (3 - 2 * loud) * sum(a * math.sin(phase * n) for n, a in overtones))
        return samples
    return play


def noise(fall, tone):
    """A hiss; tone 0 is dark and 1 bright."""
    def play(base, seconds):
        source = random.Random(int(base * 10))
        samples, smooth = [], 0.0
        for i in range(int(RATE * min(1.2, fall * 6))):
            fresh = source.uniform(-1, 1)
            smooth += (fresh - smooth) * 0.25
            samples.append((fresh * tone + smooth * (1 - tone) * 2) * math.exp(-i / (fall * RATE)) * min(1, i / 40))
        return samples
    return play


def slide(start, end, length, rough=0.0):
    """A tone that runs from start to end times its pitch, with some breath in it."""
    def play(base, seconds):
        source, samples, phase, count = random.Random(7), [], 0.0, int(RATE * length)
        for i in range(count):
            share = i / count
            phase += math.tau * base * (start + (end - start) * share) / RATE
            samples.append((math.sin(phase) * (1 - rough) + source.uniform(-1, 1) * rough) * math.sin(math.pi * min(1, share * 1.02)) ** 1.2)
        return samples
    return play


def sweep(rising):
    """Cloth that swishes by."""
    def play(base, seconds):
        source, samples, count, low, high = random.Random(3), [], int(RATE * 0.36), 0.0, 0.0
        for i in range(count):
            share = i / count
            width = 0.06 + 0.32 * (share if rising else 1 - share)
            low += (source.uniform(-1, 1) - low) * width
            high += (low - high) * width * 0.5
            samples.append((low - high) * 2.2 * math.sin(math.pi * share) ** 2)
        return samples
    return play


INSTRUMENTS = {
    "box": struck(((1, 0.62, 0.55), (2, 0.13, 0.35), (3.01, 0.16, 0.16), (5.2, 0.05, 0.05))),
    "marimba": struck(((1, 0.8, 0.2), (3.93, 0.2, 0.05), (9.2, 0.05, 0.015))),
    "pluck": struck(((1, 0.55, 0.45), (2, 0.26, 0.28), (3, 0.14, 0.17), (4, 0.07, 0.1), (5, 0.04, 0.06))),
    "piano": struck(((1, 0.6, 0.7), (2, 0.22, 0.45), (3, 0.1, 0.3), (4.01, 0.06, 0.18), (6.02, 0.03, 0.08))),
    "bass": struck(((1, 0.85, 0.4), (2, 0.22, 0.2), (3, 0.06, 0.08))),
    "flute": blown(((1, 0.72), (2, 0.16), (3, 0.06)), 0.06, 0.004),
    "strings": blown(((1, 0.5), (2, 0.2), (3, 0.12), (4, 0.05)), 0.22, 0.003),
    "shaker": noise(0.022, 0.9), "brush": noise(0.07, 0.5), "clap": noise(0.045, 0.35), "thud": struck(((1, 1.0, 0.07), (1.5, 0.3, 0.03))),
    "wood": struck(((1, 0.7, 0.03), (2.7, 0.3, 0.012))), "pop": slide(0.7, 1.7, 0.07), "drop": slide(1.6, 0.8, 0.16), "rise": slide(0.8, 1.9, 0.3), "fall": slide(1.3, 0.6, 0.4),
    "swish": sweep(True), "swosh": sweep(False),
}


@lru_cache(None)
def tone(instrument, half_tones, seconds):
    return INSTRUMENTS[instrument](frequency(half_tones), seconds)


def mix(events, length, room=0.16):
    """Adds up (second, instrument, half tones, seconds, loudness); what rings on after the end sounds at the beginning."""
    total = int(length * RATE)
    samples = [0.0] * total
    for at, instrument, half_tones, seconds, loudness in events:
        place = int(at * RATE) % total
        for value in tone(instrument, half_tones, seconds):
            samples[place] += value * loudness
            place += 1
            if place == total:
                place = 0
    if room:    # a few early echoes, as in a small room
        dry = samples
        samples = list(dry)
        for delay, share in ((0.061, 1.0), (0.113, 0.75), (0.179, 0.5), (0.257, 0.3)):
            shift = int(delay * RATE)
            late = dry[-shift:] + dry[:-shift]
            samples = [a + b * room * share for a, b in zip(samples, late)]
    return samples


LOUDEST = 0.16    # on average: long even tones seem louder than short ones of the same height


def loud(samples, peak):
    highest = max(max(samples), -min(samples), 0.01)
    average = max(math.sqrt(sum(s * s for s in samples) / len(samples)), 0.001)
    factor = min(peak / highest, LOUDEST / average)
    return [s * factor for s in samples]


def chord_tones(name):
    root, kind, bass = re.fullmatch(r"([A-G][#b]?)(m7|maj7|add9|sus|m|7|6|)(?:/([A-G][#b]?))?", name).groups()
    low = pitch(root + "3")
    tones = [low + step + octave for octave in (0, 12, 24) for step in CHORDS[kind]]
    return [pitch((bass or root) + "2"), *sorted(tones)]


def tune(text):
    """Samples of a tune file."""
    tempo, beats, chords, events, length = 120, 4, [], [], 0
    for line in text.splitlines():
        word, _, rest = line.partition(" ")
        if not word or word == "#":
            continue
        if word == "tempo":
            tempo = float(rest)
        elif word == "beats":
            beats = int(rest)
        elif word == "chords":
            chords = [chord_tones(name) for name in rest.replace("|", " ").split()]
            length = len(chords) * beats * 60 / tempo
        else:
            loudness, _, notes = rest.strip().partition(" ")
            bars = [bar.split() for bar in notes.split("|")]
            pattern = all(re.fullmatch(r"[\d+.-]+", token) for bar in bars for token in bar)
            if pattern:
                bars = [bars[i % len(bars)] for i in range(len(chords))]
            if len(bars) != len(chords):
                raise ValueError(f"{word}: {len(bars)} bars of notes, {len(chords)} chords")
            events += voice(word, float(loudness), bars, chords if pattern else None, beats * 60 / tempo)
    return loud(mix(events, length), 0.5)


def voice(instrument, loudness, bars, chords, bar_length):
    events = []
    for number, bar in enumerate(bars):
        step = bar_length / len(bar)
        for i, token in enumerate(bar):
            if token in ".-":
                continue
            held = 1
            while i + held < len(bar) and bar[i + held] == "-":
                held += 1
            for note in token.split("+"):
                half_tones = chords[number][int(note)] if chords else pitch(note)
                strength = loudness * (1.0 if i == 0 else 0.86 if i * 2 == len(bar) else 0.74)
                events.append((number * bar_length + i * step, instrument, half_tones, round(step * held, 4), strength))
    return events


def effect(text):
    """Samples of a line of effects.txt, without the name."""
    loop = re.match(r"loop ([\d.]+) ", text)
    events = []
    for sound in text[loop.end() if loop else 0:].split():
        instrument, note, at, loudness = re.fullmatch(r"(\w+):([A-G][#b]?\d)(?:@([\d.]+))?(?:\*([\d.]+))?", sound).groups()
        events.append((float(at or 0), instrument, pitch(note), 0.2, float(loudness or 1)))
    if loop:
        return loud(mix(events, float(loop[1]), 0), 0.45)
    end = max(at + len(tone(instrument, half_tones, seconds)) / RATE for at, instrument, half_tones, seconds, _ in events)
    samples = mix(events, end + 0.3)
    quiet = max(i for i, sample in enumerate(samples) if abs(sample) > 0.004)
    samples = loud(samples[:quiet + 1], 0.62)
    for i in range(min(200, len(samples))):
        samples[-1 - i] *= i / 200
    return samples


def build(package):
    for name in sorted(set(names.MUSIC.values())):
        package.sound(f"sound/android/{name}.ogg", tune, (TUNES / f"{name.removeprefix('tune_')}.txt").read_text())
    effects = dict(line.split(None, 1) for line in (TUNES / "effects.txt").read_text().splitlines() if line and line[0] != "#")
    for name in sorted(set(names.EFFECTS.values()) - {"null"}):
        package.sound(f"sound/android/{name}.ogg", effect, effects[name])
