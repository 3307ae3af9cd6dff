import type { ExerciseGroup } from '#movement/for-workouts';

import type { FullCorrectiveSet } from '../../base/records';

/** Turns a set into the form in which a corrective session starts. */
export const fullCorrectiveExerciseAsExerciseGroup = ({
  id,
  ...set
}: FullCorrectiveSet): ExerciseGroup => ({ exerciseGroupId: id, ...set });
