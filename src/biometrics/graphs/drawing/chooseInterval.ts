import type { TimeGraphProps } from '#biometrics/graph-data';
import { ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';
import { boundsOf, chooseRoundInterval } from '#ui/charts';

/** The axis wastes little when its values are at least this many intervals apart. */
const LEAST_INTERVALS = 4;
const INTERVAL_WITHOUT_VALUES = 50;

/** Keeps a change of a beat or two from filling an axis that may begin anywhere. */
const FINEST_FREE_INTERVAL = 5;
const FINEST_DURATION = 5 * ONE_MINUTE_MS;

/** Gives the largest of 1, 5, 10, 50… that isn't above the figure. */
function roundDown(figure: number) {
  const power = 10 ** Math.floor(Math.log10(figure));
  return figure >= 5 * power ? 5 * power : power;
}

function chooseFreeInterval(spread: number, isDuration: boolean) {
  if (!isDuration) return roundDown(Math.max(spread / LEAST_INTERVALS, FINEST_FREE_INTERVAL));
  if (spread > 2 * ONE_HOUR_MS) return ONE_HOUR_MS;
  return spread > ONE_HOUR_MS / 2 ? 3 * FINEST_DURATION : FINEST_DURATION;
}

/** The distance between the ticks of the vertical axis. A given interval is the finest. */
export function chooseInterval(values: readonly number[], props: TimeGraphProps): number {
  const { verticalAxisInterval, verticalAxisType, anchorAtZero = true, defaultAxisRange } = props;
  const isDuration = verticalAxisType?.startsWith('time_milliseconds') ?? false;

  const bounds = boundsOf([...values, ...(defaultAxisRange?.emptyVerticalAxisRange ?? [])]);
  if (!bounds) return verticalAxisInterval || (isDuration ? ONE_HOUR_MS : INTERVAL_WITHOUT_VALUES);

  const [smallest, largest] = bounds;
  if (anchorAtZero) {
    const finest = verticalAxisInterval || (isDuration ? FINEST_DURATION : 1);
    return chooseRoundInterval(largest, finest, isDuration);
  }
  return verticalAxisInterval || chooseFreeInterval(largest - smallest, isDuration);
}
