"""The six story scenarios, and the curtain. Each scenario is a little play of 9 to 11 seconds on a stage of 640 x 960, which is
stretched to the shape of the screen."""

import math
import random

from maker.drawings import furniture, kit
from maker.drawings.brush import (GOLD, LEAF, ROSE, TEAL, WOOD, bow, box, bunting, cloud, dark, fade, flower, glow, group, heart, light, mix, oval, path, shape,
                         sparkle, star, svg)
from maker.drawings.cutouts import GIRL, Look
from maker.drawings.lettering import word
from maker.drawings.rig import Atlas, Rig, blink, breathe, talk, walk
from maker.drawings.scenery import awning, bush, door, fence, flower_box, hill, lamp, mannequin, sign_board, tiles, tree, window
from maker.drawings.town import house_contest

CUSTOMER = Look(style="bob", hair="#E8B35A", eyes="#4A7FB5", dress="#6FB7E8", bow="#F25F5C", shoes="#3E7FB0")
TEACHER = Look(style="bun", hair="#4B3A52", skin="#F3C59C", dress="#8E5BD0", trim="#FFE14D", shoes="#5A3492")
FRIEND = Look(style="curls", hair="#3C2A2A", skin="#A9714B", dress="#FFC857", shoes="#C9562B", bow="#FF8CB8")
STAGE = (-4, -964, 644, 4)    # with a rim, or its soft edges would show
PAPER = "#FFF1DC"


class Scene(Rig):
    def __init__(self, number, atlas, length, background):
        super().__init__(f"story{number}", atlas)
        self.length = length
        self.play = self.animation("play")
        name, drawing = background
        self.bone("scene")
        self.piece(name, "scene", group(drawing, y=-960), STAGE, 1.25)
        # Keeps the animation as long as the play, whatever moves last.
        self.play.move("scene", (0, 0, 0), (length, 0, 0))

    def put(self, name, drawing, place, x, y, scale=1.0, turn=0, density=1.25, alpha=1.0, picture=None, parent="root"):
        """A drawing on a bone of its own name."""
        self.bone(name, parent, x, y, turn, scale)
        self.piece(name, name, drawing, place, density, picture, alpha=alpha)
        return name

    def pop(self, bone, at, size=1.0):
        """Springs up out of nothing."""
        self.play.size(bone, (0, 0), (at, 0), (round(at + 0.22, 2), 1.2 * size), (round(at + 0.34, 2), 0.93 * size), (round(at + 0.46, 2), size))

    def spark(self, number, at, bone, x=None, y=None):
        """An event that fires particles at a bone, which is made where x and y are given."""
        if x is not None:
            self.bone(bone, "root", x, y)
        self.play.event(at, f"event_{number:02}", bone)

    def cheer(self, person, picture, start, end):
        """Arms up and hops."""
        play, time = self.play, start
        for side, joint in ((1, "left"), (-1, "right")):
            play.turn(f"{person}_arm_{joint}", (start, 0), (round(start + 0.25, 2), 118 * side), (round(end - 0.3, 2), 118 * side), (end, 0))
        play.show(f"{person}_mouth", (start, f"{picture}_open"), (end, f"{picture}_smile"))
        play.move(f"{person}_hip", (start, 0, 0))
        while time + 0.5 <= end + 0.001:
            play.move(f"{person}_hip", (round(time + 0.22, 2), 0, 46), (round(time + 0.5, 2), 0, 0))
            time += 0.5

    def wave(self, person, start, end, arm="right"):
        side = -1 if arm == "right" else 1
        self.play.turn(f"{person}_arm_{arm}", (start, 0), (round(start + 0.25, 2), 112 * side), (round(end - 0.25, 2), 112 * side), (end, 0))
        time, swing = start + 0.25, 1
        self.play.turn(f"{person}_hand_{arm}", (start, 0))
        while time + 0.2 < end:
            self.play.turn(f"{person}_hand_{arm}", (round(time + 0.2, 2), (20 + 22 * swing) * side))
            time, swing = time + 0.2, -swing
        self.play.turn(f"{person}_hand_{arm}", (end, 0))


