import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';

import { collaborators } from '../collaborators';
import { createClient, type CachingClient } from './createClient';
import type { HealthDataClient } from './HealthDataClient';

/** Each person gets a client and a cache of their own, at their first operation. */
const current = createPersonMemory<{ client?: CachingClient }>(() => ({}));

/** Whatever comes of the wait, success or failure, is for the person who began it. */
function forSamePerson<Result>(waitFor: () => Promise<Result>): Promise<Result> {
  const askedFor = current.get();
  return waitFor().finally(() => {
    if (current.get() !== askedFor) throw new AnswerDroppedError('The person has changed.');
  });
}

function getClient(): CachingClient {
  const held = current.get();
  // A token that arrives after a change would write one person's data into another's records.
  held.client ??= createClient(() =>
    forSamePerson(() => collaborators.authentication.getAccessToken()),
  );
  return held.client;
}

const operations: HealthDataClient = {
  query: (options) => forSamePerson(() => getClient().query(options)),
  mutate: (options) => forSamePerson(() => getClient().mutate(options)),
};

const emptyCache = async (): Promise<void> => current.get().client?.emptyCache();

/**
 * The current person's health data. An operation during which the person changes rejects with
 * `AnswerDroppedError`, and nothing of the one before is left in the cache.
 */
export const meshLineClient = {
  ...operations,
  /** Empties the cache. Operations under way go on. */
  resetStore: emptyCache,
  cache: { reset: emptyCache },
  /** Empties the cache and fails the queries under way: for a sign-out or a deletion of data. */
  clearStore: async (): Promise<void> => current.get().client?.clearStore(),
};
