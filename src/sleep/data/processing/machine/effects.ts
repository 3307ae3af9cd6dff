// All that the machine can ask for. Times are epoch milliseconds.

import type { SleepStatusSummaryResult } from '../messages';

interface Trace {
  traceId: string;
  syncStartTime: number;
}

/** Fixes the nights that are followed, and looks at what the phone has of today's. */
export const requestCachedSleepStatusSumaryResultsEffect = (trace: Trace) =>
  ({ type: 'RequestCachedSleepStatusSumaryResultsEffect', ...trace }) as const;

export const requestCloudStatus = (trace: Trace & { requestTime: number }) =>
  ({ type: 'RequestCloudStatusEffect', ...trace }) as const;

/** After a pause, unless the time is up. */
export const pollForCloudStatusEffect = (
  trace: Trace & { initialPollingStartTime: number; iterationCount: number; timeout: number },
) => ({ type: 'PollForCloudStatusEffect', ...trace }) as const;

/** `isPolled`: pages may have read the nights half worked out. */
export const dataSiloRequestEffect = (
  trace: Trace & { cachedSleepStatusSummary: SleepStatusSummaryResult; isPolled: boolean },
) => ({ type: 'DataSiloRequestingEffect', ...trace }) as const;

export const requestPollTimeoutEffect = (trace: {
  syncStartTime: number;
  cachedSleepStatusSummary: SleepStatusSummaryResult;
}) => ({ type: 'RequestPollTimeoutEffect', ...trace }) as const;

/** Pages show the nights as they are by now, and the next trace takes them over. */
export const giveUpNightsEffect = { type: 'GiveUpNightsEffect' } as const;

export const showRecalculationErrorEffect = { type: 'ShowRecalculationErrorEffect' } as const;

export const forgetNightsEffect = { type: 'ForgetNightsEffect' } as const;

export type SheepEffect =
  | typeof giveUpNightsEffect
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
