import { navigate } from '#core/navigation';

import { sleepLandingMetrics } from '../landing/figures';

const TIMERS = {
  feed: ['InitialRenderFromHomePage', 'FirstRenderFromHomePageWithTELVOData'],
  hub: ['FocusFromHomeTabNavigation'],
} as const;

/** Opens the landing page, and starts the timers that the page stops. */
export function openSleepPage(from: keyof typeof TIMERS): void {
  for (const timer of TIMERS[from]) sleepLandingMetrics.startLatencyTimer(timer);
  navigate('SleepLandingPage');
}
