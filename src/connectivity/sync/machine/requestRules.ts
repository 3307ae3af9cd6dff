// The request to the band, and its answer.

import type { DeviceSyncOutcome, ErrorRecord } from '#connectivity/sync-state';

import type { MetricValues, SyncMetrics } from '../runtime/diagnostics';
import { logged } from './createSyncMetrics';
import type { MessageOf, SyncState, Update } from './SyncState';

const FAILURE_TAG = 'UIEffectManager';

export function onRequest(state: SyncState, requestTime: number): Update {
  const noted = { ...state, lastDeviceSyncRequestTime: requestTime };
  if (state.nextExpectedStep !== 'DeviceSync') return { state: noted };

  const otherTraces = [...state.nativeDataPipelineState].filter(
    ([traceId]) => traceId !== state.trackedDataPipelineTraceId,
  );
  return {
    state: {
      ...noted,
      deviceSyncRequestState: { type: 'DeviceSyncRequested' },
      trackedDataPipelineTraceId: undefined,
      nativeDataPipelineState: new Map(otherTraces),
    },
  };
}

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

function isAwaited(state: SyncState, requestTime: number | undefined): boolean {
  if (state.appVisibilityState !== 'foreground') return false;
  if (state.nextExpectedStep !== 'DeviceSync') return false;
  return requestTime === undefined || requestTime === state.lastSyncTriggerTime?.timestamp;
}

export function onAnswer(
  state: SyncState,
  { result, requestTime }: MessageOf<'DeviceSyncResultMessage'>,
): Update {
  if (!isAwaited(state, requestTime)) return { state };

  if (result.type !== 'DeviceSyncSuccessResult') {
    return {
      state: {
        ...state,
        deviceSyncRequestState: { type: 'DeviceSyncTerminated', success: false },
        nextExpectedStep: 'None',
      },
      metrics: describeFailure(result.reason),
    };
  }

  const { traceId, outcome } = result;
  return {
    state: {
      ...state,
      deviceSyncRequestState: { type: 'DeviceSyncTerminated', success: true },
      hasMissedBand: outcome.type === 'UnsuccessfullyAttempted',
      trackedDataPipelineTraceId: traceId,
      nextExpectedStep: outcome.type === 'Initiated' ? 'DataPipelineBackgroundWork' : 'UIUpdate',
    },
    metrics: { counters: countOutcome(outcome) },
  };
}
