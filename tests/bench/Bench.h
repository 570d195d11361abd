#pragma once
#include <functional>
#include <string>

double MedianMicroseconds(int runs, const std::function<void()>& work);

// Says why the figures don't hold. The measurement may go on, and its process ends with an error.
void Fail(const std::string& why);
// The log's sink at the start of a measurement: a failed check fails it, and only errors are shown.
void WatchLog();

// Each prints what it measures, in a process of its own. A missed aim is no failure.
void MeasureSprites();
void MeasureStart();
void MeasureTables();
void MeasureSaves();
void MeasureUpdates();
void MeasureScreens();
void MeasureFill();
void MeasureMemory();
