import type { ActivityWorkoutSession } from '#activity/data';

export interface ActivitySessionDetailsHeartRateChartProps {
  /** Without readings, it says so. */
  heartRateGraphData: ActivityWorkoutSession['heartRateGraphData'];
  /** For the zones. */
  birthYear?: number;
  isTitleHidden?: boolean;
}

/** Not drawn yet. */
export function ActivitySessionDetailsHeartRateChart(
  _props: ActivitySessionDetailsHeartRateChartProps,
) {
  return null;
}
