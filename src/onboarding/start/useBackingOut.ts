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

/**
 * Whether the person has returned home. It's false after a sign-out, or when another onboarding has
 * opened.
 */
const isBackHome = () => isInMainExperience() && !isOnboardingShown();

/**
 * Deletes the progress of a run that was left. If the band has changed, the progress stays, and the
 * next start continues with it.
 */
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

/**
 * Cleans up when the person leaves a second onboarding. It's above the main experience, which
 * doesn't notice that it was closed.
 */
export function useBackingOut(): void {
  useEffect(() => {
    if (!isInMainExperience()) return undefined;
    return () => {
      if (isInMainExperience()) void backOut();
    };
  }, []);
}
