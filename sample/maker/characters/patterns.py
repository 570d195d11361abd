"""The ten printed patterns of the clothes, as SVG patterns whose marks stand out from the ground."""

import math

from maker.rules.clothes import CHECKED, DOTTED, FLOWERY, HEARTS, LEAFY, PLAIN, SHINY, STARRY, STRIPED, ZIGZAG

TILE = 56      # figure units between two marks on a dress


def _round(points, closed=True):
    return "M" + "L".join(f"{x:.1f} {y:.1f}" for x, y in points) + ("Z" if closed else "")


def _spikes(x, y, radius, inner, count):
    return _round([(x + math.sin(i * math.pi / count) * (radius if i % 2 == 0 else inner),
                    y - math.cos(i * math.pi / count) * (radius if i % 2 == 0 else inner)) for i in range(2 * count)])


def _star(x, y, mark, accent):
    return f'<path d="{_spikes(x, y, 13, 6.2, 5)}" fill="{mark}" stroke="{mark}" stroke-width="3" stroke-linejoin="round"/>'


def _flower(x, y, mark, accent):
    petals = "".join(f'<circle cx="{x + 7.5 * math.sin(i * 2 * math.pi / 5):.1f}" cy="{y - 7.5 * math.cos(i * 2 * math.pi / 5):.1f}" r="6.2"/>'
                     for i in range(5))
    return f'<g fill="{mark}">{petals}</g><circle cx="{x}" cy="{y}" r="4.5" fill="{accent}"/>'


def _heart(x, y, mark, accent):
    return (f'<path transform="translate({x} {y})" fill="{mark}" '
            'd="M0 13C-20 -2 -13 -14 -5 -11C-2 -10 0 -7 0 -5C0 -7 2 -10 5 -11C13 -14 20 -2 0 13Z"/>')


def _leaf(x, y, mark, accent):
    leaf = 'd="M0 14C-12 6 -12 -4 0 -15C12 -4 12 6 0 14Z"'
    turn = 35 if x < TILE / 2 else -35
    return (f'<g transform="translate({x} {y}) rotate({turn})"><path {leaf} fill="{mark}"/>'
            f'<path d="M0 -8V18" stroke="{accent}" stroke-width="2.5" fill="none"/></g>')


def _dot(x, y, mark, accent):
    return f'<circle cx="{x}" cy="{y}" r="8.5" fill="{mark}"/>'


def _glint(x, y, mark, accent):
    size = 15 if x < TILE / 2 else 9
    return f'<path d="{_spikes(x, y, size, size * 0.26, 4)}" fill="{mark}"/><circle cx="{x + 17}" cy="{y - 8}" r="2.6" fill="{accent}"/>'


MARKS = {DOTTED: _dot, STARRY: _star, FLOWERY: _flower, HEARTS: _heart, LEAFY: _leaf, SHINY: _glint}


def _tile(pattern, mark, accent):
    half = TILE / 2
    if pattern == STRIPED:
        return f'<path d="M0 10H{TILE}M0 {half + 10}H{TILE}" stroke="{mark}" stroke-width="11"/>'
    if pattern == CHECKED:
        return (f'<g stroke="{mark}" stroke-width="14"><path opacity="0.5" d="M0 14H{TILE}M0 {half + 14}H{TILE}"/>'
                f'<path opacity="0.5" d="M14 0V{TILE}M{half + 14} 0V{TILE}"/></g>')
    if pattern == ZIGZAG:
        lines = "".join(f"M-14 {y}L0 {y + 14}L14 {y}L28 {y + 14}L42 {y}L56 {y + 14}L70 {y}" for y in (5, 33))
        return f'<path d="{lines}" stroke="{mark}" stroke-width="7.5" fill="none"/>'
    # Two marks a tile, one row set off against the next.
    return "".join(MARKS[pattern](TILE * x, TILE * y, mark, accent) for x, y in ((0.27, 0.27), (0.77, 0.77)))


def define(name, pattern, mark, accent, scale=1.0):
    """The definition of the pattern under a name, nothing for a plain garment."""
    if pattern == PLAIN:
        return ""
    return (f'<pattern id="{name}" width="{TILE}" height="{TILE}" patternUnits="userSpaceOnUse" '
            f'patternTransform="scale({scale:.3f})">{_tile(pattern, mark, accent)}</pattern>')
