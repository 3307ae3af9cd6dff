import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import * as v from 'valibot';

import { createLinkConfiguration } from '../links/createLinkConfiguration';
import type { HealthDataClient } from './HealthDataClient';
import { askForKnownPart, knownPartOf } from './knownPartOf';
import { parseAnswer, parseVariables, type Outcome } from './parsing';
import { TELVO_POSSIBLE_TYPES } from './possibleTypes';

export interface CachingClient extends HealthDataClient {
  emptyCache(): Promise<void>;
  /** Clears the cache, and fails running queries, so that they can't fill it again. */
  clearStore(): Promise<void>;
}

/**
 * Merges the fields that two queries have read of a record without an id. By default, only the
 * later ones would be kept.
 */
const JOINED = { merge: true };

const CACHE_RULES = {
  // The last entry catches all types without an interface, because names may be patterns.
  possibleTypes: { ...TELVO_POSSIBLE_TYPES, AnyOther: ['.+'] },
  typePolicies: Object.fromEntries(
    [...Object.keys(TELVO_POSSIBLE_TYPES), 'AnyOther'].map((type) => [type, JOINED]),
  ),
};

const asOutcome = (error: unknown): Outcome => ({ error });

/** Creates a client with its own cache, for the person to whom the token belongs. */
export function createClient(getToken: () => Promise<unknown>): CachingClient {
  const client = new ApolloClient({
    link: createLinkConfiguration(getToken),
    cache: new InMemoryCache(CACHE_RULES),
    devtools: { enabled: false },
  });

  return {
    // The cache is read and written here and not by the library. That would also cache an answer
    // that is malformed or incomplete, and return it from then on.
    async query({ query, variables, fetchPolicy = 'cache-first', errorPolicy, timeLimitMs }) {
      const parsed = parseVariables(query.variables, variables);
      const getRequest = () => ({ query: knownPartOf(query.document), variables: parsed });
      const mayBeOld = fetchPolicy === 'cache-first';
      const cached: unknown = mayBeOld ? client.readQuery(getRequest()) : null;
      if (cached && v.safeParse(query.answer, cached).success) {
        return parseAnswer(query.answer, { data: cached }, errorPolicy);
      }

      const outcome = await askForKnownPart(query.document, (part) =>
        client
          .query({
            query: part,
            variables: parsed,
            fetchPolicy: 'no-cache',
            errorPolicy: 'all',
            // A caller that needs fresh data must not share an earlier request.
            context: { timeLimitMs, queryDeduplication: mayBeOld },
          })
          .catch(asOutcome),
      );
      const answer = parseAnswer(query.answer, outcome, errorPolicy);
      if (fetchPolicy !== 'no-cache' && outcome.data && !outcome.error) {
        client.writeQuery({ ...getRequest(), data: outcome.data });
      }
      return answer;
    },

    async mutate({ mutation, variables, fetchPolicy, errorPolicy, timeLimitMs }) {
      const outcome = await client
        .mutate({
          mutation: gql(mutation.document),
          variables: parseVariables(mutation.variables, variables),
          fetchPolicy,
          errorPolicy: 'all',
          context: { timeLimitMs },
        })
        .catch(asOutcome);
      return parseAnswer(mutation.answer, outcome, errorPolicy);
    },

    emptyCache: () => client.cache.reset(),

    async clearStore() {
      await client.clearStore();
    },
  };
}
