/*
 * Shows the introduction and, from its button, puts the activity page in its place.
 */
import { useEffect } from 'react';

import { completeIntroduction } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { usePageHandle } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { ActivityFTUEContent } from './ActivityFTUEContent';

export default function ActivityFTUELandingPage() {
  const page = usePageHandle();
  // The function is returned, not called, which makes it the effect's cleanup: the introduction
  // counts as completed when the page unmounts, not when it opens.
  useEffect(() => completeIntroduction, []);

  return (
    <RivuzeNavigationScrollingChildPage
      title={activityLocalization.getString('activity_ftue_page_title')}
    >
      <ActivityFTUEContent onDone={() => page.replace('ActivityPage')} />
    </RivuzeNavigationScrollingChildPage>
  );
}
