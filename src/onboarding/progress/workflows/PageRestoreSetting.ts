import { getLastVisitedOOBEWorkflowName } from '../stored/lastVisitedWorkflow';

/** What one step does to the list of routes that a restart rebuilds. */
export type PageRestoreAction =
  | { type: 'Nothing' }
  | { type: 'Push' | 'Replace'; pageKey: string; shouldStop: boolean }
  | { type: 'Stop'; shouldStop: boolean };

export interface PageRestoreSetting {
  /** A failure fails the whole restore, and the start page offers to try again. */
  createPageRestoreAction: () => Promise<PageRestoreAction>;
}

/** While the condition holds, the restore ends on this route, with nothing beneath it. */
export function restoreAlone(
  pageKey: string,
  condition: () => Promise<boolean>,
): PageRestoreSetting {
  return {
    createPageRestoreAction: async () =>
      (await condition()) ? { type: 'Replace', pageKey, shouldStop: true } : { type: 'Nothing' },
  };
}

/** For a workflow that resumes when it was left last, under its own name or an older one. */
export function restoreAloneIfLastVisited(name: string, olderName = name): PageRestoreSetting {
  return restoreAlone(name, async () => {
    const lastVisited = await getLastVisitedOOBEWorkflowName();
    return lastVisited === name || lastVisited === olderName;
  });
}
