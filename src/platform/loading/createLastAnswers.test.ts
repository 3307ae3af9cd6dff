import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { Authentication, removePersonRecords } from '#platform/authentication';
import { withoutUploads } from '#platform/uploads';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { createLastAnswers } from './createLastAnswers';

const create = () => createLastAnswers('menus', v.nullable(v.string()), { places: 2 });
const menus = create();
const recallAll = () =>
  // Reads the answers as the next start does.
  Promise.all(
    ['monday', 'tuesday', 'wednesday'].map((day, place) => create().open(day, place).recall()),
  );

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});

test('the newest answers stay, each under its key, as many as there are places', async () => {
  await Promise.all([menus.open('monday', 0).keep('soup'), menus.open('tuesday', 1).keep(null)]);
  expect(await recallAll()).toEqual(['soup', null, undefined]);

  await menus.open('wednesday', 2).keep('beans');
  expect(await recallAll()).toEqual([undefined, null, 'beans']);
});

test("another person doesn't see it, and what was asked for the last one isn't kept as theirs", async () => {
  const asked = menus.open('monday', 0);
  await menus.open('tuesday', 1).keep('soup');
  await Authentication.setCurrentPersonId('person-theo');
  await asked.keep('rice');
  expect(await recallAll()).toEqual([undefined, undefined, undefined]);
});

test.each([
  [
    'of all menus, on a full phone',
    async () => {
      simulatedPhone.steps.refuse('KeyValueStore.setItem');
      await menus.forget();
      simulatedPhone.steps.recover('KeyValueStore.setItem');
    },
  ],
  [
    'of all data',
    async () => {
      await withoutUploads('All', async () => {});
      await removePersonRecords();
    },
  ],
])('a deletion %s also ends what was asked for before it', async (_, deleteThem) => {
  await menus.open('tuesday', 1).keep('soup');
  await menus.open('monday', 0).keep('rice');
  const asked = menus.open('monday', 0);
  await deleteThem();
  await asked.keep('rice');
  expect(await recallAll()).toEqual([undefined, undefined, undefined]);
});

test('who asks after a deletion finds nothing of before, though an answer is still being kept', async () => {
  await menus.open('monday', 0).keep('soup');
  const keeping = menus.open('tuesday', 1).keep('rice');
  const forgetting = menus.forget();
  expect(await menus.open('monday', 0).recall()).toBeUndefined();
  await Promise.all([keeping, forgetting]);
});

test('health data that the cloud still tells of is not kept, and other answers are', async () => {
  const steps = createLastAnswers('steps', v.number(), { isHealthData: true });
  await withoutUploads('All', async () => {});
  simulatedPhone.clock.jump(50 * 60_000);
  await Promise.all([steps.open().keep(5000), menus.open('monday', 0).keep('soup')]);
  expect([await steps.open().recall(), (await recallAll())[0]]).toEqual([undefined, 'soup']);
});

test('a full phone forgets what is no longer true, and nobody hears of it', async () => {
  await menus.open('monday', 0).keep('soup');
  simulatedPhone.steps.refuse('KeyValueStore.setItem personRecord:menus0');
  await menus.open('monday', 0).keep('rice');
  expect((await recallAll())[0]).toBeUndefined();
});