# Backgrounds

def quiet_street():
    return ("quiet_street", "".join((
        fade("sky", "#A9DDF2", "#FFF1E2"), box(-60, -240, 760, 1440, 0, "url(#sky)"), cloud(110, 190, 66), cloud(540, 130, 56, opacity=0.9), cloud(330, 270, 40, opacity=0.7),
        hill(-200, 420, 400, 760, "#C1E5BB"), hill(240, 900, 440, 760, "#B1DCAA"), tree(36, 744, 230, "#9AD489"), tree(620, 744, 200, "#8CCB7E"), box(-60, 730, 760, 60, 0, "#9ED68C"),
        fade("way", "#FFE9CC", "#F5CFAE"), box(-60, 776, 760, 430, 0, "url(#way)"), path("M-60 776H700", "none", "#E3B995", 7), "".join(path(f"M{x} 782L{x - 70} 1200", "none", "#EBC5A2", 4) for x in range(-65, 825, 105)),
        path("M-60 862H700M-60 960H700M-60 1072H700", "none", "#EBC5A2", 4), lamp(52, 792, 270), bush(600, 782, 42, LEAF, "#FFFFFF"))))


def shop(old):
    """420 x 540, standing on (0, 0): the empty shop, and what becomes of it."""
    wall, roof, wood, cloth = ("#DDD3CB", "#B1A39C", "#AD9B8E", "#C6BBB5") if old else ("#FFF1E0", "#F28CA8", TEAL, "#FF8CB8")
    parts = [shape("M-180 -350H180V0H-180Z", wall, 4), "".join(path(f"M{x} -340V-4", "none", dark(wall, 0.06), 3) for x in range(-156, 180, 26)), tiles(-208, 208, -490, -340, -150, 150, roof, 4),
             shape("M-50 -420V-478L0 -520L50 -478V-420Z", wall, 4), shape("M-66 -470L0 -532L66 -470L54 -458L0 -508L-54 -458Z", roof, 4)]
    if old:
        parts += [window(-150, -240, 160, 150, "#C9BDB3", "#A9B9C4", True, 8), path("M-150 -250L14 -96M-146 -110L10 -236", "none", "#94806F", 15), path("M-150 -250L14 -96M-146 -110L10 -236", "none", "#B39C88", 10),
                  oval(0, -464, 17, fill="#A9B9C4", line="#94806F", width=5), path("M-178 -330Q-150 -300 -176 -270M178 -338Q140 -320 150 -290M-178 -318L-152 -322", "none", "#FFFFFF", 3, 'opacity="0.7"'),
                  group(box(-92, -27, 184, 54, 12, "#CDBFB2", dark("#CDBFB2"), 4), path("M-52 0H52", "none", "#A89585", 8, 'stroke-dasharray="22 14"'), x=-40, y=-300, turn=-9), path("M-172 -4Q-164 -36 -150 -4M160 -4Q168 -30 176 -4", "none", "#9DB38A", 6)]
    else:
        parts += [window(-154, -226, 168, 166, "#FFFFFF", "#FFE3C9", False, 12, mannequin(-40, 0, 140, "#6FB7E8"), mannequin(40, 0, 140, "#FFC94D", "#FFFFFF")), awning(-162, -262, 184, 58, cloth, 9), flower_box(-150, -58, 160),
                  heart(0, -466, 20, "#FF6FA5"), bunting(-176, -346, 176, -346, 16, 12, ("#FFD166", TEAL, "#B79AE8", "#FFFFFF")), sign_board(0, -300, 210, 62, "#FFF6E9", word("Boutique", 38, 0, 13, f'fill="{ROSE}"'))]
    parts.append(door(56, -196, 88, 196, wood, "#B7C3C9" if old else "#D6F0F8"))
    return "".join(parts)


SHOP_PLACE = (-226, -548, 226, 8)


