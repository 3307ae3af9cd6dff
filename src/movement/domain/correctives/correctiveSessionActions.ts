import type { ExerciseGroup } from '#movement/shared';

import { notBuiltYet } from '../../common/notBuiltYet';

/** The person does their correctives. */
export const correctiveSessionActions = {
  startSession: (_group: ExerciseGroup): Promise<void> => notBuiltYet(),
  endSession: (): Promise<void> => notBuiltYet(),
  /** Without one it does nothing. Never rejects. */
  cancelSession: async (): Promise<void> => {},
};
