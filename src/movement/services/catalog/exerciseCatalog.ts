import type { Exercise, ExerciseGroup } from '#movement/shared';

import { notBuiltYet } from '../../common/notBuiltYet';

/** The one that every assessment films. */
export const DEFAULT_EXERCISE_GROUP = '3';

/** With the addresses of its films. The caller puts it into the store. */
export const loadExerciseGroup = (
  _groupId: string,
  _withInstructions: boolean,
): Promise<ExerciseGroup> => notBuiltYet();

/** An id that the catalog doesn't know is left out. A lone exercise comes as a group of one. */
export const getItemById = (
  _itemIds: readonly string[],
  _metricName: string,
): Promise<ExerciseGroup[]> => notBuiltYet();

/** Those of a recommended set. */
export const getCorrectiveExercises = (
  _exerciseIds: readonly string[],
  _withInstructions: boolean,
): Promise<Exercise[]> => notBuiltYet();

/** Every corrective that there is, in groups. */
export const getAllCorrectivesForDebugging = (_withInstructions: boolean): Promise<Exercise[][]> =>
  notBuiltYet();
