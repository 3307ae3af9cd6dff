import { useEffect, useState } from 'react';

import {
  completeIntroduction,
  extractBiometricValue,
  FtueStorageListenerHandler,
  getFtueStorageValueOrNull,
  type FtueRecord,
} from '#activity/data';

import { usePresentPeriods, useWatchedSummary } from '../useWatchedSummary';

/** Whether the introduction hasn't been completed. Undefined until the record has been read. */
function useIsIncomplete(): boolean | undefined {
  const handler = FtueStorageListenerHandler.getInstance();
  const [isIncomplete, setIsIncomplete] = useState(handler.state?.shouldShowFtue);

  useEffect(() => {
    const follow = (record: FtueRecord) => setIsIncomplete(record.shouldShowFtue);
    handler.registerListener(follow);
    void getFtueStorageValueOrNull()
      .catch(() => null)
      .then((stored) => setIsIncomplete((heard) => heard ?? stored?.shouldShowFtue ?? true));
    return () => handler.deregisterListener(follow);
  }, [handler]);

  return isIncomplete;
}

/**
 * Whether the introduction is due. The first points end it for good, even if later weeks begin
 * without points.
 */
export function useExpectsActivityFtue(): boolean | undefined {
  const isIncomplete = useIsIncomplete();
  const { summary } = useWatchedSummary(usePresentPeriods().thisWeek);
  const hasPoints = summary !== null && (extractBiometricValue(summary, 'ActivityScore') ?? 0) > 0;

  const isOver = isIncomplete && hasPoints;
  useEffect(() => {
    if (isOver) completeIntroduction();
  }, [isOver]);

  // If the week isn't known, the card says so itself.
  return isIncomplete && summary !== null && !hasPoints;
}
