"""The package folder: collects what it shall hold, then makes only what changed since the last build."""

import array
import hashlib
import json
import multiprocessing
import re
import subprocess
import sys
import tempfile
import wave
from concurrent.futures import ProcessPoolExecutor, ThreadPoolExecutor
from pathlib import Path

from maker.render import draw

SAMPLE_RATE = 22050
MANIFEST = ".manifest.json"


def digest(*parts):
    whole = hashlib.sha256()
    for part in parts:
        data = part if isinstance(part, bytes) else str(part).encode()
        whole.update(len(data).to_bytes(8, "big") + data)
    return whole.hexdigest()[:24]


def own_ids(svg, prefix):
    """Gives the ids of one drawing a prefix, so that many drawings fit on one sheet."""
    for name in set(re.findall(r'\bid="([^"]+)"', svg)):
        new = f"{prefix}_{name}"
        svg = svg.replace(f'id="{name}"', f'id="{new}"').replace(f"url(#{name})", f"url(#{new})")
        svg = svg.replace(f'href="#{name}"', f'href="#{new}"')
    return svg


def encode(make, arguments, target):
    """Runs make(*arguments), which gives samples from -1 to 1, and stores them as Ogg."""
    samples = make(*arguments)
    frames = array.array("h", (int(max(-1.0, min(1.0, s)) * 32000) for s in samples))
    target.parent.mkdir(parents=True, exist_ok=True)
    with tempfile.NamedTemporaryFile(suffix=".wav") as file:
        with wave.open(file.name, "wb") as wav:
            wav.setnchannels(1)
            wav.setsampwidth(2)
            wav.setframerate(SAMPLE_RATE)
            wav.writeframes(frames.tobytes())
        subprocess.run(["oggenc", "-Q", "-s", "1", "-o", str(target), file.name], check=True)


def made_in(folder):
    """{path: key} of the last build there."""
    manifest = folder / MANIFEST
    return json.loads(manifest.read_text()) if manifest.exists() else {}


class Package:
    def __init__(self, out):
        self.out = Path(out)
        self.wanted = {}   # path: (key, group of the job, job)
        self.bytes = {}    # texts and copies, also readable by the checks

    def text(self, path, text):
        self.data(path, text.encode())

    def json(self, path, value):
        self.text(path, json.dumps(value, ensure_ascii=False, separators=(",", ":")))

    def data(self, path, data):
        self.bytes[path] = data
        self._want([path], digest(data), "write", (self._write, path, data))

    def picture(self, path, svg, width, height):
        """One PNG drawn from SVG text; the drawing's viewBox is stretched to width x height."""
        self._want([path], digest(svg, width, height), "draw", (draw, svg, self.out / path, width, height))

    def sheet(self, path, frames, columns=16):
        """Many small drawings on one picture. path has no ending; frames: {name: (svg, width, height)}.

        Every svg has a viewBox and no size of its own."""
        places, parts = {}, []
        x = y = row = width = 0
        gap = 2
        limit = max(columns * 104, max((w for _, w, _ in frames.values()), default=0) + gap)
        for index, (name, (svg, w, h)) in enumerate(frames.items()):
            if x + w + gap > limit:
                x, y, row = 0, y + row + gap, 0
            places[name] = (x, y, w, h)
            body = own_ids(svg, f"f{index}")
            parts.append(re.sub(r"<svg\b", f'<svg x="{x}" y="{y}" width="{w}" height="{h}"', body, count=1))
            x, row, width = x + w + gap, max(row, h), max(width, x + w)
        height = y + row
        whole = (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
                 f'viewBox="0 0 {width} {height}">' + "".join(parts) + "</svg>")
        self.picture(path + ".png", whole, width, height)
        rows = "".join(f"<key>{name}</key><array>" + "".join(f"<integer>{n}</integer>" for n in place) + "</array>\n"
                       for name, place in places.items())
        self.text(path + ".plist", '<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0"><dict>\n'
                  f"<key>texture</key><string>{Path(path).name}.png</string>\n"
                  f"<key>frames</key><dict>\n{rows}</dict>\n</dict></plist>\n")

    def sound(self, path, make, *arguments):
        """An Ogg file from make(*arguments), a function at the top of its module that gives samples."""
        source = Path(sys.modules[make.__module__].__file__).read_bytes()
        self._want([path], digest(source, make.__name__, arguments), "sound", (encode, make, arguments, self.out / path))

    def run(self, spare):
        """Makes what changed, drops what is no longer wanted; gives the number of files made.

        What the package in the spare folder has just as it is wanted is copied from there."""
        made, ready = made_in(self.out), made_in(spare)
        for path in set(made) - set(self.wanted):
            (self.out / path).unlink(missing_ok=True)
        due = {path: entry for path, entry in self.wanted.items()
               if made.get(path) != entry[0] or not (self.out / path).exists()}
        self.out.mkdir(parents=True, exist_ok=True)
        for path in [path for path in due if ready.get(path) == due[path][0] and (spare / path).exists()]:
            self._write(path, (spare / path).read_bytes())
            del due[path]
        # A forked process would hold the pipes of the drawings open, and both would wait for ever.
        spawn = multiprocessing.get_context("spawn")
        with ThreadPoolExecutor() as threads, ProcessPoolExecutor(mp_context=spawn) as processes:
            pools = {"write": threads, "draw": threads, "sound": processes}
            for job in [pools[group].submit(*job) for _, group, job in due.values()]:
                job.result()
        (self.out / MANIFEST).write_text(json.dumps({path: entry[0] for path, entry in sorted(self.wanted.items())}, indent=0))
        return len(due)

    def _want(self, paths, key, group, job):
        for path in paths:
            if path in self.wanted:
                raise ValueError(f"{path} is made twice")
            self.wanted[path] = (key, group, job)

    def _write(self, path, data):
        target = self.out / path
        target.parent.mkdir(parents=True, exist_ok=True)
        target.write_bytes(data)
