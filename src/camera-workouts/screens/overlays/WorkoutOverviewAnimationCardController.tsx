/** For developers: a card in the place of a stage's clip. */
export function WorkoutOverviewAnimationCardController() {
  return null;
}
