// A live workout, and what the health data service and the band have of it. For Maya.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

/**
 * How long to wait for a saved workout: this includes the band's last sync, and repeated requests
 * to the service.
 */
const SAVING_PATIENCE_MS = 90_000;

export async function openLiveWorkout(visit: Visit): Promise<void> {
  await openTab(visit, 'Live');
  await visit.app.getByRole('button', { name: 'Start workout' }).waitFor();
}

/** Begins a workout, and waits until its time runs. */
export async function beginWorkout(visit: Visit): Promise<void> {
  await press(visit, 'Start workout');
  await visit.app.getByText('Get ready...').waitFor();
  await seeRunning(visit);
}

export const seeRunning = ({ app }: Visit) =>
  app.getByRole('button', { name: 'Pause', exact: true }).waitFor();

export const seePaused = ({ app }: Visit) =>
  app.getByRole('button', { name: 'Resume', exact: true }).waitFor();

/** The workout's time in whole minutes. */
export async function readMinutes({ app }: Visit): Promise<number> {
  const parts = (await app.getByRole('timer').innerText()).split(':').map(Number);
  const [minutes = 0, hours = 0] = parts.slice(0, -1).reverse();
  return 60 * hours + minutes;
}

/** Trains for that long. The phone lies in a pocket, while the band measures. */
export async function trainFor(visit: Visit, minutes: number): Promise<void> {
  await visit.simulate(({ simulatedApplication, simulatedPhone }, count) => {
    simulatedApplication.leave();
    simulatedPhone.band.setHeartRate(150);
    simulatedPhone.clock.jump(count * 60_000);
    simulatedApplication.open();
  }, minutes);
}

/** Waits until the page of an ended workout says that it is saved. */
export const seeSaved = ({ app }: Visit) =>
  app.getByText('Saving your workout…').waitFor({ state: 'hidden', timeout: SAVING_PATIENCE_MS });

/** The minutes and pauses of all workouts that the service was sent. */
export const readSessions = ({ simulate }: Visit) =>
  simulate(({ simulatedHealthData }) =>
    simulatedHealthData
      .sessionsOf('person-maya')
      .map(({ sessionSubtype, startTime, endTime, activityPause }) => ({
        type: sessionSubtype,
        minutes: Math.floor((Date.parse(endTime) - Date.parse(startTime)) / 60_000),
        pauses: activityPause?.length ?? 0,
      })),
  );

/** The keys under which the phone stores live workouts. */
export const readWorkoutKeys = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) =>
    Object.keys(simulatedPhone.storage.entries()).filter((key) => key.includes('LIVE_WORK_OUT')),
  );

export const seeBandProfile = ({ simulate }: Visit, isTraining: boolean) =>
  expect
    .poll(() =>
      simulate(({ simulatedPhone }) => simulatedPhone.band.state().states.ExerciseProfile),
    )
    .toSatisfy((profile: number) => (profile !== 0) === isTraining);

/** Waits until all records of the band are in the service. */
export const seeRecordsArrive = ({ simulate }: Visit) =>
  expect.poll(() => simulate(({ simulatedPhone }) => simulatedPhone.band.batchCount())).toBe(0);
