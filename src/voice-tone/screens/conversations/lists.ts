import { useMemo } from 'react';

import type { TimeWindow } from '#platform/relative-time';

import {
  filterNotableMomentsWithSessionIds,
  isToday,
  SessionMode,
  type VbmNotableMoment,
  type VbmSession,
} from '../../data/records';

/** Removes conversations that the band heard on its schedule, because they aren't listed. */
const filterNonAutoSessions = (sessions: readonly VbmSession[]): VbmSession[] =>
  sessions.filter(({ mode }) => mode !== SessionMode.Auto);

export const useOnlyNonAdcSessions = (sessions: readonly VbmSession[]): VbmSession[] =>
  useMemo(() => filterNonAutoSessions(sessions), [sessions]);

/** The notable moments of the given conversations. For today, the latest comes first. */
export function useOrderedNotableMoments(
  moments: readonly VbmNotableMoment[],
  timeWindow: TimeWindow,
  sessions: readonly VbmSession[],
): VbmNotableMoment[] {
  return useMemo(() => {
    const shown = filterNotableMomentsWithSessionIds(moments, sessions);
    return isToday(timeWindow.startTime) ? shown.toReversed() : shown;
  }, [moments, timeWindow, sessions]);
}
