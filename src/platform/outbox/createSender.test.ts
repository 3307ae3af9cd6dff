import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { createSerialQueue, initRivuzeNetwork, sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { createOutbox } from './createOutbox';
import { createSender } from './createSender';

const { appState, network } = simulatedPhone;
const MINUTE = 60_000;

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
});

/**
 * Starts an outbox with one weight. The service refuses it in this way as long as `isWell` answers
 * false.
 */
async function startSending(refuse: () => 'keep' | 'refused') {
  const service = { isWell: false, calls: 0 };
  const outbox = createOutbox({ name: 'sentWeights', content: v.number() });
  await outbox.clear();
  await outbox.add(61);
  const { keepSending } = createSender('Weights', () =>
    outbox.send(async () => {
      service.calls += 1;
      return service.isWell ? undefined : refuse();
    }),
  );
  keepSending();
  await vi.advanceTimersByTimeAsync(10);
  return { service, waiting: async () => (await outbox.read()).items.length };
}

test.each([
  ['keeps it', () => 'keep' as const],
  [
    'fails',
    () => {
      throw new Error('503');
    },
  ],
])('while its service %s, rounds follow until it is sent', async (_, refuse) => {
  const { service, waiting } = await startSending(refuse);

  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(service.calls).toBe(2);
  service.isWell = true;
  await vi.advanceTimersByTimeAsync(60 * MINUTE);

  expect([service.calls, await waiting()]).toEqual([3, 0]);
});

test('without a network it waits for that, and what is refused for a new chance', async () => {
  initRivuzeNetwork();
  const { service } = await startSending(() => 'refused');
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(service.calls).toBe(1);

  network.goOffline();
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  service.isWell = true;
  network.goOnline();
  await vi.advanceTimersByTimeAsync(MINUTE);

  expect(service.calls).toBe(2);
});

test('a round that lost its network is made up for, though nobody listens for its return', async () => {
  let rounds = 0;
  const { send } = createSender('Weights', async () => ({ waiting: (rounds += 1) > 1 ? 0 : 1 }));
  network.goOffline();
  await send();
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(rounds).toBe(1);

  network.goOnline();
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(rounds).toBe(2);
});

test('a silent service has its peace after each round, and the background sends nothing', async () => {
  const pauses: number[] = [];
  let endedAt = 0;
  const inTurn = createSerialQueue();
  const { send } = createSender('Weights', () =>
    inTurn(async () => {
      pauses.push(Date.now() - endedAt);
      await sleep(90_000);
      endedAt = Date.now();
      return { waiting: 1 };
    }),
  );
  for (let call = 0; call < 2; call += 1) void send();
  await vi.advanceTimersByTimeAsync(15 * MINUTE);
  const [, , ...byItself] = pauses;
  expect(byItself.length).toBeGreaterThan(1);
  expect(Math.min(...byItself)).toBeGreaterThanOrEqual(MINUTE);

  appState.set('background');
  await vi.advanceTimersByTimeAsync(60 * MINUTE);
  expect(pauses).toHaveLength(2 + byItself.length);
});
