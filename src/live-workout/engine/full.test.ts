/*
 * Trains on a simulated phone that is offline and refuses storage writes, then checks which
 * sessions arrive and which keys remain. Both tests end the workout through train while storage is
 * full. They differ in what returns first: room in storage, or the network.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  begin,
  keptKeys,
  pass,
  passMinutes,
  sessionsOf,
  setClock,
  startEngine,
  type Engine,
} from './engine.fixtures';

const { network, steps } = simulatedPhone;
const WRITES = ['KeyValueStore.setItem', 'KeyValueStore.setMany'];

let engine: Engine;

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  engine = await startEngine();
  setClock('10:00');
  network.goOffline();
});

const fillPhone = () => WRITES.forEach((step) => steps.refuse(step));
const makeRoom = () => WRITES.forEach((step) => steps.recover(step));

async function train(whenFull: 'from its start' | 'half way'): Promise<string> {
  if (whenFull === 'from its start') fillPhone();
  const id = begin(engine);
  await pass(1000);
  setClock('10:10');
  await passMinutes(1);
  // In the half way case the phone took writes until now, so only those from here on are refused.
  fillPhone();
  setClock('10:30');
  // Awaited only after fake time has passed, as timers behind the stop can't fire while the test
  // waits.
  const stopped = engine.stopLiveWorkout();
  await pass(60_000);
  expect(await stopped).toMatchObject({ type: 'Success' });
  return id;
}

test.each(['from its start', 'half way'] as const)(
  'a workout that ends offline, on a phone that is full %s, outlasts a restart once there is room',
  async (whenFull) => {
    const id = await train(whenFull);
    makeRoom();
    await passMinutes(2);

    engine = await startEngine();
    // The network returns only after the restart, so the session must come from what storage kept.
    network.goOnline();
    await passMinutes(1);
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
    expect(keptKeys()).toEqual([]);
  },
);

test('while the phone stays full, the workout is sent as soon as there is a network', async () => {
  const id = await train('half way');
  network.goOnline();
  await passMinutes(1);
  const stored = [{ id, time: ['10:00', '10:30'], pauses: [] }];
  expect(sessionsOf()).toEqual(stored);

  engine = await startEngine();
  await passMinutes(1);
  expect(engine.updater.session, 'nothing goes on').toBeNull();
  expect(sessionsOf()).toEqual(stored);
});
