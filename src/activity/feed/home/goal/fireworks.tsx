/*
 * Chooses the fireworks for a score: none below the goal, one kind from the goal on, and another
 * from twice the goal on.
 */
import { createFirework } from '#ui/numbers';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const celebrationFireWorkGoalCompleted = createFirework(16, [colors.tropical400, colors.desert400]);
const celebrationFireWorkDoubleGoalCompleted = createFirework(24, [
  colors.tropical400,
  colors.desert400,
  colors.brand400,
]);

/** Shows fireworks. The key changes whenever there's a reason for another burst. */
export function getCelebrationFireWork(score: number, goal: number) {
  const double = 2 * goal;
  if (score < goal) return { imgSrc: undefined, key: 0 };
  if (score < double) return { imgSrc: celebrationFireWorkGoalCompleted, key: goal };
  // With a goal of 100, the scores from 200 to 399 share the key 200, and 400 brings the next.
  const key = double * Math.floor(score / double);
  return { imgSrc: celebrationFireWorkDoubleGoalCompleted, key };
}
