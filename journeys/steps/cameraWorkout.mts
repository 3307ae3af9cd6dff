// A workout with the camera, from the page that starts the samples.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/**
 * How long to wait in a workout: the trainer's clips play by the clock, and a busy machine draws
 * them slowly.
 */
const PATIENCE = { timeout: 60_000 };

/**
 * Goes through the introduction from the workout's page, for a person who hasn't seen its film. It
 * ends by itself.
 */
export async function readCameraIntroduction(visit: Visit): Promise<void> {
  await press(visit, 'Get started');
  await press(visit, "Don't show again");
  await visit.app.getByRole('heading', { name: 'Ready?' }).waitFor();
  await press(visit, 'Get started');
}

/**
 * Starts a workout with the camera allowed. A person stands before it, and exercises when
 * `doRepetitions` says so.
 */
export async function startCameraWorkout(visit: Visit): Promise<void> {
  await visit.simulate(({ simulatedPhone }) => {
    simulatedPhone.permissions.set('camera', 'granted');
    simulatedPhone.person.stand('inFrame');
  });
  await visit.openPage('AiwDetailsPage');
  await readCameraIntroduction(visit);
}

export const seeRepetitions = ({ app }: Visit, count: number, required: number) =>
  app.getByLabel(`${count} of ${required} repetitions`).waitFor(PATIENCE);

export const doRepetitions = ({ simulate }: Visit, times: number) =>
  simulate(({ simulatedPhone }, count) => simulatedPhone.person.bend(count, 500), times);
