import { assessmentActions } from './assessments';
import { correctiveDayActions } from './correctiveDays';

/**
 * Loads the history into the store, including errors. These functions also reject, so that a page
 * can show the error.
 */
export const sessionDataActions = { ...assessmentActions, ...correctiveDayActions };
