// A workout with the camera, from the page that starts the samples.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/** The trainer's clips play by the clock, and a busy machine is slow to draw them. */
const PATIENCE = { timeout: 60_000 };

/** From the workout's page, by somebody who hasn't seen the film about it. It ends by itself. */
export async function readCameraIntroduction(visit: Visit): Promise<void> {
  await press(visit, 'Get started');
  await press(visit, "Don't show again");
  await visit.app.getByRole('heading', { name: 'Ready?' }).waitFor();
  await press(visit, 'Get started');
}

/** With the camera allowed. Somebody stands before it, and exercises when `doRepetitions` says so. */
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
