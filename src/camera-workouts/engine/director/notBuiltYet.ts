// Not built yet: each of these comes from its own room's face, under this name. Until then it does nothing.

import type { ComponentType } from 'react';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { WorkoutPlayback } from '#camera-workouts/base';
import type { WorkoutResultsProps } from '#camera-workouts/vocabulary';

const idle: unknown = new Proxy(() => undefined, {
  get: (_target, name) => (name === 'then' ? undefined : idle),
  apply: () => undefined,
});
const creates =
  <Service>() =>
  (_services: object): Service =>
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- It goes when the last is built.
    idle as Service;

// views
export const WorkoutResultsModal =
  (_movements: WorkoutsAIMovementsV2): ComponentType<WorkoutResultsProps> =>
  () =>
    null;

// trainer
export const createWorkoutPlayback = creates<WorkoutPlayback>();
