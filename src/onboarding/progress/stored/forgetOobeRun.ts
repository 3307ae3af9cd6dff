import { forgetChosenPerson, getChosenPerson } from '../person/chosenPerson';
import { removeChosenDeviceName } from './chosenDevice';
import { removeLastVisitedOOBEWorkflowName } from './lastVisitedWorkflow';
import { clearOobeSavedProfile } from './savedProfile';
import { clearOobeData } from './sharedOobeData';

/** Onboarding is for the current person again, and what was entered for somebody else goes. */
export async function returnToCurrentPerson(): Promise<void> {
  if (await getChosenPerson()) await clearOobeSavedProfile();
  await forgetChosenPerson();
}

/** Forgets all from device selection on, and a person who hasn't proved who they are. */
export async function forgetOobeRun(): Promise<void> {
  await Promise.all([
    returnToCurrentPerson(),
    removeChosenDeviceName(),
    removeLastVisitedOOBEWorkflowName(),
    clearOobeData(),
  ]);
}
