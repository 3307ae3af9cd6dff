import { DateTime } from 'luxon';
import { useEffect, useMemo, useState } from 'react';

import { useBivoPageMetrics, type PageState } from '#biometrics/data';
import { PostWorkoutSummaryPage, usePostWorkoutSummaryPage } from '#live-workout/post-workout';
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
 * Whether the summary has taken the page's place, where it stays. One that is still being saved, or
 * waits on the phone, has none: only the page shows what the phone knows, and sends it again.
 */
function useHasSummary({ showLoadingState, errorBannerContent }: ActivitySessionDetailsProps) {
  const isUsed = usePostWorkoutSummaryPage();
  const [isShown, setIsShown] = useState(false);
  const isReady = isUsed && !showLoadingState && !errorBannerContent;
  if (isReady && !isShown) setIsShown(true);
  return isShown || isReady;
}

/** A workout's page, or the summary that takes its place. */
export function ActivitySessionDetailsPageFc(props: ActivitySessionDetailsProps) {
  const { sessionId, sessionStartTime, debugPostWorkoutSummary } = props;
  const pageName = useMemo(() => getPageName(sessionStartTime), [sessionStartTime]);
  const metrics = useBivoPageMetrics(pageName, sessionStartTime);
  const { reportPageState } = metrics;
  const pageState = getPageState(props);
  const hasSummary = useHasSummary(props);

  useEffect(() => {
    if (sessionStartTime) reportPageState(pageState);
  }, [reportPageState, sessionStartTime, pageState]);

  if (hasSummary || (debugPostWorkoutSummary && isDebugBuild())) {
    return <PostWorkoutSummaryPage sessionId={sessionId} />;
  }
  return (
    <ActivitySessionDetailsPageBody
      key={sessionId}
      {...props}
      onRefresh={() => {
        metrics.reportPullToRefresh();
        return props.onRefresh?.();
      }}
    />
  );
}
