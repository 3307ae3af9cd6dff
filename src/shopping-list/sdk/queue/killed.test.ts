import { expect, test } from 'vitest';

import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

const MAYA = 'person-maya';
const { assistant, itemsOf } = simulatedShoppingList;
const { network, storage } = simulatedPhone;
const cloud = simulatedCloud.service('shoppingList');

type Queue = Awaited<ReturnType<typeof start>>;
const start = async () => (await launch(() => import('./queue.fixtures'))).startQueue();

const held = () => itemsOf(MAYA).map(({ value, completed }) => (completed ? `✓ ${value}` : value));

function prepare() {
  simulatedPhone.reset({ signedIn: true });
  assistant.add(MAYA, 'Eggs, 2', 'Milk', 'Bread');
}

async function expectNothingWaits(queue: Queue) {
  await queue.read();
  expect(queue.shown()).toEqual(held());
  expect(storage.get('outbox:shoppingListChanges:person-maya')).toBeNull();
}

test('killed at any step of two presses, the service has each one whole and once, or not at all', async () => {
  await killAtEveryStep({
    prepare,
    start,
    async run(queue) {
      await queue.read();
      await queue.addAmounts({ Eggs: 3, Flour: 1 });
      await queue.rename('Milk', 'Oat milk');
    },
    async check(queue) {
      await queue.sendWaiting();
      expect([
        { writes: 0, items: ['Eggs, 2', 'Milk', 'Bread'] },
        { writes: 2, items: ['Eggs, 5', 'Milk', 'Bread', 'Flour, 1'] },
        { writes: 3, items: ['Eggs, 5', 'Oat milk', 'Bread', 'Flour, 1'] },
      ]).toContainEqual({ writes: cloud.writes(), items: held() });
      await expectNothingWaits(queue);
    },
  });
});

test('killed at any step of sending what was changed offline, the service has it all, each change once', async () => {
  await killAtEveryStep({
    async prepare() {
      prepare();
      const queue = await start();
      await queue.read();
      network.goOffline();
      await queue.add('Salt');
      await queue.rename('Salt', 'Pepper');
      await queue.tick('Pepper');
      await queue.remove('Bread');
      await queue.addAmounts({ Eggs: 3, Flour: 1 });
      await queue.addAmounts({ Eggs: 1, Flour: 1 });
      // Somebody else goes on with the list meanwhile.
      assistant.rename(MAYA, 'Eggs, 2', 'Eggs, 4');
      assistant.tick(MAYA, 'Milk');
      network.goOnline();
    },
    start,
    run: (queue) => queue.sendWaiting(),
    async check(queue) {
      await queue.sendWaiting();
      expect(held()).toEqual(['Eggs, 8', '✓ Milk', '✓ Pepper', 'Flour, 2']);
      expect(cloud.writes()).toBe(8);
      await expectNothingWaits(queue);
    },
  });
});
