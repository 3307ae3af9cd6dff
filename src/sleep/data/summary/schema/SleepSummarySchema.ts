// The record that every sleep screen reads. The service's own answers stay behind it.

import type { FeatureStatusValue } from '#biometrics/data';
import type { GraphPoint } from '#biometrics/graph-data';
import type { RelativeTime } from '#platform/relative-time';

import type { ScoreThreshold } from './scoreThresholds';

/** Amounts are in milliseconds, per cent or degrees Celsius. */
export interface SleepAmount {
  value: number;
  unit: 'Temperature_Celsius' | null;
}

export interface SleepScoreAmount extends SleepAmount {
  threshold: ScoreThreshold;
}

/** A null `value` is a figure that the period has no data for. */
export interface BiometricAmountContainer<Amount extends SleepAmount = SleepAmount> {
  value: Amount | null;
}

export type SleepBiometric<Amount extends SleepAmount = SleepAmount> = FeatureStatusValue<
  BiometricAmountContainer<Amount>
>;

/** What the bedside device measures. */
export type RoomBiometricName =
  | 'AmbientLightLevel'
  | 'LightDisturbances'
  | 'RoomHumidity'
  | 'RoomTemperature';

/** These names are record types. */
export type SleepBiometricName =
  | 'SleepScore'
  | 'DeepSleepDuration'
  | 'LightSleepDuration'
  | 'REMSleepDuration'
  | 'UnknownSleepDuration'
  | 'SleepOnsetLatency'
  | 'LightSleepPercentage'
  | 'REMSleepPercentage'
  | 'DeepSleepPercentage'
  | 'InBedDuration'
  | 'SleepAwakenings'
  | 'SleepDuration'
  | 'SleepEfficiency'
  | 'WakeAfterSleepOnsetDuration'
  | 'SkinTemperature'
  | RoomBiometricName;

export type SleepBiometrics = Record<Exclude<SleepBiometricName, 'SleepScore'>, SleepBiometric> & {
  SleepScore: SleepBiometric<SleepScoreAmount>;
};

export interface SleepDataPoint {
  /** The day, such as "2024-03-05". */
  startTime: string;
  value: number;
}

export type SleepGraphDataKey =
  | 'SleepScoreDataPoints'
  | 'SleepDurationDataPoints'
  | 'InBedDurationDataPoints'
  | 'REMSleepPercentageDataPoints'
  | 'LightSleepPercentageDataPoints'
  | 'DeepSleepPercentageDataPoints'
  | 'SleepOnsetLatencyDataPoints'
  | 'SleepEfficiencyDataPoints'
  | 'SleepAwakeningsDataPoints'
  | 'WakeAfterSleepOnsetDurationDataPoints'
  | 'SkinTemperatureDataPoints'
  | `${RoomBiometricName}DataPoints`;

export type SleepGraphData = Record<SleepGraphDataKey, FeatureStatusValue<SleepDataPoint[]>>;

export type SleepStage = 'Deep' | 'Light' | 'REM' | 'Wake' | 'Unknown' | 'Asleep';

/** The times are ISO texts. */
export interface TimeInterval {
  startTime: string;
  endTime: string;
}

export interface SleepStageInterval extends TimeInterval {
  stage: SleepStage;
}

export interface SleepArchitecture {
  /** The night was recorded without stages: there is only "asleep" and "awake". */
  isSimplifiedSession: boolean;
  intervals: SleepStageInterval[] | null;
  /** The short wakings, which are marked over the intervals. */
  blips: SleepStageInterval[];
}

/** The intervals in which it was light in the room. */
export interface SleepEnvironmentalArchitecture {
  LightDisturbanceIntervals: FeatureStatusValue<{ intervals: TimeInterval[] }>;
}

/** Which device recorded the night. */
export type SleepSourceAttributes = { type: 'Device'; deviceTypeId: string } | { type: 'Unknown' };

export interface SleepEditInfo {
  editSummaryType: 'IsEdited' | 'EditReverted' | 'NotEdited';
  canEdit: boolean;
  canShowEditUserFeedback: boolean;
}

export interface SleepDaySummaryData {
  type: 'D';
  /** Whether the service knows a night of that day. */
  hasSummaryResponseData: boolean;
  biometrics: SleepBiometrics;
  /** The night was recorded without stages: there is only "asleep" and "awake". */
  isSimplifiedSleep: boolean;
  /** The stages of the night. Null if there is no night. */
  sleepArchitecture: SleepArchitecture | null;
  sleepEnvironmentalArchitecture: SleepEnvironmentalArchitecture | null;
  sourceAttributes: SleepSourceAttributes;
  editInfo: SleepEditInfo;
  /** The skin temperature can't be told yet: data is still being collected. */
  temperatureNeedsBaseline: boolean;
}

interface SeveralNights {
  hasSummaryResponseData: boolean;
  biometrics: SleepBiometrics;
  /** The scores, with a point for each day, even a day without a night. */
  heroGraphData: FeatureStatusValue<GraphPoint[]>;
  graphData: SleepGraphData;
  highestSleepTemperature: SleepBiometric;
}

export interface SleepWeekSummaryData extends SeveralNights {
  type: 'W';
}

export interface BestSleepScore extends BiometricAmountContainer {
  /** The day, such as "2024-03-05", in the phone's zone. */
  sessionStartTimeIso: string;
}

export interface SleepMonthSummaryData extends SeveralNights {
  type: 'M';
  bestSleepScore: FeatureStatusValue<BestSleepScore>;
}

interface SummaryOf<Data extends { type: 'D' | 'W' | 'M' }> {
  type: Data['type'];
  /** The period that was asked for. */
  relativeTime: RelativeTime;
  data: Data;
}

export type SleepDaySummarySchema = SummaryOf<SleepDaySummaryData>;
export type SleepWeekSummarySchema = SummaryOf<SleepWeekSummaryData>;
export type SleepMonthSummarySchema = SummaryOf<SleepMonthSummaryData>;

export type SleepSummarySchema =
  | SleepDaySummarySchema
  | SleepWeekSummarySchema
  | SleepMonthSummarySchema;
