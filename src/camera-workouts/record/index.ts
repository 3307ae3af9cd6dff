// The record of a workout.

import type { BaseServices } from '#camera-workouts/base';

import type { TelvoSessionController } from './session/TelvoSessionController';

export { EXERCISE_TO_TELVO_MOVEMENT } from './movements/exerciseMovements';
export { createTelvoSessionController } from './session/createTelvoSessionController';

export interface RecordServices extends BaseServices {
  telvoSessionController: TelvoSessionController;
}
