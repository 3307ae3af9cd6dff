import { getManifests } from '#core/manifest';

import type { WorkflowName } from './WorkflowName';

/** Whether some domain's manifest brings this workflow. */
export function hasSetupWorkflow(name: WorkflowName): boolean {
  return getManifests().some(({ setupWorkflows }) => setupWorkflows?.[name] !== undefined);
}
