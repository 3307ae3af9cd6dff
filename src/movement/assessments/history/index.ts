export { changeCorrectiveDays } from './correctiveDays';
export {
  createManualAdherenceSession,
  getNextRecommendedSetId,
  pollGetSessionStatus,
  pollLatestSession,
} from './sessionData';
export { sessionDataActions } from './sessionDataActions';
