import { forgetChosenPerson, getChosenPerson } from '../person/chosenPerson';
import { removeChosenDeviceName } from './chosenDevice';
import { removeLastVisitedOOBEWorkflowName } from './lastVisitedWorkflow';
import { clearOobeSavedProfile } from './savedProfile';
import { clearOobeData } from './sharedOobeData';

/**
 * Makes onboarding run for the current person again, and deletes what was entered for somebody
 * else.
 */
export async function returnToCurrentPerson(): Promise<void> {
  if (await getChosenPerson()) await clearOobeSavedProfile();
  await forgetChosenPerson();
}

/**
 * Deletes all progress from device selection on, and the choice of a person who hasn't proved their
 * identity.
 */
export async function forgetOobeRun(): Promise<void> {
  await Promise.all([
    returnToCurrentPerson(),
    removeChosenDeviceName(),
    removeLastVisitedOOBEWorkflowName(),
    clearOobeData(),
  ]);
}