def room(wall="#FFE9EF", stripe="#FFDDE7", floor="#E9BE93", bare=False):
    boards = "".join(path(f"M-60 {y}H700", "none", dark(floor, 0.12), 3) for y in (742, 796, 862, 940, 1030, 1132)) + "".join(path(f"M{x} {y}V{y + h}", "none", dark(floor, 0.12), 3) for x, y, h in (
        (120, 690, 52), (410, 690, 52), (260, 742, 54), (560, 742, 54), (90, 796, 66), (470, 796, 66), (300, 862, 78), (600, 862, 78),
        (20, 862, 78), (160, 940, 90), (520, 940, 90), (320, 1030, 102), (40, 1132, 70), (640, 1132, 70)))
    walls = "" if bare else "".join(box(x, -240, 40, 930, 0, stripe) for x in range(-80, 700, 80))
    cracks = path("M60 120L90 160L76 200M560 420L530 452L548 490M420 90L440 116", "none", dark(wall, 0.16), 4) if bare else ""
    return "".join((box(-60, -240, 760, 1440, 0, wall), walls, cracks, box(-60, 676, 760, 530, 0, floor), boards, box(-60, 654, 760, 28, 0, "#FFFFFF"),
                    path("M-60 656H700M-60 681H700", "none", dark("#FFFFFF", 0.15), 3)))


CHANDELIER = path("M0 -60V2", "none", dark(GOLD, 0.12), 6) + furniture.chandelier()    # its cord goes on above the screen


def classroom():
    return ("classroom", room("#E3F3F0", "#D8EEEA") + "".join((
        box(90, 150, 460, 300, 18, "#C99A6B", dark("#C99A6B"), 4), box(108, 168, 424, 264, 10, "#4F8F78"), path("M130 196Q200 186 260 196", "none", "#FFFFFF", 4, 'opacity="0.25"'), box(230, 444, 180, 14, 6, "#E3B98C", dark("#E3B98C"), 3),
        box(260, 434, 34, 10, 4, "#FFFFFF"), box(306, 434, 26, 10, 4, "#FFD1DF"), bunting(-70, 60, 710, 60, 34, 15, ("#FF8CB8", "#FFD166", "#6FB7E8", "#FFFFFF")),
        group(furniture.shelf(), x=584, y=690, scale=0.9), group(furniture.plant("#FF8CB8"), x=44, y=690, scale=0.95))))


def parlour():
    return ("parlour", room() + "".join((window(70, 190, 190, 210, "#FFFFFF", "#BDE7F5", True, 14), group(furniture.curtains("#B79AE8"), x=165, y=176), group(furniture.frame("#FFD166", "#E3F7F5", star(0, 2, 20)), x=330, y=230),
                                         group(furniture.frame("#FFFFFF", "#FFE3EC", heart(0, 0, 18)), x=330, y=350), group(furniture.rail(), x=130, y=690), group(CHANDELIER, x=320, y=26))))


def evening():
    chance = random.Random(3)
    stars = "".join(oval(chance.randrange(-50, 690), chance.randrange(-225, 360), 2 + i % 3, fill="#FFFFFF", more=f'opacity="{0.5 + i % 4 * 0.14:.2f}"') for i in range(80))
    return ("evening", "".join((fade("sky", "#6B63B5", "#FFC3B4"), box(-60, -240, 760, 1440, 0, "url(#sky)"), stars, glow("moon", "#FFF3C9", 0.5, 0), oval(110, 150, 100, fill="url(#moon)"), path("M131.9 105.6A46 46 0 1 0 159.8 173A38 38 0 1 1 131.9 105.6Z", "#FFF3C9"), cloud(480, 210, 60, "#9C8BD0", 0.7), cloud(250, 300, 46, "#C79CC9", 0.6),
                                box(-60, 620, 760, 590, 0, "#7CAF8B"))))


def thought(*drawing):
    """A thought bubble of 210 x 190 whose dots come from below on the left."""
    return (oval(-78, 96, 9, fill="#FFFFFF", line="#F6B7C6", width=3) + oval(-58, 74, 14, 12, "#FFFFFF", "#F6B7C6", 3)
            + path("M-70 50C-112 44 -108 -8 -78 -18C-84 -66 -28 -88 2 -64C32 -92 88 -66 80 -22C112 -6 104 48 64 50C40 70 -40 70 -70 50Z", "#FFFFFF", "#F6B7C6", 4) + "".join(drawing))


