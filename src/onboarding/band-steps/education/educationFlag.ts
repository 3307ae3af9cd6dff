/*
 * Keeps a lasting mark that the education was read to its end, and has the workflow restored only
 * while that mark is missing.
 */
import { logFailure, restoreAlone, WorkflowName } from '#onboarding/progress';
import { RivuzePersistentStorage } from '#platform/utilities';

const HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW = 'HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW';

async function shouldRestoreEducationWorkflow(): Promise<boolean> {
  return !(await RivuzePersistentStorage.getItem(HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW));
}

export function completeEducationWorkflow(): void {
  // A failed write is only logged. The mark then stays missing, so the workflow still counts as
  // one to restore.
  RivuzePersistentStorage.setItem(HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW, 'complete').catch(
    logFailure('Noting the end of the education'),
  );
}

export const educationRestoreSettings = [
  restoreAlone(WorkflowName.education, shouldRestoreEducationWorkflow),
];
