import type { TimeGraphProps } from '#biometrics/graph-data';
import { ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';
import { boundsOf } from '#ui/charts';

/** The axis wastes little when its values are at least this many intervals apart. */
const LEAST_INTERVALS = 4;
const INTERVAL_WITHOUT_VALUES = 50;

/** So that a beat or two up and down doesn't fill an axis that is free to begin anywhere. */
const FINEST_FREE_INTERVAL = 5;

function chooseDuration(spread: number | undefined) {
  if (spread === undefined || spread > 2 * ONE_HOUR_MS) return ONE_HOUR_MS;
  return (spread > ONE_HOUR_MS / 2 ? 15 : 5) * ONE_MINUTE_MS;
}

/** The largest of 1, 5, 10, 50… that isn't above the figure. */
function roundDown(figure: number) {
  const power = 10 ** Math.floor(Math.log10(figure));
  return figure >= 5 * power ? 5 * power : power;
}

/** What the ticks of the vertical axis are multiples of. */
export function chooseInterval(values: readonly number[], props: TimeGraphProps): number {
  const { verticalAxisInterval, verticalAxisType, anchorAtZero = true, defaultAxisRange } = props;
  if (verticalAxisInterval) return verticalAxisInterval;

  const bounds = boundsOf([...values, ...(defaultAxisRange?.emptyVerticalAxisRange ?? [])]);
  const spread = bounds && bounds[1] - (anchorAtZero ? 0 : bounds[0]);
  if (verticalAxisType?.startsWith('time_milliseconds')) return chooseDuration(spread);
  if (spread === undefined) return INTERVAL_WITHOUT_VALUES;

  return roundDown(Math.max(spread / LEAST_INTERVALS, anchorAtZero ? 1 : FINEST_FREE_INTERVAL));
}