THOUGHT = (-112, -94, 112, 110)


def dream_dress():
    return thought(mannequin(0, 50, 118, "#FF8CB8"), sparkle(-56, -6, 12, GOLD), sparkle(54, -22, 15, GOLD))


# The plays

def empty_shop(atlas):
    """12: the girl finds the empty shop, sees what it could be, and it is."""
    scene = Scene(12, atlas, 10, quiet_street())
    play = scene.play
    scene.bone("shop", "root", 410, 196)
    scene.piece("shop_old", "shop", shop(True), SHOP_PLACE, 1.25)
    scene.piece("shop_new", "shop", shop(False), SHOP_PLACE, 1.25, alpha=0)
    scene.person("girl", GIRL, 190, 112, 0.62, density=1.25, mouths=("smile", "open", "oh"))
    scene.put("wish", dream_dress(), THOUGHT, 300, 690)
    play.move("girl", (0, -320, 0), (2.5, 0, 0))
    walk(play, "girl", 0, 2.5)
    play.show("girl_mouth", (0, "girl_smile"), (2.7, "girl_oh"), (3.6, "girl_open"), (4.6, "girl_smile"))
    play.turn("girl_head", (0, 0), (2.6, 0), (2.9, -7), (4.6, -7), (5, 0))
    blink(play, "girl", "girl", 1.2, 3.1, 5.2)
    scene.pop("wish", 3.3)
    play.size("wish", (5.3, 1), (5.6, 0))
    scene.spark(1, 3.6, "wish")
    play.turn("girl_arm_right", (0, 0), (4.7, 0), (5.0, -96), (6.2, -96))
    play.move("shop", (0, 0, 0), (5.4, 0, 0), (5.5, 5, 0), (5.6, -5, 0), (5.7, 5, 0), (5.8, -5, 0), (5.9, 0, 0))
    play.size("shop", (0, 1), (5.9, 1), (6.1, 1.05, 0.93), (6.35, 0.96, 1.07), (6.6, 1))
    play.alpha("shop_new", (0, 0), (5.9, 0), (6.35, 1))
    scene.spark(2, 6.0, "light", 410, 420)
    scene.cheer("girl", "girl", 6.6, 9.6)
    return scene


def knock(atlas):
    """13: somebody knocks; it is the first customer."""
    scene = Scene(13, atlas, 10, parlour())
    play = scene.play
    scene.put("outside", box(-66, -250, 132, 250, 60, "#BFE8F7") + path("M-66 -60Q0 -90 66 -60V0H-66Z", "#A5D99B") + cloud(10, -170, 26), (-68, -252, 68, 2), 530, 280)
    scene.put("door", group(door(0, -250, 132, 250, TEAL)), (-8, -258, 140, 4), 464, 280)
    scene.put("knocking", "".join(path(f"M{x} {y}L{x * 1.5} {y * 1.5}", "none", "#FF9A4D", 8) for x, y in ((-44, 0), (-36, -28), (-36, 28))), (-80, -60, 0, 60), 470, 400, alpha=0)
    scene.person("customer", CUSTOMER, 500, 236, 0.6, density=1.25, mouths=("smile", "open"))
    scene.person("girl", GIRL, 176, 150, 0.66, density=1.25, mouths=("smile", "open", "oh"))
    scene.put("counter", furniture.counter(), (-154, -126, 154, 4), 160, 130, 1.05)
    scene.put("wish", dream_dress(), THOUGHT, 470, 740)
    breathe(play, "girl", 10)
    play.turn("girl_head", (2.0, 7), (8, 7))
    for at in (0.8, 1.1, 1.4):
        play.alpha("knocking", (at, 0), (at + 0.06, 1), (at + 0.2, 0))
        play.move("door", (at, 0, 0), (at + 0.06, 4, 0), (at + 0.14, 0, 0))
    scene.spark(1, 0.9, "knocking")
    play.show("girl_mouth", (0, "girl_smile"), (1.1, "girl_oh"), (2.2, "girl_open"), (3.2, "girl_smile"))
    play.size("door", (0, 1), (2.2, 1), (2.8, 0.16, 1))
    play.size("customer", (0, 0), (2.2, 0), (2.21, 0.86), (2.9, 0.88), (4.2, 1.08))
    play.move("customer", (0, 22, 20), (2.9, 22, 20), (4.2, -44, -104))
    walk(play, "customer", 2.9, 4.2, 0.43)
    scene.wave("customer", 4.3, 5.8)
    talk(play, "customer", "customer", 4.4, 5.6)
    scene.spark(2, 4.5, "hello", 456, 560)
    blink(play, "customer", "customer", 3.6, 7)
    blink(play, "girl", "girl", 0.5, 3.8, 6.4)
    scene.pop("wish", 5.8)
    talk(play, "girl", "girl", 6.6, 7.6)
    scene.spark(3, 7.6, "joy", 320, 600)
    scene.cheer("customer", "customer", 7.7, 9.7)
    return scene


