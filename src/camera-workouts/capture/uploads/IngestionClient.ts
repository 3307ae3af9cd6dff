import type { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { ExerciseAdaptionRecord } from '#camera-workouts/trainer';
import type { AlgoExerciseName } from '#native';

import type { Orchestrator } from '../orchestration/Orchestrator';

/** Sends what a workout has left. An upload that fails is logged, and nobody else notices. */
export interface IngestionClient {
  /** Both answer with the time from which the clip counts. */
  resetPositioningActivityStartTime(): DateTime;
  createNewClipMetadataBuilder(
    exerciseId: string,
    algorithmName: AlgoExerciseName,
    filmAngle: string,
  ): DateTime;
  runPositioningAlgoIngestion(
    sessionInfoId: string,
    orchestrator: Orchestrator,
    clipPath?: string,
  ): Promise<void>;
  runExerciseAlgoIngestion(
    sessionInfoId: string,
    orchestrator: Orchestrator,
    exerciseId: string,
    clipPath?: string,
    isPartialVideo?: boolean,
  ): Promise<void>;
  runExerciseAdaptionIngestion(record: ExerciseAdaptionRecord): Promise<void>;
  runVideoSequencerIngestion(): Promise<void>;
  runInteractivePWSIngestion(movements: WorkoutsAIMovementsV2): Promise<void>;
}
