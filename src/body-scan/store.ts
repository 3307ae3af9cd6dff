import { Map, OrderedMap, Record, type RecordOf } from 'immutable';
import { DateTime } from 'luxon';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { Gender } from '#platform/health-data';

import type { vbcDomainActionCreators } from './actions';

/** One file of a scan: a photo, or a part of the body model. */
export interface VbcScanAssetFields {
  assetId: string;
  /** One of `DataPlatformAssetDescriptors`. */
  descriptor: string;
  /** Whether the file was found. Undefined until the phone has looked for it. This isn't stored. */
  state?: 'RESOLVED' | 'FAILED';
  /** Where a "RESOLVED" file lies on the phone. */
  fileUri?: string;
}
export type VbcScanAsset = RecordOf<VbcScanAssetFields>;
export const vbcScanAssetFactory = Record<VbcScanAssetFields>({
  assetId: '',
  descriptor: '',
  state: undefined,
  fileUri: undefined,
});

interface VbcScanCircumferenceDataFields {
  waistHipRatio?: number;
  bmi?: number;
  /** Fat-free mass index. */
  ffmi?: number;
  /** Muscle mass percentage. */
  mmp?: number;
}
export type VbcScanCircumferenceData = RecordOf<VbcScanCircumferenceDataFields>;
export const vbcScanCircumferenceDataFactory = Record<VbcScanCircumferenceDataFields>({
  waistHipRatio: undefined,
  bmi: undefined,
  ffmi: undefined,
  mmp: undefined,
});

interface VbcScanSourceInfoFields {
  dataSourceIdentifier?: string;
  dataType?: string;
  /** The time as the service sent it. */
  startTime: string;
}
export type VbcScanSourceInfo = RecordOf<VbcScanSourceInfoFields>;
export const vbcScanSourceInfoFactory = Record<VbcScanSourceInfoFields>({
  dataSourceIdentifier: undefined,
  dataType: undefined,
  startTime: '',
});

interface VbcScanFields {
  recordType: 'VbcScanRecord' | 'VbcManualWeightEntryRecord';
  sessionId: string;
  scanStartTime: DateTime;
  /** The body fat in percent, to one decimal. Weights that were entered by hand have none. */
  vbf?: number;
  weightInKg: number;
  heightInMeters: number;
  ageInYears: number;
  gender: `${Gender}`;
  circumferenceData?: VbcScanCircumferenceData;
  bodyModelBetas?: readonly number[];
  sourceInfo: VbcScanSourceInfo;
  /** The scan's files by their ids. */
  assets: Map<string, VbcScanAsset>;
}
/** A scan by the camera, or a weight that was entered by hand. */
export type VbcScan = RecordOf<VbcScanFields>;
export const vbcScanFactory = Record<VbcScanFields>({
  recordType: 'VbcScanRecord',
  sessionId: '',
  scanStartTime: DateTime.fromMillis(0),
  vbf: undefined,
  weightInKg: 0,
  heightInMeters: 0,
  ageInYears: 0,
  gender: 'Female',
  circumferenceData: undefined,
  bodyModelBetas: undefined,
  sourceInfo: vbcScanSourceInfoFactory(),
  assets: Map(),
});

export type VbcHistoryPageResult =
  /** The token leads to the next older page. Null means that the history is complete. */
  { state: 'RESOLVED'; pagingToken: string | null } | { state: 'FAILED' };

/** The latest request for a page of the history. Without a result, it is still on its way. */
interface HistoryPageQuery {
  queryId: string;
  pagingToken: string | null;
  result?: VbcHistoryPageResult;
}

interface VbcDomainFields {
  /** Scans by their session ids, in the order in which they came. */
  vbcScans: OrderedMap<string, VbcScan>;
  chronelRecordsQueryHistory: { backwardsPagingHandle?: HistoryPageQuery };
  /** Sessions of deleted scans. They are hidden, as the cloud needs longer to delete them. */
  vbcAppDataDeletionState?: { sessionIds: readonly string[] };
}
export type VbcDomainState = RecordOf<VbcDomainFields>;

const createVbcDomainState = Record<VbcDomainFields>({
  vbcScans: OrderedMap(),
  chronelRecordsQueryHistory: {},
  vbcAppDataDeletionState: undefined,
});

/** Keeps what the phone has found of a scan's files, as the service knows nothing of them. */
function keepFileStates(held: VbcScan | undefined, fetched: VbcScan): VbcScan {
  const assets = fetched.assets.map((asset, assetId) => held?.assets.get(assetId) ?? asset);
  return fetched.set('assets', assets);
}

type VbcActionCreators = typeof vbcDomainActionCreators;

const handlers: ActionHandlers<VbcDomainState, ActionOf<VbcActionCreators>> = {
  VBC_CHRONEL_RECORDS_QUERY_BEGAN: (state, { payload }) =>
    state.set('chronelRecordsQueryHistory', { backwardsPagingHandle: payload }),

  VBC_CHRONEL_RECORDS_QUERY_FINISHED(state, { payload: { queryId, result } }) {
    const query = state.chronelRecordsQueryHistory.backwardsPagingHandle;
    if (query?.queryId !== queryId) return state;
    return state.set('chronelRecordsQueryHistory', { backwardsPagingHandle: { ...query, result } });
  },

  VBC_SCANS_FETCHED_FROM_TELVO: (state, { payload }) =>
    state.update('vbcScans', (held) =>
      held.merge(payload.scans.map((scan, id) => keepFileStates(held.get(id), scan))),
    ),

  VBC_SCANS_GONE: (state, { payload }) =>
    state.update('vbcScans', (held) => held.deleteAll(payload.sessionIds)),

  VBC_SCAN_ASSETS_DOWNLOADED(state, { payload: { sessionId, assets } }) {
    const scan = state.vbcScans.get(sessionId);
    if (!scan) return state;
    const known = assets.filter(({ assetId }) => scan.assets.has(assetId));
    const changed = Map(known.map((asset) => [asset.assetId, vbcScanAssetFactory(asset)]));
    return state.setIn(['vbcScans', sessionId, 'assets'], scan.assets.merge(changed));
  },

  VBC_APP_DATA_DELETED: (_, { payload }) =>
    createVbcDomainState({ vbcAppDataDeletionState: payload }),

  VBC_FORGOTTEN: () => createVbcDomainState(),
};

export const { reducer: vbcDomainReducer, shouldHandleAction } = createSliceReducer(
  createVbcDomainState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    vbcDomain: VbcDomainState;
  }
  interface DomainActionCreators extends VbcActionCreators {}
}