def school(atlas):
    """14: three things are taught here, and then there is a crown."""
    scene = Scene(14, atlas, 10, classroom())
    play = scene.play
    lessons = (("lesson_1", mannequin(0, 96, 190, "#FF8CB8")), ("lesson_2", "".join(group(box(-38, -52, 76, 104, 10, c, "#FFFFFF", 5), x=x) for x, c in ((-96, "#FF8CB8"), (0, "#FFD166"), (96, "#6FB7E8")))),
               ("lesson_3", "".join(star(x, y, 40) for x, y in ((-100, 12), (0, -8), (100, 12)))))
    for i, (name, drawing) in enumerate(lessons):
        at = 1.4 + i * 2
        scene.put(name, drawing, (-150, -110, 150, 110), 320, 660)
        scene.pop(name, at)
        if i < 2:
            play.size(name, (at + 1.6, 1), (at + 1.85, 0))
        scene.spark(i + 1, at + 0.2, name)
    scene.person("teacher", TEACHER, 500, 200, 0.64, density=1.25, mouths=("smile", "open"))
    scene.piece("pointer", "teacher_hand_left", path("M2 68L14 232", "none", WOOD, 7) + oval(14, 236, 8, fill="#FF8CB8"), (-6, 60, 26, 248), 1.25)
    scene.person("girl", GIRL, 180, 120, 0.66, density=1.25, mouths=("smile", "open", "oh"))
    scene.put("crown", group(kit.crown("#FFD166", "#FF5C8A").replace("<svg ", '<svg x="-48" y="-72" width="96" height="80" ', 1)), (-50, -76, 50, 12), 0, 162, 1.25, parent="girl_head", density=1.5)
    breathe(play, "teacher", 10)
    breathe(play, "girl", 10)
    for at in (1.0, 3.0, 5.0):
        play.turn("teacher_arm_left", (at, 0), (at + 0.3, 92), (at + 1.3, 88), (at + 1.6, 0))
        play.turn("teacher_hand_left", (at, 0), (at + 0.3, 34), (at + 1.3, 42), (at + 1.6, 0))
        talk(play, "teacher", "teacher", at + 0.2, at + 1.4)
    play.show("girl_mouth", (0, "girl_smile"), (1.6, "girl_oh"), (2.4, "girl_smile"), (5.6, "girl_open"), (6.2, "girl_smile"))
    blink(play, "girl", "girl", 1.1, 4.4, 6.6)
    blink(play, "teacher", "teacher", 2.6, 5.5, 8.2)
    play.alpha("crown", (0, 0), (6.9, 0), (7.0, 1))
    play.move("crown", (0, 0, 260), (6.9, 0, 260), (7.5, 0, -6), (7.65, 0, 12), (7.8, 0, 0))
    scene.cheer("girl", "girl", 7.8, 9.8)
    return scene


