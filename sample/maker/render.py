"""Draws SVG text into PNG files with the library behind rsvg-convert: a process for each of a thousand pictures takes too long."""

from ctypes import CDLL, POINTER, Structure, byref, c_char_p, c_double, c_int, c_size_t, c_void_p

ARGB32 = 0


class Rectangle(Structure):
    _fields_ = [(name, c_double) for name in ("x", "y", "width", "height")]


def _function(library, name, result, *arguments):
    function = getattr(library, name)
    function.restype, function.argtypes = result, arguments
    return function


_rsvg, _cairo, _objects = CDLL("librsvg-2.so.2"), CDLL("libcairo.so.2"), CDLL("libgobject-2.0.so.0")
_read = _function(_rsvg, "rsvg_handle_new_from_data", c_void_p, c_char_p, c_size_t, c_void_p)
_render = _function(_rsvg, "rsvg_handle_render_document", c_int, c_void_p, c_void_p, POINTER(Rectangle), c_void_p)
_release = _function(_objects, "g_object_unref", None, c_void_p)
_surface = _function(_cairo, "cairo_image_surface_create", c_void_p, c_int, c_int, c_int)
_pen = _function(_cairo, "cairo_create", c_void_p, c_void_p)
_save = _function(_cairo, "cairo_surface_write_to_png", c_int, c_void_p, c_char_p)
_drop_pen = _function(_cairo, "cairo_destroy", None, c_void_p)
_drop_surface = _function(_cairo, "cairo_surface_destroy", None, c_void_p)


def draw(svg, target, width, height):
    target.parent.mkdir(parents=True, exist_ok=True)
    data = svg.encode()
    drawing = _read(data, len(data), None)
    if not drawing:
        raise RuntimeError(f"{target.name}: this is no drawing\n{svg[:300]}")
    surface = _surface(ARGB32, width, height)
    pen = _pen(surface)
    done = _render(drawing, pen, byref(Rectangle(0, 0, width, height)), None) and not _save(surface, str(target).encode())
    _drop_pen(pen)
    _drop_surface(surface)
    _release(drawing)
    if not done:
        raise RuntimeError(f"{target.name}: cannot be drawn\n{svg[:300]}")
