import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled, killAtEveryStep, launch } from '#simulator/testing';

import { createOutbox, NoCurrentPersonError } from './createOutbox';
import { InvalidOutboxContentError } from './createOutboxStorage';
import type { OutboxItem } from './Outbox';
import { removeOutboxes } from './removeOutboxes';

const { clock, steps, storage } = simulatedPhone;
const weights = { name: 'weights', content: v.number(), notes: v.string() };
const MAYAS_KEY = 'outbox:weights:person-maya';

let outbox = createOutbox(weights);
let sent: string[] = [];

async function deliver({ personId, content }: OutboxItem<number>) {
  sent.push(`${personId} ${content}`);
}

const waiting = async (personId?: string) =>
  (await outbox.read(personId)).items.map(({ content }) => content);

const addAll = (...contents: number[]) => Promise.all(contents.map((one) => outbox.add(one)));

function prepare() {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  sent = [];
}

beforeEach(() => {
  prepare();
  outbox = createOutbox(weights);
});

test('items go out in order and once, however many changes and rounds overlap', async () => {
  await addAll(61, 62, 61);

  const rounds = await Promise.all([outbox.send(deliver), outbox.send(deliver)]);

  expect(sent).toEqual(['person-maya 61', 'person-maya 62', 'person-maya 61']);
  expect(rounds).toEqual([{ waiting: 0 }, { waiting: 0 }]);
  expect(storage.get(MAYAS_KEY)).toBeNull();
});

test('a kept item is passed over, and a failure ends the round with nothing lost', async () => {
  await addAll(61, 62, 63, 64);

  const round = outbox.send(async ({ content }) => {
    if (content === 63) throw new Error('No network');
    return content === 61 ? 'keep' : undefined;
  });

  await expect(round).rejects.toThrow('No network');
  expect(await waiting()).toEqual([61, 63, 64]);
});

test.each([
  ['on four days and a week after the first', [0, 0, 1, 1, 5]],
  ['after a long absence', [0, 30, 1, 1]],
])('a refused item holds up no other, and is given up only %s', async (_, pauses) => {
  await addAll(61, 62);
  const refuse = async ({ content }: OutboxItem<number>) => (content === 61 ? 'refused' : 'keep');

  for (const days of pauses) {
    expect(await waiting()).toEqual([61, 62]);
    clock.jump(days * ONE_DAY_MS);
    expect(await outbox.send(refuse)).toEqual({ waiting: 1 });
    outbox = createOutbox(weights);
  }
  expect(await waiting()).toEqual([62]);
});

test('a full phone sends all that waits, once, and says that it is in memory alone', async () => {
  await addAll(61, 62, 63);
  steps.refuse('KeyValueStore.setMany');
  expect(outbox.isInMemoryOnly()).toBe(false);
  await outbox.add(64);
  expect(outbox.isInMemoryOnly()).toBe(true);
  const refuse = async (item: OutboxItem<number>) =>
    item.content === 62 ? ('refused' as const) : deliver(item);
  for (const _ of ['first', 'second']) await outbox.send(refuse);
  expect(sent).toEqual(['person-maya 61', 'person-maya 63', 'person-maya 64']);
  expect(await waiting()).toEqual([62]);
});

test('what is changed during a round goes out as changed, and the notes stay', async () => {
  await addAll(61, 62);

  await outbox.send(async (item) => {
    await deliver(item);
    if (item.content !== 61) return;
    await outbox.update((_contents, newItem) => ({ items: [item, newItem(70)], notes: 'edited' }));
  });

  expect(sent).toEqual(['person-maya 61', 'person-maya 70']);
  expect(await outbox.read()).toEqual({ items: [], notes: 'edited' });
});

test("at a change of person the rest of one person's items waits for them", async () => {
  await addAll(61, 62);
  await outbox.add(80, 'person-theo');

  const round = await outbox.send(async (item, mayGoOn) => {
    await deliver(item);
    await Authentication.setCurrentPersonId('person-theo');
    expect(await mayGoOn()).toBe(false);
  });
  expect(round).toEqual({ waiting: 1 });

  await outbox.send(deliver);
  await Authentication.setCurrentPersonId('person-maya');
  await outbox.send(deliver);
  expect(sent).toEqual(['person-maya 61', 'person-theo 80', 'person-maya 62']);
});

