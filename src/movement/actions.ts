import type { ExerciseGroup } from '#movement/for-workouts';

import type { Gender } from './base/enums';
import type {
  CorrectiveMedia,
  CorrectiveSession,
  ExerciseToDo,
  FullCorrectiveSet,
  MovementSessionData,
  SessionDataResult,
} from './base/records';
import type { BraskFields, BraskStateParts } from './store';

type PartName = keyof BraskStateParts;

/** Every action only sets fields: those of the slice, or of one of its parts. */
const setFields = (fields: Partial<BraskFields>) =>
  ({ type: 'BRASK_FIELDS_SET', payload: fields }) as const;

function setPart<Name extends PartName>(part: Name, fields: Partial<BraskStateParts[Name]>) {
  return { type: 'BRASK_PART_SET', payload: { part, fields } } as const;
}

const setResults = (fields: Partial<BraskStateParts['sessionDataResultsState']>) =>
  setPart('sessionDataResultsState', fields);
const setRecommendations = (fields: Partial<BraskStateParts['recommendations']>) =>
  setPart('recommendations', fields);
const setMedia = (fields: Partial<BraskStateParts['mediaState']>) => setPart('mediaState', fields);

/**
 * Data that is loading keeps its last value, also after a failure. A new value ends the loading and
 * clears the error.
 */
