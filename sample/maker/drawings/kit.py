"""The common sheet: boards, buttons, plates, marks and icons that every screen uses."""

import math

from maker.drawings.brush import (CREAM, GOLD, GREY, PINK, ROSE, TEAL, bow, box, cloud, dark, fade, flower, glow, group, heart, heart_path, light,
                         mix, oval, path, shape, sparkle, star, star_path, svg)
from maker.drawings.lettering import word

STAMP = "#F48FB1"
BUTTONS = {"teal": TEAL, "pink": "#FF8CB8", "yellow": "#FFC94D", "lilac": "#B79AE8", "cream": "#FFF1DC", "grey": "#C9C4CC"}


def candy(width, height, color, radius=None):
    """A thick, soft button that asks to be pressed."""
    r = radius or (height - 8) / 2
    return svg(
        width, height, fade("f", light(color, 0.28), color),
        box(2, 6, width - 4, height - 7, r, dark(color, 0.3)),
        box(2, 2, width - 4, height - 9, r, "url(#f)", light(color, 0.55), 2.5),
        path(f"M{r * 0.9 + 2} {height * 0.17}H{width - r * 0.9 - 2}", "none", "#FFFFFF", height * 0.075, 'opacity="0.55"'))


def board(width, height, fill, rim, radius=24, line=5):
    return svg(width, height, box(2, 6, width - 4, height - 8, radius, dark(rim, 0.2), more='opacity="0.35"'),
               box(line / 2 + 1, line / 2 + 1, width - line - 2, height - line - 6, radius, fill, rim, line))


def plate(width, height, fill, opacity=1.0, rim=None):
    return svg(width, height, box(2, 2, width - 4, height - 4, (height - 4) / 2, fill, rim, 3 if rim else 0, f'fill-opacity="{opacity}"'))


def ribbon(color=ROSE):
    """Title ribbon, 240 x 76; its middle may be stretched."""
    tail = dark(color, 0.25)
    return svg(240, 76, shape("M4 22H50V72H4L18 47Z", tail), shape("M236 22H190V72H236L222 47Z", tail),
               path("M28 62L50 72V62ZM212 62L190 72V62Z", dark(color, 0.55)), fade("f", light(color, 0.22), color),
               box(28, 4, 184, 58, 12, "url(#f)", dark(color), 3),
               path("M38 12H202M38 54H202", "none", "#FFFFFF", 2, 'opacity="0.7" stroke-dasharray="7 6"'))


def bubble(width=160, height=80, fill="#FFFFFF", rim="#F6B7C6"):
    """Speech bubble with its tip at the middle of the lower edge."""
    h, m = height - 18, width / 2
    r = min(26, h / 2 - 4)
    return svg(width, height, path(
        f"M{r + 3} 3H{width - r - 3}Q{width - 3} 3 {width - 3} {r + 3}V{h - r}Q{width - 3} {h} {width - r - 3} {h}H{m + 13}L{m} {height - 3}L{m - 13} {h}"
        f"H{r + 3}Q3 {h} 3 {h - r}V{r + 3}Q3 3 {r + 3} 3Z", fill, rim, 4))


def disc(color, *picture, size=84):
    """Round button with a picture drawn round (0, 0), some 24 points to each side."""
    m, r = size / 2, size / 2 - 4
    return svg(size, size, fade("f", light(color, 0.3), color), oval(m, m + 3, r, fill=dark(color, 0.32)),
               oval(m, m - 1.5, r - 0.5, r - 1.5, "url(#f)", "#FFFFFF", 4),
               path(f"M{m - r * 0.62} {m - r * 0.52}Q{m} {m - r * 1.05} {m + r * 0.62} {m - r * 0.52}", "none", "#FFFFFF", 4, 'opacity="0.5"'),
               group(*picture, x=m, y=m - 1, scale=size / 84))


# Pictures for discs and buttons, round (0, 0).

def cross(color="#FFFFFF"):
    return path("M-13 -13L13 13M13 -13L-13 13", "none", color, 9)


