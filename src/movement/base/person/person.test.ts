/*
 * Checks how the person's gender and name get from the services into the store, and what the
 * getters make of them. Each test starts with a fresh store, runs a fetcher and then reads the
 * store, since the gender fetcher itself returns nothing.
 */
import { beforeEach, expect, test } from 'vitest';

import { getState } from '#core/store';
import { Authentication } from '#platform/authentication';
import { Persons } from '#platform/persons';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';

import { MAYA, startMovementStore, THEO } from '../../movement.fixtures';
import { Gender } from '../enums';
import {
  braskUserInfoFetcher,
  getUserGender,
  getUserGenderUsingPlatformDefaultGender,
} from './index';

const { fetchCurrentUserGender, fetchCurrentUserName } = braskUserInfoFetcher;

beforeEach(startMovementStore);

// The last column differs from the second only without a sex, where the platform's default, female
// here, replaces neutral.
test.each([
  ['Female', Gender.FEMALE, Gender.FEMALE],
  ['Male', Gender.MALE, Gender.MALE],
  [null, Gender.NEUTRAL, Gender.FEMALE],
])('a profile with the sex %s', async (sex, gender, whereNoneIsNeutral) => {
  simulatedHealthData.setProfile(MAYA, { sex });
  await fetchCurrentUserGender();

  expect(getUserGender()).toBe(gender);
  expect(getUserGenderUsingPlatformDefaultGender()).toBe(whereNoneIsNeutral);
});

test('an answer that comes late is never another person’s', async () => {
  // Not awaited yet, so the person changes while the request is under way. The fetcher swallows
  // the resulting rejection, and awaiting it later doesn't throw.
  const late = fetchCurrentUserGender();
  await Authentication.setCurrentPersonId(THEO);
  await late;
  expect(getUserGender()).toBe(Gender.NEUTRAL);
});

test('what is known stays when the service fails', async () => {
  await fetchCurrentUserGender();
  // The first fetch has stored FEMALE, so a reset to neutral after the refusal would show.
  simulatedCloud.service('healthData').refuse(400);
  await fetchCurrentUserGender();
  expect(getUserGender()).toBe(Gender.FEMALE);
});

test('somebody without a name has an empty one', async () => {
  await expect(fetchCurrentUserName()).resolves.toBe('');
  expect(getState().braskDomain?.username).toBe('');

  await Persons.setCurrentPersonName('Maya');
  await expect(fetchCurrentUserName()).resolves.toBe('Maya');
  expect(getState().braskDomain?.username).toBe('Maya');
});
