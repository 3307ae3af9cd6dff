export { changeCorrectiveDays } from './correctiveDays';
export { getNextRecommendedSetId, pollGetSessionStatus, pollLatestSession } from './sessionData';
export { sessionDataActions } from './sessionDataActions';