def dreams(atlas):
    """15: a bare room fills with what one could put there."""
    scene = Scene(15, atlas, 11, ("bare_room", room("#E9E3EE", "", "#CDB49C", True) + window(230, 170, 180, 200, "#FFFFFF", "#CFE9F5", True, 12)))
    play = scene.play
    scene.put("paper", room().split('<rect x="-60" y="676"')[0] + window(230, 170, 180, 200, "#FFFFFF", "#BDE7F5", True, 12), (-4, -4, 644, 676), 0, 960, density=0.8, alpha=0)
    things = (("rug", furniture.rug(), (-164, -76, 164, 8), 320, 84, 1.3), ("curtains", furniture.curtains(), (-140, -8, 140, 230), 320, 804, 1), ("sofa", furniture.sofa(), (-132, -134, 132, 8), 478, 262, 1.05),
              ("lamp", furniture.floor_lamp(), (-94, -282, 94, 4), 602, 270, 1.05), ("rail", furniture.rail(), (-126, -190, 126, 8), 118, 268, 1), ("mirror", furniture.mirror(), (-60, -242, 60, 6), 278, 272, 0.95),
              ("plant", furniture.plant(), (-100, -150, 100, 4), 40, 176, 0.95), ("chandelier", CHANDELIER, (-104, -64, 104, 126), 320, 934, 1.05),
              ("picture_1", furniture.frame("#FFD166", "#E3F7F5", star(0, 2, 20)), (-46, -46, 46, 46), 110, 690, 1.1), ("picture_2", furniture.frame("#FFFFFF", "#FFE3EC", heart(0, 0, 18)), (-46, -46, 46, 46), 530, 700, 1.1))
    for i, (name, drawing, place, x, y, scale) in enumerate(things):
        at = round(1.8 + i * 0.5, 2)
        scene.put(name, drawing, place, x, y, scale)
        scene.pop(name, at)
        hangs = place[3] > 100
        scene.bone(f"{name}_spark", name, 0, -90 if hangs else 0 if name.startswith("picture") else 70)
        scene.spark(i + 1, at + 0.15, f"{name}_spark")
    scene.person("girl", GIRL, 320, 70, 0.72, density=1.25, mouths=("smile", "open", "oh"))
    play.show("girl_mouth", (0, "girl_smile"), (0.6, "girl_oh"), (1.8, "girl_open"), (3, "girl_smile"), (4.5, "girl_open"), (6, "girl_smile"))
    play.turn("girl_head", (0, 0), (0.5, -8), (1.1, 8), (1.6, 0), (2.8, 8), (3.8, -8), (5.2, 8), (6.4, 0))
    play.turn("girl_arm_right", (0, 0), (1.4, 0), (1.7, -84), (3.8, -84), (4.1, 0))
    play.turn("girl_arm_left", (0, 0), (3.8, 0), (4.1, 84), (6.4, 84), (6.7, 0))
    blink(play, "girl", "girl", 0.9, 2.6, 5.0, 6.8)
    play.alpha("paper", (0, 0), (6.9, 0), (7.5, 1))
    for i in range(12):    # the whole room shines, from left to right and back
        x = 60 + 520 * (1 - abs(i - 5.5) / 5.5)
        scene.spark(11 + i, round(7.0 + i * 0.25, 2), f"shine_{i + 1}", round(x), 300 + i * 151 % 480)
    scene.cheer("girl", "girl", 7.6, 10.6)
    return scene


