import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { setTELVOProfileFeatures, transformToUserProfile } from '..';
import { amountsOf, MAYA, service } from '../profile.fixtures';

const { answerNextWith, profileOf, recordsOf, setProfile } = simulatedHealthData;

const PERSONAL = {
  sex: 'Male',
  birthYear: 1980,
  birthMonth: 2,
  birthDay: 29,
  rosselWrist: 'Right',
  ethnicity: 'Other',
} as const;
const PROFILE = transformToUserProfile({ ...PERSONAL, height: 1.8, weight: 77 });

const REQUESTS = ['QueryProfileInfoForSettings', 'MutationPutProfile', 'BatchPutQuantityRecords'];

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

test('keeps what the service has of all that is not changed, also what is unknown here', async () => {
  const stored = { sex: 'Male', birthYear: 1980, ethnicity: 'Martian' };
  setProfile(MAYA, stored);
  await setTELVOProfileFeatures({ birthDay: 3 }, { gender: 'Female', deviceLocation: 'Right' });
  expect(profileOf(MAYA)).toEqual({ ...stored, birthDay: 3, rosselWrist: 'Right' });
});

test('a height that is refused is not stored later, and holds up no weight', async () => {
  answerNextWith('BatchPutQuantityRecords', { errors: [{ message: 'Too tall' }] });
  await expect(setTELVOProfileFeatures({ height: 2.72, weight: 77 })).rejects.toThrow('Too tall');
  await setTELVOProfileFeatures({ weight: 76 });
  expect([amountsOf('Height'), amountsOf('Weight')]).toEqual([[1.68], [61.5, 77, 76]]);
});

test('all is stored once although each request is refused once', async () => {
  for (const request of REQUESTS) simulatedPhone.steps.refuse(request, 1);
  await setTELVOProfileFeatures(PROFILE);
  expect(profileOf(MAYA)).toEqual(PERSONAL);
  expect([amountsOf('Height'), amountsOf('Weight')]).toEqual([
    [1.68, 1.8],
    [61.5, 77],
  ]);
});

test('a change of person on the way fails it, and gives the other nothing', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const stop = simulatedPhone.steps.stopBefore('MutationPutProfile');
  const outcome = setTELVOProfileFeatures(PROFILE);
  await stop.reached;
  await Authentication.setCurrentPersonId('person-theo');
  stop.goOn();

  await expect(outcome).rejects.toMatchObject({ name: 'PersonChangedError' });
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
});
