import { ONE_HOUR_MS, ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

import { type Bounds, boundsOf } from '../frame/bounds';
import { HorizontalAxis } from '../layers/HorizontalAxis';
import { formatGraphShortDuration } from './formatGraphShortDuration';
import { getSpacedTickValuesWithinDataRange } from './spacedTicks';
import { type AxisInfo, TICK_MARK_SIZE } from './timeAxis';

/** The duration of one unit of x. */
const UNITS = {
  hours: ONE_HOUR_MS,
  minutes: ONE_MINUTE_MS,
  thirtySeconds: 30 * ONE_SECOND_MS,
  oneSecond: ONE_SECOND_MS,
};

type SpanType = keyof typeof UNITS;

/** A type of axis with the data's x values, which are in the field of that type's name. */
export type CustomTimeSpan = { type: SpanType } & Partial<Record<SpanType, readonly number[]>>;

const ROUND_INTERVALS = [
  ONE_HOUR_MS,
  15 * ONE_MINUTE_MS,
  5 * ONE_MINUTE_MS,
  ONE_MINUTE_MS,
  15 * ONE_SECOND_MS,
  5 * ONE_SECOND_MS,
];
const INNER_TICKS = 2;
const SECONDS_MATTER_BELOW = 10 * ONE_MINUTE_MS;

/** The part of the span that stays free for the last label. */
const ROOM_FOR_THE_END = 0.2;

function chooseTicks([min, max]: Bounds, unit: number) {
  if (min === max) return [min];

  const longest = ((max - min) * unit) / (INNER_TICKS + 1);
  const interval = ROUND_INTERVALS.find((round) => round <= longest && round >= unit) ?? unit;
  return getSpacedTickValuesWithinDataRange([min, max], interval / unit, INNER_TICKS, true).filter(
    (tick) => tick === max || max - tick >= (max - min) * ROOM_FOR_THE_END,
  );
}

function formatElapsed(elapsed: number) {
  const shown = elapsed < SECONDS_MATTER_BELOW ? elapsed : elapsed - (elapsed % ONE_MINUTE_MS);
  return formatGraphShortDuration(shown) || '0';
}

/** The axis of a workout or another session, which shows the time since its beginning. */
export function createCustomTimeSpanAxisWithInfo(
  span: CustomTimeSpan,
  showTickMarks = false,
): AxisInfo {
  const unit = UNITS[span.type];
  const bounds = boundsOf(span[span.type] ?? []);
  const tickValues = bounds ? chooseTicks(bounds, unit) : [];
  const [min, max] = bounds ?? [1, 1];

  const axis = (
    <HorizontalAxis
      tickValues={tickValues}
      labels={tickValues.map((tick) => formatElapsed(tick * unit))}
      tickSize={showTickMarks ? TICK_MARK_SIZE : 0}
      fixLabelOverlap={false}
    />
  );
  return { axis, min, max };
}
