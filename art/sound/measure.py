"""Loudness and spectrograms, for the renderers and check.py."""
import subprocess

import numpy as np
from PIL import Image
from scipy.signal import lfilter, stft

from synth import RATE


def weighted(samples):
    """What the ear hears of it: the K-weighting of ITU-R BS.1770 for 44.1 kHz."""
    shelf = lfilter([1.5308412300503478, -2.650979995154729, 1.1690790799215869],
                    [1, -1.6636551132560204, .7125954280732254], samples)
    return lfilter([1, -2, 1], [1, -1.989169673629796, .9891990357870394], shelf)


def block_loudness(samples, window=.4, hop=.1):
    """Loudness of overlapping blocks in LUFS; samples is (2, n)."""
    energy = np.concatenate([[0], np.cumsum(np.sum(weighted(samples) ** 2, axis=0))])
    size = int(window * RATE)
    if len(energy) <= size:
        return np.array([-.691 + 10 * np.log10(energy[-1] / len(energy) + 1e-12)])
    start = np.arange(0, len(energy) - size, int(hop * RATE))
    return -.691 + 10 * np.log10((energy[start + size] - energy[start]) / size + 1e-12)


def mean_loudness(blocks):
    return float(10 * np.log10(np.mean(10 ** (np.asarray(blocks) / 10))))


def loudness(samples):
    """Loudness of a whole piece in LUFS, its quiet moments left out as BS.1770 asks."""
    blocks = block_loudness(samples)
    blocks = blocks[blocks > -70]
    if not len(blocks):
        return -70.0
    return mean_loudness(blocks[blocks > mean_loudness(blocks) - 10])


def loudness_while_playing(samples):
    """Loudness of a part in the moments in which it plays."""
    blocks = block_loudness(samples)
    return mean_loudness(blocks[blocks > np.percentile(blocks, 95) - 12])


def decode(path, channels):
    raw = subprocess.run(['oggdec', '-Q', '-R', '-o', '-', path], capture_output=True, check=True).stdout
    return np.frombuffer(raw, '<i2').reshape(-1, channels).T / 32768


def spectrogram(samples, width, height, low=40, high=16000, depth=85):
    """Time to the right, pitch upwards, depth dB from black to bright."""
    mono = samples.mean(0)
    size = 4096 if len(mono) > 8 * RATE else 1024
    frequency, _, bins = stft(np.pad(mono, (0, max(0, size - len(mono)))), RATE, nperseg=size, noverlap=size * 3 // 4)
    level = 20 * np.log10(np.abs(bins) + 1e-9) + 3 * np.log2(np.maximum(frequency, 40) / 1000)[:, None]
    rows = np.searchsorted(frequency, low * (high / low) ** (np.arange(height)[::-1] / height)).clip(0, len(frequency) - 1)
    columns = (np.arange(width) / width * level.shape[1]).astype(int)
    v = np.clip((level[rows][:, columns] - level.max()) / depth * 1.15 + 1, 0, 1)
    colours = [np.clip(v * 2 - .6, 0, 1), np.clip(v * 1.7 - .75, 0, 1) ** 1.2, np.clip(np.sin(v * 3) * .75, 0, 1)]
    return Image.fromarray((np.dstack(colours) * 255).astype('uint8'))
