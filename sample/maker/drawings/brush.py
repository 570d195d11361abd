"""Small helpers for drawings: colours and the shapes that many pictures share. SVG, y grows downwards."""

import math

ROSE, PINK, CREAM, TEAL, GREY = "#DE7D91", "#FF52C0", "#FFF6E9", "#57C4C0", "#787878"
GOLD, SKY, LEAF, WOOD, NIGHT = "#FFD166", "#BFE8F7", "#8CCB7E", "#C99A6B", "#6B5B8C"


def mix(a, b, share):
    first, second = (tuple(int(c[i:i + 2], 16) for i in (1, 3, 5)) for c in (a, b))
    return "#" + "".join(f"{round(x + (y - x) * share):02X}" for x, y in zip(first, second))


def dark(color, share=0.25):
    return mix(color, "#5A2F4F", share)


def light(color, share=0.4):
    return mix(color, "#FFFFFF", share)


def svg(width, height, *parts, box=None):
    box = box or (0, 0, width, height)
    return ('<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
            f'viewBox="{" ".join(str(n) for n in box)}" preserveAspectRatio="none">' + "".join(parts) + "</svg>")


def group(*parts, x=0, y=0, scale=1, turn=0, more=""):
    """Moved to x, y, then turned (degrees, clockwise), then scaled (a number, or a pair)."""
    across, down = scale if isinstance(scale, tuple) else (scale, scale)
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({across} {down})" {more}>' + "".join(parts) + "</g>"


def path(d, fill="none", line=None, width=0, more=""):
    stroke = f'stroke="{line}" stroke-width="{width}" stroke-linejoin="round" stroke-linecap="round"' if line else ""
    return f'<path d="{d}" fill="{fill}" {stroke} {more}/>'


def shape(d, fill, width=3, more=""):
    """A filled shape with a soft outline in a darker tone of its own."""
    return path(d, fill, dark(fill), width, more)


def oval(x, y, rx, ry=None, fill="#FFFFFF", line=None, width=0, more=""):
    stroke = f'stroke="{line}" stroke-width="{width}"' if line else ""
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry or rx}" fill="{fill}" {stroke} {more}/>'


def box(x, y, w, h, r=0, fill="#FFFFFF", line=None, width=0, more=""):
    stroke = f'stroke="{line}" stroke-width="{width}"' if line else ""
    return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="{fill}" {stroke} {more}/>'


def fade(name, top, bottom, more='x1="0" y1="0" x2="0" y2="1"'):
    """A colour run, from top to bottom unless more says otherwise; use as url(#name)."""
    return (f'<linearGradient id="{name}" {more}><stop offset="0" stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{bottom}"/></linearGradient>')


def glow(name, color, middle=1.0, edge=0.0):
    return (f'<radialGradient id="{name}"><stop offset="0" stop-color="{color}" stop-opacity="{middle}"/>'
            f'<stop offset="1" stop-color="{color}" stop-opacity="{edge}"/></radialGradient>')


def star_path(x, y, outer, inner=0.52, points=5, turn=0):
    corners = []
    for i in range(points * 2):
        radius = outer if i % 2 == 0 else outer * inner
        angle = math.radians(turn - 90 + 180 * i / points)
        corners.append(f"{x + radius * math.cos(angle):.1f} {y + radius * math.sin(angle):.1f}")
    return "M" + "L".join(corners) + "Z"


def star(x, y, size, fill=GOLD, width=4):
    """A plump star with a light upper half."""
    return (path(star_path(x, y, size), fill, dark(fill, 0.3), width * 2.2)
            + path(star_path(x, y, size), fill, fill, width)
            + path(star_path(x - size * 0.08, y - size * 0.1, size * 0.62), light(fill, 0.55), light(fill, 0.55), width))


def heart_path(x, y, size):
    s = size
    return (f"M{x} {y + s * 0.9}C{x - s * 1.5} {y - s * 0.1} {x - s * 0.9} {y - s * 1.1} {x} {y - s * 0.35}"
            f"C{x + s * 0.9} {y - s * 1.1} {x + s * 1.5} {y - s * 0.1} {x} {y + s * 0.9}Z")


