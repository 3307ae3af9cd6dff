import type { ComponentType } from 'react';

import { createTracker } from './createTracker';

export type PageTracker = (
  pageName: string,
) => <Props extends object>(Page: ComponentType<Props>) => ComponentType<Props>;

const PageView = createTracker('PageView');

const trackPage: PageTracker = (pageName) => (Page) =>
  function TrackedPage(props) {
    return (
      <>
        <PageView trackName={pageName} />
        <Page {...props} />
      </>
    );
  };

/**
 * Creates a page tracker, which logs an event under the page's name each time the page is shown.
 *
 *     const sleepTrackAnalytics = createAnalyticsTracker();
 *     export default sleepTrackAnalytics('sleep_landing')(SleepLandingPage);
 */
export function createAnalyticsTracker(): PageTracker {
  return trackPage;
}
