/** Contents of the catalog for trying things out. */
export const SAMPLE_IDS = {
  program: 'program-take-the-stairs',
  workout: 'workout-disco-beginner',
  cameraWorkout: 'sample-interactive',
  recipe: 'recipe-greek-salad',
  sleepSingle: 'sleep-shore',
};
