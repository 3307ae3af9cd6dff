import { expect, test, vi } from 'vitest';

import type { WorkoutMoment } from '#camera-workouts/rules';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { INTERRUPTIONS } from './interruptions.fixtures';
import { runWorkout } from './runWorkout.fixtures';
import { ALL_COUNTS, momentsOf } from './undisturbed.fixtures';

/**
 * Each run interrupts one of this many successive moments. Together, the runs cover all of them.
 */
const RUNS = 4;

/** The moments of an undisturbed workout, which are always the same. */
let moments: readonly WorkoutMoment[] | undefined;

function takeNewPhone() {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
}

test.each(Object.entries(INTERRUPTIONS))(
  'at whatever moment %s comes between, a workout ends as if nothing had',
  async (_name, happens) => {
    takeNewPhone();
    moments ??= await momentsOf('interactive');
    const ends: object[] = [];
    let interrupts = 0;
    for (let first = 0; first < RUNS; first += 1) {
      takeNewPhone();
      const script = moments
        .filter((_moment, index) => index % RUNS === first)
        .map((at) => ({ at, happens }));
      const diary = await runWorkout('interactive', script);
      interrupts += diary.interrupts.length;
      ends.push({
        counts: diary.counts,
        adhered: diary.handedBack.map(({ adhered }) => adhered),
        sessions: simulatedHealthData.sessionsOf('person-maya').length,
      });
    }

    const undisturbed = { counts: ALL_COUNTS, adhered: [true], sessions: 1 };
    expect(ends).toEqual(Array.from({ length: RUNS }, () => undisturbed));
    expect(interrupts).toBeGreaterThan(0);
  },
);
