"""The ten chapters: a dressing room and an icon each."""

from maker.characters.garments import THEMES
from maker.drawings import furniture, kit, landscapes, road
from maker.drawings.brush import GOLD, box, dark, group, heart, light, svg
from maker.drawings.scenery import window
from maker.drawings.stage import garland, spotlight, stand
from maker.drawings.stories import room


def dressing(chapter):
    """Where a chapter's girl is dressed, 640 x 960. No sign of a theme: each of the chapter's levels has its own."""
    main, pale, deep, accent = THEMES[chapter]
    marks = "".join(heart(60 + column * 130, 120 + row * 120 + column % 2 * 60, 13, light(main, 0.3), 0) for row in range(5) for column in range(5))
    return svg(640, 960, room(light(main, 0.78), light(main, 0.7)), f'<g opacity="0.5">{marks}</g>', garland(main, "#FFFFFF", accent, light(main, 0.4)), window(40, 190, 140, 190, "#FFFFFF", "#BDE7F5", True, 14), group(furniture.curtains(main), x=110, y=176, scale=0.8),
               group(furniture.frame(accent if accent != "#FFFFFF" else GOLD, "#FFFFFF", kit.dress(main)), x=540, y=250, scale=1.5), group(furniture.rail((main, accent, light(main, 0.4), deep)), x=70, y=706, scale=0.95),
               group(furniture.mirror(), x=564, y=716, scale=1.25), spotlight(), stand(light(main, 0.35)))


def chapter_icon(theme):
    """A framed look into the chapter, 200 x 200."""
    layers = group(*landscapes.layers(theme).values(), x=-110, y=-76, scale=0.48)
    return svg(200, 200, '<clipPath id="frame"><rect x="12" y="12" width="176" height="170" rx="26"/></clipPath>', box(4, 10, 192, 186, 36, dark("#F6B7C6", 0.3), more='opacity="0.4"'), box(4, 4, 192, 186, 36, "#FFFFFF", "#F6B7C6", 5), f'<g clip-path="url(#frame)">{layers}</g>')


def build(package):
    landscapes.build(package)
    road.build(package)
    for chapter in range(1, 11):
        package.picture(f"ui/chapter/dressing_{chapter:02}.png", dressing(chapter), 960, 1440)
        package.picture(f"ui/chapter/icon_{chapter:02}.png", chapter_icon(chapter), 200, 200)
