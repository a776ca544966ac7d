#pragma once

// From now on a crash leaves a report beside the log: who played, and where in the code it happened. It goes nowhere else.
void ReportCrashes();
