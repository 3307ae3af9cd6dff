import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Log, ONE_DAY_MS, persistentDebounce } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { QueryBirthYear, service, signInWithEmptyCache } from './healthData.fixtures';
import { initializeMeshLineClient, meshLineClient } from './index';

const start = () => initializeMeshLineClient(Authentication, Log, true, persistentDebounce);

beforeEach(signInWithEmptyCache);

test('the first start after a week wipes the cache', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const requestsSoFar = [];
  for (const daysLater of [0, 6, 1]) {
    vi.setSystemTime(Date.now() + daysLater * ONE_DAY_MS);
    await start();
    await meshLineClient.query({ query: QueryBirthYear });
    requestsSoFar.push(service.requests().length);
  }

  expect(requestsSoFar).toEqual([1, 1, 2]);
  expect(simulatedPhone.metrics.values('initialize', 'PersistentCacheCleared')).toEqual([1, 1]);
});

test('a failing storage does not fail the start', async () => {
  simulatedPhone.steps.refuse('KeyValueStore.setItem');
  await expect(start()).resolves.toBeTypeOf('function');
});