def road(atlas):
    """16: two friends walk through the evening towards the lights of the contest."""
    scene = Scene(16, atlas, 10, evening())
    play = scene.play
    far = "".join(hill(x, x + 700, 40 + i % 2 * 36, 300, ("#8FA6C9", "#9BB2CF")[i % 2]) for i, x in enumerate(range(-300, 1300, 330)))
    scene.put("far_hills", far, (0, 0, 1100, 260), 0, 560, density=0.8)
    near = "".join(hill(x, x + 760, 30 + i % 2 * 40, 330, ("#7FB98C", "#72AD82")[i % 2]) for i, x in enumerate(range(-340, 2000, 380))) + "".join(tree(x, 190 + i % 3 * 14, 130 + i % 2 * 30, ("#6FA77E", "#7CB58A")[i % 2]) for i, x in enumerate((90, 330, 620, 860, 1010)))
    scene.put("near_hills", near, (0, 0, 1550, 330), 0, 480, density=0.8)
    width, height, *stage = house_contest()
    scene.put("beams", "".join(path(f"M{x} 0L{x + a} -620L{x + b} -620Z", "#FFF6C9", more='opacity="0.35"') for x, a, b in ((-120, -240, -100), (0, -70, 70), (120, 100, 240))), (-400, -624, 400, 0), 400, 500, density=0.5)
    scene.put("contest", group(*stage, x=-200, y=-330), (-202, -332, 202, 4), 400, 300, 1.15)
    meadow = path("M0 60C400 40 900 70 1500 54V570H0Z", "#7CAF8B") + "".join(bush(x, 420 + i % 3 * 50, 44 + i % 2 * 12, ("#6FA77E", "#67A077")[i % 2], ("#FFD1DF", "#FFE9A8", "#FFFFFF")[i % 3]) for i, x in enumerate(range(60, 1500, 150)))
    way = meadow + path("M0 60C400 40 900 70 1500 54V320C1100 336 500 312 0 330Z", "#F3D9C0") + path("M0 330C500 312 1100 336 1500 320", "none", "#D9B896", 8) + path("M0 60C400 40 900 70 1500 54", "none", "#D9B896", 8) + "".join(oval(x, 96 + x * 7 % 150, 17, 6, "#E6C6A6") for x in range(20, 1500, 78))
    scene.put("way", way, (0, 40, 1500, 570), 0, 310, density=0.8)
    for i, x in enumerate((560, 1080)):
        scene.put(f"lamp_{i}", glow("g", "#FFF3B0", 0.8, 0) + oval(0, -216, 80, fill="url(#g)") + lamp(0, 0, 250, "#5A4F8C"), (-84, -300, 84, 6), x, -50, density=1.25, picture="evening_lamp", parent="way")
    scene.person("friend", FRIEND, 170, 112, 0.6, density=1.25, mouths=("smile", "open"))
    scene.person("girl", GIRL, 330, 86, 0.64, density=1.25, mouths=("smile", "open", "oh"))
    scene.piece("case", "girl_hand_right", shape("M-34 92H34V140Q34 146 28 146H-28Q-34 146 -34 140Z", "#C9765A") + path("M-12 92V80H12V92", "none", "#8A4A3A", 6) + path("M-20 94V144M20 94V144", "none", GOLD, 5) + heart(0, 118, 8, "#FFFFFF", 0), (-38, 72, 38, 150), 1.25)
    stop = 6.4
    play.move("far_hills", (0, 0, 0), (stop, -220, 0))
    play.move("near_hills", (0, 0, 0), (stop, -560, 0))
    play.move("way", (0, 0, 0), (stop, -840, 0))
    play.move("contest", (0, 620, 0), (1.6, 620, 0), (stop, 0, 0))
    play.move("beams", (0, 620, 0), (1.6, 620, 0), (stop, 0, 0))
    play.turn("beams", *[(round(i * 0.8, 1), 7 if i % 2 else -7) for i in range(13)])
    play.alpha("beams", (0, 0), (stop, 0), (stop + 0.5, 1))
    for person in ("friend", "girl"):
        walk(play, person, 0, stop, 0.5 if person == "girl" else 0.53)
    talk(play, "friend", "friend", 1.0, 2.4)
    talk(play, "girl", "girl", 2.6, 3.8)
    play.turn("girl_head", (0, 0), (2.5, -6), (4, -6), (4.4, 0))
    play.turn("friend_head", (0, 0), (0.8, 6), (2.6, 6), (3, 0))
    blink(play, "girl", "girl", 1.6, 4.6)
    blink(play, "friend", "friend", 0.6, 3.4, 5.8)
    for i, (x, y) in enumerate(((290, 750), (420, 880), (570, 770))):
        at = 6.9 + i * 0.45
        scene.put(f"firework_{i}", "".join(path(f"M{30 * math.cos(a):.0f} {30 * math.sin(a):.0f}L{86 * math.cos(a):.0f} {86 * math.sin(a):.0f}", "none", color, 8) + oval(round(104 * math.cos(a)), round(104 * math.sin(a)), 6, fill="#FFFFFF") for a in [j * math.tau / 12 for j in range(12)]),
                  (-114, -114, 114, 114), x, y) if (color := ("#FFD166", "#FF8CB8", "#9FE3DF")[i]) else None
        play.size(f"firework_{i}", (0, 0), (at, 0), (at + 0.5, 1), (at + 1.2, 1.25))
        play.alpha(f"firework_{i}", (0, 1), (at + 0.6, 1), (at + 1.2, 0))
    scene.cheer("friend", "friend", 6.7, 9.7)
    play.show("girl_mouth", (6.7, "girl_open"))
    scene.wave("girl", 6.7, 9.7, "left")
    return scene


