import { type Bounds, boundsOf } from '../frame/bounds';

type Values = readonly (number | null | undefined)[];

/** The number of steps from the lowest tick to the highest. */
const STEPS = 2;

const usable = (interval: number) => (Number.isFinite(interval) && interval > 0 ? interval : 1);

/**
 * Three evenly spaced multiples of the interval that cover the values, and also the range if there
 * is one.
 */
export function getSpacedVerticalTickValuesForDataRange(
  values: Values,
  wantedInterval: number,
  anchorAtZero = true,
  range?: Bounds | null,
): [number, number, number] {
  const interval = usable(wantedInterval);
  const [smallest, largest = 0] = boundsOf(values) ?? [];
  const max = Math.max(largest, range?.[1] ?? largest);
  const min = anchorAtZero ? 0 : (boundsOf([smallest, range?.[0]])?.[0] ?? 0);

  let bottom = Math.floor(min / interval);
  // Without this limit, values below zero would turn an axis upside down that is anchored there.
  let top = Math.max(bottom, Math.ceil(max / interval));

  if (top === bottom) {
    if (bottom !== 0) bottom -= 1;
    top = bottom + STEPS;
  } else if ((top - bottom) % STEPS !== 0) {
    const isTighterBelow = min - bottom * interval < top * interval - max;
    const growsDown = bottom > 0 && (range ? range[0] !== min : isTighterBelow);
    if (growsDown) bottom -= 1;
    else top += 1;
  }

  return [bottom * interval, (bottom + (top - bottom) / STEPS) * interval, top * interval];
}

/**
 * The smallest value, up to `count` ticks with whole numbers of intervals between them, and the
 * largest value. With `extend`, ticks are added as long as half a step stays free before the
 * largest.
 */
export function getSpacedTickValuesWithinDataRange(
  values: Values,
  wantedInterval: number,
  count: number,
  extend = false,
): number[] {
  const interval = usable(wantedInterval);
  const [min, max] = boundsOf(values) ?? [0, 0];
  const intervals = Math.round((max - min) / interval / (count + 1));
  const step = interval * (intervals === 0 && max - min > interval ? 1 : intervals);

  const ticks = [min];
  for (let k = 1; step > 0; k++) {
    const tick = min + k * step;
    const isWanted = k <= count ? tick < max : extend && tick + step / 2 <= max;
    if (!isWanted) break;
    ticks.push(tick);
  }
  return [...ticks, max];
}
