/*
 * Tests the partner calls against a simulated cloud, with fake timers so that retries and the time
 * limit pass at once. It covers which statuses are repeated, which error comes out, and which
 * metrics are recorded.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { Authentication, PersonChangedError } from '#platform/authentication';
import { readToken, simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { ThirdPartyError, ThirdPartyTimeoutError } from './errors';
import { getPartnerLinkStatuses, updateEntitlements } from './partnerService';

const service = simulatedCloud.service('partnerAuthorization');
const counted = (method: string) =>
  simulatedPhone.metrics.values(method, 'getPartnerLinkStatuses').length;

/**
 * The error is caught before the clock moves, so that a rejection during the advance is already
 * handled. Twenty seconds is more than the 15-second limit, so even a silent service has led to an
 * outcome by then.
 */
async function ask() {
  const outcome = getPartnerLinkStatuses().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(20_000);
  return outcome;
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

test('passing trouble is tried again', async () => {
  service.refuse(503, 2);
  expect(await ask()).toHaveProperty('partnerLinkStatuses.length', 3);
  // Two refusals lead to two retries, and the third request succeeds.
  expect(counted('AccountLinkingCallRetry')).toBe(2);
});

test.each([
  [429, 6],
  [404, 1],
])('status %i fails after %i attempts', async (status, attempts) => {
  service.refuse(status);
  expect(await ask()).toBeInstanceOf(ThirdPartyError);
  expect(service.requests()).toHaveLength(attempts);
  // The failure is counted once for the whole call, not for each attempt.
  expect(counted('AccountLinkingCallFailure')).toBe(1);
});

test('silence ends at the time limit', async () => {
  service.silence();
  expect(await ask()).toBeInstanceOf(ThirdPartyTimeoutError);
  expect(counted('AccountLinkingCallTimeout')).toBe(1);
});

test("a partner's rights are changed for whom they were chosen, and for nobody after them", async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  service.refuse(503, 1);
  const outcome = updateEntitlements('stridely', ['SLEEP']).catch((error: unknown) => error);
  // The person has to change between the first request and its retry, so the test waits until
  // exactly one request is out.
  await vi.waitUntil(() => service.requests().length === 1);
  await Authentication.setCurrentPersonId('person-theo');
  await vi.advanceTimersByTimeAsync(20_000);

  expect(await outcome).toBeInstanceOf(PersonChangedError);
  // Only Maya's token was ever sent; the retry stopped before a request went out for Theo.
  expect(service.requests().map(({ headers: { map = '' } }) => readToken(map)?.personId)).toEqual([
    'person-maya',
  ]);
});

test('nonsense is an error', async () => {
  service.answerNonsense();
  expect(await ask()).toBeInstanceOf(ThirdPartyError);
  expect(counted('AccountLinkingUnknownResponse')).toBe(1);
});
