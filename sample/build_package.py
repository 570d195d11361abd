#!/usr/bin/env python3
"""Makes the game's package, with everything that the game shows, plays and asks for, from the texts beside this file.

    build_package.py OUT
    build_package.py --lab OUT    with the additions that only tests use
"""

import sys
import time
from pathlib import Path

sys.path.insert(0, str(Path(__file__).parent))

from maker import views  # noqa: E402
from maker.characters import characters  # noqa: E402
from maker.checks import checks, files, playability  # noqa: E402
from maker.drawings import front  # noqa: E402
from maker.lab import lab  # noqa: E402
from maker.package import Package  # noqa: E402
from maker.rules import saves, tables  # noqa: E402
from maker.rules.schema import Mistake  # noqa: E402


def main():
    *options, out = sys.argv[1:] or ["--help"]
    if options not in ([], ["--lab"]) or out.startswith("--"):
        sys.exit(__doc__)
    start = time.monotonic()
    package = Package(out)
    try:
        rows = tables.all_rows()
        mistakes = checks.mistakes(rows) or playability.mistakes(rows)
        if not mistakes:
            if options:
                lab.add(package, rows)
            tables.build(package, rows)
            for part in (saves, views, characters, front):
                part.build(package)
            mistakes = files.mistakes(package, rows, views.needs())
    except Mistake as mistake:
        mistakes = [str(mistake)]
    if mistakes:
        sys.exit("\n".join(mistakes) + f"\nMistakes: {len(mistakes)}. No package was made.")
    made = package.run(spare=package.out.with_name("package"))
    print(f"{out}: {len(package.wanted)} files, {made} made anew in {time.monotonic() - start:.1f} s")


if __name__ == "__main__":
    main()
