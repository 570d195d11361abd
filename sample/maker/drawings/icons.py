"""Medallions of the achievements and of the daily tasks."""

from maker.drawings import kit
from maker.drawings.brush import GOLD, TEAL, bow, dark, fade, flower, group, heart, light, oval, path, star, svg

SIZE = 128


def medallion(color, *picture):
    """The picture is drawn round (0, 0), some 24 points to each side."""
    return svg(SIZE, SIZE, fade("f", light(color, 0.55), light(color, 0.15)), oval(64, 67, 58, fill=dark(color, 0.25)), oval(64, 63, 57, 56, "url(#f)", "#FFFFFF", 6),
               path("M30 36Q64 4 98 36", "none", "#FFFFFF", 6, 'opacity="0.55"'), group(*picture, x=64, y=64, scale=1.55))


def course(number):
    """The sign of a course, as on its card."""
    drawing = kit.frames()[f"attribute_{number}"][0]
    return drawing.replace("<svg ", '<svg x="-26" y="-26" width="52" height="52" ', 1)


def happy_face():
    return (oval(0, 0, 21, fill="#FFDFC8", line=dark("#FFDFC8"), width=2.5) + path("M-21 -3C-22 -30 22 -30 21 -3Q8 -8 2 -15Q-6 -6 -21 -3Z", "#8A5A44", dark("#8A5A44"), 2.5)
            + oval(-8, 2, 2.6, 3.6, "#5B3A2E") + oval(8, 2, 2.6, 3.6, "#5B3A2E") + path("M-6 9Q0 15 6 9", "none", "#C9545E", 3) + oval(-13, 8, 3.5, 2.4, "#FF9EB0") + oval(13, 8, 3.5, 2.4, "#FF9EB0"))


def coins():
    return "".join(oval(x, y, 12, 11, "#FFC83D", "#E79E2B", 2.5) + star(x, y, 5, "#FFF0B8", 1) for x, y in ((-12, 10), (12, 10), (0, -8)))


def house():
    return (path("M-18 -2H18V22H-18Z", "#FFF1E0", dark("#FFF1E0"), 2.5) 
            + path("M-25 0L0 -23L25 0Z", "#F28CA8", dark("#F28CA8"), 3) + path("M-5 22V8Q0 2 5 8V22Z", TEAL, dark(TEAL), 2) + heart(0, -8, 5, "#FFFFFF", 0))


def build(package):
    achievements = [("#FFB3C9", happy_face()), ("#FFD98A", coins()), ("#A9DDF2", house()), *[(color, course(n)) for n, color in enumerate(("#FFE3A3", "#BFE8F7", "#E7DAF7", "#D8EFC9"), 1)],
                    ("#D8EFC9", kit.dress()), ("#E7DAF7", kit.book("#FF8CB8"))]
    tasks = [("#FFD1DF", kit.hanger("#FF6FA5")), ("#BFE8F7", happy_face()), ("#FFE3A3", "".join(star(x, y, 11) for x, y in ((-13, 8), (13, 8), (0, -9)))),
             ("#D8EFC9", group(bow(0, -12, 14, "#FF8CB8", 2), flower(0, 8, 13, "#FFFFFF", GOLD))), ("#E7DAF7", kit.cup())]
    for name, rows in (("achievement", achievements), ("work", tasks)):
        for number, (color, picture) in enumerate(rows, 1):
            package.picture(f"ui/icon/{name}_{number}.png", medallion(color, picture), SIZE, SIZE)
