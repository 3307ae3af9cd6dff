import type { GraphDescription } from '#biometrics/graph-data';
import type { TimeWindow } from '#platform/relative-time';

import type { SleepDataPoint, SleepSummarySchema } from '../../data/summary';
import type { SleepStringKey } from '../../strings';
import type { SleepDetailBiometric, SleepValueSectionExtractor } from '../figures';

export type SleepGraph = GraphDescription<SleepSummarySchema | null, SleepDataPoint>;

/** How one figure shows in one kind of period. */
export interface SleepGraphEntry {
  graphProps?: SleepGraph;
  /** For a week in which one day is picked out. */
  timeWindowGraphProps?: (timeWindow: TimeWindow) => SleepGraph;
  /** What follows the title and the figure, such as "avg". */
  aggregationLoc?: SleepStringKey;
  aggregationLocAccessibilityLabel?: SleepStringKey;
  valueSectionExtractor?: SleepValueSectionExtractor;
}

/** Not built yet: no figure has a graph. */
export function getBiometricDetailsGranularitySchema(
  _biometric: SleepDetailBiometric,
  _granularity: TimeWindow['granularity'],
): SleepGraphEntry {
  return {};
}
