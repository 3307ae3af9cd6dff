export { changeCorrectiveDays } from './correctiveDays';
export {
  createManualAdherenceSession,
  getNextRecommendedSetId,
  isUnknownSession,
  pollGetSessionStatus,
  pollLatestSession,
} from './sessionData';
export { sessionDataActions } from './sessionDataActions';
