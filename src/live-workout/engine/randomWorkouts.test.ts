import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { pass, startEngine, type Engine } from './engine.fixtures';

const { appState, band, clock } = simulatedPhone;
const WORKOUTS = 8;

let engine: Engine;

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  engine = await startEngine();
});

/** Creates random numbers below the given one. They are the same in each run. */
function createDice(seed: number) {
  let state = seed * 7919;
  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

/** What somebody does in a workout, by the minute. The latest change counts, on either device. */
function createDiary() {
  const start = Date.now();
  const minuteOf = (time: number) => Math.round((time - start) / 60_000);
  const pauses: number[][] = [];
  let pausedAt: number | undefined;

  return {
    minuteOf,
    note(isPause: boolean) {
      const now = minuteOf(Date.now());
      if (isPause) pausedAt ??= now;
      else if (pausedAt !== undefined) pauses.push([pausedAt, now]);
      if (!isPause) pausedAt = undefined;
    },
    /** A workout that is ended in a pause was over when the pause began. */
    finish: () => ({ start: 0, end: pausedAt ?? minuteOf(Date.now()), pauses }),
  };
}

type Diary = ReturnType<typeof createDiary>;

function readStored({ minuteOf }: Diary) {
  const session = simulatedHealthData.sessionsOf('person-maya').at(-1);
  const read = (time: string | null | undefined) => minuteOf(Date.parse(time ?? ''));
  return {
    start: read(session?.startTime),
    end: read(session?.endTime),
    pauses: (session?.activityPause ?? []).map((pause) => [
      read(pause.pauseStartTime),
      read(pause.pauseEndTime),
    ]),
  };
}

const lengthOf = ({ end, pauses }: ReturnType<typeof readStored>) =>
  pauses.reduce((length, [from = 0, to = 0]) => length - (to - from), end);

/** Does whichever change the device offers. */
function changeOn(device: 'band' | 'phone', diary: Diary) {
  const isOnBand = device === 'band';
  const isActive = isOnBand
    ? band.workout()?.state === 'Active'
    : engine.updater.session?.sessionState === 'active';
  diary.note(isActive);
  if (isActive) return isOnBand ? band.pauseWorkout() : engine.pauseLiveWorkout();
  return isOnBand ? band.resumeWorkout() : engine.resumeLiveWorkout();
}

/** A workout with the phone in a pocket most of the time. */
async function train(seed: number, devices: readonly ('band' | 'phone')[]) {
  const roll = createDice(seed);
  let missed = 0;
  let mostMissed = 0;

  async function spendTime(next: 'band' | 'phone') {
    appState.set('background');
    clock.jump((2 + roll(15)) * 60_000);
    // A person who uses both devices looks at the phone often.
    if (next === 'phone' || roll(4) === 0 || (devices.length === 2 && missed === 2)) {
      appState.set('active');
      await pass(200);
      missed = 0;
    }
    if (next === 'band') missed += 1;
    mostMissed = Math.max(mostMissed, missed);
  }
  const pickDevice = () => devices[roll(devices.length)] ?? 'band';

  appState.set('background');
  band.startWorkout();
  const diary = createDiary();
  await pass(200);
  for (let changes = roll(7); changes > 0; changes -= 1) {
    const device = pickDevice();
    await spendTime(device);
    void changeOn(device, diary);
  }
  const device = pickDevice();
  await spendTime(device);
  const done = diary.finish();
  if (device === 'band') band.stopWorkout();
  else void engine.stopLiveWorkout();
  await pass(200);
  appState.set('active');
  await pass(3000);
  return { done, stored: readStored(diary), mostMissed };
}

test.each([[['band']], [['phone']], [['band', 'phone']]] as const)(
  'a workout that was begun on the band, and changed on %j, is stored as it was done',
  async (devices) => {
    for (let seed = 1; seed <= WORKOUTS; seed += 1) {
      const { done, stored, mostMissed } = await train(seed, devices);
      // If the phone has missed several pauses, the band only tells their total length.
      const isKnown = mostMissed <= 2;
      expect(isKnown ? stored : lengthOf(stored), `workout ${seed}`).toEqual(
        isKnown ? done : lengthOf(done),
      );
    }
  },
);
