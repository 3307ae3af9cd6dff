import * as v from 'valibot';

import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import {
  dispatchPFPAction,
  INTAKE_FLOW_STEPS,
  StorageKey,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import { createPersonRecord } from '#platform/authentication';

// Both records belong to the person, and are deleted when they sign out. Failures to read or write
// them are logged.

const storedIsInProgress = createPersonRecord(StorageKey.intakeInProgress, v.boolean());
const storedStep = createPersonRecord(
  StorageKey.latestIntakeStep,
  v.nullable(v.picklist(INTAKE_FLOW_STEPS)),
);

const isInProgress = () => getPfpDomain().miscFlags.isIntakeInProgress;

/** Restores the slice's flag after a restart. */
export async function initializeIsIntakeInProgress(): Promise<void> {
  const before = isInProgress();
  const stored = await storedIsInProgress.read();
  // An intake may have begun or ended meanwhile.
  if (stored === null || isInProgress() !== before) return;
  dispatchPFPAction(pfpActionCreators.setIsIntakeInProgress(stored));
}

/** Notes whether an intake is in progress: first in the slice, then in the storage. */
export async function updateIsIntakeInProgress(inProgress: boolean): Promise<void> {
  dispatchPFPAction(pfpActionCreators.setIsIntakeInProgress(inProgress));
  await storedIsInProgress.write(inProgress);
}

/** How far a new plan's intake has come. */
export const readLatestIntakeStep = (): Promise<IntakeFlowStep | null> => storedStep.read();

/** Stores how far the intake has come. Without a step it deletes the record, even on a full phone. */
export const updateLatestIntakeStep = (step?: IntakeFlowStep | null): Promise<void> =>
  step ? storedStep.write(step) : storedStep.remove();
