"""The clothes: worn pictures and icons, from one drawing a slot and shape.

The tier gives the shape, the theme the colours."""

from maker.characters import drawing, figure, patterns
from maker.characters.drawing import Drawing, view_box
from maker.rules import clothes, names

THEMES = {                                            # main, light, dark, accent
    1: ("#6FB7E8", "#D4ECFB", "#3E7FB0", "#FFD166"), 2: ("#4F6DB8", "#D9E0F5", "#2F437C", "#E85D75"),
    3: ("#7CC576", "#E2F4DF", "#4A8F49", "#FF9EB5"), 4: ("#F25F5C", "#FFDCDB", "#B23A3A", "#FFFFFF"),
    5: ("#FFC857", "#FFF0CC", "#C98F1D", "#2EC4B6"), 6: ("#FF8A5B", "#FFE3D3", "#C9562B", "#58C4DD"),
    7: ("#F4A6C0", "#FDE6EE", "#C26A88", "#B9D98A"), 8: ("#8E5BD0", "#E7DAF7", "#5A3492", "#FFE14D"),
    9: ("#8FD3E8", "#EEFAFD", "#4E93AC", "#F26D85"), 10: ("#C58BE8", "#F5E8FC", "#8650AE", "#FFD9EC"),
}
HAIR = ("#A0623C", "#5E4038", "#D9783F", "#F0C766", "#C98F4A", "#4FB0BE", "#B5776A", "#55507F", "#F3E0BC", "#F4A9C8")
ORNAMENTS = {clothes.RIBBON: "ornament_ribbon", clothes.LACE: "ornament_lace", clothes.PEARLS: "ornament_pearls",
             clothes.BUTTONS: "ornament_buttons", clothes.FRILLS: "ornament_frills"}
WAIST, HEM = -860, -280
# Scale of the pattern where it is worn: small things carry small marks.
PRINT = {"hair": 0.5, "top": 1, "bottom": 1.1, "dress": 1.2, "shoes": 0.5, "bag": 0.8, "headwear": 0.7, "earrings": 0.3,
         "necklace": 0.35, "socks": 0.65, "glasses": 0.4, "bracelet": 0.35}
WORN_SCALE = 0.6      # pixels a unit
HAIR_SCALE = 1
ICON = 100
APART = {clothes.EARRINGS: 105, clothes.SHOES: 12, clothes.SOCKS: 8}     # pairs stand closer on icons, by this on each side


def palette(cloth):
    main, light, dark, accent = THEMES[cloth.theme]
    hair = HAIR[cloth.theme - 1]
    return {"main": main, "light": light, "dark": dark, "accent": accent, "white": "#FFFFFF", "hair": hair,
            "deep": drawing.tinted(hair, (0.9, 0.86, 0.9)), "gloss": drawing.mixed(hair, "#FFFFFF", 0.45)}


def drawings(cloth):
    """Names of the drawings of a garment, by skeleton slot."""
    slot = names.CLOTH_SLOTS[cloth.slot]
    parts = ("hair_back", "hair_front") if slot == "hair" else (slot,)
    return {part: f"{part}_{cloth.shape}" for part in parts}


def _bend(cloth):
    """Skirts of the finest tier differ in cut."""
    if not cloth.cut or cloth.slot not in (clothes.DRESS, clothes.BOTTOM):
        return None

    def bend(x, y):
        depth = min(1, max(0, (y - WAIST) / (HEM - WAIST)))
        if cloth.cut == clothes.SWINGING:
            return x + 42 * depth ** 2, y - 0.06 * x * depth
        return x * (1 + depth * (0.09 if cloth.cut == clothes.WIDE else -0.3)), y

    return bend


def draw(drawn, cloth, part, bend=None):
    """Adds a part of a garment. Its prints are named in the picture's definitions, see prints()."""
    fills = {word: f"url(#print{cloth.id}_{ground})" for word, ground in
             (("main", "dark"), ("dark", "dark"), ("accent", "dark"), ("light", "light"), ("white", "light"))}
    drawn.add(drawings(cloth)[part], palette(cloth), fills if cloth.pattern != clothes.PLAIN else None, ORNAMENTS[cloth.trim],
              bend or _bend(cloth))


def prints(cloth, scale=None):
    colours = palette(cloth)
    scale = scale or PRINT[names.CLOTH_SLOTS[cloth.slot]]
    return (patterns.define(f"print{cloth.id}_dark", cloth.pattern, colours["light"], colours["accent"], scale)
            + patterns.define(f"print{cloth.id}_light", cloth.pattern, colours["main"], colours["accent"], scale))


def build(package):
    frames = figure.frames()
    icons = {slot: {} for slot in range(len(names.CLOTH_SLOTS))}
    for cloth in clothes.CLOTHES.values():
        for part in drawings(cloth):
            _, _, width, height = frames[part]
            scale = HAIR_SCALE if part.startswith("hair") else WORN_SCALE
            drawn = Drawing()
            draw(drawn, cloth, part)
            texture = (3500 if part == "hair_front" else 3000) + cloth.id
            package.picture(names.texture(texture)[0], drawn.svg(view_box(frames[part]), prints(cloth)),
                            round(width * scale), round(height * scale))
        icons[cloth.slot][names.texture(2000 + cloth.id)[0]] = (icon(cloth), ICON, ICON)
    for slot, pictures in icons.items():
        package.sheet(names.sheet(slot), pictures)


def icon(cloth):
    """The garment fitted into a square, with outlines and marks as bold as on every other icon."""
    parts = drawings(cloth)
    left, top, right, bottom = drawing.bounds(*parts.values())
    apart = APART.get(cloth.slot, 0)

    def together(x, y):
        return x - apart if x > 0 else x + apart, y

    left, right = left + apart, right - apart
    size = max(right - left, bottom - top) * 1.1
    pen = size / ICON * 2.2 / drawing.OUTLINE
    drawn = Drawing(pen)
    for part in parts:
        if part == "hair_front":
            drawn.add("head", {"skin": "#FFEBDD", "blush": "#FFEBDD"})
        draw(drawn, cloth, part, together if apart else None)
    scale = max(PRINT[names.CLOTH_SLOTS[cloth.slot]], size / patterns.TILE / 5)
    return drawn.svg(((left + right - size) / 2, (top + bottom - size) / 2, size, size), prints(cloth, scale))
