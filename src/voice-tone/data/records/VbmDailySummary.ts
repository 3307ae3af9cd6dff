import type { DateTime } from 'luxon';

import type { VbmSegment, VbmSession } from './VbmSession';

export interface ExtremeDataPoint {
  sessionId: string;
  value: number;
  time: DateTime;
}

/** An entry of the phone's calendar. It lies in no cache and never leaves the phone. */
export interface VbmCalendarEvent {
  id: string;
  title: string;
  startTime: DateTime;
  endTime: DateTime;
}

/** A stretch of a conversation that stood out. */
export interface VbmNotableMoment {
  sessionId: string;
  /** Such as "Briefly". */
  cardTitleDurationModifier: string;
  /** Such as "Late morning". */
  timePeriod: string;
  baseDescriptor: string;
  /** Three. */
  notableDescriptors: readonly string[];
  startTime: DateTime;
  endTime: DateTime;
  utterances: readonly VbmSegment[];
  /** Places in `utterances`. */
  notableUtteranceIndices: readonly number[];
  segmentPEBin: number;
  durationMillis: number;
  /** Joined at each read. Missing without calendar sync. */
  calendarEvents?: readonly VbmCalendarEvent[];
}

export interface VbmSummaryStatistics {
  average: { amount: number };
}

export const EXTREMES = ['mostPositive', 'mostNegative', 'highestEnergy', 'lowestEnergy'] as const;

/** What both a session and a day have. Any may be missing. */
export interface SessionAggregationMetadata extends Partial<
  Record<(typeof EXTREMES)[number], ExtremeDataPoint>
> {
  /** How much speech fell into each bin. */
  binMapping?: readonly number[];
}

/** A day without conversations has none of it. */
export interface VbmDailyAggregation extends SessionAggregationMetadata {
  descriptors?: readonly string[];
  notableMoments?: readonly VbmNotableMoment[];
  totalSessionsDurationMillis?: number;
  positivitySummary?: VbmSummaryStatistics;
  energySummary?: VbmSummaryStatistics;
}

export interface VbmDailySummary {
  /** Those to be shown. */
  sessions: readonly VbmSession[];
  dailyAggregation: VbmDailyAggregation;
}

/** Both null: nobody has answered. */
export interface VbmSessionHistory {
  hasVbmSessions: boolean | null;
  latestVbmSessionStartDateTime: string | null;
}

export type VbmDeletionResult =
  | { deletionStatus: 'deleted' }
  | {
      deletionStatus: 'failed';
      /** "network": the service was out of reach, or refused. */
      failureReason: 'network' | 'internal';
    };
