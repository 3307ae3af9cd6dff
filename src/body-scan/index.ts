// For the fitness plan, the first days' notices and the privacy pages. The files exported here must
// not import those rooms in turn.
export {
  bodyFatScales,
  bringScansBack,
  fetchMostRecentScans,
  findNewestWithVbf,
  getVbcScans,
  populateAllSessions,
  useVbcScans,
} from './history';
export { isTooYoungForScans } from './common';
export { useIsTooYoungForScans } from './common/views/useIsTooYoungForScans';
export { confirmWeight, isWeightConfirmed } from './onboarding/checks/confirmedWeight';
export { useIsResultAwaited } from './results/landing/useIsResultAwaited';
export { vbcLocalization } from './strings';
export type { VbcScan } from './store';
