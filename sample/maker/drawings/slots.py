"""Signs of the clothing and make-up slots, for the buttons of every wardrobe: one pretty piece of each."""

from maker.characters import faces, garments
from maker.rules import clothes, names

SIGN = 64
TEA_PARTY = 7
MAKEUP = {"body": 1, "brow": 21, "eyes": 30, "eyeshadow": 9, "nose": 4, "mouth": 41}


def frames():
    """{frame name: (svg, width, height)}"""
    made = {}
    for slot, name in enumerate(names.CLOTH_SLOTS):
        cloth = next(c for c in clothes.CLOTHES.values() if c.slot == slot and c.theme == TEA_PARTY and c.tier == 1)
        made[f"slot_{name}"] = (garments.icon(cloth), SIGN, SIGN)
    for name, makeup in MAKEUP.items():
        made[f"slot_{name}"] = (faces.icon(makeup), SIGN, SIGN)
    return made
