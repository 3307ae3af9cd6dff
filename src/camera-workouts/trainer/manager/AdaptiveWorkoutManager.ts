/*
 * Makes a first decision about each exercise that finishes in the workout stage, and settles these
 * decisions when a round that isn't the last reaches its outro. A store subscription drives it
 * all: entries collect in one list, the list becomes final decisions, and these go into the store
 * as progressions and regressions of the current round. The later rounds then get their new levels
 * from what the store holds, so the decisions must be dispatched before the levels are worked out.
 * Clips of the new exercises are fetched last.
 */
import type { AnalyticsEventLogger, BaseServices } from '#camera-workouts/base';
import type { StoreManagement } from '#camera-workouts/content';
import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  currentRepCount,
  getAiwState,
  getCurrentRound,
  getNextRoundsIndices,
  isOnLastRound,
  isRoundAtStage,
  lastlyFinishedExercise,
  type FormErrors,
  type REventsState,
  type RExerciseState,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import { evaluateAlgoRules } from '../adaption/evaluateAlgoRules';
import { evaluateExerciseData, type DoneExercise } from '../adaption/evaluateExerciseData';
import type { ExerciseAdaptionRecord } from '../adaption/ExerciseAdaptionRecord';
import { nextExerciseLevelOf, prevExerciseLevelOf } from '../adaption/levels';
import type { VideoSequencer } from '../sequencer/VideoSequencer';

type IngestData = (record: ExerciseAdaptionRecord) => Promise<void>;

/** Makes exercises harder or easier between rounds. Check-ins don't use it. */
export interface AdaptiveWorkoutManager {
  /**
   * Call this once for each manager, as only the latest subscription is kept for `dispose`.
   */
  setupAndSubscribeToState(ingestData: IngestData): void;
  dispose(): void;
}

/**
 * A decision that still waits for the end of its round, with the record that will be sent for it.
 */
interface RoundAdaptionEntry extends DoneExercise {
  metadata: ExerciseAdaptionRecord;
}

/** The repetitions of the last exercise. They begin after a count of 0. */
function getJudgedRepetitions({ ame: { workoutReps } }: REventsState): readonly FormErrors[] {
  // With counts 0, 1, 2, 0, 1 the last 0 is at index 3, so just the final entry is judged. Without
  // any 0 the index is -1 and the slice takes the whole list. Repetitions with an empty error
  // object are dropped, but one like `{ HeadDroppingDownward: 0 }` stays, as a severity of 0 is a
  // result too.
  const begin = workoutReps.findLastIndex(({ count }) => count === 0);
  return workoutReps
    .slice(begin + 1)
    .map(({ formErrors }) => formErrors)
    .filter((formErrors) => Object.keys(formErrors).length > 0);
}

interface Services extends Pick<BaseServices, 'logger' | 'statumState'> {
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'logInteraction'>;
  storeManagement: Pick<StoreManagement, 'resolveAndPrefetchExerciseTypeVideos'>;
  videoSequencer: Pick<VideoSequencer, 'reportAdaptiveDecision'>;
}

