"""The nodes that the code looks up in each view, read from layouts/required.txt, whose head explains the notation."""

import re
from dataclasses import dataclass, field

from maker.rules.schema import Mistake

KINDS = {"N": "node", "P": "panel", "I": "image", "T": "text", "A": "digits", "M": "glyphs", "B": "button", "C": "check",
         "R": "bar", "L": "list", "S": "scroll", "G": "page", "F": "field", "D": "slider", "X": "particle", "Y": "armature"}
TOKEN = re.compile(r"\$\w+|[\w.|]+:[A-Z][*\-9fhct?]*|[{}]|\S+")


@dataclass
class Required:
    name: str
    kind: str                  # as in a layout file
    flags: str
    children: list = field(default_factory=list)


def _names(text):
    """"a|x1..3" gives a, x1, x2, x3."""
    for part in text.split("|"):
        counted = re.fullmatch(r"(.*?)(\d+)\.\.(\d+)", part)
        if counted:
            yield from (f"{counted[1]}{n}" for n in range(int(counted[2]), int(counted[3]) + 1))
        else:
            yield part


def _read(tokens, groups):
    nodes, last = [], []
    for token in tokens:
        if token == "}":
            break
        if token == "{":
            children = _read(tokens, groups)
            for node in last:
                node.children = children
        elif token.startswith("$"):
            nodes += _read(iter(TOKEN.findall(groups[token])), groups)
        elif ":" in token:
            names, _, kind = token.partition(":")
            last = [Required(name, KINDS[kind[0]], kind[1:]) for name in _names(names)]
            nodes += last
        else:
            raise Mistake(f"required.txt: \"{token}\" is neither a node nor a group")
    return nodes


def read(text):
    """{view id: nodes}"""
    groups, views = {}, {}
    for line in text.splitlines():
        if re.match(r"\$\w+ = ", line):
            name, _, nodes = line.partition(" = ")
            groups[name] = nodes
        elif line.startswith("view "):
            views[int(line.split()[1])] = lines = []
        elif line and not line.startswith("#"):
            lines.append(line)
    return {view: _read(iter(TOKEN.findall(" ".join(lines))), groups) for view, lines in views.items()}
