/*
 * Builds the reports and the experience state that tests can start from. The analytics functions
 * are Vitest mocks with the types of Reports, so a test can inspect their calls, while the logger
 * and the metrics client are the imported ones. The experience has a single round, already in
 * DO_ROUND, and no videos.
 */
import { vi } from 'vitest';

import { aiwMetricsClient } from '#camera-workouts/base';
import {
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
} from '#camera-workouts/slice';
import { AiwLogger, type ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { Reports } from './reports';

/** Creates reports that keep a list of what was logged. */
export const createReports = () => ({
  logger: AiwLogger,
  metrics: { client: aiwMetricsClient },
  analyticsEventLogger: {
    logInteraction: vi.fn<Reports['analyticsEventLogger']['logInteraction']>(),
    logMediaPlaybackError: vi.fn<Reports['analyticsEventLogger']['logMediaPlaybackError']>(),
    status: {
      logOrchestratorStatus:
        vi.fn<Reports['analyticsEventLogger']['status']['logOrchestratorStatus']>(),
    },
  },
});

/** Creates a round of these exercises, with two repetitions each. */
export const createExperience = (...types: ExerciseTypeId[]) =>
  createExperienceState({
    interactiveState: {
      videosInPlaylist: [],
      videosAlreadyPlayed: [],
      rounds: [
        createRoundState({
          roundStage: 'DO_ROUND',
          roundProperties: { roundId: 'round' },
          exercises: types.map((exerciseTypeId) => {
            // For example, "squat_side" becomes an exercise with the id "squat_side-id" and the
            // adaptation id "squat_side".
            const fields = { exerciseId: `${exerciseTypeId}-id`, exerciseTypeId };
            const exercise = createCatalogExercise({ ...fields, repetitionsRequired: 2 });
            // All three levels share one exercise object, so the level makes no difference to the
            // id or to the two repetitions.
            return createExerciseState({
              adaptationId: exerciseTypeId,
              adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
            });
          }),
        }),
      ],
    },
  });
