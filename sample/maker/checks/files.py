"""What tables and layouts name must be in the package: files, frames, animations, and the nodes of each view."""

import json
import re

from maker.checks.required import KINDS
from maker.rules import names

SEARCHED = ("", "ui/", "ani/", "data/", "language/en/")
WIDGETS = {"panel", "image", "text", "digits", "glyphs", "button", "check", "bar", "list", "scroll", "page", "field", "slider"}
# Bones that the code looks for, by file and armature.
BONES = {
    "hud": {"school": ["school"], "work_box": ["system_box"]},
    "room": {"turnover_box": ["turnover_box"], "package": ["staff1", "staff2", "staff3", "staff4"],
             "gift": ["gift_cap", "gift_box"], "sign_change": ["tessaray_cur", "tessaray_next"]},
    "stage": {"closeup": ["dress_complete3"]},
    "town": {"house_shop": ["effect_tessaray_add", "effect_tessaray_add2"], "house_wish": ["effect_wish_add"]},
}
STARS_IN_RESULT = {"one": 1, "two": 2, "three": 3, "none": 0}
# Events of the stories; each but the ones of story 11 names the bone where its particles show.
STORY_EVENTS = {11: ["story_start_2_1", "story_start_2_2", "story_start_3_1", "story_start_3_2", "story_start_3_3", "story_end",
                     "effect1", "effect_end"],
                12: ["event_01", "event_02"], 13: ["event_01", "event_02", "event_03"], 14: ["event_01", "event_02", "event_03"],
                15: [f"event_{n:02}" for n in range(1, 23)], 16: []}


