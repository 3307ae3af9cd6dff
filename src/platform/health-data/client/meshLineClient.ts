import { createPersonCheck, createPersonMemory } from '#platform/authentication';

import { collaborators } from '../collaborators';
import { createClient, type CachingClient } from './createClient';
import type { HealthDataClient } from './HealthDataClient';

/** Each person gets a client and a cache of their own, at their first operation. */
const current = createPersonMemory<{ client?: CachingClient }>(() => ({}));

function createClientForPerson(): CachingClient {
  const ensureSamePerson = createPersonCheck();
  return createClient(async () => {
    const token = await collaborators.authentication.getAccessToken();
    // One that comes late would write one person's data into another's records.
    ensureSamePerson();
    return token;
  });
}

/** Whatever comes of the operation, success or failure, is for the person who began it. */
function forSamePerson<Result>(operate: (client: CachingClient) => Promise<Result>) {
  const ensureSamePerson = createPersonCheck();
  const held = current.get();
  held.client ??= createClientForPerson();
  return operate(held.client).finally(ensureSamePerson);
}

const operations: HealthDataClient = {
  query: (options) => forSamePerson((client) => client.query(options)),
  mutate: (options) => forSamePerson((client) => client.mutate(options)),
};

const emptyCache = async (): Promise<void> => current.get().client?.emptyCache();

/**
 * The current person's health data. An operation during which the person changes rejects with
 * `PersonChangedError`, and nothing of the one before is left in the cache.
 */
export const meshLineClient = {
  ...operations,
  /** Empties the cache. Operations under way go on. */
  resetStore: emptyCache,
  cache: { reset: emptyCache },
  /** Empties the cache and fails the queries under way: for a sign-out or a deletion of data. */
  clearStore: async (): Promise<void> => current.get().client?.clearStore(),
};
