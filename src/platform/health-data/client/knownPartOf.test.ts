import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';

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
