import { removeChosenDeviceName } from './chosenDevice';
import { removeLastVisitedOOBEWorkflowName } from './lastVisitedWorkflow';
import { clearOobeData } from './sharedOobeData';

/** Forgets all from device selection on, so that the next restore stops there. Person and profile stay. */
export async function forgetOobeRun(): Promise<void> {
  await Promise.all([
    removeChosenDeviceName(),
    removeLastVisitedOOBEWorkflowName(),
    clearOobeData(),
  ]);
}
