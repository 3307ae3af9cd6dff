import { getLastVisitedOOBEWorkflowName } from '../stored/lastVisitedWorkflow';

/** How a step changes the list of routes when a restart rebuilds it. */
export type PageRestoreAction =
  | { type: 'Nothing' }
  | { type: 'Push' | 'Replace'; pageKey: string; shouldStop: boolean }
  | { type: 'Stop'; shouldStop: boolean };

export interface PageRestoreSetting {
  /**
   * Finds the action. If it fails, the whole restore fails, and the start page offers to try again.
   */
  createPageRestoreAction: () => Promise<PageRestoreAction>;
}

/** If the condition is true, the restore ends with this route, and with nothing below it. */
export function restoreAlone(
  pageKey: string,
  condition: () => Promise<boolean>,
): PageRestoreSetting {
  return {
    createPageRestoreAction: async () =>
      (await condition()) ? { type: 'Replace', pageKey, shouldStop: true } : { type: 'Nothing' },
  };
}

/** Resumes a workflow if it was the last one that was open, under its present or an older name. */
export function restoreAloneIfLastVisited(name: string, olderName = name): PageRestoreSetting {
  return restoreAlone(name, async () => {
    const lastVisited = await getLastVisitedOOBEWorkflowName();
    return lastVisited === name || lastVisited === olderName;
  });
}
