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

/** For each call of the models and the camera: the next exercise waits for its answer. */
export const CALL_LIMIT_MS = 5 * ONE_SECOND_MS;

/** One activated orchestration of the phone's models. */
export interface Orchestrator {
  readonly orchestratorType: AlgoOrchestratorType;
  start(parameters: AlgoStartParameters): Promise<void>;
  /** Answers with the id of what this run has left. */
  stop(): Promise<string>;
  /** Uploads what the run has left, as far as there is access. */
  reportResultsV2(
    sessionInfoId: string,
    parameters: Readonly<Record<string, string>>,
    accesses: ItemAccesses,
  ): Promise<{ objectSize: number }>;
  releaseSessionInfo(sessionInfoId: string): Promise<void>;
}

export interface ActivatedOrchestrator extends Orchestrator {
  getAlgoMetricsSinceStart(sessionInfoId: string): Promise<AlgoMetrics>;
  /** Ends the run, if there is one. It leaves nothing. */
  abandon(): Promise<void>;
  dispose(): Promise<void>;
}

/** As the phone wants them: each field under its item's name. */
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

/** A run that couldn't be stopped has left nothing. */
export const isOrchSessionInfoIdValid = (sessionInfoId: string): boolean => sessionInfoId !== '';

/** Each call may fail once. */
const PATIENTLY = { timeout: CALL_LIMIT_MS, retries: 1, minTimeout: 0 };

export interface Activation {
  type: AlgoOrchestratorType;
  models: AlgoModelParameters;
  /** Hears the phone from each start to the end of its stop. */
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
    // It has never begun, or was ended already.
    await AiwAlgoOrchestration.stop(id, false).catch(() => {});
  }

  const start = call('start', async (parameters: AlgoStartParameters) => {
    // After a call that was given up. The phone refuses a second run.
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