def once_upon_a_time(atlas):
    """11: the same shop, told with words."""
    scene = Scene(11, atlas, 11, quiet_street())
    play = scene.play
    scene.bone("shop", "root", 410, 196)
    scene.piece("shop_old", "shop", shop(True), SHOP_PLACE, 1.25)
    scene.put("sunshine", glow("g", "#FFF3B0", 1, 0) + oval(0, 0, 190, fill="url(#g)"), (-192, -192, 192, 192), 510, 300, density=0.6, alpha=0)
    scene.person("girl", GIRL, 300, 112, 0.62, density=1.25, mouths=("smile", "open", "oh"))
    play.move("girl", (0, -440, 0), (4.4, -440, 0), (7, 0, 0))
    walk(play, "girl", 4.4, 7)
    play.turn("girl_arm_right", (7, 0), (7.3, -80), (8.6, -80), (8.9, 0))
    play.alpha("sunshine", (0, 0), (7.4, 0), (8.2, 1), (9.4, 0.7), (10.6, 1))
    blink(play, "girl", "girl", 5.2, 6.6, 8.4)
    for at, name in ((0.5, "story_start_2_1"), (2.6, "story_start_2_2"), (4.6, "story_start_3_1"), (6.8, "story_start_3_2"), (8.6, "story_start_3_3"), (10.6, "story_end"), (10.4, "effect_end")):
        play.event(at, name)
    play.event(7.5, "effect1", "sunshine")
    scene.cheer("girl", "girl", 9.0, 10.5)
    return scene


def curtain(package):
    """Two halves that meet over the stage: whoever stands there is hidden from the middle of "close" on."""
    rig = Rig("curtain", Atlas("curtain"))
    color = "#E8557A"
    folds = "".join(path(f"M{x} 0C{x + 14} 600 {x - 10} 1300 {x + 6} 2040H{x + 46}C{x + 34} 1300 {x + 56} 600 {x + 44} 0Z", mix(color, "#8E2450", 0.22 if i % 2 else 0.1)) for i, x in enumerate(range(20, 680, 82)))
    half = box(0, 0, 700, 2060, 0, color) + folds + box(0, 1930, 700, 34, 0, GOLD) + "".join(path(f"M{x} 1964V2006", "none", "#F2B84B", 9) for x in range(8, 700, 17)) + box(0, 0, 22, 2060, 0, GOLD)
    for name, side in (("left", -1), ("right", 1)):
        rig.bone(name, "root", 0, 0, scale=(side, 1))
        rig.piece(name, name, group(half, y=-1030), (-4, -1030, 696, 1030), 0.5, "half")
    for name, keys in (("close", ((0, 420), (0.6, -4), (1.2, 0))), ("open", ((0, 0), (0.2, -3), (1.2, 700)))):
        animation = rig.animation(name)
        for half_name, side in (("left", -1), ("right", 1)):
            animation.move(half_name, *[(at, x * side, 0) for at, x in keys])
            animation.size(half_name, (0, 0.8 if name == "close" else 1, 1), (1.2, 1 if name == "close" else 0.8, 1))
    rig.atlas.store(package)
    rig.store(package)


def build(package):
    curtain(package)
    atlas = Atlas("story")
    for play in (once_upon_a_time, empty_shop, knock, school, dreams, road):
        play(atlas).store(package)
    atlas.store(package)
