import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { ONE_HOUR_MS } from '#platform/utilities';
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

test('a field that nobody has marked fails', async () => {
  const query = defineProfileQuery('ProfileWithMistake', 'hatSize');
  await expect(meshLineClient.query({ query })).rejects.toThrow('hatSize');
});

test.each([
  ['OfIllService', { message: 'Not now', extensions: { code: 'INTERNAL_SERVER_ERROR' } }],
  ['TooOften', { message: 'Too many requests', extensions: { code: 'REQUEST_RATE_LIMITED' } }],
  ['WithSlowField', { message: 'sex took too long', path: ['userProfile', 'sex'] }],
])('a passing failure %s leaves nothing out', async (name, error) => {
  const query = defineProfileQuery(name);
  simulatedHealthData.answerNextWith(name, { data: null, errors: [error] });
  await expect(meshLineClient.query({ query })).rejects.toThrow(error.message);
  expect((await meshLineClient.query({ query })).data).toEqual(known);
});

test('after an hour all is asked for again: the refusal may have been a passing failure', async () => {
  const query = defineProfileQuery('Passing');
  const ask = async () => (await meshLineClient.query({ query, fetchPolicy: 'network-only' })).data;
  simulatedHealthData.answerNextWith('Passing', { errors: [{ message: 'Something went wrong' }] });
  expect(await ask()).not.toEqual(known);
  expect(await ask()).not.toEqual(known);
  simulatedPhone.clock.jump(ONE_HOUR_MS);
  expect(await ask()).toEqual(known);
});

test.each([
  ['what it does not know', undefined],
  ['nothing', { errors: [{ message: 'Validation failed' }] }],
])('a service that refuses a question and names %s is asked twice', async (named, refusal) => {
  const name = named.replaceAll(' ', '');
  const query = defineProfileQuery(name);
  if (refusal) simulatedHealthData.answerNextWith(name, refusal);
  const { data } = await meshLineClient.query({ query });
  expect(data).toMatchObject({ userProfile: { birthYear: 1991 } });
  expect(service.requests()).toHaveLength(2);
});
