import { toError } from '#platform/utilities';

import type { DataSiloFetchPolicy, DataSourceError } from './DataSilo';

/** The error that a source answers instead of throwing. */
export function createRivuzeDataSourceError(error: unknown): DataSourceError {
  return { type: 'Error', error: toError(error) };
}

// The GraphQL client must not cache anything, because copies there would outlast expiry and
// deletion, and never be used.
const MESH_LINE_POLICIES = { FromService: 'no-cache' } as const;

/** Gets the fetch policy for a source's query. */
export function resolveMeshLineCachePolicy(fetchPolicy: DataSiloFetchPolicy) {
  return MESH_LINE_POLICIES[fetchPolicy];
}
