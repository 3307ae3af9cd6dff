import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { BaseHttpLink } from '@apollo/client/link/http';
import * as v from 'valibot';

import { nativeFetch } from '#native';
import { AccountAuthentication } from '#platform/authentication';

/** The GraphQL service's interfaces, with the types that implement them. */
const POSSIBLE_TYPES = { Endpoint: ['LightEndpoint'] };

const Headers = v.optional(v.record(v.string(), v.string()));

/** Gets a client for the signed-in account. It never answers from its cache. */
export function getGraphQLClient(uri: string): ApolloClient {
  const addCookies = new SetContextLink(async ({ headers }) => {
    const Cookie = await AccountAuthentication.getCustomerMapCookies();
    return { headers: { ...v.parse(Headers, headers), Cookie } };
  });
  const http = new BaseHttpLink({
    uri,
    // This excludes the phone's own cookies.
    credentials: 'omit',
    fetch: (url, init) => nativeFetch(url instanceof Request ? url.url : String(url), init),
  });

  return new ApolloClient({
    link: ApolloLink.from([addCookies, http]),
    cache: new InMemoryCache({ possibleTypes: POSSIBLE_TYPES }),
    devtools: { enabled: false },
    defaultOptions: {
      watchQuery: { fetchPolicy: 'no-cache' },
      query: { fetchPolicy: 'no-cache' },
      mutate: { fetchPolicy: 'no-cache' },
    },
  });
}
