import type { ExerciseGroup } from '#movement/shared';

import type { FullCorrectiveSet } from '../../common/records';

/** The form in which a corrective session starts. */
export const fullCorrectiveExerciseAsExerciseGroup = ({
  id,
  ...set
}: FullCorrectiveSet): ExerciseGroup => ({ exerciseGroupId: id, ...set });
