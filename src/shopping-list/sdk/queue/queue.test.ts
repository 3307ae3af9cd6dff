import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { ONE_DAY_MS, ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { hasSettled, launch, startProcessorTimer } from '#simulator/testing';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const OUTBOX = 'outbox:shoppingListChanges:person-maya';
const COPY = 'personRecord:shoppingLists';
const { assistant, breakingWord, itemsOf, refusedWord } = simulatedShoppingList;
const { clock, network, steps, storage } = simulatedPhone;
const cloud = simulatedCloud.service('shoppingList');

async function start(listId?: string) {
  const run = await launch(async () => ({
    ...(await import('./queue.fixtures')),
    ...(await import('#platform/authentication')),
  }));
  return { ...run.startQueue(listId), Authentication: run.Authentication };
}

const held = (personId = MAYA) =>
  itemsOf(personId).map(({ value, completed }) => (completed ? `✓ ${value}` : value));

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  assistant.add(MAYA, 'Eggs, 2', 'Milk', 'Bread');
});

afterEach(() => void vi.useRealTimers());

describe('a change', () => {
  test('shows at once, and reaches the service', async () => {
    const queue = await start();
    await queue.read();
    const writing = steps.stopBefore(`KeyValueStore.setMany ${OUTBOX}`);

    const pressed = Promise.all([
      queue.add('Salt'),
      queue.rename('Milk', 'Oat milk'),
      queue.tick('Bread'),
      queue.remove('Eggs, 2'),
    ]);
    await writing.reached;
    expect(queue.shown()).toEqual(['Oat milk', '✓ Bread', 'Salt']);
    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread']);

    writing.goOn();
    await pressed;
    expect(held()).toEqual(['Oat milk', '✓ Bread', 'Salt']);
    expect(queue.find('Salt')).toMatchObject({ version: 1, categoryValue: 'Pantry' });
  });

  test('that a full phone cannot write reaches the service with all others', async () => {
    const queue = await start();
    await queue.read();
    steps.refuse('KeyValueStore.setMany');
    network.goOffline();
    for (const name of ['Salt', 'Pepper']) await queue.add(name);
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt', 'Pepper']);

    network.goOnline();
    await queue.sendWaiting();
    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt', 'Pepper']);
  });

  test('of an item that has just been added finds it under its new id', async () => {
    const queue = await start();
    await queue.read();
    const adding = steps.stopAfter('addListItem');
    const added = queue.add('Salt');
    await adding.reached;
    const renamed = queue.rename('Salt', 'Pepper');
    await vi.waitFor(() => queue.find('Pepper'));
    const item = queue.find('Pepper');
    adding.goOn();
    await Promise.all([added, renamed]);
    // The item as an older page still has it.
    await queue.press({ kind: 'checkoff', item, completed: true });

    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', '✓ Pepper']);
    expect(cloud.writes()).toBe(3);
  });

  test('of a whole recipe is kept in one write, also in a long list', async () => {
    const names = Array.from({ length: 500 }, (_, index) => `Thing ${index}`);
    assistant.add(MAYA, ...names);
    const queue = await start();
    await queue.read();
    network.goOffline();
    const readTime = startProcessorTimer();
    await queue.addAmounts(Object.fromEntries(names.slice(0, 30).map((name) => [name, 1])));

    expect(readTime()).toBeLessThan(500);
    const writes = steps.list().filter((step) => step.includes(`setMany ${OUTBOX}`));
    expect(writes).toHaveLength(1);
  });

  test('of an item of a merged list shows at once, and goes to the list that has the item', async () => {
    assistant.addTo('Camping trip', MAYA, 'Gas, 1', 'Rope');
    simulatedShoppingList.merge(MAYA, 'Camping trip');
    const queue = await start();
    await queue.read();
    network.goOffline();
    await queue.tick('Rope');
    await queue.addAmounts({ Gas: 2 });
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Gas, 3', '✓ Rope']);

    assistant.tick(MAYA, 'Milk');
    network.goOnline();
    await queue.sendWaiting();
    expect(queue.shown()).toEqual(['Eggs, 2', '✓ Milk', 'Bread', 'Gas, 3', '✓ Rope']);
    expect(itemsOf(MAYA, 'Camping trip')).toMatchObject([
      { value: 'Gas, 3' },
      { value: 'Rope', completed: true },
    ]);
  });

  test.each(['left out', 'null'] as const)(
    'is sent once when all is %s that the service needn’t tell of items',
    async (form) => {
      unpromised.set(form);
      const queue = await start();
      await queue.read();
      const adding = queue.add('Salt');
      await vi.waitFor(() => queue.find('Salt'));
      const item = queue.find('Salt');
      await adding;
      // The item as an older page still has it.
      await queue.press({ kind: 'checkoff', item, completed: true });
      await queue.read();
      await queue.press({ kind: 'edit', item, value: 'Pepper' });
      await queue.addAmounts({ Eggs: 3 });
      await queue.remove('Milk');
      await queue.sendWaiting();

      expect(held()).toEqual(['Eggs, 5', 'Bread', '✓ Pepper']);
      expect(queue.shown()).toEqual(held());
      expect(cloud.writes()).toBe(5);
    },
  );

  test('leaves the rows of all other items as they are', async () => {
    const queue = await start();
    await queue.read();
    const before = queue.items();
    await queue.read();
    expect(queue.items()).toBe(before);

    await queue.tick('Milk');
    await queue.read();
    expect(queue.items().map((item, index) => item === before[index])).toEqual([true, false, true]);
  });
});

