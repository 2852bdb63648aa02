"""A picture map: land seen from high up and from the front, with a road on it and things beside it.

Sizes are in pixels of the usual screen, on which the game shows the map enlarged. Places are written
'x,y x,y ...'. The ground is painted flat, in order; whatever stands on it is lit like a figure, and sorted by its foot.
"""
import glob
import os
import random

from PIL import Image, ImageOps

import strip
from art import RAMP, draw, rasterise
from kit import Kit

TONES = {'_dd': 0, '_d': 1, '': 2, '_l': 3, '_ll': 4}
COLOURS = {ramp + suffix: '#' + bytes(tones[k]).hex() for ramp, tones in RAMP.items() for suffix, k in TONES.items()}


def places(text):
    return [tuple(map(float, place.split(','))) for place in text.split()]


def smooth_path(text, closed=False, round=1):
    """Path through all places; with round=0 its sides are straight."""
    points = places(text)
    count = len(points)
    near = lambda k: points[k % count] if closed else points[min(max(k, 0), count - 1)]
    path = 'M{},{}'.format(*points[0])
    for k in range(count if closed else count - 1):
        (ax, ay), (bx, by), (cx, cy), (dx, dy) = (near(k + step) for step in (-1, 0, 1, 2))
        pull = round / 5.2
        path += f' C{bx + (cx - ax) * pull:.1f},{by + (cy - ay) * pull:.1f} {cx - (dx - bx) * pull:.1f},{cy - (dy - by) * pull:.1f} {cx},{cy}'
    return path + 'Z' * closed


def fill(colour, path, more=''):
    return f'<path fill="{COLOURS[colour]}" d="{path}" {more}/>'


def line(colour, width, path, more='stroke-linecap="round"'):
    return f'<path fill="none" stroke="{COLOURS[colour]}" stroke-width="{width}" stroke-linejoin="round" d="{path}" {more}/>'


