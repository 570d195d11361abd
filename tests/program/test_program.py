"""Starts the program as people do: with wrong options, as the walk, and in a real window."""

import contextlib
import ctypes
import fcntl
import os
import resource
import shutil
import signal
import sqlite3
import subprocess
import sys
import tempfile
import termios
import time
import unittest
from pathlib import Path

PATIENCE = 240  # seconds; the sanitizers and a busy machine are slow
FULL_PIPE = 60000  # bytes
LOADS, KEY = "LoadScreen", "keyCode: 6"  # of the log in debug mode


class ProgramTest(unittest.TestCase):
    def setUp(self):
        self.folder = Path(self.enterContext(tempfile.TemporaryDirectory()))
        self.environment = {name: value for name, value in os.environ.items() if "DISPLAY" not in name}
        self.environment |= {"SDL_AUDIODRIVER": "dummy", "HOME": str(self.folder), "XDG_DATA_HOME": ""}
        self.environment["ASAN_OPTIONS"] = "detect_leaks=0"  # drivers keep what they take; the other tests look for leaks

    def command(self, *options):
        return [os.environ["CORVANEL"], "--package", os.environ["CORVANEL_PACKAGE"], *options]

    def run_game(self, *options):
        return subprocess.run(self.command(*options), env=self.environment, text=True, timeout=3 * PATIENCE,
                              stdout=subprocess.PIPE, stderr=subprocess.STDOUT)

    def start_game(self, *options):
        self.log = self.folder / "log"
        with self.log.open("w") as log:
            game = self.game = subprocess.Popen(self.command("--debug", *options), env=self.environment, stdout=log, stderr=log)
        self.addCleanup(game.wait)
        self.addCleanup(game.kill)
        return game

    def wait_for(self, text, times=1, meanwhile=lambda: None):
        end = time.monotonic() + PATIENCE
        while self.log.read_text().count(text) < times:
            self.assertTrue(self.game.poll() is None and time.monotonic() < end, f"no {text!r} in\n{self.log.read_text()}")
            meanwhile()
            time.sleep(0.3)

    def expect_clean_end(self, game):
        self.assertEqual(game.wait(PATIENCE), 0, self.log.read_text())
        self.assertNotIn("E/", self.log.read_text())


class Start(ProgramTest):
    def test_it_says_what_to_do(self):
        (self.folder / "file").touch()
        for options, code, words in [
            (["--help"], 0, "--save"),
            (["--size"], 2, "cannot use --size"),
            (["--size", "1200x800"], 2, "wider than high"),
            ([], 2, "--headless and --walk"),
            (["--save", "../fresh"], 2, "campaign"),
            (["--package", self.folder / "none"], 2, "--package"),
            (["--data", self.folder / "file"], 2, "--data"),
        ]:
            with self.subTest(options):
                ended = self.run_game(*options)
                self.assertEqual(ended.returncode, code, ended.stdout)
                self.assertIn(words, ended.stdout)

    def test_it_does_not_start_without_one_of_its_tables(self):
        package = self.folder / "package"
        shutil.copytree(os.environ["CORVANEL_PACKAGE"], package, copy_function=os.symlink)
        (package / "data/decorate_tbl.json").unlink()
        ended = self.run_game("--headless", "160x240", "--package", package)
        self.assertEqual(ended.returncode, 1, ended.stdout)
        self.assertIn("can't start with the package", ended.stdout)

    def test_a_ready_made_save_has_its_own_folder_and_one_game_at_a_time(self):
        options = ["--headless", "160x240", "--data", self.folder / "data", "--save", "poor"]
        game = self.start_game(*options)
        self.wait_for("GoToLoadingScreen")
        self.assertIn("already running", self.run_game(*options).stdout)
        game.send_signal(signal.SIGTERM)
        self.expect_clean_end(game)
        self.assertEqual(stored(self.folder / "data/ready-made/poor")["stamps"], 1)
        self.assertFalse((self.folder / "data/settings.db").exists())


class Walk(ProgramTest):
    def test_it_saves_pictures_and_meets_no_problem(self):
        ended = self.run_game("--headless", "160x240", "--walk", self.folder / "walk")
        self.assertEqual(ended.returncode, 0, ended.stdout)
        self.assertNotRegex(ended.stdout, r"(?m)^[DE]/")
        pictures = " ".join(path.name for path in (self.folder / "walk").glob("*.png"))
        for name in ("logo", "town", "room", "shelf", "makeover"):
            self.assertIn(name, pictures)


