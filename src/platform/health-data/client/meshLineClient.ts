import { createPersonCheck, createPersonMemory } from '#platform/authentication';

import { collaborators } from '../collaborators';
import { createClient, type CachingClient } from './createClient';
import type { HealthDataClient } from './HealthDataClient';

/** The current client. Each person gets their own with its cache, at their first operation. */
const current = createPersonMemory<{ client?: CachingClient }>(() => ({}));

function createClientForPerson(): CachingClient {
  const ensureSamePerson = createPersonCheck();
  return createClient(async () => {
    const token = await collaborators.authentication.getAccessToken();
    // A late operation would otherwise write one person's data into another's records.
    ensureSamePerson();
    return token;
  });
}

/** Runs an operation. Its result or failure is only for the person who began it. */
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
 * The client for the current person's health data. If the person changes during an operation, it
 * rejects with `PersonChangedError`, and none of the earlier person's data is left in the cache.
 */
export const meshLineClient = {
  ...operations,
  /** Clears the cache. Running operations continue. */
  resetStore: emptyCache,
  cache: { reset: emptyCache },
  /** Clears the cache and fails running queries, for a sign-out or a deletion of data. */
  clearStore: async (): Promise<void> => current.get().client?.clearStore(),
};