def arrow(color="#FFFFFF"):
    return path("M5 -16L-12 0L5 16M-10 0H17", "none", color, 9)


def gear(color="#FFFFFF"):
    teeth = "".join(box(-5, -24, 10, 14, 3, color, more=f'transform="rotate({a})"') for a in range(0, 360, 45))
    return teeth + oval(0, 0, 12.5, line=color, width=9, fill="none")


def gift(box_color="#FF8CB8", band="#FFF1DC"):
    return (shape("M-22 -4H22V22Q22 25 19 25H-19Q-22 25 -22 22Z", box_color) + box(-5, -4, 10, 28, 0, band)
            + shape("M-26 -14H26V-2H-26Z", light(box_color, 0.15)) + box(-5, -14, 10, 12, 0, band) + bow(0, -17, 13, GOLD, 2))


def dress(color="#FF8CB8", trim=GOLD):
    return (shape("M-9 -25Q-7 -18 0 -17Q7 -18 9 -25L15 -22L12 -5L26 20Q0 30 -26 20L-12 -5L-15 -22Z", color)
            + path("M-12 -4H12", "none", trim, 5) + path("M-10 5L-16 18M0 5V21M10 5L16 18", "none", light(color, 0.45), 3))


def hanger(color="#FFFFFF", width=6):
    return path("M0 -8L-26 14Q-30 20 -22 20H22Q30 20 26 14Z M0 -8V-13Q10 -17 7 -24Q1 -31 -6 -23", "none", color, width)


def book(color="#8E7BD8"):
    return (shape("M-22 -24H18Q23 -24 23 -19V20Q23 25 18 25H-22Z", color) + box(-22, 15, 42, 7, 2, "#FFFFFF")
            + box(-22, -24, 7, 48, 2, dark(color, 0.2)) + heart(5, -5, 9, "#FFB3C9", 2))


def jigsaw_piece():
    return path("M-19 -11H-7A7.5 7.5 0 1 1 1 -11H13V1A7.5 7.5 0 1 1 13 9V21H-19V9A7 7 0 1 0 -19 1Z", "#FFFFFF")


def pad(color="#7FB8F0"):
    return (shape("M-16 -14H16C30 -14 32 16 22 18C14 20 12 8 6 8H-6C-12 8 -14 20 -22 18C-32 16 -30 -14 -16 -14Z", color)
            + path("M-15 -8V4M-21 -2H-9", "none", "#FFFFFF", 5) + oval(12, -6, 4, fill=GOLD) + oval(19, 0, 4, fill="#FF8CB8"))


def note(color="#FFFFFF"):
    return path("M-8 16V-16L16 -21V10", "none", color, 6) + oval(-14, 17, 8.5, 7, color) + oval(10, 11, 8.5, 7, color)


def speaker(color="#FFFFFF"):
    return (path("M-20 -7H-11L2 -19V19L-11 7H-20Z", color, color, 4) + path("M10 -9Q16 0 10 9M17 -16Q28 0 17 16", "none", color, 5))


def share(color="#FFFFFF"):
    return (path("M-12 0L12 -14M-12 0L12 14", "none", color, 5) + oval(-14, 0, 8, fill=color) + oval(14, -15, 8, fill=color) + oval(14, 15, 8, fill=color))


def friends(color="#FFFFFF"):
    return (oval(9, -11, 7.5, fill=color, more='opacity="0.7"') + path("M-3 19Q-2 -1 9 -1Q22 -1 22 19Z", color, more='opacity="0.7"')
            + oval(-8, -9, 9, fill=color) + path("M-24 21Q-24 3 -8 3Q8 3 8 21Z", color))


def camera(color="#FFFFFF"):
    return (path("M-22 -10H-11L-7 -17H7L11 -10H22V17H-22Z", color, color, 6) + oval(0, 3, 10, fill=TEAL) + oval(0, 3, 5, fill=light(TEAL, 0.6)))


