import { useEffect, useEffectEvent } from 'react';

import { UpdateState } from '#home/cards';
import { useDigitalOnly } from '#home/device-onboarding';

import { stopFirstCardTimers } from '../analytics/latencyTimers';
import { reportDeal, reportFeed, splitBySet, type DealtFeed } from './dealReports';
import type { FeedProgress } from './useCardKeysOrder';

/** Logs and counts what has been dealt. */
export function useDealReports(feed: DealtFeed & { progress: FeedProgress }) {
  const { order, cards, configuration, errorInfo } = feed;
  const isLoaded = feed.progress.updateState === UpdateState.BelowTheFold;
  const [isDigitalOnly] = useDigitalOnly();

  const onDeal = useEffectEvent(() => reportDeal(feed));
  const onOrder = useEffectEvent(() => {
    if (isLoaded) reportFeed(feed, isDigitalOnly);
  });

  // Every deal has its own report. A start on the same day makes no deal.
  useEffect(() => {
    if (errorInfo) onDeal();
  }, [errorInfo]);

  useEffect(
    () => stopFirstCardTimers(splitBySet({ order, cards, configuration })),
    [order, cards, configuration],
  );
  useEffect(() => onOrder(), [order, isLoaded, isDigitalOnly]);
}