export const braskActionCreators = {
  /** Empties the slice after a change of person, a sign-out or a deletion. */
  resetBraskDomain: () => ({ type: 'BRASK_RESET', payload: {} }) as const,

  setUsername: (username: string) => setFields({ username }),
  setUserGender: (userGender: Gender) => setFields({ userGender }),

  // Restores what was known at the end of the last run. Loading states and errors stay.
  recallResults: (
    sessionDataResults: readonly SessionDataResult[],
    selectedSessionDataResult: SessionDataResult | undefined,
  ) => setResults({ sessionDataResults, selectedSessionDataResult }),
  recallRecommendations: setRecommendations,

  // Actions of the capture.
  setExerciseGroup: (exerciseGroup: ExerciseGroup | null) => setFields({ exerciseGroup }),
  setMovementSessionData: (movementSessionData: MovementSessionData | null) =>
    setFields({ movementSessionData }),
  setExercisesToDo: (exercisesToDo: readonly ExerciseToDo[]) => setFields({ exercisesToDo }),
  /** Whether the camera sees a person, as far as it can tell. */
  setIsPersonInFrame: (isPersonInFrame: boolean) => setFields({ isPersonInFrame }),

  // Actions of the history.
  setSessionDataResultsLoading: () => setResults({ isSessionDataResultsLoading: true }),
  /** Without a list, it isn't known whether there are results. */
  setSessionDataResults: (sessionDataResults: readonly SessionDataResult[] | undefined) =>
    setResults({
      sessionDataResults,
      isSessionDataResultsLoading: false,
      sessionDataResultsError: undefined,
    }),
  setSessionDataResultsError: (sessionDataResultsError: Error) =>
    setResults({ sessionDataResultsError, isSessionDataResultsLoading: false }),

  /** After another result is selected, it can be deleted as well. */
  setSelectedSessionDataResult: (selectedSessionDataResult: SessionDataResult | undefined) =>
    setResults({
      selectedSessionDataResult,
      isDeleteSessionLoading: false,
      deleteSessionSuccess: false,
      deleteSessionError: undefined,
    }),

  setLatestSessionDataResultLoading: () => setResults({ isLatestSessionDataResultLoading: true }),
  /** The latest result has been added to the list. */
  setLatestSessionDataResultLoaded: () =>
    setResults({ isLatestSessionDataResultLoading: false, latestSessionDataError: undefined }),
  setLatestSessionDataError: (latestSessionDataError: Error) =>
    setResults({ latestSessionDataError, isLatestSessionDataResultLoading: false }),

  setDeleteSessionLoading: () => setResults({ isDeleteSessionLoading: true }),
  setDeleteSessionSuccess: () =>
    setResults({
      deleteSessionSuccess: true,
      isDeleteSessionLoading: false,
      deleteSessionError: undefined,
    }),
  setDeleteSessionError: (deleteSessionError: Error) =>
    setResults({ deleteSessionError, isDeleteSessionLoading: false }),

  // The corrective exercises, and the days on which something was done.
  setCorrectiveExercisesLoading: () => setRecommendations({ isCorrectiveExercisesLoading: true }),
  setCorrectiveExercises: (correctiveExercises: readonly FullCorrectiveSet[]) =>
    setRecommendations({
      correctiveExercises,
      isCorrectiveExercisesLoading: false,
      correctiveExercisesError: undefined,
    }),
  setCorrectiveExercisesError: (correctiveExercisesError: Error) =>
    setRecommendations({ correctiveExercisesError, isCorrectiveExercisesLoading: false }),
  setNextCorrectiveSetId: (nextCorrectiveSetId: string) =>
    setRecommendations({ nextCorrectiveSetId }),

  setCorrectiveSessionDatesLoading: () =>
    setRecommendations({ isCorrectiveSessionDatesLoading: true }),
  setCorrectiveSessionDates: (correctiveSessionDates: readonly string[]) =>
    setRecommendations({
      correctiveSessionDates,
      isCorrectiveSessionDatesLoading: false,
      correctiveSessionDatesError: undefined,
    }),
  setCorrectiveSessionDatesError: (correctiveSessionDatesError: Error) =>
    setRecommendations({ correctiveSessionDatesError, isCorrectiveSessionDatesLoading: false }),
  setManualAdherenceDates: (manualAdherenceDates: readonly string[]) =>
    setRecommendations({ manualAdherenceDates }),
  setManualAdherenceSessions: (manualAdherenceSessions: readonly CorrectiveSession[]) =>
    setRecommendations({ manualAdherenceSessions }),

  setWorkoutSessionDatesLoading: () => setRecommendations({ isWorkoutSessionDatesLoading: true }),
  setWorkoutSessionDates: (workoutSessionDates: readonly string[]) =>
    setRecommendations({
      workoutSessionDates,
      isWorkoutSessionDatesLoading: false,
      workoutSessionDatesError: undefined,
    }),
  setWorkoutSessionDatesError: (workoutSessionDatesError: Error) =>
    setRecommendations({ workoutSessionDatesError, isWorkoutSessionDatesLoading: false }),

  // Films and their addresses. These are valid until the expiry, in epoch milliseconds.
  setWelcomeVideoUrlLoading: () => setMedia({ isWelcomeVideoUrlLoading: true }),
  setWelcomeVideoUrl: (welcomeVideoUrl: string, welcomeVideoUrlExpiry: number) =>
    setMedia({
      welcomeVideoUrl,
      welcomeVideoUrlExpiry,
      isWelcomeVideoUrlLoading: false,
      welcomeVideoUrlError: undefined,
    }),
  setWelcomeVideoUrlError: (welcomeVideoUrlError: Error) =>
    setMedia({ welcomeVideoUrlError, isWelcomeVideoUrlLoading: false }),

  setCorrectiveExercisesMediaLoading: () => setMedia({ isCorrectiveExercisesMediaLoading: true }),
  setCorrectiveExercisesMedia: (
    correctiveExercisesMedia: readonly CorrectiveMedia[],
    correctiveExercisesMediaExpiry: number,
  ) =>
    setMedia({
      correctiveExercisesMedia,
      correctiveExercisesMediaExpiry,
      isCorrectiveExercisesMediaLoading: false,
      correctiveExercisesMediaError: undefined,
    }),
  setCorrectiveExercisesMediaError: (correctiveExercisesMediaError: Error) =>
    setMedia({ correctiveExercisesMediaError, isCorrectiveExercisesMediaLoading: false }),
};
