// For the fitness plan. These files never ask it anything in turn.
export {
  bodyFatScales,
  fetchMostRecentScans,
  findNewestWithVbf,
  getVbcScans,
  populateAllSessions,
  useVbcScans,
} from './history';
export { getKnownProfile, isUnderAge } from './common';
export { confirmWeight, isWeightConfirmed } from './onboarding/checks/confirmedWeight';
export type { VbcScan } from './store';
