import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep } from '#simulator/testing';

import { begin, keptKeys, sessionsOf, setClock, startEngine, type Engine } from './engine.fixtures';

/** Continues a workout from its present state, as a person would who looks at the page. */
async function train(engine: Engine): Promise<void> {
  const isNew = () => engine.updater.session?.pauseTimes.length === 0;
  if (isNew() && !engine.updater.session?.pauseStartTime) {
    setClock('10:10');
    engine.pauseLiveWorkout();
  }
  if (engine.updater.session?.pauseStartTime) {
    setClock('10:20');
    await engine.resumeLiveWorkout();
  }
  setClock('11:00');
  await engine.stopLiveWorkout();
}

test('killed at any step, a workout is one session with its start, end and pause', async () => {
  let id = '';
  // A workout only counts as begun once its start is written.
  let hasStarted = false;
  await killAtEveryStep({
    prepare() {
      simulatedPhone.reset({ paired: true });
      setClock('10:00');
    },
    start: startEngine,
    async run(engine) {
      id = begin(engine);
      await vi.waitFor(() => expect(sessionsOf()).toHaveLength(1));
      await train(engine);
      await engine.whenWorkoutStored(id);
    },
    async check(engine, { moment, step }) {
      hasStarted ||= moment === 'after' && step.startsWith('KeyValueStore.setMany');
      await train(engine);
      expect(await engine.whenWorkoutStored(id)).toBe(hasStarted);
      const session = { id, time: ['10:00', '11:00'], pauses: [['10:10', '10:20']] };
      expect(sessionsOf()).toEqual(hasStarted ? [session] : []);
      expect(keptKeys()).toEqual([]);
      // The band is told about the end without further action.
      await vi.waitFor(() => expect(simulatedPhone.band.state().states.ExerciseProfile).toBe(0));
    },
  });
});
