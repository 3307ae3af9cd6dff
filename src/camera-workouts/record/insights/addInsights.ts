import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { TaggedLogger } from '#camera-workouts/vocabulary';
import type { WorkoutsAIMovementsTrend } from '#platform/health-data';

import type { Rounds } from '../movements/rounds';
import { GATED } from '../movements/unavailable';
import {
  getFocusExercise,
  getHighlightExercise,
  getImprovedExerciseByWorkouts,
  getPreviousPerfectRepsPercentage,
  getTrend,
  type History,
} from './comparisons';
import { getExercisesData, getPerfectRepsPercentage } from './getExercisesData';
import { getFocusAreaMessage } from './getFocusAreaMessage';

interface WorkoutToDescribe {
  rounds: Rounds;
  labCatalogId: string;
  history: History;
  /** Whether the workout was left early. Then there is no message about the whole workout. */
  isPartial: boolean;
}

const OVERVIEW_MESSAGES: Readonly<Record<WorkoutsAIMovementsTrend, string>> = {
  Improvement: 'Your form was better than last time.',
  NoChange: 'Your form was as good as last time.',
  Deterioration: 'Your form was better last time. Take the reps more slowly.',
  // This doesn't say that it's the first result, as earlier ones may just not have loaded.
  NoPreviousData: 'Now you have a result to build on.',
};

/** Adds the messages to the record that its pages show. */
export function addInsights(
  { rounds, labCatalogId, history, isPartial }: WorkoutToDescribe,
  log: Pick<TaggedLogger, 'debug' | 'warn'>,
): WorkoutsAIMovementsV2 {
  const exercises = getExercisesData(rounds);
  const sumOf = (count: 'completedReps' | 'perfectReps') =>
    [...exercises.values()].reduce((sum, data) => sum + data[count], 0);
  const perfectRepsPercentage = getPerfectRepsPercentage(
    sumOf('completedReps'),
    sumOf('perfectReps'),
  );
  const previous = getPreviousPerfectRepsPercentage(history, labCatalogId);
  log.debug(
    `Current perfectRepsPercentage: ${perfectRepsPercentage}, Previous perfectRepsPercentage = ${previous}`,
  );
  const trend = getTrend(perfectRepsPercentage, previous);
  const highlight =
    getHighlightExercise(exercises, history) ?? getImprovedExerciseByWorkouts(exercises, history);
  const focus = getFocusExercise(exercises, history);

  return {
    rounds: [...rounds],
    perfectRepsPercentage,
    overview: isPartial
      ? GATED
      : {
          status: 'Available',
          workoutsAIMovementsOverview: { message: OVERVIEW_MESSAGES[trend], trend },
        },
    highlight: highlight ? { status: 'Available', workoutsAIMovementsHighlight: highlight } : GATED,
    focusArea: focus
      ? {
          status: 'Available',
          workoutsAIMovementsFocusArea: {
            exercise: focus,
            message: getFocusAreaMessage(focus, rounds, log),
          },
        }
      : GATED,
  };
}
