import type { Map } from 'immutable';

import type { VbcHistoryPageResult, VbcScan, VbcScanAssetFields } from './store';

/** A page of the history was asked for. The newest page has no token. */
function vbcChronelRecordsQueryBegan(queryId: string, pagingToken: string | null) {
  return { type: 'VBC_CHRONEL_RECORDS_QUERY_BEGAN', payload: { queryId, pagingToken } } as const;
}

function vbcChronelRecordsQueryFinished(queryId: string, result: VbcHistoryPageResult) {
  return { type: 'VBC_CHRONEL_RECORDS_QUERY_FINISHED', payload: { queryId, result } } as const;
}

function vbcScansFetchedFromTelvo(scans: Map<string, VbcScan>) {
  return { type: 'VBC_SCANS_FETCHED_FROM_TELVO', payload: { scans } } as const;
}

/** Scans are no longer in the cloud, since another phone has deleted them. */
function vbcScansGone(sessionIds: readonly string[]) {
  return { type: 'VBC_SCANS_GONE', payload: { sessionIds } } as const;
}

/** The phone has looked for some of a scan's files. */
function vbcScanAssetsDownloaded(sessionId: string, assets: readonly VbcScanAssetFields[]) {
  return { type: 'VBC_SCAN_ASSETS_DOWNLOADED', payload: { sessionId, assets } } as const;
}

/** The person has deleted their scans. Those with these session ids are hidden from now on. */
function vbcAppDataDeleted(sessionIds: readonly string[]) {
  return { type: 'VBC_APP_DATA_DELETED', payload: { sessionIds } } as const;
}

/** The person has changed. */
function vbcForgotten() {
  return { type: 'VBC_FORGOTTEN', payload: {} } as const;
}

export const vbcDomainActionCreators = {
  vbcChronelRecordsQueryBegan,
  vbcChronelRecordsQueryFinished,
  vbcScansFetchedFromTelvo,
  vbcScansGone,
  vbcScanAssetsDownloaded,
  vbcAppDataDeleted,
  vbcForgotten,
};