test('an item belongs to who was current when it was added, not when it was written', async () => {
  const slow = steps.stopBefore(`KeyValueStore.setMany ${MAYAS_KEY}`);
  const added = addAll(61, 62);
  await slow.reached;

  await Authentication.setCurrentPersonId('person-theo');
  expect(await hasSettled(added)).toBe(false);
  slow.goOn();
  await added;

  expect(await waiting('person-maya')).toEqual([61, 62]);
  expect(await waiting()).toEqual([]);
});

test("a deletion of all data takes whatever waits for the person, and nobody else's", async () => {
  await createOutbox({ name: 'uploads', content: v.string() }).add('half way');
  await outbox.add(80, 'person-theo');
  steps.refuse('KeyValueStore.setMany');
  await addAll(61);
  await removeOutboxes();
  expect(await waiting()).toEqual([]);
  expect(Object.keys(storage.entries()).filter((key) => key.startsWith('outbox:'))).toEqual([
    'outbox:weights:person-theo',
  ]);
});

test('stopping waits for the item under way and holds back the rest', async () => {
  await addAll(61, 62);
  await outbox.add(80, 'person-theo');
  const slow = steps.stopAfter('Authentication.getAccessTokenForPerson');
  const round = outbox.send(async (item) => {
    await Authentication.getAccessTokenForPerson(item.personId);
    await deliver(item);
  });
  await slow.reached;

  const stopped = outbox.stop();
  expect(await hasSettled(stopped)).toBe(false);
  slow.goOn();
  await stopped;

  expect([await round, await outbox.send(deliver)]).toEqual([{ waiting: 1 }, { waiting: 1 }]);

  await outbox.clear();
  outbox.resume();
  await outbox.add(63);
  await outbox.send(deliver);
  expect(sent).toEqual(['person-maya 61', 'person-maya 63']);
  expect(await waiting('person-theo')).toEqual([80]);
});

test('without a current person nothing is taken or sent', async () => {
  await outbox.add(61);
  await Authentication.clearCurrentPersonId();

  await expect(outbox.add(62)).rejects.toBeInstanceOf(NoCurrentPersonError);
  await outbox.send(deliver);
  expect(sent).toEqual([]);
});

test('a change that fails leaves what was written before', async () => {
  await outbox.add(61);

  await expect(outbox.add(Number.NaN)).rejects.toBeInstanceOf(InvalidOutboxContentError);
  steps.refuse(`KeyValueStore.getItem ${MAYAS_KEY}`, 1);
  await expect(outbox.update(() => ({ items: [] }))).rejects.toHaveProperty('code');

  expect(await waiting()).toEqual([61]);
});

test('new items outlast a moment without the storage, in their order', async () => {
  vi.useFakeTimers();
  steps.refuse(`KeyValueStore.getItem ${MAYAS_KEY}`, 1);
  const added = addAll(61, 62);
  await vi.advanceTimersByTimeAsync(1000);
  await added;

  expect(await waiting()).toEqual([61, 62]);
});

test.each([
  ['{', [63]],
  ['{"items":[{"id":"a","content":"heavy"},{"id":"b","content":62}],"notes":7}', [62, 63]],
])('of the stored text %s, all that can be read is kept', async (text, contents) => {
  storage.set(MAYAS_KEY, text);

  await outbox.add(63);

  expect(await waiting()).toEqual(contents);
});

test('no kill loses an item that was taken, or repeats more than the one under way', async () => {
  let taken: string[] = [];

  await killAtEveryStep({
    prepare() {
      prepare();
      taken = [];
    },
    start: async () => (await launch(() => import('#platform/outbox'))).createOutbox(weights),
    async run(started) {
      for (const weight of [61, 62]) {
        await started.add(weight);
        taken.push(`person-maya ${weight}`);
      }
      await started.send(deliver);
    },
    async check(restarted) {
      await restarted.send(deliver);
      expect(sent).toEqual(expect.arrayContaining(taken));
      expect(sent.length - new Set(sent).size).toBeLessThanOrEqual(1);
    },
  });
});
