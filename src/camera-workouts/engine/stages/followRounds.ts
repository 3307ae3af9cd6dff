import type { BaseServices, BIWorkflow } from '#camera-workouts/base';
import { getWorkoutMoment } from '#camera-workouts/rules';
import type { RAiwState } from '#camera-workouts/slice';

type Services = Pick<BaseServices, 'analyticsEventLogger' | 'statumState'>;

interface Part {
  workflow: BIWorkflow;
  /** A unique key, so that two parts of the same kind can be told apart. */
  key: string;
}

/** The current round, exercise and activity, with the outermost first. */
function listParts(state: RAiwState): readonly Part[] {
  const { round, exercise, step } = getWorkoutMoment(state);
  if (round === undefined || step === 'INIT_ROUND') return [];
  const parts: Part[] = [{ workflow: 'DO_ROUND', key: `round ${round}` }];
  if (exercise === undefined) return parts;
  parts.push({ workflow: 'EXERCISE', key: `exercise ${round} ${exercise}` });
  if (step === 'DO_EXERCISE') parts.push({ workflow: step, key: `doing ${round} ${exercise}` });
  return parts;
}

const without = (parts: readonly Part[], others: readonly Part[]) =>
  parts.filter(({ key }) => !others.some((other) => other.key === key));

/** Logs the start and end of each round, each exercise, and the time in which it's done. */
export function followRounds({ analyticsEventLogger, statumState }: Services): void {
  let open: readonly Part[] = [];
  const tell = (action: 'START' | 'END') => (part: Part) =>
    analyticsEventLogger.logWorkflow(part.workflow, part.workflow, action);

  statumState.subscribeWith(
    'Lifecycle.Rounds',
    (state) =>
      listParts(state)
        .map(({ key }) => key)
        .join(),
    (_, state) => {
      // If the phone has to be set up again, the person returns to the same exercise, so it hasn't
      // ended.
      if (state.experienceState.experienceStage !== 'WORKOUT') return;
      const parts = listParts(state);
      without(open, parts).toReversed().forEach(tell('END'));
      without(parts, open).forEach(tell('START'));
      open = parts;
    },
  );
}