def cup(color=GOLD):
    return (path("M-15 -17H-25Q-25 1 -11 3M15 -17H25Q25 1 11 3", "none", dark(color, 0.2), 5) + shape("M-16 -23H16V-8Q16 9 0 9Q-16 9 -16 -8Z", color)
            + shape("M-5 8H5V16H14V23H-14V16H-5Z", dark(color, 0.12)) + star(0, -8, 8, "#FFFFFF", 1))


def clipboard(color="#FF8CB8"):
    return (shape("M-18 -20H18V23H-18Z", "#FFFFFF") + box(-9, -26, 18, 10, 4, color, dark(color), 2) + path("M-12 -7L-9 -4L-4 -10M-12 8L-9 11L-4 5", "none", TEAL, 4)
            + path("M2 -7H12M2 8H12", "none", "#D9CBD6", 4))


def clock(color="#8E7BD8"):
    return oval(0, 0, 22, fill="#FFFFFF", line=color, width=6) + path("M0 -11V1L8 7", "none", color, 5) + oval(0, 0, 3, fill=color)


def coin(size=56):
    return svg(size, size, group(
        oval(0, 2.5, 25, fill=dark("#F2A72E", 0.25)), oval(0, -0.5, 25, 24.5, "#FFC83D", "#F2A72E", 3),
        oval(0, -0.5, 18, fill="#FFDF7E", line="#F5B53B", width=2), star(0, 0, 11.5, "#FFB52E", 2),
        path("M-18 -10Q-13 -19 -4 -21", "none", "#FFFFFF", 4, 'opacity="0.9"'), x=size / 2, y=size / 2, scale=size / 56))


def stamp_shape(color=STAMP):
    """A little postage stamp with a heart."""
    holes = "".join(oval(x, y, 3.4, fill=light(color, 0.82)) for x in range(-20, 21, 10) for y in (-24, 24))
    holes += "".join(oval(x, y, 3.4, fill=light(color, 0.82)) for y in range(-15, 16, 10) for x in (-20, 20))
    return (holes + box(-20, -24, 40, 48, 3, light(color, 0.82)) + box(-14.5, -18.5, 29, 37, 4, color, dark(color, 0.15), 2)
            + heart(0, -1, 9, "#FFFFFF", 0) + path("M-10 13H10", "none", "#FFFFFF", 2.5))


def stamp(size=56):
    return svg(size, size, group(group(stamp_shape(), x=1.5, y=2, more='opacity="0.18"'), stamp_shape(), x=size / 2, y=size / 2, turn=-8, scale=size / 60))


def lock(size=56, color="#F7B84B"):
    return svg(size, size, group(
        path("M-11 -2V-12A11 11 0 0 1 11 -12V-2", "none", dark("#B8B2C4", 0.15), 7), shape("M-20 -4H20V18Q20 24 14 24H-14Q-20 24 -20 18Z", color),
        path("M-15 1H15", "none", light(color, 0.55), 3), oval(0, 8, 4.5, fill=dark(color, 0.5)), path("M0 9V16", "none", dark(color, 0.5), 4),
        x=size / 2, y=size / 2, scale=size / 56))


def star_icon(size=48, lit=True):
    color = "#FFCB3D" if lit else "#DDD6E2"
    return svg(size, size, star(size / 2, size * 0.53, size * 0.4, color, size * 0.07))


def medal(number, color, ribbons):
    return svg(72, 84, shape("M20 4H36L44 40H26Z", ribbons), shape("M52 4H36L28 40H46Z", light(ribbons, 0.25)),
               path(star_path(36, 52, 30, 0.86, 12), color, dark(color), 3), oval(36, 52, 20, fill=light(color, 0.5), line=dark(color, 0.12), width=2),
               word(str(number), 27, 36, 61.5, f'fill="{dark(color, 0.55)}"'))


