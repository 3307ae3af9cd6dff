import { createFirework } from '#ui/numbers';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const celebrationFireWorkGoalCompleted = createFirework(16, [colors.tropical400, colors.desert400]);
const celebrationFireWorkDoubleGoalCompleted = createFirework(24, [
  colors.tropical400,
  colors.desert400,
  colors.brand400,
]);

/** The key changes whenever there is cause for another burst. */
export function getCelebrationFireWork(score: number, goal: number) {
  const double = 2 * goal;
  if (score < goal) return { imgSrc: undefined, key: 0 };
  if (score < double) return { imgSrc: celebrationFireWorkGoalCompleted, key: goal };
  const key = double * Math.floor(score / double);
  return { imgSrc: celebrationFireWorkDoubleGoalCompleted, key };
}
