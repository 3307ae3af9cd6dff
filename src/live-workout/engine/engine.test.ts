import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { begin, keptKeys, sessionsOf, setClock, startEngine } from './engine.fixtures';

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a workout with a pause is one session, and leaves nothing on the phone', async () => {
  const engine = await startEngine();
  setClock('10:00');
  const id = begin(engine);
  await vi.waitFor(() => expect(sessionsOf()).toHaveLength(1));

  setClock('10:10');
  engine.pauseLiveWorkout();
  setClock('10:20');
  await engine.resumeLiveWorkout();
  setClock('11:00');
  await engine.stopLiveWorkout(id);

  expect(await engine.whenWorkoutStored(id)).toBe(true);
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '11:00'], pauses: [['10:10', '10:20']] }]);
  expect(keptKeys()).toEqual([]);
});
