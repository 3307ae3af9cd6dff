import { useEffect, useState } from 'react';

import { HomePageManager } from '#home/feed';
import { HomePage, IsDeviceNewContext } from '#home/page';
import { ONE_SECOND_MS } from '#platform/utilities';

import { pullToRefresh } from './pullToRefresh';
import { getRivuzeFakeManifests } from './simulated/getRivuzeFakeManifests';
import type { FeedScenario } from './simulated/scenarios';

interface SimulatedFeedProps {
  feedScenario: FeedScenario;
  registerDelayMs?: number;
}

/** Shows the real feed, with a manager of its own for the scenario's domains. */
export function SimulatedHomeFeedDebugDefault({
  feedScenario,
  registerDelayMs,
}: SimulatedFeedProps) {
  const [manager] = useState(() => {
    const own = HomePageManager();
    const stage = { requestFeedReload: own.requestDataReload, registerDelayMs };
    own.setManifests(getRivuzeFakeManifests(feedScenario, stage));
    return own;
  });

  // Starts a sync, as the band does after a start.
  useEffect(() => {
    const timer = setTimeout(pullToRefresh, ONE_SECOND_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <IsDeviceNewContext value>
      <HomePage manager={manager} />
    </IsDeviceNewContext>
  );
}
