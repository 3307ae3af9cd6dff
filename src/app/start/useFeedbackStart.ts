import { useEffect } from 'react';

import { useAppExperience } from '#core/navigation';
import { isIOS } from '#native';
import { isStoreBuild, ONE_SECOND_MS } from '#platform/utilities';

import { runUnawaited } from '../runUnawaited';

/** The first page's code is still on its way when the splash page goes, and comes first. */
export const FEEDBACK_DELAY_MS = 2 * ONE_SECOND_MS;

async function countDaysOfUse(): Promise<void> {
  const review = await import('#feedback/review');
  review.registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker();
}

async function listenForShakes(): Promise<void> {
  (await import('#feedback/form')).initializePreviaFeedbackShakeDetection();
}

function startFeedback(): void {
  runUnawaited('Counting the days of use', countDaysOfUse);
  // A customer who drops the phone must not end up on the testing app's installation page.
  if (isIOS() && !isStoreBuild()) runUnawaited('Listening for shakes', listenForShakes);
}

/** The last step of start-up: no code of feedback loads before the first screen. */
export function useFeedbackStart(): void {
  const hasLeftSplash = useAppExperience() !== 'TopLevelSplashscreen';

  useEffect(() => {
    const timer = hasLeftSplash ? setTimeout(startFeedback, FEEDBACK_DELAY_MS) : undefined;
    return () => clearTimeout(timer);
  }, [hasLeftSplash]);
}
