import type { ExerciseGroup } from '#movement/shared';

import type { ExerciseAlgoStatus, SessionStatus } from '../../common/enums';
import { notBuiltYet } from '../../common/notBuiltYet';
import type { ExerciseToDo, MovementSessionData, UploadSettings } from '../../common/records';

/** One recording of an exercise, as the orchestrator has answered its start. */
export interface StartedExercise {
  /** New for each start, also when the exercise is filmed again. */
  id: string;
  /** Where the whole clip goes: "….mp4". Its metadata lies beside it, as ".json". */
  uploadedVideoPath: { bucket: string; key: string };
  /** The folder of the chunks. */
  uploadedChunksPath: { key: string };
}

export interface SessionState {
  sessionStatus: SessionStatus;
  algoExecutionStatus: readonly {
    status: ExerciseAlgoStatus;
    errorType?: string;
    error?: string;
  }[];
}

/**
 * Sessions at the orchestrator. Each call names its session: uploads of the last assessment may go
 * on while the next one begins. An exercise is named by its index in the group.
 */
export const braskSessionManager = {
  /** Puts the session and the exercises to do into the store. */
  startEvaluationSession: (
    _group: ExerciseGroup,
    _options: { skipsInstructions: boolean; cseCmkId: string },
  ): Promise<MovementSessionData> => notBuiltYet(),
  startEvaluationExercise: (
    _sessionId: string,
    _index: number,
    _uploadProtocol?: string,
  ): Promise<StartedExercise> => notBuiltYet(),
  /** The exercise is done: the store's list of exercises says so from now on. */
  commitExercise: (
    _index: number,
    _captured: Required<Pick<ExerciseToDo, 'capturedData' | 'capturedMetadata'>>,
  ): void => {},
  /** All of it is uploaded. */
  endEvaluationExercise: (_sessionId: string, _index: number): Promise<void> => notBuiltYet(),
  endEvaluationSession: (_sessionId: string): Promise<void> => notBuiltYet(),
  /** These two never reject. The store forgets the session at once. */
  cancelEvaluationSession: async (_sessionId: string): Promise<void> => {},
  evaluationSessionFail: async (_sessionId: string, _reason: string): Promise<void> => {},
  getSessionStatus: (_sessionId: string): Promise<SessionState> => notBuiltYet(),

  startCorrectiveSession: (_group: ExerciseGroup): Promise<MovementSessionData> => notBuiltYet(),
  endCorrectiveSession: (_sessionId: string): Promise<void> => notBuiltYet(),
  cancelCorrectiveSession: async (_sessionId: string): Promise<void> => {},

  // These never reject either: the assessment goes on without them.
  uploadPoseData: async (
    _sessionId: string,
    _keypoints: readonly unknown[],
    _metadata: object,
    _settings: UploadSettings,
  ): Promise<void> => {},
  /** The key is complete. */
  uploadExerciseMetadata: async (
    _metadata: object,
    _place: { bucket: string; key: string },
    _settings: UploadSettings,
  ): Promise<void> => {},
};
