// The fitness plan needs these, as it shows scores.
import { sessionDataActions } from './assessments/history';

export const { loadSessionDataResults } = sessionDataActions;
export { UnscoredError, useSessionResult } from './assessments/completion';
export type { SessionDataResult } from './base/records';
