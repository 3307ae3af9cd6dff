import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { defineQuery } from '../documents/defineOperation';
import { orNull } from '../documents/orNull';
import { service, signInWithEmptyCache } from '../healthData.fixtures';
import { meshLineClient } from './meshLineClient';

const Text = orNull(v.string());

const defineProfileQuery = (name: string, more = '') =>
  defineQuery({
    document: `query ${name} {
      userProfile {
        birthYear
        sex @ifKnown
        rosselWrist @ifKnown
        shoeSize @ifKnown { inches }
        birthMonth @ifKnown
        __typename ... on SomethingNew @ifKnown { name }
        ${more}
      }
    }`,
    answer: v.object({
      userProfile: v.object({ birthYear: v.number(), sex: Text, rosselWrist: Text }),
    }),
  });

const known = { userProfile: { birthYear: 1991, sex: 'Female', rosselWrist: 'Left' } };

beforeEach(signInWithEmptyCache);

test('a query gets all but what the service does not know, and asks for that once', async () => {
  const query = defineProfileQuery('Profile');
  const ask = async () => (await meshLineClient.query({ query, fetchPolicy: 'network-only' })).data;
  expect(await ask()).toEqual(known);

  const { length } = service.requests();
  expect(await ask()).toEqual(known);
  expect(service.requests()).toHaveLength(length + 1);
  expect((await meshLineClient.query({ query })).data).toEqual(known);
  expect(service.requests()).toHaveLength(length + 1);
});

test('a field that nobody has marked fails, as does an ill service', async () => {
  const query = defineProfileQuery('ProfileWithMistake', 'hatSize');
  await expect(meshLineClient.query({ query })).rejects.toThrow('hatSize');

  const another = defineProfileQuery('ProfileOfIllService');
  const errors = [{ message: 'Not now', extensions: { code: 'INTERNAL_SERVER_ERROR' } }];
  simulatedHealthData.answerNextWith('ProfileOfIllService', { errors });
  await expect(meshLineClient.query({ query: another })).rejects.toThrow('Not now');
  expect((await meshLineClient.query({ query: another })).data).toEqual(known);
});

const GUESSES = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j', 'k', 'l', 'm', 'n', 'o', 'p'];

/** As many guesses as the page of a workout has. */
const defineLongQuery = (name: string) =>
  defineQuery({
    document: `query ${name} { userProfile { birthYear ${GUESSES.map((one) => `${one} @ifKnown`).join(' ')} } }`,
    answer: v.object({ userProfile: v.object({ birthYear: v.number() }) }),
  });

test('a service that says what it does not know is asked twice', async () => {
  await meshLineClient.query({ query: defineLongQuery('Named') });
  expect(service.requests()).toHaveLength(2);
});

test('what the service has answered shows, though it fails when it is asked for more', async () => {
  // It doesn't say which, so it's asked again and again.
  const errors = [{ message: 'Validation failed' }];
  simulatedHealthData.answerNextWith('Unnamed', { errors });
  const refused = simulatedPhone.steps.stopAfter('Unnamed');
  const asked = meshLineClient.query({ query: defineLongQuery('Unnamed') });
  await refused.reached;
  const answered = simulatedPhone.steps.stopAfter('Unnamed');
  refused.goOn();
  await answered.reached;
  service.refuse(503);
  answered.goOn();
  expect((await asked).data.userProfile.birthYear).toBe(1991);
});
