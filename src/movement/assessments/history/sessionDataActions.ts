import { assessmentActions } from './assessments';
import { correctiveDayActions } from './correctiveDays';

/**
 * What these load goes into the store, as does an error. They reject too, so that a page can tell
 * of it.
 */
export const sessionDataActions = { ...assessmentActions, ...correctiveDayActions };
