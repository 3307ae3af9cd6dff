/*
 * Supplies four metric tiles whose values depend on how often the page has loaded. `FAKE_TILES` is
 * the table of their looks, values and delays, and `getFakeTile` turns an entry into a card in its
 * cached or loaded state. `handleDefaultMetricTiles` plays a whole load: the cached state, a wait,
 * then the loaded state. No count is kept here; the caller must raise it before asking for a tile.
 */
import {
  ActivityPinnedMetricIcon,
  CaloriesPinnedMetricIcon,
  StepsPinnedMetricIcon,
  VbmPinnedMetricIcon,
  type MetricUnit,
  type RivuzePinnedMetricCardProps,
} from '#home/cards';
import type { LoadedCard } from '#home/contract';
import { homePageLog } from '#home/feed';
import { sleep } from '#platform/utilities';

interface FakeTile extends Pick<
  RivuzePinnedMetricCardProps,
  'headerAsset' | 'footerLabel' | 'onPress'
> {
  unit: MetricUnit;
  /** The value after the first load, and how much every later load adds. */
  values: [first: number, later: number];
  /**
   * The wait between the cached and the loaded state, different for each tile so that they finish
   * one after another.
   */
  delayMs: number;
}

export const STEPS_TILE = 'pct://activity/stepsMetricCard';
export const CALORIES_TILE = 'pct://activity/caloriesMetricCard';

/**
 * The order of insertion counts, since registration takes a tile's index as its priority.
 */
export const FAKE_TILES = new Map<string, FakeTile>([
  [
    'pct://activity/activityMetricCard',
    {
      headerAsset: ActivityPinnedMetricIcon,
      footerLabel: 'Today',
      unit: 'POINTS',
      values: [18, 32],
      delayMs: 1000,
      onPress: () => homePageLog.debug('activity metric card pressed'),
    },
  ],
  [
    STEPS_TILE,
    {
      headerAsset: StepsPinnedMetricIcon,
      footerLabel: 'Steps',
      unit: 'NONE',
      values: [12_345, 23_456],
      delayMs: 1500,
    },
  ],
  [
    CALORIES_TILE,
    {
      headerAsset: CaloriesPinnedMetricIcon,
      footerLabel: 'Calories',
      unit: 'NONE',
      values: [2984, 3000],
      delayMs: 2000,
    },
  ],
  [
    'pct://tone/notableMomentsMetricCard',
    {
      headerAsset: VbmPinnedMetricIcon,
      footerLabel: 'Notable moments',
      unit: { suffix: 'x' },
      values: [4, 5],
      delayMs: 2500,
    },
  ],
]);

/** A fake tile. A cached one shows the value of the load before, so nothing at first. */
export function getFakeTile(
  key: string,
  loadCount: number,
  state: 'cached' | 'loaded',
): LoadedCard<RivuzePinnedMetricCardProps>[] {
  const tile = FAKE_TILES.get(key);
  if (!tile) return [];

  const { headerAsset, footerLabel, onPress, values } = tile;
  const isLoading = state === 'cached';
  // For steps, load 1 goes from undefined to 12,345 and load 2 from 12,345 to 23,456. The second
  // value is shown as it stands, not added to the first, so load 3 repeats load 2.
  const value = (isLoading ? [undefined, values[0]] : values)[loadCount > 1 ? 1 : 0];
  // A suffix unit such as `x` needs a number before it, so it gives way to `NONE` while there is
  // no value. Named units like `POINTS` stay.
  const unit = value === undefined && typeof tile.unit === 'object' ? 'NONE' : tile.unit;
  const metricValueAndUnit = { value, unit };
  return [{ key, data: { headerAsset, footerLabel, onPress, isLoading, metricValueAndUnit } }];
}

/**
 * The count is fixed when the generator is made, so both states belong to the same load even if
 * another load starts during the wait.
 */
export async function* handleDefaultMetricTiles(key: string, loadCount: number) {
  const tile = FAKE_TILES.get(key);
  if (!tile) return;

  yield getFakeTile(key, loadCount, 'cached');
  await sleep(tile.delayMs);
  yield getFakeTile(key, loadCount, 'loaded');
}