def crown(color, jewel):
    return svg(96, 80, shape("M12 66L5 24L28 42L48 10L68 42L91 24L84 66Q48 76 12 66Z", color, 4),
               path("M15 58Q48 68 81 58", "none", light(color, 0.6), 5), oval(5, 22, 5, fill=jewel), oval(91, 22, 5, fill=jewel),
               oval(48, 9, 7, fill=jewel, line=dark(jewel), width=2), heart(48, 46, 9, jewel, 2), oval(27, 50, 4, fill="#FFFFFF"), oval(69, 50, 4, fill="#FFFFFF"))


def result(letter, color):
    """Mark of a level: a rosette with its letter."""
    return svg(72, 72, path(star_path(36, 36, 32, 0.88, 14), color, dark(color), 3), oval(36, 36, 23, fill=light(color, 0.72)),
               word(letter, 38, 36, 49.5, f'fill="{dark(color, 0.25)}" stroke="{dark(color, 0.25)}" stroke-width="1.5"'))


def hand():
    """Pointing hand, steep enough to be seen when its finger tip is near a side of the screen."""
    skin, sleeve = "#FFDCC2", "#FF8CB8"
    return svg(94, 134, group(
        shape("M58 86L88 64L106 92L78 114Z", sleeve, 4), path("M62 90L91 69", "none", light(sleeve, 0.6), 6),
        shape("M8 8C14 2 22 6 27 13L47 38C50 31 57 31 61 36C65 31 72 32 75 38C80 35 86 38 88 45C95 58 92 70 82 79L70 88C58 94 46 88 38 78"
              "L24 62C19 55 27 48 34 53L40 58L7 22C3 17 4 11 8 8Z", skin, 4),
        path("M47 38L53 47M61 36L66 44M75 38L79 46", "none", dark(skin, 0.3), 3), path("M12 12L17 18", "none", "#FFFFFF", 5), x=84, turn=-14, scale=(-1, 1)))


def ring():
    """Highlight round a tutorial target."""
    corner = "M22 62V44Q22 22 44 22H62"
    parts = [group(path(corner, "none", "#FFFFFF", 15) + path(corner, "none", PINK, 8), x=x, y=y, turn=turn)
             for x, y, turn in ((0, 0, 0), (200, 0, 90), (200, 200, 180), (0, 200, 270))]
    return svg(200, 200, box(24, 24, 152, 152, 26, "none", "#FFFFFF", 4, 'opacity="0.65" stroke-dasharray="12 12"'), *parts)


def toggle(on):
    color, x = (TEAL, 72) if on else ("#CFC8D4", 32)
    return svg(104, 60, box(2, 4, 100, 54, 27, dark(color, 0.25)), box(2, 2, 100, 52, 26, color),
               oval(x, 30, 23, fill=dark(color, 0.15), more='opacity="0.5"'), oval(x, 27.5, 22, fill="#FFFFFF"),
               path("M62 28L70 36L83 20" if on else "M25 21L39 35M39 21L25 35", "none", color, 6))


def bar(color, width=300, height=30, shine=True):
    return svg(width, height, box(2, 2, width - 4, height - 4, height / 2 - 2, color),
               path(f"M{height / 2} {height * 0.32}H{width - height / 2}", "none", "#FFFFFF", height * 0.14, 'opacity="0.6"') if shine else "")


def wide_mark(*parts):
    """Sign on a toast, 96 x 96."""
    return svg(96, 96, glow("g", "#FFE9A8", 1, 0), oval(48, 48, 46, fill="url(#g)"), *parts)


