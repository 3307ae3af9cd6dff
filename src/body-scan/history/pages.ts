import type { FetchPolicy } from '#platform/health-data';

import type { VbcScan } from '../store';

/** Not built yet. Brings a page of the history into the store, and answers whether there are more. */
export async function fetchVbcHistoryRecords(
  _fetchPolicy: FetchPolicy,
  _pagingToken: string | null,
  _pageSize?: number,
): Promise<boolean> {
  return false;
}

/** The newest page. */
export async function fetchMostRecentScans(): Promise<boolean> {
  return fetchVbcHistoryRecords('network-only', null);
}

/** Not built yet. */
export async function forceRefreshStoreFromTelvo(): Promise<void> {}

/** Not built yet. All scans, once the last page of the history has come. */
export async function populateAllSessions(): Promise<VbcScan[]> {
  return [];
}
