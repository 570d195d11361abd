"""The screens from the logo to the town: their pictures, skeletons, armatures, particles and sounds."""

import json
from pathlib import Path

from maker import sounds
from maker.drawings import chapters, dialogs, home, icons, kit, pages, photo, places, props, room, school, slots, stage, stories, town
from maker.drawings.brush import glow, heart_path, oval, path, star_path, svg
from maker.drawings.lettering import FONT
from maker.rules import names

SAMPLE = Path(__file__).parents[2]


def particles(package):
    """Their pictures are white: each particle file gives its own colours."""
    for name, drawing in {
            "dot": glow("g", "#FFFFFF") + oval(32, 32, 31, fill="url(#g)"), "star": path(star_path(32, 33, 27), "#FFFFFF", "#FFFFFF", 7),
            "heart": path(heart_path(32, 31, 23), "#FFFFFF", "#FFFFFF", 4),
            "leaf": path("M8 50C6 20 30 8 56 10C58 38 40 58 14 52", "#FFFFFF", "#FFFFFF", 3)}.items():
        package.picture(f"ui/particle/{name}.png", svg(64, 64, drawing), 64, 64)
    for file in sorted((SAMPLE / "particles").glob("*.plist")):
        package.text("TouchEffect/TouchEffect.plist" if file.stem == "touch" else f"ui/particle/{file.name}", file.read_text())


def build(package):
    package.sheet(names.RESOURCES[101][1].removesuffix(".plist"), {**kit.frames(), **slots.frames()}, columns=10)
    particles(package)
    home.build(package)
    dialogs.build(package)
    town.build(package)
    props.build(package)
    icons.build(package)
    sounds.build(package)
    stories.build(package)
    stage.build(package)
    chapters.build(package)
    places.build(package)
    school.build(package)
    pages.build(package)
    photo.build(package)
    room.build(package)
    for file in sorted((SAMPLE / "armatures").glob("*.json")):
        package.json(f"ani/{file.name}", json.loads(file.read_text()))
    for file in sorted((SAMPLE / "shaders").iterdir()):
        package.text(f"Shaders/{file.name}", file.read_text())
        if file.stem.startswith("GraphicsBoard_"):    # each asks for a vertex program of its own name
            package.text(f"Shaders/{file.stem}.vsh", (file.parent / "Sprite.vsh").read_text())
    package.data("ui/default.ttf", FONT.read_bytes())
