import { getManifests } from '#core/manifest';

import type { WorkflowName } from './WorkflowName';

/** Whether a domain's manifest has this workflow. */
export function hasSetupWorkflow(name: WorkflowName): boolean {
  return getManifests().some(({ setupWorkflows }) => setupWorkflows?.[name] !== undefined);
}
