import { v4 as uuid } from 'uuid';

import { send } from './send';

/** Reports the start and end of a workflow. A second start replaces the first. */
export function createWorkflowEvents(workflowName: string, operation: string) {
  let latest: { id: string; startedAt: number } | undefined;

  const tell = (suffix: string, id: string, details: Record<string, string>) =>
    send(`${operation}${suffix}`, 'WORKFLOW', {
      workflowInstanceId: id,
      workflowIdType: 'UUID',
      workflowName,
      ...details,
    });

  return {
    start(): void {
      latest = { id: uuid(), startedAt: Date.now() };
      tell('StartEvent', latest.id, { eventAction: 'START' });
    },

    /** Without a start in this run there is no workflow that could end. */
    end(outcome: string): void {
      if (!latest) return;
      tell('EndEvent', latest.id, {
        eventAction: outcome === 'CANCELLED' ? 'CANCEL' : 'END',
        workflowTime: String(Date.now() - latest.startedAt),
        outcome,
      });
    },
  };
}
