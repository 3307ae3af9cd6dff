import { useState } from 'react';

import { useIsPageFocused, usePageParams } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { withLiveTabNavigation } from '#ui/pages';

import { LiveHeartRatePage } from './LiveHeartRatePage';

/**
 * The page in the live tab. It waits until it's first shown, as the tab's bar mounts all pages at
 * once for their titles.
 */
function LiveHeartRateTab() {
  const { ingressIdentifier } = usePageParams<'LiveHeartRateLivePage'>();
  const isFocused = useIsPageFocused();
  const [wasShown, setWasShown] = useState(isFocused);
  if (isFocused && !wasShown) setWasShown(true);

  return wasShown ? <LiveHeartRatePage fullpage ingressIdentifier={ingressIdentifier} /> : null;
}

export default withLiveTabNavigation(
  LiveHeartRateTab,
  liveWorkoutLocalization.getString('live_heart_rate_tab_title'),
);
