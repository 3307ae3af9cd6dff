import type { FeatureStatusValue } from '#biometrics/data';

import type { SleepArchitecture, SleepGraphData, SleepWeekSummaryData } from '../../data/summary';

/** How much of a heavy page is drawn: "simple" comes first. */
export type RenderState = 'simple' | 'complex';

/** The room's readings aren't listed: their sections read the summary itself. */
export const SLEEP_AMOUNT_NAMES = [
  'SleepScore',
  'DeepSleepDuration',
  'LightSleepDuration',
  'REMSleepDuration',
  'UnknownSleepDuration',
  'SleepOnsetLatency',
  'LightSleepPercentage',
  'REMSleepPercentage',
  'DeepSleepPercentage',
  'InBedDuration',
  'SleepAwakenings',
  'SleepDuration',
  'SleepEfficiency',
  'WakeAfterSleepOnsetDuration',
  'SkinTemperature',
] as const;
export type SleepAmountName = (typeof SLEEP_AMOUNT_NAMES)[number];

/** What the landing page's sections show of a period. */
export interface SleepLandingDataProps {
  /** The figures of the period. Null where it has no data. */
  amountValues: Record<SleepAmountName, FeatureStatusValue<number>>;
  temperatureNeedsBaseline: boolean;
  /** The best night of a month. */
  bestSleepScore: FeatureStatusValue<{ value: number | null; sessionStartTimeIso: string | null }>;
  /** The scores of a week and a month. */
  heroGraphData: SleepWeekSummaryData['heroGraphData'];
  graphData: SleepGraphData | null;
  /** The night was recorded without stages. Null for a week and a month. */
  isSimplifiedSleepSession: boolean | null;
  /** The night's stages. Only a day has them. */
  sleepArchitecture: SleepArchitecture | null;
  dataAggregationType: 'Single' | 'Average';
}
