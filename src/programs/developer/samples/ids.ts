/** Contents of the catalog to try things with. */
export const SAMPLE_IDS = {
  program: 'program-take-the-stairs',
  workout: 'workout-disco-beginner',
  cameraWorkout: 'sample-interactive',
  recipe: 'recipe-greek-salad',
  sleepSingle: 'sleep-shore',
};
