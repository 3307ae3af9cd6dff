import { expect, test } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

const { authentication, storage } = simulatedPhone;

const THEO = 'person-theo';
const NOTE = 'persons:unprovenPerson';

let hasProved = false;

function prepare() {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  hasProved = false;
}

async function start() {
  const persons = await launch(() => import('..'));
  await persons.undoUnprovenPerson();
  return persons;
}

test('whenever it is stopped, nobody is current at the next start without a proof', async () => {
  await killAtEveryStep({
    prepare,
    start,
    run: ({ proveAsCurrentPerson }) =>
      proveAsCurrentPerson(THEO, async () => void (hasProved = true)),
    check() {
      expect(hasProved || authentication.currentPersonId() === 'person-maya').toBe(true);
      expect(storage.get(NOTE)).toBeNull();
    },
  });
});

test('a question about somebody else leaves everybody who they were', async () => {
  prepare();
  const { askAsCurrentPerson } = await start();

  expect(await askAsCurrentPerson(THEO, async () => authentication.currentPersonId())).toBe(THEO);
  expect([authentication.currentPersonId(), storage.get(NOTE)]).toEqual(['person-maya', null]);
});

test.each([
  ['somebody', 'person-maya'],
  ['nobody', null],
])('a proof that fails leaves %s current, as before', async (_who, before) => {
  prepare();
  if (before === null) authentication.forgetPerson();
  const { proveAsCurrentPerson } = await start();

  const proof = proveAsCurrentPerson(THEO, async () => {
    expect(authentication.currentPersonId()).toBe(THEO);
    throw new Error('Cancelled');
  });

  await expect(proof).rejects.toThrow('Cancelled');
  expect([authentication.currentPersonId(), storage.get(NOTE)]).toEqual([before, null]);
});
