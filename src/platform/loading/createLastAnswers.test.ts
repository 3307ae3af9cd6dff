import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { Authentication, removePersonRecords } from '#platform/authentication';
import { withoutUploads } from '#platform/uploads';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { createLastAnswers } from './createLastAnswers';

const Menu = v.nullable(v.string());
const menus = createLastAnswers('menus', Menu, 2);
/** As the next start reads it. */
const recall = (day: string) => createLastAnswers('menus', Menu, 2).open(day).recall();
const recallAll = () => Promise.all(['monday', 'tuesday', 'wednesday'].map(recall));

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});

test('the newest answers stay, each under its key, as many as are wanted and find room', async () => {
  await Promise.all([menus.open('monday').keep('soup'), menus.open('tuesday').keep(null)]);
  expect(await recallAll()).toEqual(['soup', null, undefined]);

  await menus.open('monday').keep('rice');
  await menus.open('wednesday').keep('beans');
  expect(await recallAll()).toEqual(['rice', undefined, 'beans']);

  await menus.open('monday').keep('x'.repeat(450_000));
  expect(await recallAll()).toEqual([expect.stringMatching(/^x+$/), undefined, undefined]);
});

test("another person doesn't see it, and what was asked for the last one isn't kept as theirs", async () => {
  const asked = menus.open('monday');
  await menus.open('tuesday').keep('soup');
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
  await menus.open('tuesday').keep('soup');
  await menus.open('monday').keep('rice');
  const asked = menus.open('monday');
  await deleteThem();
  await asked.keep('rice');
  expect(await recallAll()).toEqual([undefined, undefined, undefined]);
});

test('who asks after a deletion finds nothing of before, though an answer is still being kept', async () => {
  await menus.open('monday').keep('soup');
  const keeping = menus.open('tuesday').keep('rice');
  const forgetting = menus.forget();
  expect(await menus.open('monday').recall()).toBeUndefined();
  await Promise.all([keeping, forgetting]);
});

test('a full phone keeps nothing, and nobody hears of it', async () => {
  simulatedPhone.steps.refuse('KeyValueStore.setItem personRecord:menus');
  await menus.open('monday').keep('soup');
  expect(await recall('monday')).toBeUndefined();
});
