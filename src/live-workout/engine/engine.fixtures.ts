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

/** Kills what runs, and starts anew up to the main experience. */
export async function startEngine(): Promise<Engine> {
  const engine = await launch(loadEngine);
  await finish(engine.initializeLiveWorkoutOnMainExperience());
  return engine;
}

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** Lets time pass until it has ended: the band takes a moment to answer. */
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

/** Today. */
export const setClock = (time: string) => simulatedPhone.clock.set(`2025-06-13T${time}`);

/** To the nearest minute, since the clock goes on. */
const timeOf = (text: string | null) =>
  DateTime.fromISO(text ?? '')
    .plus({ seconds: 30 })
    .toFormat('HH:mm');

/** What the service holds of a person's workouts. */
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

/** What the phone keeps of any live workout. */
export const keptKeys = () =>
  Object.keys(simulatedPhone.storage.entries()).filter((key) => key.includes('LIVE_WORK_OUT'));
