import { useEffect } from 'react';

import { setHasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { hasUserCompletedOobe } from '#connectivity/onboarding-status';
import { rivuzeLifecycleManager } from '#core/lifecycle';
import { getCurrentAppExperience } from '#core/navigation';
import { isOnboardingShown } from '#onboarding/entry';
import {
  createObtainer,
  forgetOobeRun,
  logFailure,
  returnToCurrentPerson,
} from '#onboarding/progress';
import { undoUnprovenPerson } from '#platform/persons';
import { executeWithTimeout } from '#platform/utilities';

const isInMainExperience = () => getCurrentAppExperience() === 'TopLevelHomeTabBarFeed';

/** Not so after a sign-out, or when another onboarding has taken this one's place. */
const isBackHome = () => isInMainExperience() && !isOnboardingShown();

/** Once the band has changed, the next start goes on with the run. */
async function undoRun(): Promise<void> {
  await undoUnprovenPerson();
  if (!isBackHome()) return;
  await returnToCurrentPerson();
  if (!(await hasUserCompletedOobe())) return;

  const { hadSkippedPairing } = createObtainer().getData();
  if (hadSkippedPairing) await setHasUserSkippedStoredAccessoryPairing(true);
  await forgetOobeRun();
}

async function backOut(): Promise<void> {
  await executeWithTimeout(undoRun).catch(logFailure('Backing out of onboarding'));
  if (isBackHome() && rivuzeLifecycleManager.getCurrentState() === 'oobeStart') {
    rivuzeLifecycleManager.notifyMainExperience();
  }
}

/** A second onboarding lies over the main experience, which doesn't notice when that is closed. */
export function useBackingOut(): void {
  useEffect(() => {
    if (!isInMainExperience()) return undefined;
    return () => {
      if (isInMainExperience()) void backOut();
    };
  }, []);
}
