import { useEffect } from 'react';

import { markFtueAsCompleted } from '#activity/data';
import { appLocalization } from '#activity/strings';
import { getCurrentAppExperience, usePageHandle } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { ActivityFTUEContent } from './ActivityFTUEContent';

const log = createLogger('ActivityFTUELandingPage');

function completeIntroduction() {
  // A sign-out closes the page too, and the next person hasn't seen it.
  if (getCurrentAppExperience() !== 'TopLevelHomeTabBarFeed') return;
  markFtueAsCompleted().catch((error: unknown) =>
    log.warn(`The introduction will be shown again: ${describeError(error)}`),
  );
}

export default function ActivityFTUELandingPage() {
  const page = usePageHandle();
  useEffect(() => completeIntroduction, []);

  return (
    <RivuzeNavigationScrollingChildPage
      title={appLocalization.getString('activity_ftue_page_title')}
    >
      <ActivityFTUEContent onDone={() => page.replace('ActivityPage')} />
    </RivuzeNavigationScrollingChildPage>
  );
}
