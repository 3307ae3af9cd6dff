import {
  meshLineClient,
  MeshLineError,
  type Answer,
  type HealthDataClient,
} from '#platform/health-data';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import {
  DeleteVbmSessionMutation,
  GetVbmDailySummary,
  GetVbmSessionHistory,
  PutVbmSessionMutation,
  VbmSessionQuery,
  type PutVbmSessionInput,
  type SessionVersion,
} from './documents';
import { startTimers } from './startTimers';

const log = createLogger('VbmTelvoInterface');
const { decorateAsync } = createMetrics({ serviceName: 'VBMTELVOQueries' });
const { recordCounter } = vbmCounterMetricsRecorder;

interface Names {
  method: string;
  /** The base name of the operation's metrics. */
  base: string;
  inLog: string;
}

/** Calls the service. Resolves with any answer, including one with errors. */
function callService<Args extends unknown[], Data>(
  { method, base, inLog }: Names,
  ask: (...args: Args) => Promise<Answer<Data, 'all'>>,
) {
  return decorateAsync(method)(async (...args: Args) => {
    const timers = startTimers(`${base}WithNetwork`);
    function settle(isSuccess: boolean) {
      timers.record();
      recordCounter(`${base}WithNetwork`, 'SuccessRate', isSuccess ? 1 : 0);
      recordCounter(`${base}NetworkErrors`, 'ErrorRate', 0);
    }

    try {
      const answer = await ask(...args);
      settle(answer.errors.length === 0);
      return answer;
    } catch (error) {
      log.error(`${inLog} threw with error ${describeError(error)}.`);
      const networkError = error instanceof MeshLineError ? error.networkError : null;
      if (networkError) {
        log.warn(`${inLog} threw with network error ${describeError(networkError)}.`);
        recordCounter(`${base}NetworkErrors`, 'ErrorRate', 1);
        timers.drop();
      } else {
        settle(false);
      }
      throw error;
    }
  });
}

// These options keep conversations out of the client's cache, where they would outlive a deletion.
const options = { fetchPolicy: 'no-cache', errorPolicy: 'all' } as const;

// The next three functions need a client, because they may act for a person who is no longer
// current.

export const uploadVbmSession = callService(
  {
    method: 'uploadVbmSession',
    base: 'TelvoPutVbmSessionMutation',
    inLog: 'PutVbmSessionMutation',
  },
  (input: PutVbmSessionInput, client: HealthDataClient, timeLimitMs: number) =>
    client.mutate({
      mutation: PutVbmSessionMutation,
      variables: { input },
      timeLimitMs,
      ...options,
    }),
);

export const deleteVbmSession = callService(
  {
    method: 'deleteVbmSession',
    base: 'TelvoDeleteVbmSessionMutation',
    inLog: 'DeleteVbmSession',
  },
  (input: SessionVersion, client: HealthDataClient) =>
    client.mutate({ mutation: DeleteVbmSessionMutation, variables: { input }, ...options }),
);

export const getTelvoSession = callService(
  {
    method: 'getTelvoSessionSingleQuery',
    base: 'TelvoVbmSessionQuery',
    inLog: 'VbmSessionQuery',
  },
  (id: string, client: HealthDataClient) =>
    client.query({ query: VbmSessionQuery, variables: { id }, ...options }),
);

export const getTelvoVbmDailySummary = callService(
  {
    method: 'queryVbmDailySummary',
    base: 'TelvoVbmDailySummaryQuery',
    inLog: 'VbmDailySummaryQuery',
  },
  (input: { timeString: string }) =>
    meshLineClient.query({ query: GetVbmDailySummary, variables: { input }, ...options }),
);

export const getHasTelvoSessionHistory = callService(
  {
    method: 'queryHasVbmSessionHistory',
    base: 'TelvoHasVbmSessionHistoryQuery',
    inLog: 'HasVbmSessionHistoryQuery',
  },
  () => meshLineClient.query({ query: GetVbmSessionHistory, ...options }),
);
