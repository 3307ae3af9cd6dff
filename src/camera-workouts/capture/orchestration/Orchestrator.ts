import type { AiwMetricsClient } from '#camera-workouts/base';
import { Ingestion } from '#camera-workouts/vocabulary';
import {
  AiwAlgoOrchestration,
  onAiwOrchestratorResult,
  type AiwOrchestratorResult,
  type AlgoMetrics,
  type AlgoModelParameters,
  type AlgoOrchestratorType,
  type AlgoStartParameters,
} from '#native';
import { describeStorageError, ONE_SECOND_MS, retryWithTimeout } from '#platform/utilities';

import type { ItemAccesses } from '../uploads/createCredentialsClient';

/**
 * The limit for each call to the models and the camera, as the next exercise waits for the answer.
 */
export const CALL_LIMIT_MS = 5 * ONE_SECOND_MS;

/** An active orchestration of the phone's models. */
export interface Orchestrator {
  readonly orchestratorType: AlgoOrchestratorType;
  start(parameters: AlgoStartParameters): Promise<void>;
  /** Stops the run, and returns the id of its results. */
  stop(): Promise<string>;
  /** Uploads the run's results, as far as there are credentials for them. */
  reportResultsV2(
    sessionInfoId: string,
    parameters: Readonly<Record<string, string>>,
    accesses: ItemAccesses,
  ): Promise<{ objectSize: number }>;
  releaseSessionInfo(sessionInfoId: string): Promise<void>;
}

export interface ActivatedOrchestrator extends Orchestrator {
  getAlgoMetricsSinceStart(sessionInfoId: string): Promise<AlgoMetrics>;
  /** Ends the run, if there is one, without any results. */
  abandon(): Promise<void>;
  dispose(): Promise<void>;
}

/** The credentials in the phone's format, where each field begins with its item's name. */
const nameCredentials = (accesses: ItemAccesses): Record<string, string> =>
  Object.fromEntries(
    [...accesses].flatMap(([item, { credentials, temporary }]) => [
      [item + Ingestion.CREDENTIALS_REGION_FIELD, temporary.region],
      [item + Ingestion.CREDENTIALS_BUCKET_FIELD, temporary.bucket],
      [item + Ingestion.CREDENTIALS_KEY_FIELD, temporary.key],
      [item + Ingestion.CREDENTIALS_ACCESS_KEY_FIELD, credentials.accessKeyId],
      [item + Ingestion.CREDENTIALS_SECRET_KEY_FIELD, credentials.secretAccessKey],
      [item + Ingestion.CREDENTIALS_TOKEN_FIELD, credentials.sessionToken],
    ]),
  );

/** Whether the run has left results. If it couldn't be stopped, it has none. */
export const isOrchSessionInfoIdValid = (sessionInfoId: string): boolean => sessionInfoId !== '';

/** The options of calls that may fail once. */
const PATIENTLY = { timeout: CALL_LIMIT_MS, retries: 1, minTimeout: 0 };

export interface Activation {
  type: AlgoOrchestratorType;
  models: AlgoModelParameters;
  /** Called with the phone's results, from each start until the stop is complete. */
  onResult: (result: AiwOrchestratorResult) => void;
  client: AiwMetricsClient;
}

export async function activateOrchestrator({
  type,
  models,
  onResult,
  client,
}: Activation): Promise<ActivatedOrchestrator> {
  const call = client.successAndTimeDecorateAsync;
  const id = await call('activate', () => AiwAlgoOrchestration.activate(type, models))();
  let mayRun = false;
  let stopListening = () => {};

  async function abandon() {
    stopListening();
    if (!mayRun) return;
    mayRun = false;
    // An error means that the run has never begun, or has already ended.
    await AiwAlgoOrchestration.stop(id, false).catch(() => {});
  }

  const start = call('start', async (parameters: AlgoStartParameters) => {
    // An earlier call may have timed out and left a run, and the phone refuses a second one.
    await abandon();
    mayRun = true;
    stopListening = onAiwOrchestratorResult(onResult);
    await AiwAlgoOrchestration.start(id, parameters);
  });
  const stop = call('stop', () => AiwAlgoOrchestration.stop(id, true));

  return {
    orchestratorType: type,
    async start(parameters) {
      try {
        await retryWithTimeout(() => start(parameters), PATIENTLY);
      } catch (error) {
        stopListening();
        throw error;
      }
    },
    async stop() {
      try {
        const sessionInfoId = await retryWithTimeout(stop, PATIENTLY);
        mayRun = false;
        return sessionInfoId;
      } finally {
        stopListening();
      }
    },
    reportResultsV2: call('reportResults', async (sessionInfoId, parameters, accesses) => {
      const all = { ...parameters, ...nameCredentials(accesses) };
      try {
        return await AiwAlgoOrchestration.reportResultsV2(id, sessionInfoId, all);
      } catch (error) {
        const credentials = [...accesses.values()].map((access) => access.credentials);
        throw new Error(describeStorageError(error, ...credentials));
      }
    }),
    getAlgoMetricsSinceStart: call('getAlgoMetricsSinceStart', (sessionInfoId) =>
      AiwAlgoOrchestration.getAlgoMetricsSinceStart(id, sessionInfoId),
    ),
    releaseSessionInfo: call('releaseSessionInfo', (sessionInfoId) =>
      AiwAlgoOrchestration.releaseSessionInfo(id, sessionInfoId, true),
    ),
    abandon,
    dispose: call('dispose', () => {
      stopListening();
      return AiwAlgoOrchestration.dispose(id);
    }),
  };
}
