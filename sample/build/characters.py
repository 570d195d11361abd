"""To be written."""


def build(package):
    pass
