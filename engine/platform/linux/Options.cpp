/*
 * Turns the command line into Options by way of one table, which also supplies the help text. Read
 * looks each name up in kOptions, fetches a value where the entry asks for one, and lets the
 * entry's function store it. The first argument that doesn't fit stops the reading and prints the
 * list; fields set before it keep their new values.
 */
#include "engine/platform/linux/Options.h"

#include <cstdio>
#include <functional>
#include <string_view>

namespace engine {
namespace {

struct Option {
    const char* name;
    const char* value;  // "" for a switch
    const char* help;
    std::function<bool(Options&, const char* value)> set;  // false: a bad value
};

bool ReadSize(Size& size, const char* text) {
    int width = 0, height = 0;
    char rest = 0;
    // The last %c catches leftovers: 540x810 fills two fields and passes, 540x810p fills three and
    // fails. The size is written only once all checks pass, and equal sides are allowed.
    if (std::sscanf(text, "%dx%d%c", &width, &height, &rest) != 2 || width < 1 || height < 1) return false;
    if (width > height) {
        std::fprintf(stderr, "corvanel: the game is upright, and %s is wider than high\n", text);
        return false;
    }
    size = {static_cast<float>(width), static_cast<float>(height)};
    return true;
}

template <class Field>
auto Set(Field Options::*field) {
    return [field](Options& options, const char* value) {
        options.*field = value;
        return true;
    };
}

auto Switch(bool Options::*field) {
    // The assignment's own value, true, is the answer.
    return [field](Options& options, const char*) { return options.*field = true; };
}

const Option kOptions[] = {
    {"--package", "FOLDER", "the game's content (package)", Set(&Options::package)},
    {"--data", "FOLDER", "where games are saved (the user's data folder)", Set(&Options::data)},
    {"--save", "NAME", "start from a ready-made save; the player's own game stays as it is",
     Set(&Options::save)},
    {"--debug", "", "debug mode and every log line", Switch(&Options::debug)},
    {"--language", "CODE", "two letters (the system's); the texts are English in every language",
     Set(&Options::language)},
    {"--size", "WxH", "the window in pixels (540x810)",
     [](Options& options, const char* value) { return ReadSize(options.frame, value); }},
    {"--headless", "WxH", "no window and no sound, with a screen of this size",
     [](Options& options, const char* value) {
         options.headless = true;
         return ReadSize(options.frame, value);
     }},
    {"--walk", "FOLDER", "no window: goes through the game by itself and saves pictures",
     [](Options& options, const char* value) {
         // The frame isn't touched, so a walk uses the default or what --size or --headless gave.
         options.headless = true;
         options.walk = value;
         return true;
     }},
    {"--help", "", "this list", Switch(&Options::help)},
};

const Option* FindOption(std::string_view name) {
    for (const Option& option : kOptions)
        if (option.name == name) return &option;
    return nullptr;
}

}  // namespace

bool Options::Read(int count, char** arguments) {
    for (int i = 1; i < count; ++i) {
        const char* name = arguments[i];
        const Option* option = FindOption(name);
        // A non-empty value text means that the next argument belongs to this option. When that is
        // missing, i reaches count and the setter isn't called. A switch stays where it is, and
        // its setter ignores the argument it gets.
        if (option && *option->value) ++i;
        if (option && i < count && option->set(*this, arguments[i])) continue;
        std::fprintf(stderr, "corvanel: cannot use %s\n", name);
        PrintHelp();
        return false;
    }
    return true;
}

void Options::PrintHelp() {
    std::puts("Usage: corvanel [option]...");
    for (const Option& option : kOptions)
        std::printf("  %-10s %-7s %s\n", option.name, option.value, option.help);
}

}  // namespace engine
