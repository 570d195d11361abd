#pragma once

// Each prints what it measures; none of them fails.
void MeasureTables();
void MeasureUpdates();
