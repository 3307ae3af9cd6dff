import { forgetDailySleepSummaryTimestamp } from '#biometrics/data';
import { subscribeToPersonChange } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { initializeBivoSleepData } from '../data/processing';
import { HomeFeedPinnedBiometricPriorityCache } from '../feed/home/HomeFeedPinnedBiometricPriorityCache';

const logFailure = (error: unknown) => Log.error('Sleep', describeError(error));

/** The kit keeps the answer, so that the landing page has it for its first frame. */
function preloadSleepEducationCarouselVisibility(): void {
  shouldShowEducationCarousel('SleepEducation').catch(logFailure);
}

/** Called once, when the first screen is there. */
export function startSleep(): void {
  // The figures and the processing follow the person by themselves.
  subscribeToPersonChange(() => void forgetDailySleepSummaryTimestamp().catch(logFailure));
  preloadSleepEducationCarouselVisibility();
  initializeBivoSleepData();
  HomeFeedPinnedBiometricPriorityCache.initialize();
}