def finished(name):
    """The first picture of one of the game's sprites, and its size."""
    (path,) = glob.glob(os.path.join(strip.ASSETS, '*', name + '.png'))
    with open(os.path.join(os.path.dirname(path), 'sprites.txt'), encoding='utf-8') as file:
        _, frames, size, *_ = next(row.split() for row in file if row.startswith(name + ' '))
    picture = Image.open(path).convert('RGBA')
    return picture.crop((0, 0, picture.width // int(frames), picture.height)), places(size)[0]


class Map:
    """origin, zoom: where and how large the usual screen shows the sprite. area: left, top, right, bottom of
    everything that any screen shows of it."""

    def __init__(self, origin, zoom, area):
        self.zoom, self.density = zoom, round(2.9 * zoom)
        self.fine = self.density / zoom             # texture pixels per screen pixel
        left, top, right, bottom = (round((side - origin[k % 2]) / zoom) + (1 if k > 1 else -1) for k, side in enumerate(area))
        self.origin = (-left, -top)
        self.box = (origin[0] + left * zoom, origin[1] + top * zoom, (right - left) * zoom, (bottom - top) * zoom)
        self.picture = Image.new('RGBA', ((right - left) * self.density, (bottom - top) * self.density))
        self.ground, self.lights, self.standing, self.drawn = '', '', [], {}
        self.dice = random.Random(1)

    # ---- the ground

    def horizon(self, backdrop, row, y):
        """One of the zone's backdrops, with the given row of it at y."""
        picture, (wide, high) = finished(f'spr_bg{backdrop}')
        size = self.box[2] / wide
        self.paste(picture.resize((self.picture.width, round(high * size * self.fine)), Image.LANCZOS), self.box[0], y - row * size)

    def paint(self, *svg):
        self.ground += ''.join(svg)

    def within(self, path, svg):
        name = f'clip{len(self.ground)}'
        self.paint(f'<clipPath id="{name}"><path d="{path}"/></clipPath><g clip-path="url(#{name})">{svg}</g>')

    def strewn(self, mark, count):
        left, top, wide, high = self.box
        return ' '.join(f'M{left + self.dice.random() * wide:.1f},{top + self.dice.random() * high:.1f} {mark}' for _ in range(count))

    def land(self, outline, top, cliff=None, high=0, rim=None, tufts=None, joints=None, round=1):
        """A field, or a terrace on a cliff. Tufts grow on wild ground, joints run through built ground."""
        path = smooth_path(outline, True, round)
        down = lambda y: f'transform="translate(0,{y})"'
        if cliff:
            self.paint(fill('ink', path, f'opacity=".22" transform="translate(3,{high + 4})"'), line(cliff + '_dd', 1.6, path, down(high)))
            for y in range(high, 0, -1):
                self.paint(fill(cliff + ('_d' if y > high * .62 or y < 3 else ''), path, down(y)))
                if y % 6 == 0:
                    self.paint(line(cliff + '_dd', .7, path, f'opacity=".55" stroke-dasharray="{9 + y},7,4,9" {down(y)}'))
            self.paint(line(cliff + '_dd', 1.6, path))
        self.paint(fill(top, path))
        marks = line(rim, 4, path) if rim else ''
        if tufts:
            marks += line(tufts, .9, self.strewn('l-1.6,-2.6 m3.4,2.6 l0,-3.6 m1.8,3.6 l1.6,-2.6', 190))
        if joints:
            marks += line(joints, .7, ' '.join(f'M-60,{y} h600 ' + ' '.join(f'M{x},{y} v10' for x in range(-60 + y % 20, 540, 20))
                                               for y in range(-50, 360, 10)), 'opacity=".6"')
        self.within(path, marks)

    def liquid(self, outline, ramp, bank=None):
        path = smooth_path(outline, True)
        if bank:
            self.paint(line(bank + '_dd', 1.6, path), fill(bank + '_d', path))
        sunk = f'transform="translate(0,{4 if bank else 0})"'
        self.within(path, fill(ramp, path, sunk) + line(ramp + '_l', 1.6, path, sunk)
                    + line(ramp + '_d', 2.2, self.strewn('h15', 130), 'opacity=".4" stroke-linecap="round"')
                    + line(ramp + '_l', 1, self.strewn('q2.5,-2 5,0 q2.5,2 5,0', 170)))

    def furrows(self, outline, ramp, slant):
        path = smooth_path(outline, True, .35)
        self.paint(line(ramp + '_d', 2.4, path), fill(ramp + '_l', path))
        self.within(path, line(ramp, 2.6, ' '.join(f'M{x},-50 l{slant * 400},400' for x in range(-500, 900, 8))))

    def peak(self, x, y, left, right, foot, snow):
        """A mountain with its summit at x, y: a lit face, a shaded one, and snow this far down."""
        high = foot - y
        ragged = lambda to: ' '.join(f'{x + (to - x) * part + self.dice.uniform(-1, 1) * high * .04:.1f},{y + high * part ** 1.25:.1f}'
                                     for part in (.15, .3, .45, .6, .8))
        west, ridge, east = ragged(left), ragged(x + high * .12), ragged(right)
        back = ' '.join(reversed(east.split()))
        whole = f'M{x},{y} {west} {left},{foot} Q{x},{foot + high * .16} {right},{foot} L{back}Z'
        shade = f'M{x},{y} {ridge} {x},{foot + 40} {right + 40},{foot + 40} {right + 40},{y}Z'
        edge = ' '.join(f'{at},{y + snow * self.dice.uniform(.95, 1.25) if k % 2 else y + snow * self.dice.uniform(.7, .85):.1f}'
                        for k, at in enumerate(range(left, right + 12, 11)))
        self.paint(line('mrock_dd', 1.8, whole), fill('mrock_l', whole))
        self.within(whole, line('mrock', 1.1, self.strewn('l-4,6 l1,4', 420)) + fill('snow_l', f'M{left},{y} {edge} {right + 12},{y}Z')
                    + fill('snow_dd', shade, 'opacity=".4"'))

    def road(self, way, top='cream', edge='leather', marks='leather_l', width=10):
        path = smooth_path(way)
        self.paint(line('ink', width + 3, path, 'opacity=".2" transform="translate(0,2)"'), line(edge, width + 2.6, path),
                   line(top, width, path), line(marks, width * .22, path, f'stroke-linecap="round" stroke-dasharray=".1,{width * .6}"'))

    def bridge(self, way, ramp='leather', width=15):
        path = smooth_path(way)
        self.paint(line('ink', width, path, 'opacity=".3" transform="translate(1,5)"'), line(ramp + '_dd', width + 2, path, ''),
                   line(ramp, width, path, ''), line(ramp + '_l', width - 3, path, 'stroke-dasharray="3.2,1"'))

    def pipe(self, way, ramp, width=8):
        path = smooth_path(way, round=.12)
        self.paint(line(ramp + '_dd', width + 1.6, path), line(ramp, width, path),
                   line(ramp + '_l', width * .3, path, f'transform="translate({-width * .18},{-width * .18})"'),
                   line(ramp + '_dd', width + 4, path, 'stroke-dasharray="4.4,32"'), line('brass', width + 2.6, path, 'stroke-dasharray="3,33.4" stroke-dashoffset="-.7"'))

    def glow(self, where, radius, colour, strength=.5):
        """Lies over everything."""
        name = f'glow{len(self.lights)}'
        self.lights += (f'<radialGradient id="{name}"><stop stop-color="{COLOURS[colour]}" stop-opacity="{strength}"/>'
                        f'<stop offset="1" stop-color="{COLOURS[colour]}" stop-opacity="0"/></radialGradient>')
        self.lights += ''.join(f'<circle fill="url(#{name})" cx="{x}" cy="{y}" r="{radius}"/>' for x, y in places(where))

    # ---- what stands on it

    def lit(self, kit, frame):
        """-> picture, and its top left corner from the drawing's 0,0."""
        (picture,), (left, top) = draw(kit.defs, [frame], scale=1 / self.zoom, density=self.density, lines=1 / self.zoom)
        return picture, left * self.zoom, top * self.zoom

    def put(self, layers, where, size=1, shadow=True):
        """layers: drawings that stand on 0,0, back to front, each with its bevel; 0 for painted marks."""
        key = (tuple(layers), size)
        if key not in self.drawn:
            kit = Kit()
            larger = lambda drawing: f'<g transform="scale({size})">{drawing}</g>'
            self.drawn[key] = self.lit(kit, [kit.solid(larger(drawing), bevel=bevel * size) if bevel else kit.mark(larger(drawing))
                                             for drawing, bevel in layers])
        self.stand(*self.drawn[key], where, shadow)

    def prop(self, name, where, size=.55, mirrored=False, shadow=True):
        """Something from the zone's rooms."""
        picture, (wide, high) = finished('spr_' + name)
        picture = picture.resize((round(wide * size * self.fine), round(high * size * self.fine)), Image.LANCZOS)
        self.stand(ImageOps.mirror(picture) if mirrored else picture, -wide * size / 2, 1 - high * size, where, shadow)

    def stand(self, picture, left, top, where, shadow):
        half = picture.width / self.fine * .42
        for x, y in places(where):
            self.standing.append((y, picture, x + left, y + top))
            if shadow:
                self.paint(f'<ellipse fill="{COLOURS["ink"]}" opacity=".24" cx="{x + half * .15}" cy="{y + .6}" rx="{half}" ry="{min(6, half * .3)}"/>')

    # ---- the finished picture

    def paste(self, thing, x, y):
        """Also things that stick out of the picture."""
        x, y = round((x - self.box[0]) * self.fine), round((y - self.box[1]) * self.fine)
        if x > -thing.width and y > -thing.height:
            self.picture.alpha_composite(thing.crop((max(0, -x), max(0, -y), thing.width, thing.height)), (max(0, x), max(0, y)))

    def overlay(self, svg):
        self.picture.alpha_composite(Image.fromarray(rasterise(
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.picture.width}" height="{self.picture.height}" '
            f'viewBox="{" ".join(map(str, self.box))}">{svg}</svg>')))

    def finish(self):
        self.overlay(self.ground)
        for _, picture, x, y in sorted(self.standing, key=lambda thing: thing[0]):
            self.paste(picture, x, y)
        self.overlay(self.lights)
