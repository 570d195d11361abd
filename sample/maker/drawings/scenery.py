"""Things that stand about in the game's streets and rooms: houses' parts, trees, lamps, furniture. SVG, y grows downwards."""

from maker.drawings.brush import (CREAM, GOLD, LEAF, WOOD, box, cloud, dark, flower, group, heart, light, mix, oval, path, shape, star)


def awning(x, y, width, height, color, stripes=9, second="#FFFFFF"):
    """Striped cloth roof over a shop window, a little wider below."""
    parts, flare, step = [], height * 0.22, width / stripes
    low = (width + 2 * flare) / stripes
    for i in range(stripes):
        tone = color if i % 2 == 0 else second
        a, b = x + i * step, x + (i + 1) * step
        c, d = x - flare + i * low, x - flare + (i + 1) * low
        end = y + height * 0.72
        parts.append(path(f"M{a:.1f} {y}H{b:.1f}L{d:.1f} {end:.1f}V{end + height * 0.1:.1f}A{low / 2:.1f} {height * 0.2:.1f} 0 0 1 {c:.1f} {end + height * 0.1:.1f}V{end:.1f}Z",
                          tone, dark(tone, 0.14), 2))
    parts.append(path(f"M{x - flare:.1f} {y + height * 0.72:.1f}H{x + width + flare:.1f}", "none", dark(color, 0.22), 2, 'opacity="0.5"'))
    parts.append(box(x - 5, y - 7, width + 10, 11, 5, light(color, 0.15), dark(color, 0.2), 2))
    return "".join(parts)


def window(x, y, width, height, frame="#FFFFFF", glass="#BDE7F5", cross=True, radius=8, *inside):
    """Inside is drawn on the glass, below its light; its (0, 0) is the middle of the window's lower edge."""
    gap = max(5, width * 0.06)
    parts = [box(x, y, width, height, radius, frame, dark(frame, 0.2), 3), box(x + gap, y + gap, width - 2 * gap, height - 2 * gap, radius * 0.6, glass),
             group(*inside, x=x + width / 2, y=y + height - gap),
             path(f"M{x + width * 0.2} {y + height - gap * 1.2}L{x + width * 0.55} {y + gap * 1.2}H{x + width * 0.74}L{x + width * 0.39} {y + height - gap * 1.2}Z", "#FFFFFF", more='opacity="0.28"')]
    if cross:
        parts.append(path(f"M{x + width / 2} {y + gap}V{y + height - gap}M{x + gap} {y + height * 0.45}H{x + width - gap}", "none", frame, gap * 0.7))
    return "".join(parts)


def flower_box(x, y, width, colors=("#FF8CB8", "#FFD166", "#FFFFFF")):
    count = max(3, round(width / 15))
    step = width / count
    return ("".join(oval(x + step * (i + 0.5), y - 3, step * 0.7, 9, mix(LEAF, "#4A8F49", i % 2 * 0.25)) for i in range(count))
            + "".join(flower(x + step * (i + 0.5), y - 8 - i % 2 * 5, 7, colors[i % len(colors)], GOLD if colors[i % len(colors)] != GOLD else "#FF8CB8") for i in range(count))
            + shape(f"M{x - 2} {y}H{x + width + 2}L{x + width - 3} {y + 15}H{x + 3}Z", WOOD, 2.5))


def door(x, y, width, height, color, pane="#D6F0F8"):
    r = width / 2
    return (path(f"M{x - 5} {y + height}V{y + r - 2}A{r + 5} {r + 5} 0 0 1 {x + width + 5} {y + r - 2}V{y + height}Z", "#FFFFFF", dark("#FFFFFF", 0.2), 2.5)
            + shape(f"M{x} {y + height}V{y + r}A{r} {r} 0 0 1 {x + width} {y + r}V{y + height}Z", color)
            + path(f"M{x + width * 0.2} {y + height * 0.56}V{y + r}A{r * 0.6} {r * 0.6} 0 0 1 {x + width * 0.8} {y + r}V{y + height * 0.56}Z", pane, dark(color, 0.2), 2.5)
            + path(f"M{x + width * 0.22} {y + height * 0.68}H{x + width * 0.78}V{y + height * 0.88}H{x + width * 0.22}Z", "none", dark(color, 0.18), 2.5)
            + oval(x + width * 0.85, y + height * 0.62, 3.6, fill=GOLD, line=dark(GOLD), width=1.5))


