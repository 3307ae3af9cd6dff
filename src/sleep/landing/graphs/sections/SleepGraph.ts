import type { GraphDescription, GraphPoint, TimeGraphDescription } from '#biometrics/graph-data';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import type { SleepDataPoint, SleepSummarySchema } from '../../../data/summary';

export type Summary = SleepSummarySchema | null;

export type SleepGraph = GraphDescription<Summary, SleepDataPoint>;

/** Bars, or a line. */
export type SleepTimeGraph = TimeGraphDescription<Summary, SleepDataPoint>;

export interface GraphSection<Graph extends SleepGraph = SleepGraph> {
  graphProps: Graph;
  /** The graph of a week with one of its days picked out. */
  timeWindowGraphProps?: (day: TimeWindow) => Graph;
}

export const startTimeGetter = ({ startTime }: SleepDataPoint) => startTime;

/** A day without a graph of its own shows in its week. */
export function widenToWeek(timeWindow: TimeWindow): TimeWindow {
  return timeWindow.granularity === 'D' ? createTimeWindow('W', timeWindow.middleTime) : timeWindow;
}

/** Picks a day out of its week, whose points stand at the numbers of their weekdays. */
export const pickOut =
  ({ startTime }: TimeWindow) =>
  ({ x }: GraphPoint): string | null =>
    x === startTime.weekday ? colors.space500 : null;
