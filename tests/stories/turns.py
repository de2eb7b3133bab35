#!/usr/bin/env python3
"""turns.py DRIVER: two games of the family take turns with one save."""
import subprocess
import sys
import tempfile


class Game:
    def __init__(self, data):
        arguments = [sys.argv[1], "--data", data, "--room", "Playroom"]
        self.process = subprocess.Popen(arguments, stdin=subprocess.PIPE, stdout=subprocess.PIPE, stderr=log, text=True)

    def do(self, *commands):
        self.process.stdin.write("".join(command + "\n" for command in commands))
        self.process.stdin.flush()

    def ask(self, name):
        self.do("print " + name)
        return self.process.stdout.readline()


def put_away(game):
    game.do("pause")
    game.ask("ball")  # answers when that is done


def move_ball(game, place):
    game.do("press 0 ball", f"move 0 {place} 0.5", "release 0", "wait 1")
    return game.ask("ball")


with tempfile.TemporaryDirectory() as data, open(data + "/log", "w+") as log:
    first, second = Game(data), None
    try:
        place = move_ball(first, "-2,2")
        put_away(first)
        second = Game(data)  # would wait for ever if the first one kept the save
        assert second.ask("ball") == place, "the second game does not see what the first one did"
        place = move_ball(second, "2,2")
        put_away(second)
        first.do("resume", "wait 1")
        assert first.ask("ball") == place, "the first game does not see what the second one did"
        for game in first, second:
            game.do("quit")
            assert game.process.wait() == 0
    except BaseException:
        log.seek(0)
        print(log.read())
        raise
    finally:
        for game in first, second:
            if game:
                game.process.kill()
