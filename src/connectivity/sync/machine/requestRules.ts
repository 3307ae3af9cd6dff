// Rules for the request to the band, and its answer.

import type { DeviceSyncOutcome, ErrorRecord, SyncErrorStringId } from '#connectivity/sync-state';
import type { DataPipelineEvent } from '#native';
import { NOTHING } from '#platform/machine';

import { isSyncErrorStringId } from '../errors/syncErrors';
import type { MetricValues, SyncMetrics } from '../runtime/diagnostics';
import { logged } from './createSyncMetrics';
import { endSyncEffect, failSync, signalErrorOf, triggerStartDataPipelineTimeout } from './effects';
import type { SyncChange, SyncRules } from './rules';
import { NO_SYNC, type SyncState } from './SyncState';
import { startUIUpdate } from './uiUpdateRules';

const FAILURE_TAG = 'UIEffectManager';

function countOutcome(outcome: DeviceSyncOutcome): MetricValues {
  if (outcome.type === 'Initiated') {
    return {
      DeviceSyncRequest: { SuccessRate: 1 },
      AccessoryCommunicationAttempt: { Count: 1 },
      AccessoryCommunicationSkipped: { Count: 0 },
    };
  }
  if (outcome.type === 'UnsuccessfullyAttempted') {
    return {
      DeviceSyncRequest: { SuccessRate: 0, [`Error.${outcome.reason}`]: 1 },
      AccessoryCommunicationAttempt: { Count: 0 },
      AccessoryCommunicationSkipped: { Count: 1 },
      'AccessoryCommunicationSkipped.Intentional': { Count: 0 },
    };
  }
  return {
    AccessoryCommunicationSkipped: { Count: 1 },
    'AccessoryCommunicationSkipped.Intentional': { Count: 1 },
  };
}

function describeFailure(reason: string | ErrorRecord): SyncMetrics {
  const failed = (errors: Record<string, number>, message: string) => ({
    counters: {
      DeviceSyncRequest: { SuccessRate: 0, ...errors },
      AccessoryCommunicationAttempt: { Count: 1 },
    },
    ...logged('error', message, FAILURE_TAG),
  });

  if (typeof reason === 'string') {
    return failed({ Error: 1, [`Error.${reason}`]: 1 }, `Failed to sync device with ${reason}`);
  }
  const { name, message, stack = '' } = reason;
  return failed(
    { [`Error.${name}`]: 1 },
    `Error when syncing device with ${name} ${message} ${stack}`,
  );
}

function errorOf(reason: string | ErrorRecord): SyncErrorStringId {
  return isSyncErrorStringId(reason) ? reason : 'ERROR_COMMUNICATING_WITH_ACCESSORY';
}

function fail(state: SyncState, reason: string | ErrorRecord): SyncChange {
  return {
    set: {
      deviceSyncRequestState: { type: 'DeviceSyncTerminated', success: false },
      nextExpectedStep: 'None',
    },
    effects: failSync(state, errorOf(reason)),
    metrics: describeFailure(reason),
  };
}

function goOn(
  state: SyncState,
  traceId: string,
  outcome: DeviceSyncOutcome,
  syncStartTime: number,
): SyncChange {
  const answered = {
    deviceSyncRequestState: { type: 'DeviceSyncTerminated', success: true },
    keepsError: outcome.type === 'UnsuccessfullyAttempted',
    trackedDataPipelineTraceId: traceId,
  } as const;
  const metrics = { counters: countOutcome(outcome) };

  if (outcome.type === 'Initiated') {
    return {
      set: { ...answered, nextExpectedStep: 'DataPipelineBackgroundWork' },
      effects: [triggerStartDataPipelineTimeout({ traceId })],
      metrics,
    };
  }
  const { set, effects } = startUIUpdate(traceId, syncStartTime);
  const error = 'reason' in outcome ? [signalErrorOf(state, errorOf(outcome.reason))] : [];
  return { set: { ...answered, ...set }, effects: [...error, ...effects], metrics };
}

const isDone = ({ overallStatus, currentStage }: DataPipelineEvent) =>
  ['NoData', 'Failed'].includes(overallStatus) || currentStage === 'DownChannel';

/** Keeps the events of open traces. The others aren't needed any more. */
function eventsOfOpenTraces({ nativeDataPipelineState: events }: SyncState) {
  return new Map([...events].filter(([, event]) => !isDone(event)));
}

export const requestRules = {
  DeviceSyncRequestMessage: (state, { requestTime }) => ({
    set: {
      lastDeviceSyncRequestTime: requestTime,
      deviceSyncRequestState: { type: 'DeviceSyncRequested' },
      trackedDataPipelineTraceId: undefined,
      nativeDataPipelineState: eventsOfOpenTraces(state),
    },
  }),

  DeviceSyncResultMessage(state, { result, requestTime }) {
    const wanted = state.lastSyncTriggerTime?.timestamp;
    if (state.appVisibilityState !== 'foreground' || wanted === undefined) return NOTHING;
    // This answers an earlier request.
    if (requestTime !== undefined && requestTime !== wanted) return NOTHING;

    return result.type === 'DeviceSyncSuccessResult'
      ? goOn(state, result.traceId, result.outcome, wanted)
      : fail(state, result.reason);
  },

  /**
   * In the background, the request is given up. Its answer would be ignored, and the machine would
   * wait forever.
   */
  AppBackgroundedMessage: () => ({
    set: { ...NO_SYNC, appVisibilityState: 'background' },
    effects: [endSyncEffect('Abandoned')],
  }),
} satisfies SyncRules;
