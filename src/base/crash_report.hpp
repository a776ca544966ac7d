#pragma once

#include <filesystem>
#include <string>

// From now on a crash leaves a report in this folder, "crash-2026-12-24-21-03-55.txt": version, time, what "_notes" says then, and
// where in the code it happened. It goes nowhere else. The newest few are kept, and the log names the last one.
void ReportCrashes(const std::filesystem::path& _folder, const std::string& (*_notes)() = nullptr);
