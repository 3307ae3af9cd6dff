/*
 * Decides what onboarding does once a workflow is completed. A table leads from each workflow to
 * its successor, either fixed or worked out from the chosen device, the state of the pairing, a
 * check for updates and the features enabled. The result only describes a move, and carrying it
 * out is left to the caller.
 */
import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { OrvelDevice3 } from '#connectivity/devices';
import { isWobEnabledInOobe } from '#fitness-plan';
import { shouldShowOtaCheckPage } from '#onboarding/ota';
import {
  createObtainer,
  getChosenDeviceName,
  hasSetupWorkflow,
  logFailure,
  WorkflowName,
} from '#onboarding/progress';

import { findBandStanding } from './findBandStanding';

/**
 * `show` and `push` differ only in whether the completed workflow stays underneath.
 */
export type Move =
  /** Shows the workflow, either alone or above the one that was completed. */
  | { type: 'show' | 'push'; workflow: WorkflowName }
  /** Finds the next workflow from the stored progress, as after a restart. */
  | { type: 'restore' }
  | { type: 'finish' };

const show = (workflow: WorkflowName): Move => ({ type: 'show', workflow });
const push = (workflow: WorkflowName): Move => ({ type: 'push', workflow });

async function afterDeviceSelection(): Promise<Move> {
  const device = await getChosenDeviceName();
  // Without a chosen device there's no branch to take, so the stored progress decides.
  if (device === null) return { type: 'restore' };
  if (device === OrvelDevice3) {
    const { keepsDevice } = createObtainer().getData();
    // A device that's kept doesn't go through the bedside workflow again.
    return keepsDevice ? show(WorkflowName.permissionRequest) : push(WorkflowName.bedside);
  }
  // Only 'paired' goes straight on. A pairing that was skipped earlier is offered again, just like
  // one that was never done.
  return (await findBandStanding(device)) === 'paired' ? withBand() : push(WorkflowName.pairing);
}

/**
 * Shared by the two ways to a paired band: one that was paired already, and one that has just been
 * paired.
 */
async function withBand(): Promise<Move> {
  return show((await shouldShowOtaCheckPage()) ? WorkflowName.ota : WorkflowName.putOnBand);
}

async function afterPairing(): Promise<Move> {
  // Asked afresh, because the pairing workflow completes in both cases. Without a band, the
  // update, put-on and education workflows are all passed over.
  const hasSkipped = await hasUserSkippedStoredAccessoryPairing();
  return hasSkipped ? show(WorkflowName.permissionRequest) : withBand();
}

async function afterPermissionRequest(): Promise<Move> {
  // The order matters: if no domain has added the workflow, the feature isn't even asked for.
  const asksForObjectives =
    hasSetupWorkflow(WorkflowName.wellnessObjectives) &&
    (await isWobEnabledInOobe().catch(logFailure('Asking about the wellness objectives')));
  return show(asksForObjectives ? WorkflowName.wellnessObjectives : WorkflowName.finishSetup);
}

/**
 * The move after each workflow. Those for the person, the profile and the verification open device
 * selection themselves.
 */
const CHAIN: Record<WorkflowName, () => Move | Promise<Move>> = {
  // The warning may have interrupted a set-up, which has to continue.
  [WorkflowName.phoneModelWarning]: () => ({ type: 'restore' }),
  [WorkflowName.pinSetup]: () => show(WorkflowName.deviceSelection),
  [WorkflowName.deviceSelection]: afterDeviceSelection,
  [WorkflowName.pairing]: afterPairing,
  // From here, a band's path is fixed: putting it on, the education, then the permissions, where
  // it meets the path of the other devices.
  [WorkflowName.ota]: () => show(WorkflowName.putOnBand),
  [WorkflowName.putOnBand]: () => show(WorkflowName.education),
  [WorkflowName.education]: () => show(WorkflowName.permissionRequest),
  [WorkflowName.bedside]: () => show(WorkflowName.permissionRequest),
  [WorkflowName.permissionRequest]: afterPermissionRequest,
  [WorkflowName.wellnessObjectives]: () => show(WorkflowName.finishSetup),
  [WorkflowName.finishSetup]: () => ({ type: 'finish' }),
};

export async function findNextMove(completed: string): Promise<Move> {
  // The name is any string, so it's looked up in a map of the table's own entries. Indexing the
  // object with a name like 'toString' would find an inherited function. Unknown names give
  // undefined, and so a restore.
  const findMove = new Map(Object.entries(CHAIN)).get(completed);
  return findMove?.() ?? { type: 'restore' };
}
