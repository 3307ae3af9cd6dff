/*
 * Answers the actions that change a workout's experience: a handler takes the old state and
 * returns the next one without writing to the old. Actions about the current round go through
 * changeCurrentRound, which finds that round by its progress, while actions about an exercise
 * carry an adaptationId that changeExercise looks up. Both rest on changeRounds, which copies the
 * path from the state down to the rounds.
 */
import { ExperienceStage } from '#camera-workouts/vocabulary';
import type { ActionHandlers, ActionOf } from '#core/store';

import type { experienceActionCreators } from './actions';
import type { RExerciseState, RExperienceState, RRoundState } from './experience';
import { notFinishedRoundIndex } from './progress';

/**
 * The order of the values in ExperienceStage is the order of progress here, so moving an entry
 * there changes which stage counts as later.
 */
const STAGES = Object.values(ExperienceStage);

/** Returns the later stage. */
const furthest = (one: ExperienceStage, other: ExperienceStage) =>
  STAGES.indexOf(one) > STAGES.indexOf(other) ? one : other;

function changeRounds(
  state: RExperienceState,
  change: (round: RRoundState, index: number) => RRoundState,
): RExperienceState {
  const rounds = state.interactiveState.rounds.map(change);
  return { ...state, interactiveState: { ...state.interactiveState, rounds } };
}

/**
 * The round is looked up once, in the state before the change. An index of -1 matches no round, so
 * their contents stay as they were.
 */
function changeCurrentRound(
  state: RExperienceState,
  change: (round: RRoundState) => Partial<RRoundState>,
): RExperienceState {
  const current = notFinishedRoundIndex(state.interactiveState.rounds);
  return changeRounds(state, (round, index) =>
    index === current ? { ...round, ...change(round) } : round,
  );
}

/**
 * Searches every round, not just the current one. An unknown adaptationId changes no exercise and
 * raises no error.
 */
function changeExercise(
  state: RExperienceState,
  adaptationId: string,
  change: Partial<RExerciseState>,
): RExperienceState {
  const isMeant = (exercise: RExerciseState) => exercise.adaptationId === adaptationId;
  return changeRounds(state, (round) => {
    // A round without the exercise keeps its identity, so a comparison by reference sees no change
    // in it.
    if (!round.exercises.some(isMeant)) return round;
    const exercises = round.exercises.map((exercise) =>
      isMeant(exercise) ? { ...exercise, ...change } : exercise,
    );
    return { ...round, exercises };
  });
}

const setOrchestrators = (
  state: RExperienceState,
  { payload }: { payload: Partial<RExperienceState['algoOrchState']> },
): RExperienceState => ({ ...state, algoOrchState: { ...state.algoOrchState, ...payload } });

export const experienceHandlers: ActionHandlers<
  RExperienceState,
  ActionOf<typeof experienceActionCreators>
> = {
  AIW_SET_EXPERIENCE: (_, { payload }) => payload.experience,
  // The stage may go back, but the latest one reached doesn't: after WORKOUT and then LEVELER, the
  // stage is LEVELER and the latest is still WORKOUT.
  AIW_SET_EXPERIENCE_STAGE: (state, { payload: { stage } }) => ({
    ...state,
    experienceStage: stage,
    latestExperienceStageReached: furthest(stage, state.latestExperienceStageReached),
  }),
  AIW_SET_ROUND_STAGE: (state, { payload }) => changeCurrentRound(state, () => payload),
  AIW_SET_EXERCISE_STAGE: (state, { payload: { adaptationId, exerciseStage } }) =>
    changeExercise(state, adaptationId, { exerciseStage }),
  AIW_SET_USER_SKIPPED_EXERCISE: (state, { payload }) =>
    changeExercise(state, payload.adaptationId, { isSkippedByUser: true }),
  AIW_SET_EXERCISE_LEVEL: (state, { payload: { adaptationId, exerciseLevel } }) =>
    changeExercise(state, adaptationId, { exerciseLevel }),
  AIW_SET_LEVELER_PASSED: (state, { payload }) => ({ ...state, ...payload }),

  AIW_SET_INTERRUPT: (state, { payload }) => ({ ...state, interruptState: payload }),
  AIW_CLEAR_INTERRUPT: (state) => ({
    ...state,
    interruptState: { interruptType: 'NOT_INTERRUPTED' },
  }),

  // Registering a precondition again sets it back to false, even if it was resolved.
  AIW_REGISTER_PRECONDITION: (state, { payload: { precondition } }) => ({
    ...state,
    waiPreconditions: { ...state.waiPreconditions, [precondition]: false },
  }),
  AIW_RESOLVE_PRECONDITION: (state, { payload: { precondition } }) => ({
    ...state,
    waiPreconditions: { ...state.waiPreconditions, [precondition]: true },
  }),
  AIW_SET_POSE_ORCHESTRATOR_STATE: setOrchestrators,
  AIW_SET_EXERCISE_ORCHESTRATOR_STATE: setOrchestrators,

  AIW_INCREMENT_REP_COUNT(state, { payload: { exerciseTag } }) {
    // A tag without an entry starts from 0, so its first repetition gives 1.
    const count = (state.repetitionCounts[exerciseTag] ?? 0) + 1;
    return { ...state, repetitionCounts: { ...state.repetitionCounts, [exerciseTag]: count } };
  },
  AIW_PROGRESS_EXERCISE: (state, { payload }) =>
    changeCurrentRound(state, ({ progressions }) => ({
      progressions: [...progressions, payload.exerciseTypeId],
    })),
  AIW_REGRESS_EXERCISE: (state, { payload }) =>
    changeCurrentRound(state, ({ regressions }) => ({
      regressions: [...regressions, payload.exerciseTypeId],
    })),

  AIW_POPULATE_WORKOUT_VIDEOS(state, { payload: { ftueVideo, stageVideos, roundOutros } }) {
    const properties = { ...state.workoutProperties, ftueVideo, fullStageVideos: stageVideos };
    // Starts from a copy that already has the new properties, as starting from the old state would
    // lose them. The outros are matched by index, so a round past the end of roundOutros gets
    // undefined.
    return changeRounds({ ...state, workoutProperties: properties }, (round, index) => ({
      ...round,
      roundProperties: { ...round.roundProperties, outroVideo: roundOutros[index] },
    }));
  },
  AIW_ADD_PLAYED_VIDEO({ interactiveState, ...state }, { payload: { video } }) {
    const videosAlreadyPlayed = [...interactiveState.videosAlreadyPlayed, video];
    return { ...state, interactiveState: { ...interactiveState, videosAlreadyPlayed } };
  },
  // The clip and the audio cues end in separate actions, so the old dependencies are copied to
  // keep the flag that came first.
  AIW_ROUND_OUTRO_CLIP_ENDED: (state) =>
    changeCurrentRound(state, ({ roundOutroDependencies }) => ({
      roundOutroDependencies: { ...roundOutroDependencies, clipEnded: true },
    })),
  AIW_ADAPTIVE_AUDIO_CUES_ENDED: (state) =>
    changeCurrentRound(state, ({ roundOutroDependencies }) => ({
      roundOutroDependencies: { ...roundOutroDependencies, audioCuesEnded: true },
    })),
};
