import { navigate } from '#core/navigation';

import { sleepLandingMetrics } from '../landing/figures';

const TIMERS = {
  feed: ['InitialRenderFromHomePage', 'FirstRenderFromHomePageWithTELVOData'],
  hub: ['FocusFromHomeTabNavigation'],
} as const;

/** The page stops the timers. */
export function openSleepPage(from: keyof typeof TIMERS): void {
  for (const timer of TIMERS[from]) sleepLandingMetrics.startLatencyTimer(timer);
  navigate('SleepLandingPage');
}
