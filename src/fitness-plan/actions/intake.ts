import * as v from 'valibot';

import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import {
  dispatchPFPAction,
  INTAKE_FLOW_STEPS,
  StorageKey,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import { createPersonRecord } from '#platform/authentication';

// Both belong to the person, and go when they sign out. What can't be read or kept is in the log.

const storedIsInProgress = createPersonRecord(StorageKey.intakeInProgress, v.boolean());
const storedStep = createPersonRecord(
  StorageKey.latestIntakeStep,
  v.nullable(v.picklist(INTAKE_FLOW_STEPS)),
);

const isInProgress = () => getPfpDomain().miscFlags.isIntakeInProgress;

/** Brings back into the slice what a restart has lost. */
export async function initializeIsIntakeInProgress(): Promise<void> {
  const before = isInProgress();
  const stored = await storedIsInProgress.read();
  // An intake may have begun or ended meanwhile.
  if (stored === null || isInProgress() !== before) return;
  dispatchPFPAction(pfpActionCreators.setIsIntakeInProgress(stored));
}

/** Changes the slice first, and then what is stored. */
export async function updateIsIntakeInProgress(inProgress: boolean): Promise<void> {
  dispatchPFPAction(pfpActionCreators.setIsIntakeInProgress(inProgress));
  await storedIsInProgress.write(inProgress);
}

/** How far a new plan's intake has come. */
export const readLatestIntakeStep = (): Promise<IntakeFlowStep | null> => storedStep.read();

/** Nothing clears it. */
export const updateLatestIntakeStep = (step?: IntakeFlowStep | null): Promise<void> =>
  storedStep.write(step ?? null);
