import { DateTime } from 'luxon';
import { useEffect, useMemo, useState } from 'react';

import { useBivoPageMetrics, type PageState } from '#biometrics/data';
import { usePostWorkoutSummaryPage } from '#live-workout/post-workout';
import { createTimeWindow, timeWindowContainsNow } from '#platform/relative-time';
import { isDebugBuild } from '#platform/utilities';

import {
  ActivitySessionDetailsPageBody,
  type ActivitySessionDetailsProps,
} from './ActivitySessionDetailsPageBody';

function getPageName(startTime: string | undefined): string {
  const start = startTime ? DateTime.fromISO(startTime) : DateTime.now();
  return start.isValid && timeWindowContainsNow(createTimeWindow('D', start))
    ? 'ActivitySessionDetails.Now'
    : 'ActivitySessionDetails';
}

function getPageState(props: ActivitySessionDetailsProps): PageState {
  if (props.showLoadingState) return 'Loading';
  return props.errorBannerContent ? 'Error' : 'Ready';
}

/**
 * Whether the summary may take the page's place, for as long as the page is open. A workout that is
 * opened while it waits on the phone has no summary.
 */
function useHasSummary(props: ActivitySessionDetailsProps): boolean | undefined {
  const { showLoadingState = false, errorBannerContent } = props;
  const isUsed = usePostWorkoutSummaryPage();
  const [hasBegun, setHasBegun] = useState(showLoadingState);
  if (!errorBannerContent && !hasBegun) setHasBegun(true);
  if (!hasBegun) return false;
  return (props.debugPostWorkoutSummary && isDebugBuild()) || isUsed;
}

/** A workout's page, or the summary that takes its place once its cards are there. */
export function ActivitySessionDetailsPageFc(props: ActivitySessionDetailsProps) {
  const { sessionId, sessionStartTime } = props;
  const pageName = useMemo(() => getPageName(sessionStartTime), [sessionStartTime]);
  const metrics = useBivoPageMetrics(pageName, sessionStartTime);
  const { reportPageState } = metrics;
  const pageState = getPageState(props);
  const hasSummary = useHasSummary(props);

  useEffect(() => {
    if (sessionStartTime) reportPageState(pageState);
  }, [reportPageState, sessionStartTime, pageState]);

  return (
    <ActivitySessionDetailsPageBody
      key={sessionId}
      {...props}
      hasSummary={hasSummary}
      onRefresh={() => {
        metrics.reportPullToRefresh();
        return props.onRefresh?.();
      }}
    />
  );
}
