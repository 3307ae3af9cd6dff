import { useEffect, useEffectEvent } from 'react';

import { useDigitalOnly } from '#home/device-onboarding';

import { stopFirstCardTimers } from '../analytics/latencyTimers';
import { reportDeal, reportFeed, splitBySet, type DealtFeed } from './dealReports';
import type { FeedProgress } from './useCardKeysOrder';

/** Logs and counts what has been dealt. */
export function useDealReports(feed: DealtFeed & { progress: FeedProgress; isDealt: boolean }) {
  const { order, isDealt, progress } = feed;
  const [isDigitalOnly] = useDigitalOnly();

  const onDeal = useEffectEvent(() => reportDeal(feed));
  const onOrder = useEffectEvent(() => {
    stopFirstCardTimers(splitBySet(feed));
    if (isDealt) reportFeed(feed, isDigitalOnly);
  });

  useEffect(() => {
    if (isDealt) onDeal();
  }, [isDealt, progress.askedRefreshes]);

  useEffect(() => onOrder(), [order, isDigitalOnly]);
}
