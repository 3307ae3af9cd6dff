import { mockCatalogWorkoutJS } from '#camera-workouts/samples';
import { simulatedState } from '#simulator/state';

const isShort = simulatedState('cloud.programCatalog.isCameraWorkoutShort', () => false);

/**
 * Shortens the camera workout to one exercise instead of six, for people who can't wait for all of
 * it.
 */
export const shortenCameraWorkout = () => isShort.set(true);

export function describeCameraWorkout(): typeof mockCatalogWorkoutJS {
  if (!isShort.get()) return mockCatalogWorkoutJS;
  const rounds = mockCatalogWorkoutJS.rounds.slice(0, 1).map((round) => ({
    ...round,
    adaptationExercises: round.adaptationExercises.slice(0, 1),
  }));
  return { ...mockCatalogWorkoutJS, rounds };
}
