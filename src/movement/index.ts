// For the fitness plan, which shows scores.
import { sessionDataActions } from './domain/history';

export const { loadSessionDataResults } = sessionDataActions;
export { useSessionResult } from './domain/completion';
export type { SessionDataResult } from './common/records';
