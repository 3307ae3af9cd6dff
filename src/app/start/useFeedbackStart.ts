import { useEffect } from 'react';

import { useAppExperience } from '#core/navigation';
import { isIOS } from '#native';
import { isStoreBuild, ONE_SECOND_MS } from '#platform/utilities';

import { runUnawaited } from '../runUnawaited';

/**
 * Feedback waits this long after the splash page, as the first page's code is still loading and
 * comes first.
 */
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
  // This isn't for store builds: a customer who drops the phone must not get to the installation
  // page of the testing app.
  if (isIOS() && !isStoreBuild()) runUnawaited('Listening for shakes', listenForShakes);
}

/**
 * Starts feedback as the last step of start-up, so that none of its code loads before the first
 * screen.
 */
export function useFeedbackStart(): void {
  const hasLeftSplash = useAppExperience() !== 'TopLevelSplashscreen';

  useEffect(() => {
    const timer = hasLeftSplash ? setTimeout(startFeedback, FEEDBACK_DELAY_MS) : undefined;
    return () => clearTimeout(timer);
  }, [hasLeftSplash]);
}