describe('an answer', () => {
  type Queue = Awaited<ReturnType<typeof start>>;

  test.each<[string, () => void, (queue: Queue) => Promise<unknown>, string[]]>([
    [
      'a text, on an item that was ticked',
      () => assistant.tick(MAYA, 'Milk'),
      (queue) => queue.rename('Milk', 'Oat milk'),
      ['Eggs, 2', '✓ Oat milk', 'Bread'],
    ],
    [
      'a tick, on an item that was renamed',
      () => assistant.rename(MAYA, 'Milk', 'Oat milk'),
      (queue) => queue.tick('Milk'),
      ['Eggs, 2', '✓ Oat milk', 'Bread'],
    ],
    [
      'a deletion of an item that was renamed',
      () => assistant.rename(MAYA, 'Milk', 'Oat milk'),
      (queue) => queue.remove('Milk'),
      ['Eggs, 2', 'Bread'],
    ],
    [
      'a text for an item that is gone',
      () => assistant.remove(MAYA, 'Milk'),
      (queue) => queue.rename('Milk', 'Oat milk'),
      ['Eggs, 2', 'Bread', 'Oat milk'],
    ],
    [
      'a tick and a deletion of items that are gone',
      () => ['Milk', 'Bread'].forEach((text) => assistant.remove(MAYA, text)),
      (queue) => Promise.all([queue.tick('Milk'), queue.remove('Bread')]),
      ['Eggs, 2'],
    ],
    [
      'an amount for an item that has another one now',
      () => assistant.rename(MAYA, 'Eggs, 2', 'Eggs, 10'),
      (queue) => queue.addAmounts({ Eggs: 3 }),
      ['Eggs, 13', 'Milk', 'Bread'],
    ],
    [
      'two amounts for an item that is checked off now',
      () => assistant.tick(MAYA, 'Eggs, 2'),
      (queue) => Promise.all([queue.addAmounts({ Eggs: 3 }), queue.addAmounts({ Eggs: 4 })]),
      ['✓ Eggs, 2', 'Milk', 'Bread', 'Eggs, 7'],
    ],
    [
      'two amounts for an item that is gone',
      () => assistant.remove(MAYA, 'Eggs, 2'),
      (queue) => Promise.all([queue.addAmounts({ Eggs: 3 }), queue.addAmounts({ Eggs: 4 })]),
      ['Milk', 'Bread', 'Eggs, 7'],
    ],
  ])(
    'makes of %s what both have meant, at once and later',
    async (_name, others, press, expected) => {
      const prepared = async () => {
        const queue = await start();
        await queue.read();
        return queue;
      };
      const atOnce = await prepared();
      others();
      await press(atOnce);
      expect(held()).toEqual(expected);
      await vi.waitFor(() => expect(atOnce.shown()).toEqual(expected));

      simulatedPhone.reset({ signedIn: true });
      assistant.add(MAYA, 'Eggs, 2', 'Milk', 'Bread');
      const offline = await prepared();
      network.goOffline();
      await press(offline);
      others();
      network.goOnline();
      const later = await start();
      await later.sendWaiting();
      expect(held()).toEqual(expected);
      expect(later.shown()).toEqual(expected);
      expect(storage.get(OUTBOX)).toBeNull();
    },
  );

  const failures: [string, () => void, awaited: string | undefined][] = [
    ['no network', () => network.goOffline(), undefined],
    ['a gateway without an answer', () => cloud.refuse(504), undefined],
    ['nonsense', () => cloud.answerNonsense(), undefined],
    ['a refused token', () => cloud.refuse(401), 'AUTHENTICATION_FAILURE'],
    ['a broken service', () => cloud.refuse(503), undefined],
    ['a refusal', () => cloud.refuse(400), 'UNKNOWN_FAILURE'],
    ['an address that is wrong', () => cloud.refuse(404), 'UNKNOWN_FAILURE'],
  ];

  test.each(failures)('%s, while somebody waits', async (_name, fail, message) => {
    const queue = await start();
    await queue.read();
    fail();
    const pressed = queue.rename('Milk', 'Oat milk').then(
      () => undefined,
      (error: Error) => error.message,
    );

    expect(await pressed).toBe(message);
    expect(queue.shown()).toEqual(['Eggs, 2', message ? 'Milk' : 'Oat milk', 'Bread']);
    expect(storage.get(OUTBOX) === null).toBe(message !== undefined);
    expect(queue.refusedLater).toEqual([]);
  });

  async function changeOffline(change: (queue: Queue) => Promise<unknown>) {
    const offline = await start();
    await offline.read();
    network.goOffline();
    await change(offline);
    network.goOnline();
  }

  test.each(failures)('%s, later, costs nothing', async (_name, fail) => {
    await changeOffline(async (offline) => {
      await offline.add('Salt');
      await offline.tick('Bread');
      await offline.remove('Milk');
    });
    fail();
    const queue = await start();
    await queue.sendWaiting();

    expect(queue.shown()).toEqual(['Eggs, 2', '✓ Bread', 'Salt']);
    expect(queue.refusedLater).toEqual([]);
    cloud.recover();
    network.goOnline();
    await queue.sendWaiting();
    expect(held()).toEqual(['Eggs, 2', '✓ Bread', 'Salt']);
  });

  test('that is still a refusal after a week undoes the change, and names it', async () => {
    await changeOffline((offline) => offline.rename('Milk', refusedWord));
    const queue = await start();
    await queue.sendWaiting();
    expect(queue.shown()).toEqual(['Eggs, 2', refusedWord, 'Bread']);

    for (const days of [7, 1, 1]) {
      clock.jump(days * ONE_DAY_MS);
      await queue.sendWaiting();
    }
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread']);
    expect(queue.refusedLater).toEqual([refusedWord]);
    expect(storage.get(OUTBOX)).toBeNull();
  });

  test('that refuses a text lets the next one through', async () => {
    await changeOffline(async (offline) => {
      await offline.rename('Milk', refusedWord);
      await offline.add(`${refusedWord}, 2`);
    });
    const queue = await start();
    await queue.sendWaiting();
    await queue.rename(refusedWord, 'Oat milk');
    await queue.rename(`${refusedWord}, 2`, 'Salt');
    await queue.sendWaiting();
    expect(held()).toEqual(['Eggs, 2', 'Oat milk', 'Bread', 'Salt']);
    expect(queue.shown()).toEqual(held());
    expect(queue.refusedLater).toEqual([]);
  });

  test('that is lost leads to no second item, neither on the phone nor at the service', async () => {
    const queue = await start();
    await queue.read();
    cloud.loseAnswer(1);
    await queue.add('Salt');
    const restarted = await start();
    await restarted.read();
    expect(restarted.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt']);
    await restarted.sendWaiting();
    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt']);
    expect(cloud.writes()).toBe(1);
  });

  test('that undoes one amount takes it out of the next one', async () => {
    const queue = await start();
    await queue.read();
    const first = steps.stopBefore('updateListItem');
    cloud.refuse(400, 1);
    const refused = queue.addAmounts({ Eggs: 3 });
    await first.reached;
    const added = queue.addAmounts({ Eggs: 4 });
    await vi.waitFor(() => expect(queue.shown()[0]).toBe('Eggs, 9'));
    first.goOn();

    await expect(refused).rejects.toThrow('UNKNOWN_FAILURE');
    await added;
    expect(held()).toEqual(['Eggs, 6', 'Milk', 'Bread']);
  });

  test('that refuses one ingredient leaves the others, and what fails of them comes later', async () => {
    const queue = await start();
    await queue.read();
    await queue.add('Salt', refusedWord, 'Pepper');
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt', 'Pepper']);
    expect(queue.refusedLater).toEqual([refusedWord]);

    cloud.refuse(503, 1);
    await queue.add('Oil', 'Rice');
    await queue.sendWaiting();
    expect(held().slice(5).toSorted()).toEqual(['Oil', 'Rice']);
    await expect(queue.add(refusedWord)).rejects.toThrow('UNKNOWN_FAILURE');
    expect(queue.refusedLater).toEqual([refusedWord]);
  });

  test('that can never be read holds up no other change', async () => {
    const queue = await start();
    await queue.read();
    simulatedShoppingList.spoil(MAYA, 'Milk');
    await queue.tick('Milk');
    await queue.tick('Bread');
    await queue.sendWaiting();
    expect(held()).toEqual(['Eggs, 2', '✓ Milk', '✓ Bread']);
  });

  const COUNTS = ['One', 'Two', 'Three', 'Four'];
  test.each<[string, before: string[], (queue: Queue) => Promise<unknown>[], after: string[]]>([
    [
      'breaks down over',
      [],
      (queue) => COUNTS.map((count) => queue.add(`${count} ${breakingWord}`)),
      [],
    ],
    [
      'tells nothing of',
      COUNTS,
      (queue) => COUNTS.map((count) => queue.tick(count)),
      COUNTS.map((count) => `✓ ${count}`),
    ],
  ])(
    'that the service never has, as it %s four items, holds up no other change',
    async (...row) => {
      const [, before, press, after] = row;
      assistant.add(MAYA, ...before);
      const offline = await start();
      await offline.read();
      network.goOffline();
      await Promise.all(press(offline));
      await offline.add('Salt');
      await offline.add('Oil');
      for (const text of before) simulatedShoppingList.spoil(MAYA, text);
      network.goOnline();

      const queue = await start();
      await queue.read();
      await queue.rename('Salt', 'Pepper');
      for (let round = 0; round < 8; round += 1) await queue.sendWaiting();
      expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', ...after, 'Pepper', 'Oil']);
    },
  );

  test('is waited for ten seconds, whatever is sent before', async () => {
    const queue = await start();
    await queue.read();
    vi.useFakeTimers();
    cloud.silence();
    const first = queue.add('Salt');
    await vi.advanceTimersByTimeAsync(4000);
    const second = queue.add('Pepper');
    await vi.advanceTimersByTimeAsync(5999);
    expect(await hasSettled(first)).toBe(false);
    await vi.advanceTimersByTimeAsync(10);
    expect(await hasSettled(first)).toBe(true);
    await vi.advanceTimersByTimeAsync(4000);
    expect(await hasSettled(second)).toBe(true);
    await Promise.all([first, second]);

    // The queue tries again by itself.
    cloud.recover();
    await vi.advanceTimersByTimeAsync(3 * ONE_MINUTE_MS);
    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt', 'Pepper']);
  });
});

describe('reading', () => {
  test('without a network gives the phone’s copy with what waits, after a restart too', async () => {
    await (await start()).read();
    network.goOffline();
    const queue = await start();
    await queue.read();
    await queue.tick('Milk');

    const restarted = await start();
    await restarted.read();
    expect(restarted.shown()).toEqual(['Eggs, 2', '✓ Milk', 'Bread']);
  });

  test('leaves only that item out of the phone’s copy which is broken there', async () => {
    await (await start()).read();
    network.goOffline();
    const broken = storage.get(COPY)?.replace('"value":"Milk"', '"value":null') ?? '';
    storage.set(COPY, broken);

    const queue = await start();
    await queue.read();
    expect(queue.shown()).toEqual(['Eggs, 2', 'Bread']);
  });

  test('keeps the phone’s copy when none of the service’s lists can be read', async () => {
    await (await start()).read();
    const answers = vi.spyOn(simulatedCloud, 'handle');
    answers.mockImplementation(async () => Response.json({ lists: [{ listInfo: null }] }));
    await (await start()).read();
    answers.mockRestore();

    network.goOffline();
    const queue = await start();
    await queue.read();
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread']);
  });

  test('fails when the service has never been reached', async () => {
    network.goOffline();
    await expect((await start()).read()).rejects.toThrow('NETWORK_FAILURE');
  });

  test('takes back no change that was made while the answer was on its way', async () => {
    const queue = await start();
    await queue.read();
    const asked = steps.stopAfter('getListItems');
    const reading = queue.read();
    await asked.reached;
    await queue.remove('Milk');
    asked.goOn();

    await reading;
    expect(queue.shown()).toEqual(['Eggs, 2', 'Bread']);
  });

  test('comes once after 200 changes that have waited', async () => {
    const offline = await start();
    await offline.read();
    network.goOffline();
    for (let count = 0; count < 200; count += 1) await offline.tick('Milk', count % 2 === 0);
    network.goOnline();

    const queue = await start();
    await queue.sendWaiting();
    expect(cloud.writes()).toBe(200);
    const readings = cloud.requests().filter(({ method }) => method === 'GET');
    expect(readings).toHaveLength(1);
  });
});

describe('persons', () => {
  test('have their own lists, and their waiting changes arrive there when they are back', async () => {
    const queue = await start();
    queue.keepSendingChanges();
    await queue.read();
    network.goOffline();
    await queue.add('Salt');
    await queue.Authentication.setCurrentPersonId(THEO);
    network.goOnline();
    expect(queue.items()).toEqual([]);
    await queue.read();
    expect(queue.shown()).toEqual([]);
    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread']);

    await queue.Authentication.setCurrentPersonId(MAYA);
    await vi.waitFor(() => expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt']));
    expect(held(THEO)).toEqual([]);
  });

  test('who are back before a change is answered see what others do with the item later', async () => {
    const queue = await start();
    await queue.read();
    const adding = steps.stopAfter('addListItem');
    const added = queue.add('Salt');
    await adding.reached;
    await queue.Authentication.setCurrentPersonId(THEO);
    await queue.Authentication.setCurrentPersonId(MAYA);
    await queue.read();
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread', 'Salt']);
    adding.goOn();
    await added;
    await queue.sendWaiting();

    assistant.remove(MAYA, 'Salt');
    await queue.read();
    expect(queue.shown()).toEqual(['Eggs, 2', 'Milk', 'Bread']);
  });

  test('who change while the lists are asked for get nobody else’s', async () => {
    const queue = await start();
    // After a refused token, the lists are asked for once more with a fresh one.
    cloud.refuse(401, 1);
    const asked = steps.stopAfter('getListItems');
    const reading = queue.read().catch(({ name }: Error) => name);
    await asked.reached;
    await queue.Authentication.setCurrentPersonId(THEO);
    asked.goOn();

    expect(await reading).toBe('AnswerDroppedError');
    const token = expect.stringContaining(MAYA);
    expect(cloud.requests().map(({ headers }) => headers['map'])).toEqual([token, token]);
  });

  test('who delete all their data leave nothing that could come back', async () => {
    const queue = await start();
    await queue.read();
    network.goOffline();
    await queue.add('Salt');
    await queue.deleteKeptLists();
    network.goOnline();
    await queue.sendWaiting();

    expect(held()).toEqual(['Eggs, 2', 'Milk', 'Bread']);
    expect(storage.get(OUTBOX)).toBeNull();
    expect(storage.get(COPY)).not.toContain('Milk');
  });
});
