import type { GraphPoint } from '#biometrics/graph-data';
import { range } from '#platform/utilities';
import { boundsOf } from '#ui/charts';

import type { AxisDomain } from './GenericBars';

/** A domain comes from a service, and one with more ticks than this could not be read. */
const MOST_TICKS = 100;

export function getYInterval(points: readonly GraphPoint[]): 20 | 50 | 100 {
  const [, largest = 0] = boundsOf(points.map(({ y }) => y)) ?? [];
  if (largest <= 0 || largest > 100) return 100;
  return largest < 50 ? 20 : 50;
}

/** Gives both bounds, and each step between them. */
export function getTickValues({ lower, upper, interval }: AxisDomain): number[] {
  if (!interval || interval < 0 || lower > upper) return [lower, upper];

  const steps = Math.ceil((upper - lower) / interval);
  if (!(steps > 0 && steps <= MOST_TICKS)) return [lower, upper];

  // Unrounded, the third step of 0.2 would be labeled "0.6000000000000001".
  const below = range(0, steps).map((step) => Number((lower + step * interval).toPrecision(12)));
  return [...below.filter((tick) => tick < upper), upper];
}