def tiles(x1, x2, y1, y2, top1, top2, color, rows=4):
    """A sloping roof with rows of round tiles: from (x1..x2, y2) up to (top1..top2, y1)."""
    parts = [shape(f"M{x1} {y2}L{top1} {y1}H{top2}L{x2} {y2}Z", color, 4)]
    for row in range(1, rows + 1):
        share = row / (rows + 0.25)
        left, right, y = top1 + (x1 - top1) * share, top2 + (x2 - top2) * share, y1 + (y2 - y1) * share
        count = max(4, round((right - left) / 22))
        step = (right - left) / count
        arcs = "".join(f"a{step / 2:.1f} {step * 0.36:.1f} 0 0 1 {-step:.1f} 0" for _ in range(count))
        parts.append(path(f"M{right:.1f} {y:.1f}{arcs}", "none", dark(color, 0.18), 2.5))
    parts.append(path(f"M{top1 + 6} {y1 + 6}H{top2 - 6}", "none", light(color, 0.45), 4))
    return "".join(parts)


def tree(x, y, size, color=LEAF, fruit=None):
    """Round tree; (x, y) is the foot of its trunk."""
    s = size
    parts = [shape(f"M{-s * 0.09} 0Q{-s * 0.04} {-s * 0.4} {-s * 0.08} {-s * 0.7}H{s * 0.08}Q{s * 0.04} {-s * 0.4} {s * 0.09} 0Z", WOOD),
             shape(f"M{-s * 0.36} {-s * 0.56}C{-s * 0.66} {-s * 0.6} {-s * 0.6} {-s * 1.0} {-s * 0.34} {-s * 0.98}C{-s * 0.3} {-s * 1.34} {s * 0.24} {-s * 1.38} {s * 0.32} {-s * 1.04}"
                   f"C{s * 0.62} {-s * 1.04} {s * 0.66} {-s * 0.6} {s * 0.38} {-s * 0.56}Q0 {-s * 0.42} {-s * 0.36} {-s * 0.56}Z", color, 3.5),
             path(f"M{-s * 0.32} {-s * 0.9}C{-s * 0.28} {-s * 1.16} {s * 0.02} {-s * 1.24} {s * 0.12} {-s * 1.12}", "none", light(color, 0.4), s * 0.06),
             path(f"M{-s * 0.1} {-s * 0.66}Q0 {-s * 0.6} {s * 0.12} {-s * 0.68}M{s * 0.16} {-s * 0.88}Q{s * 0.28} {-s * 0.82} {s * 0.36} {-s * 0.9}", "none", dark(color, 0.16), s * 0.035)]
    if fruit:
        parts += [oval(s * a, -s * b, s * 0.055, fill=fruit, line=dark(fruit, 0.2), width=1.5) for a, b in ((-0.3, 0.74), (0.02, 0.94), (0.3, 0.72), (-0.08, 1.14), (0.1, 0.6))]
    return group(*parts, x=x, y=y)


def bush(x, y, size, color=LEAF, blossom=None):
    s = size
    parts = [shape(f"M{-s} 0C{-s * 1.2} {-s * 0.5} {-s * 0.8} {-s * 0.72} {-s * 0.55} {-s * 0.6}C{-s * 0.4} {-s * 1.0} {s * 0.3} {-s * 1.02} {s * 0.4} {-s * 0.62}"
                   f"C{s * 0.8} {-s * 0.8} {s * 1.2} {-s * 0.4} {s} 0Z", color),
             path(f"M{-s * 0.5} {-s * 0.58}Q{-s * 0.2} {-s * 0.86} {s * 0.08} {-s * 0.78}", "none", light(color, 0.4), s * 0.08)]
    if blossom:
        parts += [flower(s * a, -s * b, max(5, s * 0.14), blossom) for a, b in ((-0.62, 0.3), (-0.15, 0.5), (0.34, 0.3), (0.72, 0.36))]
    return group(*parts, x=x, y=y)


