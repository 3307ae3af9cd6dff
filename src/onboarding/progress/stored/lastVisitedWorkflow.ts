/*
 * Keeps one workflow's name in the storage, as unchecked text.
 */
import { storedKey } from './storedKey';

export const {
  read: getLastVisitedOOBEWorkflowName,
  write: setLastVisitedOOBEWorkflowName,
  remove: removeLastVisitedOOBEWorkflowName,
} = storedKey('OnboardingVisitedOOBEWorkflow');
