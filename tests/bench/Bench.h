#pragma once
#include <functional>

double MedianMicroseconds(int runs, const std::function<void()>& work);

// Each prints what it measures; none of them fails.
void MeasureSprites();
void MeasureStart();
void MeasureTables();
void MeasureSaves();
void MeasureUpdates();
void MeasureScreens();
void MeasureFill();
void MeasureMemory();