class Files:
    def __init__(self, package):
        self.package = package
        self.mistakes = []
        self.frames = {}
        for path, data in package.bytes.items():
            if path.startswith("ui/sheet/") and path.endswith(".plist"):
                for frame in re.findall(r"<key>([^<]+)</key><array>", data.decode()):
                    if frame in self.frames:
                        self.mistakes.append(f"{path}: frame {frame} also lies on {self.frames[frame]}")
                    self.frames[frame] = path

    def find(self, name):
        """The path of a file as the game searches it, or None."""
        return next((folder + name for folder in SEARCHED if folder + name in self.package.wanted), None)

    def need(self, name, who):
        return bool(self.find(name)) or self._absent(f"{who}: there is no file {name}")

    def need_frame(self, name, who):
        return name in self.frames or self._absent(f"{who}: no sheet has a frame {name}")

    def _absent(self, mistake):
        self.mistakes.append(mistake)
        return False

    def json(self, name, who):
        return json.loads(self.package.bytes[self.find(name)]) if self.need(name, who) else None

    # Tables

    def tables(self, rows):
        for row in rows["texture_tbl"]:
            who = f"texture_tbl.json, row {row['ID']}, Res"
            (self.need_frame if row["TextureResType"] == names.FRAME else self.need)(row["Res"], who)
        for row in rows["load_res_tbl"]:
            self.need(row["File"], f"load_res_tbl.json, row {row['ID']}, File")
        for row in rows["audio_tbl"]:
            if row["File"] != "null":
                self.need(f"sound/android/{row['File']}.ogg", f"audio_tbl.json, row {row['ID']}, File")
        for row in rows["particle_tbl"]:
            self.need(row["ResFilePath"], f"particle_tbl.json, row {row['ID']}, ResFilePath")
        for row in rows["ani_tbl"]:
            self._animation(row, f"ani_tbl.json, row {row['ID']}")
        self._formations(rows["spine_formation_tbl"])

    def _animation(self, row, who):
        data = self.json(row["AniFilePath"], f"{who}, AniFilePath")
        if row["Type"] == 2:
            self.need(row["AniFileName"], f"{who}, AniFileName")
            movements = data and data["animations"]
        else:
            armature = data and data["armatures"].get(row["AniFileName"])
            if data and not armature:
                self.mistakes.append(f"{who}, AniFileName: {row['AniFilePath']} has no armature {row['AniFileName']}")
            movements = armature and armature["movements"]
        if movements and row["AniName"] not in movements:
            self.mistakes.append(f"{who}, AniName: {row['AniFilePath']} has no movement {row['AniName']}")

    def _formations(self, rows):
        role = self.json("ani/role.json", "spine_formation_tbl.json")
        for row in rows if role else ():
            if row["Attachment"] not in role["skins"]["default"].get(row["Slot"], {}):
                self.mistakes.append(f"spine_formation_tbl.json, row {row['ID']}, Attachment: the character has no "
                                     f"{row['Attachment']} in the slot {row['Slot']}")

    # What the code looks for inside animations

    def animations(self):
        for file, armatures in BONES.items():
            path = f"ani/{file}.json"
            data = self.json(path, "bones") or {"armatures": {}}
            for name, bones in armatures.items() if data["armatures"] else ():
                found = {bone["name"] for bone in data["armatures"].get(name, {}).get("bones", [])}
                self.mistakes += [f"{path}, {name}: there is no bone {bone}" for bone in bones if bone not in found]
            for movement, stars in STARS_IN_RESULT.items() if "result" in data["armatures"] else ():
                events = data["armatures"]["result"]["movements"].get(movement, {}).get("events", [])
                if sum(event[1] == "star_appear" for event in events) != stars:
                    self.mistakes.append(f"{path}, result, {movement}: star_appear must come {stars} times")
        for story, events in STORY_EVENTS.items():
            data = self.json(f"ani/story{story}.json", "stories")
            if data:
                found = {event["name"] for event in data["animations"]["play"].get("events", [])}
                self.mistakes += [f"ani/story{story}.json, play: there is no event {event}"
                                  for event in events if event not in found]

    # Layouts

    def layouts(self, needs):
        for view in names.VIEWS:
            path = f"ui/{names.RESOURCES[view][1]}"
            try:
                root = json.loads(self.package.bytes[path])["root"]
            except ValueError as error:
                self.mistakes.append(f"{path}: {error}")
                continue
            self._pictures(root, path)
            self._nodes(needs[view], root, path)

    def _pictures(self, node, who):
        who += f"/{node.get('name', '')}" if node.get("name") else ""
        for part in (node, *(node[key] for key in ("on", "pressed", "disabled", "knob") if key in node)):
            if "texture" in part:
                self.need(part["texture"], who)
            if "frame" in part:
                self.need_frame(part["frame"], who)
        if "file" in node:
            self.need(node["file"], who)
        children = node.get("children", [])
        own = [child["name"] for child in children if child.get("name")]
        self.mistakes += [f"{who}: two children have the name {name}" for name in sorted({n for n in own if own.count(n) > 1})]
        for child in children:
            self._pictures(child, who)

    def _template(self, node, who):
        """A copy holds widgets only. The code itself adds armatures again."""
        for child in node.get("children", []):
            if child["kind"] not in WIDGETS | {"armature"}:
                self.mistakes.append(f"{who}/{child.get('name')}: a copy of the template won't hold this {child['kind']}")
            self._template(child, who)

    def _nodes(self, needs, parent, who):
        found = {child.get("name"): child for child in parent.get("children", [])}
        for need in needs:
            where, node = f"{who}/{need.name}", found.get(need.name)
            if not node:
                if "?" not in need.flags:
                    self.mistakes.append(f"{where}: this {need.kind} is missing")
                continue
            if node["kind"] != need.kind:
                self.mistakes.append(f"{where}: is of the kind {node['kind']} and must be {need.kind}")
            if "t" in need.flags:
                self._template(node, where)
            for flag, key, wanted in (("*", "touch", True), ("-", "touch", False), ("h", "visible", False), ("c", "clip", True)):
                if flag in need.flags and node.get(key, key == "visible") != wanted:
                    self.mistakes.append(f"{where}: {key} must be {str(wanted).lower()}")
            if "9" in need.flags and "slice" not in node:
                self.mistakes.append(f"{where}: needs a slice, since its size follows the text")
            self._nodes(need.children, node, where)


def mistakes(package, rows, needs):
    files = Files(package)
    files.tables(rows)
    files.animations()
    files.layouts(needs)
    return files.mistakes