# A sign for each theme, on a disc in the theme's colour.
THEMES = (
    ("#6FB7E8", lambda: oval(0, 0, 11, fill=GOLD) + "".join(path("M0 -17V-23", "none", GOLD, 5, f'transform="rotate({a})"') for a in range(0, 360, 45))),
    ("#4F6DB8", lambda: box(-18, -16, 36, 32, 4, "#FFFFFF") + path("M0 -16V16M-12 -7H-5M-12 1H-5M5 -7H12M5 1H12", "none", "#4F6DB8", 3)),
    ("#7CC576", lambda: flower(0, 0, 20, "#FFFFFF", GOLD)),
    ("#F25F5C", lambda: oval(0, 0, 18, fill="#FFFFFF") + path("M-14 -11Q-2 0 -14 11M14 -11Q2 0 14 11", "none", "#F25F5C", 3.5)),
    ("#FFC857", lambda: path("M-20 0A20 20 0 0 1 20 0Z", "#FFFFFF") + path("M-7 0A9 20 0 0 1 7 0Z", "#2EC4B6") + path("M0 0V20", "none", "#FFFFFF", 4)),
    ("#FF8A5B", lambda: "".join(path(f"M{-r} 10A{r} {r} 0 0 1 {r} 10", "none", c, 5.5) for r, c in ((20, "#FFE14D"), (14.5, "#FFFFFF"), (9, "#58C4DD")))),
    ("#F4A6C0", lambda: path("M-15 -8H11V4Q11 14 1 14H-5Q-15 14 -15 4Z", "#FFFFFF") + path("M11 -4Q21 -5 19 3Q17 9 10 7", "none", "#FFFFFF", 4) + heart(-2, 2, 5, "#F4A6C0", 0) + path("M-7 -13Q-10 -17 -6 -21M2 -13Q-1 -17 3 -21", "none", "#FFFFFF", 3)),
    ("#8E5BD0", note),
    ("#8FD3E8", lambda: "".join(path("M0 0V-20M-5 -15L0 -10L5 -15", "none", "#FFFFFF", 4, f'transform="rotate({a})"') for a in range(0, 360, 60))),
    ("#C58BE8", lambda: path("M-19 13L-21 -12L-9 0L0 -17L9 0L21 -12L19 13Z", "#FFE14D", "#FFE14D", 3) + heart(0, 4, 5, "#FF8CB8", 0)))