def heart(x, y, size, fill="#FF8FB1", width=3):
    return (shape(heart_path(x, y, size), fill, width)
            + oval(x - size * 0.42, y - size * 0.3, size * 0.2, size * 0.14, light(fill, 0.7),
                   more=f'transform="rotate(-35 {x - size * 0.42} {y - size * 0.3})"'))


def cloud(x, y, size, fill="#FFFFFF", opacity=1.0):
    s = size
    return group(
        path(f"M{-s} 0C{-s * 1.35} 0 {-s * 1.35} {-s * 0.5} {-s * 0.92} {-s * 0.5}C{-s * 0.9} {-s * 0.95} {-s * 0.25} {-s * 1.05} "
             f"{-s * 0.12} {-s * 0.66}C{s * 0.1} {-s * 1.0} {s * 0.72} {-s * 0.85} {s * 0.7} {-s * 0.45}C{s * 1.25} {-s * 0.5} {s * 1.25} 0 {s * 0.9} 0Z",
             fill), x=x, y=y, more=f'opacity="{opacity}"')


def sparkle(x, y, size, fill="#FFFFFF", opacity=1.0):
    s, t = size, size * 0.16
    return path(f"M{x} {y - s}Q{x + t} {y - t} {x + s} {y}Q{x + t} {y + t} {x} {y + s}Q{x - t} {y + t} {x - s} {y}Q{x - t} {y - t} {x} {y - s}Z",
                fill, more=f'opacity="{opacity}"')


def bow(x, y, size, fill="#FF8FB1", width=3):
    s = size
    left = f"M0 0C{-s * 0.5} {-s * 0.75} {-s * 1.25} {-s * 0.7} {-s * 1.15} 0C{-s * 1.25} {s * 0.7} {-s * 0.5} {s * 0.7} 0 0Z"
    right = f"M0 0C{s * 0.5} {-s * 0.75} {s * 1.25} {-s * 0.7} {s * 1.15} 0C{s * 1.25} {s * 0.7} {s * 0.5} {s * 0.7} 0 0Z"
    return group(shape(left, fill, width), shape(right, fill, width),
                 path(f"M{-s * 0.35} {-s * 0.1}Q{-s * 0.6} {-s * 0.3} {-s * 0.85} {-s * 0.25}M{s * 0.35} {-s * 0.1}Q{s * 0.6} {-s * 0.3} {s * 0.85} {-s * 0.25}",
                      "none", light(fill, 0.5), width),
                 oval(0, 0, s * 0.26, s * 0.3, light(fill, 0.15), dark(fill), width), x=x, y=y)


def flower(x, y, size, fill="#FF9EB5", middle=GOLD, petals=5):
    parts = [oval(x + size * 0.62 * math.cos(math.tau * i / petals - 1.57), y + size * 0.62 * math.sin(math.tau * i / petals - 1.57),
                  size * 0.46, fill=fill) for i in range(petals)]
    return "".join(parts) + oval(x, y, size * 0.34, fill=middle)


def bunting(x1, y1, x2, y2, sag, flags, colors):
    """A string of little flags hanging between two points."""
    def at(t):
        return x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + 4 * sag * t * (1 - t)

    middle = ((x1 + x2) / 2, (y1 + y2) / 2 + 2 * sag)
    parts = [path(f"M{x1} {y1}Q{middle[0]} {middle[1]} {x2} {y2}", "none", "#FFFFFF", 4)]
    for i in range(flags):
        (ax, ay), (bx, by) = at((i + 0.15) / flags), at((i + 0.85) / flags)
        tip = ((ax + bx) / 2, (ay + by) / 2 + abs(bx - ax) * 1.05)
        color = colors[i % len(colors)]
        parts.append(path(f"M{ax:.1f} {ay:.1f}L{bx:.1f} {by:.1f}L{tip[0]:.1f} {tip[1]:.1f}Z", color, color, 4))
    return "".join(parts)
