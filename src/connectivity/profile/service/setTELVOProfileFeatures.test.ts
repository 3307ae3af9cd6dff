import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { deleteProfileData, setTELVOProfileFeatures, transformToUserProfile } from '..';
import { amountsOf, MAYA, service } from '../profile.fixtures';

const { profileOf, recordsOf } = simulatedHealthData;
const { clock, steps } = simulatedPhone;

const PERSONAL = {
  sex: 'Male',
  birthYear: 1980,
  birthMonth: 2,
  birthDay: 29,
  rosselWrist: 'Right',
  ethnicity: 'Other',
} as const;
const PROFILE = transformToUserProfile({ ...PERSONAL, height: 1.8, weight: 77 });

async function failToSend(weight: number) {
  service.refuse(503, 1);
  await expect(setTELVOProfileFeatures({ weight })).rejects.toThrow('503');
}

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('stores the profile, and height and weight as records of this application', async () => {
  await setTELVOProfileFeatures(PROFILE);

  expect(profileOf(MAYA)).toEqual(PERSONAL);
  expect(recordsOf(MAYA, 'Height').at(-1)).toMatchObject({ amount: 1.8, unit: 'Distance_Meters' });
  expect(recordsOf(MAYA, 'Weight').at(-1)).toMatchObject({
    amount: 77,
    unit: 'Mass_Kilograms',
    dataSource: { type: 'Rivuze', softwareMetadata: { platform: 'android' } },
  });
});

test.each([
  ['the latest values again', { height: 1.68, weight: 61.5 }],
  ['values that were not entered', { height: null, weight: 0 }],
])('%s make no records, and erase no profile', async (_, profile) => {
  await setTELVOProfileFeatures(profile);

  expect([amountsOf('Height'), amountsOf('Weight')]).toEqual([[1.68], [61.5]]);
  expect(profileOf(MAYA)?.birthYear).toBe(1991);
});

test.each([NaN, -70])('a weight of %s is refused before anything is sent', async (weight) => {
  await expect(setTELVOProfileFeatures({ ...PROFILE, weight })).rejects.toThrow('no measurement');
  expect(service.requests()).toEqual([]);
});

test('a measurement that is sent again keeps its first time', async () => {
  const enteredAt = Date.now();
  await failToSend(77);
  clock.set(enteredAt + 3_600_000);
  await setTELVOProfileFeatures({ weight: 77 });

  expect(amountsOf('Weight')).toEqual([61.5, 77]);
  expect(Date.parse(recordsOf(MAYA, 'Weight')[1]?.startTime ?? '')).toBeLessThan(
    enteredAt + 60_000,
  );
});

test('a corrected value takes the place of the one that waits', async () => {
  await failToSend(770);
  await setTELVOProfileFeatures({ weight: 77 });
  expect(amountsOf('Weight')).toEqual([61.5, 77]);
});

test('what waits does not come back after a deletion', async () => {
  await failToSend(77);
  await deleteProfileData();
  await setTELVOProfileFeatures({ height: 1.8 });
  expect([amountsOf('Height'), amountsOf('Weight')]).toEqual([[1.68, 1.8], [61.5]]);
});

test('a change of person on the way fails it, and gives the other nothing', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const stop = steps.stopBefore('MutationPutProfile');
  const outcome = setTELVOProfileFeatures(PROFILE);
  await stop.reached;
  await Authentication.setCurrentPersonId('person-theo');
  stop.goOn();

  await expect(outcome).rejects.toMatchObject({ name: 'MeasurementsNotSentError' });
  expect([profileOf('person-theo'), recordsOf('person-theo')]).toEqual([undefined, []]);
});

test('killed anywhere and sent again, each measurement is stored once', async () => {
  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ signedIn: true }),
    start: () => launch(() => import('./setTELVOProfileFeatures')),
    run: (started) => started.setTELVOProfileFeatures(PROFILE),
    async check(restarted) {
      await restarted.setTELVOProfileFeatures(PROFILE);
      expect([amountsOf('Height'), amountsOf('Weight')]).toEqual([
        [1.68, 1.8],
        [61.5, 77],
      ]);
    },
  });
}, 60_000);
