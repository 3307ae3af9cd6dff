import { useEffect } from 'react';

import { useActivitySummary, useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';
import { useBivoPageMetrics, useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useAskAgain } from '#platform/loading';
import { createRelativeTimeWeek } from '#platform/relative-time';
import { Log } from '#platform/utilities';

/** This week's goal in points. Null while the week isn't known, or has no score. */
export function useGetActivityScoreGoalValue(pageName: string): number | null {
  const today = useMidnightRolloverLocalDateRefresh();
  const { summary, state, refresh } = useActivitySummary(createRelativeTimeWeek(today));
  useAskAgain(state === 'Error' ? 'failed' : undefined, () => void refresh());
  const isEditable = useIsCustomActivityWeeklyScoreGoalsEnabled();
  const { reportPageState } = useBivoPageMetrics(pageName);

  const score = summary?.biometrics.ActivityScore;
  const goal =
    score?.featureStatus === 'Available'
      ? (score.value?.getFirstOrCustomGoal(isEditable) ?? null)
      : null;

  useEffect(() => reportPageState(state === 'Success' ? 'Ready' : state), [reportPageState, state]);

  const isMissing = goal === null && state !== 'Loading';
  useEffect(() => {
    if (!isMissing) return;
    Log.error(pageName, 'Navigated to page while editable goals feature is not available.');
  }, [isMissing, pageName]);

  return goal;
}
