/*
 * Logs once per mount that a deep link led here, then shows the landing page without an initial
 * period.
 */
import { useEffect } from 'react';

import { sendAppDomainLogEvent } from '#platform/analytics';

import { ActivityLandingPage } from './ActivityLandingPage';

export default function ActivityDeepLinkingWrapperPage() {
  useEffect(() => sendAppDomainLogEvent('activity_landing_page_deep_linked', {}, {}), []);
  return <ActivityLandingPage />;
}