class Window(ProgramTest):
    WIDTH, HEIGHT = 240, 360

    def setUp(self):
        super().setUp()
        screen = subprocess.Popen(["Xvfb", "-displayfd", "1", "-screen", "0", "640x480x24", "-noreset"], text=True,
                                  stdout=subprocess.PIPE, stderr=subprocess.DEVNULL)
        self.enterContext(screen)
        self.addCleanup(screen.terminate)
        self.environment["DISPLAY"] = ":" + screen.stdout.readline().strip()

    def xdotool(self, *words):
        return subprocess.run(["xdotool", *map(str, words)], env=self.environment, text=True, check=True,
                              stdout=subprocess.PIPE, timeout=PATIENCE).stdout.strip()

    def open_window(self):
        game = self.start_game("--size", f"{self.WIDTH}x{self.HEIGHT}")
        self.wait_for("UserInfo::Initialize---end")
        return game, int(self.xdotool("search", "--sync", "--onlyvisible", "--name", "Corvanel"))

    def test_a_click_a_key_the_close_button_and_a_second_start(self):
        game, window = self.open_window()
        click_start = ["mousemove", "--window", window, self.WIDTH // 2, self.HEIGHT * 6 // 10, "click", 1]
        self.wait_for(LOADS, 2, lambda: self.xdotool(*click_start))
        self.wait_for(KEY, 1, lambda: self.xdotool("windowfocus", window, "key", "Escape"))
        close(self.environment["DISPLAY"], window)
        self.expect_clean_end(game)
        first = stored(self.folder / ".local/share/corvanel")

        game, window = self.open_window()
        close(self.environment["DISPLAY"], window)
        self.expect_clean_end(game)
        # The shop of a new game is empty.
        self.assertIn(first["customers"].split("}")[0], stored(self.folder / ".local/share/corvanel")["customers"])

    def test_without_a_driver_it_says_so(self):
        self.environment["LIBGL_DRIVERS_PATH"] = str(self.folder)
        ended = self.run_game()
        self.assertEqual(ended.returncode, 2, ended.stdout)
        self.assertIn("no driver", ended.stdout)
        self.assertNotIn("E/assert", ended.stdout)

    def test_a_sound_server_that_hangs_does_not_hold_the_game(self):
        server = self.folder / "server"
        os.mkfifo(server)
        self.environment |= {"SDL_AUDIODRIVER": "disk", "SDL_DISKAUDIOFILE": str(server)}

        game, window = self.open_window()  # nobody opens the other end
        self.wait_for("no device")
        close(self.environment["DISPLAY"], window)
        self.expect_clean_end(game)

        listener = os.open(server, os.O_RDONLY | os.O_NONBLOCK)  # and never reads
        self.addCleanup(os.close, listener)
        game, window = self.open_window()
        while waiting_bytes(listener) < FULL_PIPE:
            time.sleep(0.1)
        close(self.environment["DISPLAY"], window)
        self.expect_clean_end(game)

    def test_a_disk_that_is_full_at_the_start_is_told_and_the_game_stored_later(self):
        def fill_disk():
            signal.signal(signal.SIGXFSZ, signal.SIG_IGN)
            resource.setrlimit(resource.RLIMIT_FSIZE, (0, resource.RLIM_INFINITY))

        self.log = self.folder / "log"
        with self.log.open("w") as log:  # the game itself can't write to a file
            copier = self.enterContext(subprocess.Popen(["cat"], stdin=subprocess.PIPE, stdout=log))
        game = self.game = subprocess.Popen(self.command("--size", f"{self.WIDTH}x{self.HEIGHT}"), env=self.environment,
                                            stderr=copier.stdin, preexec_fn=fill_disk)
        self.addCleanup(game.wait)
        self.addCleanup(game.kill)
        self.wait_for("can't be saved")
        resource.prlimit(game.pid, resource.RLIMIT_FSIZE, (resource.RLIM_INFINITY,) * 2)
        self.wait_for("stored now")  # while the notice still holds the game
        self.assertEqual(self.log.read_text().count("E/"), 1, self.log.read_text())  # no picture of the card is missing


def waiting_bytes(pipe):
    return int.from_bytes(fcntl.ioctl(pipe, termios.FIONREAD, bytes(4)), sys.byteorder)


def stored(folder):
    with contextlib.closing(sqlite3.connect(folder / "settings.db")) as store:
        return dict(store.execute("SELECT key, value FROM settings"))


def close(display_name, window):
    """Sends what a window manager sends for the close button; xdotool can only destroy a window."""
    long, pointer = ctypes.c_long, ctypes.c_void_p

    class ClientMessage(ctypes.Structure):
        _fields_ = [("type", ctypes.c_int), ("serial", long), ("sent", ctypes.c_int), ("display", pointer),
                    ("window", long), ("message", long), ("format", ctypes.c_int), ("data", long * 24)]

    x11 = ctypes.CDLL("libX11.so.6")
    x11.XOpenDisplay.restype = pointer
    display = pointer(x11.XOpenDisplay(display_name.encode()))
    message = ClientMessage(type=33, window=window, message=x11.XInternAtom(display, b"WM_PROTOCOLS", 0), format=32)
    message.data[0] = x11.XInternAtom(display, b"WM_DELETE_WINDOW", 0)
    x11.XSendEvent(display, long(window), 0, long(0), ctypes.byref(message))
    x11.XCloseDisplay(display)


if __name__ == "__main__":
    unittest.main()
