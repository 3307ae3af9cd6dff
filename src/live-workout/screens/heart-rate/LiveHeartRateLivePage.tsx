import { useState } from 'react';

import { appLocalization } from '#activity/strings';
import { useIsPageFocused, usePageParams } from '#core/navigation';
import { withLiveTabNavigation } from '#ui/pages';

import { LiveHeartRatePage } from './LiveHeartRatePage';

/** The live tab's bar mounts each of its pages at once, for their titles. */
function LiveHeartRateTab() {
  const { ingressIdentifier } = usePageParams<'LiveHeartRateLivePage'>();
  const isFocused = useIsPageFocused();
  const [wasShown, setWasShown] = useState(isFocused);
  if (isFocused && !wasShown) setWasShown(true);

  return wasShown ? <LiveHeartRatePage fullpage ingressIdentifier={ingressIdentifier} /> : null;
}

export default withLiveTabNavigation(
  LiveHeartRateTab,
  appLocalization.getString('live_heart_rate_tab_title'),
);
