/*
 * Makes, for one data key, a getter that reads that key's points from a week or month summary and
 * converts them if they are room temperatures.
 */
import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';

import type { SleepDataPoint, SleepGraphDataKey } from '../../../data/summary';
import type { Summary } from './SleepGraph';

function toFahrenheit({ startTime, value }: SleepDataPoint): SleepDataPoint {
  // Rounds to a tenth, so 21 becomes 69.8. NaN is falsy and ends as 0.
  return { startTime, value: Number(((value * 9) / 5 + 32).toFixed(1)) || 0 };
}

/** The nights of a week or a month. Room temperatures come in degrees Fahrenheit. */
export const graphDataPointsGetter =
  (key: SleepGraphDataKey) =>
  (summary: Summary): SleepDataPoint[] | null => {
    if (!summary || summary.type === 'D') return null;

    const points = valueOf(summary.data.graphData[key]);
    return key === 'RoomTemperatureDataPoints' ? (points?.map(toFahrenheit) ?? null) : points;
  };
