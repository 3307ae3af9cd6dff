// What the processing manager is told. Times are epoch milliseconds.

import type { RecalculationState } from './SheepSpinnerState';

export type AppVisibility = 'unknown' | 'foreground' | 'background' | 'inactive';

/** What the phone has cached of today's night. */
export type SleepStatusSummaryResult =
  | { type: 'NoSleepSummary' }
  | { type: 'HasSleepSummary'; isSimplified: true; timeAsleep: number | null }
  | {
      type: 'HasSleepSummary';
      isSimplified: false;
      timeAsleep: number | null;
      sleepScoreFeature:
        | { featureStatus: 'Available'; value: number | null }
        | { featureStatus: 'Unavailable' };
    };

export const SleepEditErrorType = {
  InternalError: 'InternalError',
  InvalidInput: 'InvalidInput',
} as const;
export type SleepEditErrorType = keyof typeof SleepEditErrorType;

/** The service's answer for all the nights that were asked about. */
export interface ProcessingAnswer {
  /** The days whose nights are still being worked out. All other days are finished. */
  daysInProcess: readonly string[];
  /** How the corrections of the finished nights have ended. Null if there were none. */
  editOutcome: RecalculationState | null;
}

/** The questions about one trace's nights. */
export interface Polling {
  traceId: string;
  syncStartTime: number;
  initialPollingStartTime: number;
  iterationCount: number;
  timeout: number;
}

export const initializeMessage = (appState: AppVisibility) =>
  ({ type: 'InitializeMessage', appState }) as const;

/**
 * Sent after a sync or an edit: the noted nights are followed if the application is in the
 * foreground.
 */
export const uIUpdateMessage = (fields: {
  traceId: string;
  timestamp: number;
  startSyncTime: number;
}) => ({ type: 'UIUpdateMessage', ...fields }) as const;

export const appVisibilityMessage = (fields: { appState: AppVisibility; timestamp: number }) =>
  ({ type: 'AppVisibilityMessage', ...fields }) as const;

/** Sent when the person changes or signs out: an answer that still comes changes nothing. */
export const forgetMessage = { type: 'ForgetMessage' } as const;

/** The person has read that a correction failed. */
export const recalculationErrorSeenMessage = { type: 'RecalculationErrorSeenMessage' } as const;

// The manager's own effects send the messages below.
export const requestCachedSleepStatusSummaryResultsMessage = (fields: {
  sleepStatusSummaryResult: SleepStatusSummaryResult;
  traceId: string;
  syncStartTime: number;
  timestamp: number;
}) => ({ type: 'CachedSleepStatusSummaryResultsMessage', ...fields }) as const;

export const pollingResultMessage = (fields: {
  result: ProcessingAnswer;
  timestamp: number;
  polling: Polling;
}) => ({ type: 'PollingResultMessage', ...fields }) as const;

export const pollingTimeoutMessage = (fields: { timestamp: number; polling: Polling }) =>
  ({ type: 'PollingTimeoutMessage', ...fields }) as const;

export const pollingResultErrorMessage = (fields: {
  error: Error;
  timestamp: number;
  polling: Polling;
}) => ({ type: 'PollingResultErrorMessage', ...fields }) as const;

/** The finished nights have been loaded. */
export const dataSiloResultMessage = (fields: {
  timestamp: number;
  polling: Polling;
  areNightsLeft: boolean;
}) => ({ type: 'DataSiloResultMessage', ...fields }) as const;

export type SleepSheepMessage =
  | typeof forgetMessage
  | typeof recalculationErrorSeenMessage
  | ReturnType<
      | typeof initializeMessage
      | typeof uIUpdateMessage
      | typeof appVisibilityMessage
      | typeof dataSiloResultMessage
      | typeof requestCachedSleepStatusSummaryResultsMessage
      | typeof pollingResultMessage
      | typeof pollingTimeoutMessage
      | typeof pollingResultErrorMessage
    >;