export function createAdaptiveWorkoutManager(services: Services): AdaptiveWorkoutManager {
  const { analyticsEventLogger, statumState, storeManagement, videoSequencer } = services;
  const log = services.logger.withTag('AdaptiveWorkout');
  /** The decisions, in the order in which the exercises were done. */
  let optionalRoundAdaptions: readonly RoundAdaptionEntry[] = [];
  // Does nothing at first, so that `dispose` works even before the setup.
  let unsubscribe = () => {};

  const logDecision = (type: ExerciseTypeId, kind: 'algoDecision' | 'finalDecision', is: string) =>
    analyticsEventLogger.logInteraction(type, 'exerciseAdaption', kind, is);

  // Has to run as soon as the exercise finishes: the repetitions and their count come from the
  // store's current events, not from the `state` that is passed in.
  function evaluate(state: RExerciseState): RoundAdaptionEntry {
    const { eventsState } = getAiwState();
    const { exerciseId, exerciseTypeId } = catalogExerciseFromExerciseState(state);
    const { adaptionResult: algoDecision, adaptionsRulesResults } = evaluateAlgoRules(
      exerciseTypeId,
      getJudgedRepetitions(eventsState),
    );
    log.info(
      `Evaluated reps form errors for ${exerciseTypeId} ended with algo result: ${algoDecision}`,
    );
    logDecision(exerciseTypeId, 'algoDecision', algoDecision);
    // The field for app conditions stays 'none' until the round ends, when a copy of the record
    // gets the final decision.
    const metadata: ExerciseAdaptionRecord = {
      app_exercise_id: exerciseId,
      exercise_name: exerciseTypeId,
      adaption_algo_decision: algoDecision,
      adaption_based_on_app_conditions: 'none',
      adaption_logic_rules_map: adaptionsRulesResults,
    };
    return { state, repsDone: currentRepCount(eventsState), algoDecision, metadata };
  }

  function chooseAdaptionsForCurrentRound(ingestData: IngestData) {
    const entries = optionalRoundAdaptions;
    // Emptied so that the next round is judged by its own exercises only. `entries` keeps the old
    // list, which is safe to walk as additions build a new array.
    optionalRoundAdaptions = [];
    for (const [index, entry] of entries.entries()) {
      const { metadata } = entry;
      const { exercise_name: type, adaption_logic_rules_map: rulesMap } = metadata;
      // Each exercise is judged along with those done before it in the round: the first gets an
      // empty list, the third gets two entries.
      const { adaptionStateResult: decision, adaptionsRulesResults } = evaluateExerciseData(
        entry,
        entries.slice(0, index),
      );
      log.info(`Evaluated adaption for exercise ${type} ended with adaption result: ${decision}`);
      logDecision(type, 'finalDecision', decision);
      // Not awaited, so the levels change without waiting for the record to be handled. Where both
      // rule maps have the same key, the later result wins.
      void ingestData({
        ...metadata,
        adaption_based_on_app_conditions: decision,
        adaption_logic_rules_map: { ...rulesMap, ...adaptionsRulesResults },
      });
      videoSequencer.reportAdaptiveDecision(decision, type);
      // 'none' dispatches nothing, which leaves the exercise at its level in later rounds.
      if (decision === 'regress') dispatch(aiwActionCreators.regressExercise(type));
      if (decision === 'progress') dispatch(aiwActionCreators.progressExercise(type));
    }
  }

  /** Changes the later rounds, and returns their new exercises. */
  function updateAdaptionsForNextRounds(): ReadonlySet<ExerciseTypeId> {
    // Read anew, as the state that was given to the subscription is older than the decisions just
    // dispatched.
    const { experienceState } = getAiwState();
    const { progressions = [], regressions = [] } = getCurrentRound(experienceState) ?? {};
    const changed = new Set<ExerciseTypeId>();

    function getLevel({ exerciseLevel }: RExerciseState, type: ExerciseTypeId) {
      // A type that is in both lists gets easier, as that is tried first. If neither side gives a
      // level, the result is falsy and the exercise stays as it is.
      const easier = regressions.includes(type) && prevExerciseLevelOf(exerciseLevel);
      const harder = progressions.includes(type) && nextExerciseLevelOf(exerciseLevel);
      return easier || harder;
    }
    for (const index of getNextRoundsIndices(experienceState)) {
      for (const exercise of experienceState.interactiveState.rounds[index]?.exercises ?? []) {
        const { exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
        const level = getLevel(exercise, exerciseTypeId);
        if (!level) continue;
        dispatch(aiwActionCreators.setExerciseLevel(index, exercise.adaptationId, level));
        // Another level can mean another exercise: a squat that goes from MEDIUM to ADVANCED
        // becomes `jump_squat`. The set keeps a type once, even if several rounds have it.
        changed.add(exercise.adaptationExercise[level].exerciseTypeId);
      }
    }
    return changed;
  }

  /** Loads the clips of the new exercises while the workout continues. */
  function cacheNextExerciseAssets(types: ReadonlySet<ExerciseTypeId>) {
    if (types.size === 0) return;
    log.debug(`Trying to cache next exercises assets: ${[...types].join(',')}`);
    for (const type of types) void storeManagement.resolveAndPrefetchExerciseTypeVideos(type);
  }

  return {
    setupAndSubscribeToState(ingestData) {
      // The last argument tells whether something changed. It compares ids, so a new state object
      // for the same exercise doesn't get it judged twice.
      unsubscribe = statumState.subscribeWith(
        'AdaptiveWorkout.Exercise',
        ({ experienceState }) => lastlyFinishedExercise(experienceState),
        (exercise, { experienceState }) => {
          const round = getCurrentRound(experienceState);
          if (experienceState.experienceStage !== 'WORKOUT' || !round || !exercise) return;
          log.debug(`Finished Exercise: ${JSON.stringify(exercise)}`);
          optionalRoundAdaptions = [...optionalRoundAdaptions, evaluate(exercise)];
          // In a round of three exercises, the first two stop here and the third goes on. This
          // relies on the last exercise finishing in the same state that brings the round to its
          // outro. In the last round decisions are logged but never settled, as no later round
          // could use them.
          if (!isRoundAtStage(round, 'ROUND_OUTRO') || isOnLastRound(experienceState)) return;
          chooseAdaptionsForCurrentRound(ingestData);
          cacheNextExerciseAssets(updateAdaptionsForNextRounds());
        },
        (before, now) => before?.adaptationId !== now?.adaptationId,
      );
    },
    dispose() {
      log.info('Disposing AdaptiveWorkoutManager');
      unsubscribe();
    },
  };
}