def frames():
    """{frame name: (svg, width, height)}"""
    made = {}

    def add(name, drawing, width, height):
        made[name] = (drawing, width, height)

    add("board", board(96, 96, "#FFFFFF", "#F9C3D0"), 96, 96)
    add("board_cream", board(96, 96, CREAM, "#F3CFA8"), 96, 96)
    add("board_pink", board(96, 96, "#FFE6EE", "#F79DB5"), 96, 96)
    add("board_teal", board(96, 96, "#E3F7F5", "#8ED8D4"), 96, 96)
    add("inset", svg(64, 64, box(1, 1, 62, 62, 18, "#FBEFE6"), box(2.5, 2.5, 59, 59, 17, "none", "#F3DFD2", 3)), 64, 64)
    add("cell", board(72, 72, "#FFFFFF", "#F2D6E4", 18, 4), 72, 72)
    add("cell_on", svg(72, 72, box(3, 3, 66, 66, 18, "none", PINK, 6), box(3, 3, 66, 66, 18, "none", "#FFFFFF", 2)), 72, 72)
    add("title", ribbon(), 240, 76)
    add("title_teal", ribbon(TEAL), 240, 76)
    for name, color in BUTTONS.items():
        add(f"button_{name}", candy(120, 84, color, 30), 120, 84)
    add("bubble", bubble(), 160, 80)
    add("bubble_pink", bubble(fill="#FF8CB8", rim="#FFFFFF"), 160, 80)
    add("plate", plate(120, 48, "#FFFFFF", 0.92, "#F6B7C6"), 120, 48)
    add("plate_dark", plate(120, 48, "#5A2F4F", 0.55), 120, 48)
    add("tag", plate(60, 36, "#FF8CB8", 1, "#FFFFFF"), 60, 36)
    add("tag_teal", plate(60, 36, TEAL, 1, "#FFFFFF"), 60, 36)
    add("tag_cream", plate(60, 36, "#FFE9C9", 1, "#F3CFA8"), 60, 36)
    for name, fill, rim in (("label", "#FF8CB8", "#FFFFFF"), ("label_cream", "#FFE9C9", "#F3CFA8"), ("label_white", "#FFFFFF", "#F6B7C6"),
                            ("label_dark", "#8A6A82", None)):      # they hug their word
        add(name, svg(36, 36, box(2, 2, 32, 32, 10, fill, rim, 3 if rim else 0)), 36, 36)
    add("gauge", svg(120, 48, box(1, 1, 118, 46, 18, "#200D1F"), box(17, 32, 86, 10, 5, "#6B4763")), 120, 48)
    add("bar_bg", bar("#EADFE6", shine=False), 300, 30)
    add("bar_pink", bar("#FF8CB8"), 300, 30)
    add("bar_teal", bar(TEAL), 300, 30)
    add("bar_yellow", bar("#FFC94D"), 300, 30)
    add("toggle_off", toggle(False), 104, 60)
    add("toggle_on", toggle(True), 104, 60)

    for name, color, picture in (
            ("close", "#FF8CB8", cross()), ("back", TEAL, arrow()), ("setting", "#B79AE8", gear()), ("gift", "#FFE3A3", gift()),
            ("offer", "#FFD1DF", star(0, 1, 22)), ("moregame", "#D7ECFF", pad()), ("wardrobe", "#E8DDFA", book()),
            ("camera", TEAL, camera()), ("note", "#FF8CB8", note()), ("speaker", "#7FB8F0", speaker()), ("shop", "#FFE3A3", dress()), ("hanger", "#FF8CB8", hanger()), ("reset", "#B79AE8", path(
                "M14 -12A19 19 0 1 0 19 4M15 -22V-11H4", "none", "#FFFFFF", 8)), ("yes", TEAL, path("M-17 1L-5 13L18 -12", "none", "#FFFFFF", 10)),
            ("pause", TEAL, path("M-9 -14V14M9 -14V14", "none", "#FFFFFF", 10)), ("makeover", "#FF8CB8", path("M-9 22V2H9V22Z", "#FFFFFF", "#FFFFFF", 4) + path("M-6 -4V-17Q0 -25 7 -20V-4Z", "#FFE14D", "#FFE14D", 3)),
            ("clip", "#B79AE8", jigsaw_piece()), ("customers", "#FF8CB8", friends()), ("decoration", "#D8EFC9", flower(0, 0, 20, "#FF9EB5")), ("stamp", "#FFE3A3", group(stamp_shape(), scale=0.85)),
            ("coins", "#FFE3A3", "".join(oval(x, y, 12, 11, "#FFC83D", "#E79E2B", 2.5) for x, y in ((-11, 8), (11, 8), (0, -8)))), ("achievement", "#FFE3A3", cup()), ("work", "#D7ECFF", clipboard()), ("time", "#E8DDFA", clock()),
            ("more", "#FFC94D", path("M0 -16V16M-16 0H16", "none", "#FFFFFF", 10)), ("info", "#7FB8F0", path(
                "M0 -4V16", "none", "#FFFFFF", 9) + oval(0, -16, 5.5, fill="#FFFFFF"))):
        add(f"disc_{name}", disc(color, picture), 84, 84)
    for name, picture in (("note", note()), ("speaker", speaker()), ("share", share()), ("friends", friends()), ("pad", pad("#FFFFFF")),
                          ("rate", heart(0, 0, 22, "#FFFFFF", 0)), ("yes", path("M-17 1L-5 13L18 -12", "none", "#FFFFFF", 10)), ("no", cross()), ("film", path("M-20 -15H20V15H-20Z", "#FFFFFF", "#FFFFFF", 6)
                                                                    + path("M-6 -9L10 0L-6 9Z", "#FF8CB8", "#FF8CB8", 4))):
        add(f"sign_{name}", svg(56, 56, group(picture, x=28, y=28)), 56, 56)

    add("mark_new", svg(36, 36, oval(18, 18, 15, fill="#FF5C7A", line="#FFFFFF", width=3.5), path("M18 10V19", "none", "#FFFFFF", 5),
                        oval(18, 26, 2.7, fill="#FFFFFF")), 36, 36)
    add("mark_yes", svg(48, 48, oval(24, 24, 21, fill=TEAL, line="#FFFFFF", width=4), path("M14 25L21 32L34 17", "none", "#FFFFFF", 6)), 48, 48)
    add("mark_no", svg(48, 48, oval(24, 24, 21, fill="#FF7F8F", line="#FFFFFF", width=4), path("M16 16L32 32M32 16L16 32", "none", "#FFFFFF", 6)), 48, 48)
    add("arrow_left", svg(48, 64, path("M34 10L14 32L34 54", "none", "#FFFFFF", 17), path("M34 10L14 32L34 54", "none", "#FF8CB8", 10)), 48, 64)
    add("arrow_right", svg(48, 64, path("M14 10L34 32L14 54", "none", "#FFFFFF", 17), path("M14 10L34 32L14 54", "none", "#FF8CB8", 10)), 48, 64)
    add("hand", hand(), 94, 134)
    add("target_frame", ring(), 200, 200)
    add("target_hole", svg(200, 200, box(16, 16, 168, 168, 36, "#FFFFFF")), 200, 200)
    add("empty", svg(4, 4), 4, 4)
    add("dot", svg(64, 64, oval(32, 32, 30, fill="#FFFFFF")), 64, 64)    # takes a colour of the palette
    add("ring", svg(64, 64, oval(32, 32, 28, fill="none", line="#FFFFFF", width=6), oval(32, 32, 31, fill="none", line="#D9CBD6", width=2)), 64, 64)
    add("emblem", svg(120, 120, oval(60, 64, 55, fill=dark("#F79DB5", 0.25)), oval(60, 59, 55, fill="#FFF3DC", line="#F79DB5", width=6), oval(60, 59, 46, fill="none", line="#FFFFFF", width=3, more='stroke-dasharray="8 7"'),
                      heart(60, 59, 32, "#FF8CB8"), sparkle(28, 40, 9, GOLD), sparkle(90, 80, 10, GOLD)), 120, 120)
    add("bow", svg(96, 64, bow(48, 32, 38, "#FF8CB8")), 96, 64)
    add("rosette", svg(120, 120, path(star_path(60, 60, 56, 0.86, 16), "#FFE3A3", "#F3C567", 3), oval(60, 60, 42, fill="#FFFFFF")), 120, 120)

    for number, (color, picture) in enumerate(THEMES, 1):
        add(f"theme_{number}", disc(color, picture()), 84, 84)
    add("theme_all", disc("#FFFFFF", *[oval(9 * math.cos(a), 9 * math.sin(a), 7, fill=color) for a, (color, _) in zip((i * math.tau / 5 for i in range(5)), THEMES[::2])]), 84, 84)
    add("bar_up", svg(32, 64, fade("f", "#FFC94D", "#FF8CB8"), box(2, 2, 28, 60, 14, "url(#f)"), path("M10 16V48", "none", "#FFFFFF", 4, 'opacity="0.6"')), 32, 64)

    courses = ("#6FB7E8", "#F4A6C0", "#FFC857", "#8E5BD0")
    for number, (color, picture) in enumerate(zip(courses, (
            path("M-15 0A15 11 0 1 0 15 0A15 11 0 1 0 -15 0Z", "#FFFFFF") + oval(0, 0, 6, fill="#6FB7E8"),    # a keen eye, good prices,
            heart(0, 1, 14, "#FFFFFF", 0), star(0, 1, 16, "#FFFFFF", 2),                                        # a sure hand, colours
            oval(-8, -5, 7, fill="#FFE14D") + oval(8, -5, 7, fill="#FF9EB5") + oval(0, 9, 7, fill="#9FE3DF"))), 1):
        add(f"attribute_{number}", svg(56, 56, oval(28, 30, 25, fill=dark(color)), oval(28, 27.5, 25, fill=color), group(picture, x=28, y=27)), 56, 56)
        add(f"crown_{number}", crown(*(("#FFD166", "#6FB7E8"), ("#F9B4CB", "#FF5C8A"), ("#9FE3DF", "#FFC857"), ("#CDB4F2", "#8E5BD0"))[number - 1]), 96, 80)
    steps = ("#D9A679", "#C9CBD6", "#FFD166", "#8CCB7E", "#7FB8F0", "#F48FB1", "#B79AE8", "#57C4C0", "#FF8A5B")
    for number, color in enumerate(steps, 1):
        add(f"medal_{number}", medal(number, color, ("#FF8CB8", "#7FB8F0", "#8E7BD8")[number % 3]), 72, 84)
    for number, color in enumerate(steps[:6], 1):
        add(f"grade_{number}", svg(72, 72, shape("M36 4L64 14V38Q62 60 36 68Q10 60 8 38V14Z", color, 4),
                                   path("M36 11L57 19V38Q55 55 36 61Z", light(color, 0.3)), *[
                                       star(36 + 15 * (i - (min(number, 3) - 1) / 2), 33 if number < 4 else 26, 8, "#FFFFFF", 1) for i in range(min(number, 3))], *[
                                       star(36 + 15 * (i - (number - 4) / 2), 44, 8, "#FFFFFF", 1) for i in range(number - 3)]), 72, 72)

    add("coin", coin(), 56, 56)
    add("stamp", stamp(), 56, 56)
    add("price_coin", coin(36), 36, 36)
    add("price_stamp", stamp(36), 36, 36)
    add("lock", lock(), 56, 56)
    add("star", star_icon(), 48, 48)
    add("star_off", star_icon(lit=False), 48, 48)
    add("reward_empty", svg(96, 96, box(6, 6, 84, 84, 20, "#F3EBF0", "#D9CBD6", 4, 'stroke-dasharray="12 9"'), group(
        hanger("#D9CBD6"), x=48, y=48)), 96, 96)
    for name, color in (("regular", TEAL), ("special", "#FF8CB8")):
        add(f"budget_{name}", svg(72, 72, shape("M26 20Q36 26 46 20Q68 36 62 56Q58 68 36 68Q14 68 10 56Q4 36 26 20Z", color, 4),
                                  shape("M24 8Q36 14 48 8L45 20H27Z", light(color, 0.2)), path("M25 21H47", "none", GOLD, 5),
                                  star(36, 46, 12, "#FFFFFF", 2) if name == "special" else oval(36, 46, 12, fill=GOLD, line="#FFFFFF", width=3)), 72, 72)
    add("toast_work", wide_mark(shape("M24 14H72V84H24Z", "#FFFFFF", 4), box(36, 8, 24, 13, 5, "#B79AE8"), path(
        "M33 36L38 41L46 32M33 56L38 61L46 52", "none", TEAL, 5), path("M53 37H64M53 57H64", "none", "#D9CBD6", 5)), 96, 96)
    add("toast_achievement", wide_mark(shape("M30 14H66V34Q66 58 48 58Q30 58 30 34Z", GOLD, 4), path(
        "M30 20H16Q16 42 33 42M66 20H80Q80 42 63 42", "none", dark(GOLD, 0.18), 5), shape("M43 58H53V70H66V80H30V70H43Z", dark(GOLD, 0.12), 4),
        star(48, 35, 11, "#FFFFFF", 2)), 96, 96)
    for name, color in {"s": "#FF8CB8", "a": "#FFC94D", "b": "#57C4C0", "c": "#7FB8F0", "f": "#B9B2C6"}.items():
        add(f"result_{name}", result(name.upper(), color), 72, 72)
    add("result_none", svg(72, 72, oval(36, 36, 30, fill="#FFFFFF", line="#D9CBD6", width=4, more='stroke-dasharray="10 8"'),
                           path("M26 36H46", "none", "#D9CBD6", 7)), 72, 72)
    return made

