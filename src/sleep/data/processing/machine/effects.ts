// All that the machine can ask for. Times are epoch milliseconds.

import type { Polling, SleepStatusSummaryResult } from '../messages';

interface Trace {
  traceId: string;
  syncStartTime: number;
}

/** Fixes which nights are followed, and looks at what the phone has of today's. */
export const requestCachedSleepStatusSumaryResultsEffect = (trace: Trace) =>
  ({ type: 'RequestCachedSleepStatusSumaryResultsEffect', ...trace }) as const;

export const requestCloudStatus = (trace: Trace & { requestTime: number }) =>
  ({ type: 'RequestCloudStatusEffect', ...trace }) as const;

/** Asks the service after a pause, unless the time is up. */
export const pollForCloudStatusEffect = (fields: { polling: Polling; pauseMs: number }) =>
  ({ type: 'PollForCloudStatusEffect', ...fields }) as const;

/** Shows the finished nights, and stops following them. */
export const dataSiloRequestEffect = (fields: {
  polling: Polling;
  daysInProcess: readonly string[];
  cachedSleepStatusSummary: SleepStatusSummaryResult;
}) => ({ type: 'DataSiloRequestingEffect', ...fields }) as const;

export const requestPollTimeoutEffect = (fields: {
  syncStartTime: number;
  cachedSleepStatusSummary: SleepStatusSummaryResult;
}) => ({ type: 'RequestPollTimeoutEffect', ...fields }) as const;

/** Has pages show the remaining nights as they are by now. */
export const invalidateNightsEffect = { type: 'InvalidateNightsEffect' } as const;

export const showRecalculationErrorEffect = { type: 'ShowRecalculationErrorEffect' } as const;

export const forgetNightsEffect = { type: 'ForgetNightsEffect' } as const;

export type SheepEffect =
  | typeof invalidateNightsEffect
  | typeof showRecalculationErrorEffect
  | typeof forgetNightsEffect
  | ReturnType<
      | typeof requestCachedSleepStatusSumaryResultsEffect
      | typeof requestCloudStatus
      | typeof pollForCloudStatusEffect
      | typeof dataSiloRequestEffect
      | typeof requestPollTimeoutEffect
    >;

export type EffectOf<Type extends SheepEffect['type']> = Extract<SheepEffect, { type: Type }>;
