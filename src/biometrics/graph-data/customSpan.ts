import { DateTime } from 'luxon';

import type {
  CustomSpanGrain,
  CustomSpanSettings,
  Readings,
  TimeWindowSettings,
} from './GraphData';

export const GRAIN_SECONDS: Record<CustomSpanGrain, number> = {
  customSpanMinuteGrain: 60,
  customSpan30SecondGrain: 30,
};

const WITH_OFFSET = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d{3})?(Z|[+-]\d\d:\d\d)$/;

/** NaN if the text isn't a time. A day has thousands of readings, so the usual form skips luxon. */
function toMillis(text: string): number {
  return WITH_OFFSET.test(text) ? Date.parse(text) : DateTime.fromISO(text).toMillis();
}

export function isCustomSpan(
  settings: TimeWindowSettings | CustomSpanSettings,
): settings is CustomSpanSettings {
  return 'granularitySettingType' in settings && settings.granularitySettingType in GRAIN_SECONDS;
}

export function readSpan({ startTime, endTime }: CustomSpanSettings) {
  const span = { start: toMillis(startTime), end: toMillis(endTime) };
  if (Number.isNaN(span.start) || Number.isNaN(span.end)) {
    throw new Error('StartTime and EndTime must be ISO 8601 date-times');
  }
  return span;
}

/**
 * Widens the span to every reading that has a time. All times are in milliseconds from the span's
 * beginning.
 */
export function layOutOnSpan<Point>(
  { data, startTimeGetter, yValueGetter }: Readings<Point>,
  { start, end }: { start: number; end: number },
) {
  const timed = data
    .map((point) => ({ time: toMillis(startTimeGetter(point)), y: yValueGetter(point) }))
    .filter(({ time }) => !Number.isNaN(time));
  const first = timed.reduce((earliest, { time }) => Math.min(earliest, time), start);
  const last = timed.reduce((latest, { time }) => Math.max(latest, time), end);

  return {
    length: last - first,
    readings: timed.map(({ time, y }) => ({ offset: time - first, y })),
  };
}