def lamp(x, y, height, color="#8E7BB5"):
    h = height
    return group(path(f"M0 0V{-h * 0.76}", "none", dark(color), 9), path(f"M0 0V{-h * 0.76}", "none", color, 5),
                 shape("M-13 2L-8 -10H8L13 2Z", color, 2.5), path(f"M{-h * 0.1} {-h * 0.66}Q0 {-h * 0.6} {h * 0.1} {-h * 0.66}", "none", color, 5),
                 shape(f"M-9 {-h * 0.76}L-15 {-h * 0.94}H15L9 {-h * 0.76}Z", "#FFF3B8", 3), shape(f"M-18 {-h * 0.94}Q0 {-h * 1.05} 18 {-h * 0.94}Z", color, 2.5),
                 oval(0, -h * 1.02, 4, fill=color), x=x, y=y)


def fence(x, y, width, height=34, color="#FFFFFF"):
    count = round(width / 20)
    posts = "".join(shape(f"M{x + i * 20 + 3} {y}V{y - height + 6}L{x + i * 20 + 9} {y - height}L{x + i * 20 + 15} {y - height + 6}V{y}Z", color, 2) for i in range(count))
    return path(f"M{x} {y - height * 0.62}H{x + count * 20}M{x} {y - height * 0.26}H{x + count * 20}", "none", dark(color, 0.12), 6) + posts


def mannequin(x, y, size, color="#FF8CB8", trim=GOLD):
    """A dress on a stand; (x, y) is the stand's foot, size its whole height."""
    return group(
        path("M0 -4V-70", "none", dark(WOOD, 0.2), 7), shape("M-22 0Q0 -12 22 0Z", WOOD, 2.5), oval(0, -200, 9, 7, WOOD, dark(WOOD), 2.5),
        shape("M-8 -196H8L10 -180H-10Z", "#F6DEC8", 2.5),
        shape("M-14 -184Q0 -174 14 -184L30 -176L26 -150Q20 -132 21 -120C34 -96 50 -66 56 -44Q0 -26 -56 -44C-50 -66 -34 -96 -21 -120Q-20 -132 -26 -150L-30 -176Z", color),
        path("M-21 -121Q0 -114 21 -121", "none", trim, 6), path("M-10 -108C-14 -84 -24 -60 -28 -44M10 -108C14 -84 24 -60 28 -44", "none", dark(color, 0.15), 3),
        path("M-52 -50Q0 -33 52 -50", "none", light(color, 0.65), 5), path("M-19 -170L-16 -140", "none", light(color, 0.45), 5), heart(0, -152, 7, trim, 0),
        x=x, y=y, scale=size / 206)


def sign_board(x, y, width, height, color, *picture):
    """A wooden shop sign whose picture is drawn round its middle."""
    return (box(x - width / 2, y - height / 2, width, height, height * 0.3, color, dark(color), 3.5)
            + box(x - width / 2 + 6, y - height / 2 + 6, width - 12, height - 12, height * 0.22, "none", light(color, 0.55), 2.5, 'stroke-dasharray="6 5"')
            + group(*picture, x=x, y=y))


def hill(left, right, top, bottom, color, bend=0.5):
    middle = left + (right - left) * bend
    return path(f"M{left} {bottom}C{left + (middle - left) * 0.5} {bottom} {left + (middle - left) * 0.5} {top} {middle} {top}"
                f"C{middle + (right - middle) * 0.5} {top} {middle + (right - middle) * 0.5} {bottom} {right} {bottom}Z", color)
