import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  hasUserCompletedOobe,
  setHasUserCompletedLastOobe,
  setSkipOobeStatus,
  skipOobeStatus,
} from './onboardingStatus';
import { shouldNavigateToLoggedOutPage } from './shouldNavigateToLoggedOutPage';

const { authentication, storage } = simulatedPhone;

test.each([
  { completed: true, skipped: false, status: 'NotSkipped', isDone: true },
  { completed: false, skipped: true, status: 'Skipped', isDone: true },
  { completed: false, skipped: false, status: 'NotSkipped', isDone: false },
])('completed $completed and skipped $skipped is done: $isDone', async (row) => {
  authentication.signIn();
  await setHasUserCompletedLastOobe(true);
  await setSkipOobeStatus(true);

  await setHasUserCompletedLastOobe(row.completed);
  await setSkipOobeStatus(row.skipped);

  expect(await skipOobeStatus()).toBe(row.status);
  expect(await hasUserCompletedOobe()).toBe(row.isDone);
  authentication.forgetPerson();
  expect(await hasUserCompletedOobe()).toBe(false);
});

test('any other stored text is no choice yet', async () => {
  storage.set('oobe:skipOobeStatus', '{');

  expect(await skipOobeStatus()).toBe('NotYetSelected');
  expect(await hasUserCompletedOobe()).toBe(false);
});

test('a failing storage is not taken for an unfinished onboarding', async () => {
  storage.setFailing(true);

  await expect(hasUserCompletedOobe()).rejects.toMatchObject({ code: 'STORAGE_FAILED' });
});

test.each([
  { now: false, before: true, answer: true },
  { now: false, before: false, answer: false },
  { now: true, before: true, answer: false },
])('signed in now $now, before $before: the signed-out page is $answer', async (row) => {
  if (row.now) authentication.signIn();
  if (row.before) storage.set('authentication:hasUserSignedInBefore', 'TRUE');

  expect(await shouldNavigateToLoggedOutPage()).toBe(row.answer);
});

test('signed in now but never before is an error', async () => {
  authentication.signIn();

  await expect(shouldNavigateToLoggedOutPage()).rejects.toThrow('signed-in-before flag');
});
