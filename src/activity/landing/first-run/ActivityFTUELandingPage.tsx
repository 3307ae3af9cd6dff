import { useState } from 'react';

import { markFtueAsCompleted } from '#activity/data';
import { appLocalization } from '#activity/strings';
import { getCurrentAppExperience, usePageEvent, usePageHandle } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { ActivityFTUEContent } from './ActivityFTUEContent';

const log = createLogger('ActivityFTUELandingPage');

export default function ActivityFTUELandingPage() {
  const page = usePageHandle();
  const [experience] = useState(getCurrentAppExperience);

  usePageEvent('didBlur', () => {
    // A sign-out closes the page too, and the next person hasn't seen it.
    if (getCurrentAppExperience() !== experience) return;
    markFtueAsCompleted().catch((error: unknown) =>
      log.warn(`The introduction will be shown again: ${describeError(error)}`),
    );
  });

  return (
    <RivuzeNavigationScrollingChildPage
      title={appLocalization.getString('activity_ftue_page_title')}
    >
      <ActivityFTUEContent onDone={() => page.replace('ActivityPage')} />
    </RivuzeNavigationScrollingChildPage>
  );
}
