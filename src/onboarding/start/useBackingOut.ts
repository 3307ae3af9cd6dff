import { useEffect } from 'react';

import { getPairedDevices } from '#connectivity/devices';
import { setHasUserCompletedLastOobe } from '#connectivity/onboarding-status';
import { rivuzeLifecycleManager } from '#core/lifecycle';
import { getCurrentAppExperience } from '#core/navigation';
import { isOnboardingShown } from '#onboarding/entry';
import { forgetOobeRun, logFailure } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

const isInMainExperience = () => getCurrentAppExperience() === 'TopLevelHomeTabBarFeed';

/** Not so after a sign-out, or when another onboarding has taken this one's place. */
const isBackHome = () => isInMainExperience() && !isOnboardingShown();

/** Without a device, the next start leads back into onboarding. */
async function undoRun(): Promise<void> {
  const hasDevice = (await getPairedDevices()).length > 0;
  if (!hasDevice || !isBackHome()) return;
  await setHasUserCompletedLastOobe(true);
  await forgetOobeRun();
}

async function backOut(): Promise<void> {
  // The flag first: the band's sync doesn't start without it.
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
