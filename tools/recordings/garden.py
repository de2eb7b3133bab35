from words import *


def sprout():
    """Something small comes up, and is proud of it."""
    return 0.35, mix(*((0.11 * i, 0.7, marimba(name, 0.6)) for i, name in enumerate("C5 E5 G5".split())))
