// Not built yet: it comes from its own room's face, under this name. Until then it does nothing.

import type { ComponentType } from 'react';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { WorkoutResultsProps } from '#camera-workouts/vocabulary';

// views
export const WorkoutResultsModal =
  (_movements: WorkoutsAIMovementsV2): ComponentType<WorkoutResultsProps> =>
  () =>
    null;
