import { DateTime } from 'luxon';

import { activityLandingMetrics } from '#activity/data';
import { navigate } from '#core/navigation';

const TIMERS = {
  feed: ['InitialRenderFromHomePage', 'FirstRenderFromHomePageWithTELVOData'],
  hub: ['FocusFromHomeTabNavigation'],
} as const;

/** Opens today or this week, and starts the timers that the page stops. */
export function openActivityPage(timeGranularity: 'D' | 'W', from: keyof typeof TIMERS): void {
  for (const timer of TIMERS[from]) activityLandingMetrics.startLatencyTimer(timer);
  navigate('ActivityPage', {
    initialTimeWindow: { referenceTime: DateTime.now().toISO(), timeGranularity },
  });
}
