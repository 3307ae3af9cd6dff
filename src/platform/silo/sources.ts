import { toError } from '#platform/utilities';

import type { DataSiloFetchPolicy, DataSourceError } from './DataSilo';

/** What a source answers in the place of throwing. */
export function createRivuzeDataSourceError(error: unknown): DataSourceError {
  return { type: 'Error', error: toError(error) };
}

// A copy in the GraphQL client's cache would outlive expiry and deletion, and nobody would read it.
const MESH_LINE_POLICIES = { FromService: 'no-cache' } as const;

/** The fetch policy for a source's query. */
export function resolveMeshLineCachePolicy(fetchPolicy: DataSiloFetchPolicy) {
  return MESH_LINE_POLICIES[fetchPolicy];
}
