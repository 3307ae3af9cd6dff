import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { ExerciseGroup } from '#movement/for-workouts';

import type { braskActionCreators } from './actions';
import type { Gender } from './base/enums';
import type {
  CorrectiveMedia,
  CorrectiveSession,
  ExerciseToDo,
  FullCorrectiveSet,
  MovementSessionData,
  SessionDataResult,
} from './base/records';

/**
 * These records are never changed in place. Undefined means "not known yet". Days are texts:
 * "2026-05-07".
 */
export interface BraskStateParts {
  sessionDataResultsState: {
    isSessionDataResultsLoading: boolean;
    /** The results, newest first. */
    sessionDataResults?: readonly SessionDataResult[];
    sessionDataResultsError?: Error;
    /** The result that the pages show. */
    selectedSessionDataResult?: SessionDataResult;
    /** Whether the result of a new assessment is awaited. */
    isLatestSessionDataResultLoading: boolean;
    latestSessionDataError?: Error;
    isDeleteSessionLoading: boolean;
    deleteSessionSuccess: boolean;
    deleteSessionError?: Error;
  };
  recommendations: {
    isCorrectiveExercisesLoading: boolean;
    /** The corrective exercises, with this week's set first. */
    correctiveExercises?: readonly FullCorrectiveSet[];
    correctiveExercisesError?: Error;
    nextCorrectiveSetId?: string;
    isCorrectiveSessionDatesLoading: boolean;
    correctiveSessionDates?: readonly string[];
    correctiveSessionDatesError?: Error;
    manualAdherenceDates?: readonly string[];
    manualAdherenceSessions?: readonly CorrectiveSession[];
    isWorkoutSessionDatesLoading: boolean;
    workoutSessionDates?: readonly string[];
    workoutSessionDatesError?: Error;
  };
  mediaState: {
    isWelcomeVideoUrlLoading: boolean;
    welcomeVideoUrl?: string;
    welcomeVideoUrlError?: Error;
    /**
     * When the address of the welcome video expires, in epoch milliseconds: see `isPastExpiration`.
     */
    welcomeVideoUrlExpiry?: number;
    isCorrectiveExercisesMediaLoading: boolean;
    correctiveExercisesMedia?: readonly CorrectiveMedia[];
    correctiveExercisesMediaError?: Error;
    correctiveExercisesMediaExpiry?: number;
  };
}

export interface BraskFields {
  /** The exercises that the capture films, with their guide videos. */
  exerciseGroup: ExerciseGroup | null;
  movementSessionData: MovementSessionData | null;
  exercisesToDo?: readonly ExerciseToDo[];
  /** Whether the camera sees the whole person. */
  isPersonInFrame?: boolean;
  /** The person's name. Empty if the profile has none. */
  username?: string;
  userGender?: Gender;
}

/** The slice's state. Undefined until its first action, so readers have to do without. */
export type BraskState = BraskFields & BraskStateParts;

export const initialBraskState: BraskState = {
  exerciseGroup: null,
  movementSessionData: null,
  sessionDataResultsState: {
    isSessionDataResultsLoading: false,
    isLatestSessionDataResultLoading: false,
    isDeleteSessionLoading: false,
    deleteSessionSuccess: false,
  },
  recommendations: {
    isCorrectiveExercisesLoading: false,
    isCorrectiveSessionDatesLoading: false,
    isWorkoutSessionDatesLoading: false,
  },
  mediaState: { isWelcomeVideoUrlLoading: false, isCorrectiveExercisesMediaLoading: false },
};

type BraskActionCreators = typeof braskActionCreators;

const handlers: ActionHandlers<BraskState, ActionOf<BraskActionCreators>> = {
  BRASK_FIELDS_SET: (state, { payload }) => ({ ...state, ...payload }),

  BRASK_PART_SET: (state, { payload: { part, fields } }) => ({
    ...state,
    [part]: { ...state[part], ...fields },
  }),

  BRASK_RESET: () => initialBraskState,
};

export const { reducer: braskReducer, shouldHandleAction } = createSliceReducer(
  initialBraskState,
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    braskDomain: BraskState;
  }
  interface DomainActionCreators extends BraskActionCreators {}
}
