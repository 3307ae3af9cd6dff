// For the fitness plan and the first days' notices. These files never ask them anything in turn.
export {
  bodyFatScales,
  fetchMostRecentScans,
  findNewestWithVbf,
  getVbcScans,
  populateAllSessions,
  useVbcScans,
} from './history';
export { isTooYoungForScans } from './common';
export { useIsTooYoungForScans } from './common/views/useIsTooYoungForScans';
export { confirmWeight, isWeightConfirmed } from './onboarding/checks/confirmedWeight';
export type { VbcScan } from './store';
