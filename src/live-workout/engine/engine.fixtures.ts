import { DateTime } from 'luxon';
import { vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

async function loadEngine() {
  const { commonInit, commonManifestStore, dispatch, initializeStatumFromManifests } =
    await import('#core/store');
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());

  const engine = await import('#live-workout/engine');
  const { Authentication } = await import('#platform/authentication');
  return {
    Authentication,
    ...engine,
    ...engine.singletonLiveWorkoutApiManager,
    updater: engine.singletonLiveWorkoutUpdater,
  };
}

export type Engine = Awaited<ReturnType<typeof loadEngine>>;

/** Kills the running application, and starts it again up to the main experience. */
export async function startEngine(): Promise<Engine> {
  const engine = await launch(loadEngine);
  await finish(engine.initializeLiveWorkoutOnMainExperience());
  return engine;
}

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** Lets time pass until the work is finished, as the band takes a moment to answer. */
export async function finish<Result>(work: Promise<Result>): Promise<Result> {
  let isOver = !vi.isFakeTimers();
  const note = () => (isOver = true);
  work.then(note, note);
  while (!isOver) {
    await vi.dynamicImportSettled();
    await pass(10);
  }
  return work;
}

export const passMinutes = (minutes: number) => pass(minutes * 60_000);

/** Sets the clock to a time today. */
export const setClock = (time: string) => simulatedPhone.clock.set(`2025-06-13T${time}`);

/** Rounds to the minute, since the clock keeps running. */
const timeOf = (text: string | null) =>
  DateTime.fromISO(text ?? '')
    .plus({ seconds: 30 })
    .toFormat('HH:mm');

/** The person's workouts in the health data service. */
export const sessionsOf = (personId = 'person-maya') =>
  simulatedHealthData.sessionsOf(personId).map(({ id, startTime, endTime, activityPause }) => ({
    id,
    time: [startTime, endTime].map(timeOf),
    pauses: (activityPause ?? []).map((pause) => [
      timeOf(pause.pauseStartTime),
      timeOf(pause.pauseEndTime),
    ]),
  }));

export function begin({ startLiveWorkout }: Engine): string {
  const result = startLiveWorkout('Running', 'ActivityDomain');
  if (result.type !== 'Success') throw new Error('The start was refused.');
  return result.currentLiveWorkout.sessionID;
}

/** What the phone has stored of live workouts. */
export const keptKeys = () =>
  Object.keys(simulatedPhone.storage.entries()).filter((key) => key.includes('LIVE_WORK_OUT'));
