#pragma once
#include "engine/base/Log.h"
#include "engine/graphics/Renderer.h"

// Logs the error of the graphics library since the last look, when there is one.
inline void LogDrawingError(const char* file, const char* operation, int line) {
    if (const int error = engine::Renderer::Get().TakeError())
        engine::Log::Write(engine::LogLevel::kError, "shader",
                           engine::Format("OpenGL error 0x%04X in %s %s %d\n", static_cast<unsigned>(error),
                                          file, operation, line));
}
