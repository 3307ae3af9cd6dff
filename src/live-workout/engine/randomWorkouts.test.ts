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

/** The same numbers in each run, below the given one. */
function createDice(seed: number) {
  let state = seed * 7919;
  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

/** What somebody does in a workout, by the minute: the latest word holds, on whichever device. */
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
    /** Who ends it in a pause was through when that began. */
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

/** Whichever the device shows as possible. */
function changeOn(device: 'band' | 'phone', diary: Diary) {
  const isOnBand = device === 'band';
  const isActive = isOnBand
    ? band.workout()?.state === 'Active'
    : engine.updater.session?.sessionState === 'active';
  diary.note(isActive);
  if (isActive) return isOnBand ? band.pauseWorkout() : engine.pauseLiveWorkout();
  return isOnBand ? band.resumeWorkout() : engine.resumeLiveWorkout();
}

/** With the phone in a pocket, but for some moments. */
async function train(seed: number, devices: readonly ('band' | 'phone')[]) {
  const roll = createDice(seed);
  let missed = 0;
  let mostMissed = 0;

  async function spendTime(next: 'band' | 'phone') {
    appState.set('background');
    clock.jump((2 + roll(15)) * 60_000);
    // Who uses both doesn't lose sight of the phone for long.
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
      // Of several pauses that the phone has missed at once, the band tells only their length together.
      const isKnown = mostMissed <= 2;
      expect(isKnown ? stored : lengthOf(stored), `workout ${seed}`).toEqual(
        isKnown ? done : lengthOf(done),
      );
    }
  },
);
