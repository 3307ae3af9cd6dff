export { backUpScans, leaveBackup } from './backup';
export {
  checkLastScanWithin24Hours,
  daySinceLastScan,
  daysSinceDateTime,
  recentScanTime,
} from './dates';
export { listAwaitedResults, type TurnedScan } from './captures';
export {
  bringScansBack,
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
export { addManualWeight, keepSendingManualWeights, storeManualWeightEntry } from './manualWeights';
export { storeVisualBodyComposition, type NewBodyScan } from './newRecords';
export {
  fetchMostRecentScans,
  fetchVbcHistoryRecords,
  forceRefreshStoreFromTelvo,
  PAGE_SIZE,
  populateAllSessions,
} from './pages';
export { personHistory, rememberedRecords, restoreHistory } from './personHistory';
export { awaitedResultsChanged, noteRefusal } from './refusals';
export {
  bodyFatScales,
  fetchScale,
  vbfRangeIndex1,
  vbfRangeIndex2,
  vbfRangeIndex3,
  type BodyFatRange,
} from './scales';
export { VbcAssetService } from './VbcAssetService';
