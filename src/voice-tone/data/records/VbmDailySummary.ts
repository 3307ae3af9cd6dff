import type { DateTime } from 'luxon';

import type { VbmSegment, VbmSession } from './VbmSession';

export interface ExtremeDataPoint {
  sessionId: string;
  value: number;
  time: DateTime;
}

/** An event of the phone's calendar. It is never cached, and never leaves the phone. */
export interface VbmCalendarEvent {
  id: string;
  title: string;
  startTime: DateTime;
  endTime: DateTime;
}

/** A stretch of a conversation that stood out. */
export interface VbmNotableMoment {
  sessionId: string;
  /** Part of the title that tells how long, such as "Briefly". */
  cardTitleDurationModifier: string;
  /** The time of day, such as "Late morning". */
  timePeriod: string;
  baseDescriptor: string;
  /** The three words that describe the moment. */
  notableDescriptors: readonly string[];
  startTime: DateTime;
  endTime: DateTime;
  utterances: readonly VbmSegment[];
  /** The places of the notable utterances in `utterances`. */
  notableUtteranceIndices: readonly number[];
  segmentPEBin: number;
  durationMillis: number;
  /** The calendar events, which are added on each read. Undefined without calendar sync. */
  calendarEvents?: readonly VbmCalendarEvent[];
}

export interface VbmSummaryStatistics {
  average: { amount: number };
}

export const EXTREMES = ['mostPositive', 'mostNegative', 'highestEnergy', 'lowestEnergy'] as const;

/** The figures that sessions and days share. Any may be missing. */
export interface SessionAggregationMetadata extends Partial<
  Record<(typeof EXTREMES)[number], ExtremeDataPoint>
> {
  /** How much speech fell into each bin. */
  binMapping?: readonly number[];
}

/** A day's figures. A day without conversations has none of them. */
export interface VbmDailyAggregation extends SessionAggregationMetadata {
  descriptors?: readonly string[];
  notableMoments?: readonly VbmNotableMoment[];
  totalSessionsDurationMillis?: number;
  positivitySummary?: VbmSummaryStatistics;
  energySummary?: VbmSummaryStatistics;
}

export interface VbmDailySummary {
  /** The sessions to show. */
  sessions: readonly VbmSession[];
  dailyAggregation: VbmDailyAggregation;
}

/**
 * Whether the person has conversations, and when the latest was. Both null mean that the service
 * hasn't answered.
 */
export interface VbmSessionHistory {
  hasVbmSessions: boolean | null;
  latestVbmSessionStartDateTime: string | null;
}

export type VbmDeletionResult =
  | { deletionStatus: 'deleted' }
  | {
      deletionStatus: 'failed';
      /**
       * Why a deletion has failed. "network" means that the service was out of reach, or refused.
       */
      failureReason: 'network' | 'internal';
    };
