export { backUpScans } from './backup';
export {
  checkLastScanWithin24Hours,
  daySinceLastScan,
  daysSinceDateTime,
  RECENT_SCAN_TIME_KEY,
} from './dates';
export type { TurnedScan } from './captures';
export {
  deleteScanAssets,
  getImageAssets,
  getRenderingAssets,
  resolveScanAssets,
  saveAssetsToCameraRoll,
} from './files';
export {
  findNewest,
  findNewestWithVbf,
  getVbcScans,
  isManualWeightRecord,
  useVbcScans,
  verifyVbcScans,
  type VbcScans,
} from './heldScans';
export { storeManualWeightEntry, storeVisualBodyComposition, type NewBodyScan } from './newRecords';
export {
  fetchMostRecentScans,
  fetchVbcHistoryRecords,
  forceRefreshStoreFromTelvo,
  populateAllSessions,
} from './pages';
export { personHistory } from './personHistory';
export {
  bodyFatScales,
  fetchScale,
  vbfRangeIndex1,
  vbfRangeIndex2,
  vbfRangeIndex3,
  type BodyFatRange,
} from './scales';
export { VbcAssetService } from './VbcAssetService';
