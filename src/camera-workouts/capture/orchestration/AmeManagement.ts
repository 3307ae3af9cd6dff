import type { FatalErrorHandler, SessionMetadata } from '#camera-workouts/base';
import type { HostedAssets } from '#camera-workouts/slice';
import type { AlgoOrchestratorType, AlgoStartParameters } from '#native';

import type { IngestionClient } from '../uploads/IngestionClient';

/** One activated orchestration of the phone's models. */
export interface Orchestrator {
  readonly orchestratorType: AlgoOrchestratorType;
  start(parameters: AlgoStartParameters): Promise<void>;
  /** Answers with the id of what this run has left. */
  stop(): Promise<string>;
  reportResultsV2(
    sessionInfoId: string,
    parameters: Readonly<Record<string, string>>,
  ): Promise<{ objectSize: number }>;
  releaseSessionInfo(sessionInfoId: string): Promise<void>;
}

/** Finds the person, counts and films, at the times that the store tells. */
export interface AmeManagement {
  setup(
    ingestionClient: IngestionClient,
    sessionMetadata: SessionMetadata,
    poseModels: HostedAssets,
    onError: FatalErrorHandler['onError'],
  ): Promise<void>;
  /** With the pose model among them. */
  setupExerciseOrchestrator(models: HostedAssets): Promise<void>;
  /** For developers: the next answer about the person is the opposite. */
  togglePositioningOverride(): void;
  onFlowExit(): void;
  dispose(): Promise<void>;
}
