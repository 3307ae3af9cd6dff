import { useEffect, useEffectEvent, useRef } from 'react';

import { useStoreSelector } from '#core/store';
import { useAskAgain } from '#platform/loading';
import { createLogger } from '#platform/utilities';

import { registerUIUpdateListener, useToday } from '../../../data/summaries';
import { loadToneHistory } from '../../../start/startTone';

const log = createLogger('HomePageTile');

/**
 * How recent the enrollment may be for a sync to matter. One that began before it brings nothing
 * new.
 */
const FRESH_MS = 8000;

/** The later of two ISO times. */
function latestOf(a: string | null, b: string | null): string | null {
  if (!a || !b) return a ?? b;
  return Date.parse(a) > Date.parse(b) ? a : b;
}

/** Today's figures for enrolled people. */
export function useTileData() {
  const enrollmentStatus =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus) ?? null;
  const hasVbmSessions =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData) ??
    null;
  // The tile's content isn't known yet, because the first request may have failed.
  const isUnknown = enrollmentStatus === null || (!enrollmentStatus && hasVbmSessions === null);
  useAskAgain(isUnknown ? 'failed' : undefined, () => void loadToneHistory());
  const changedAt =
    useStoreSelector(
      ({ verrinDomain }) => verrinDomain?.dailySummaryUpdateState.lastDailySummaryRefreshTime,
    ) ?? null;

  const { data, loading, setLastRefresh } = useToday(enrollmentStatus === true);
  const enrolledAt = useRef<number>(undefined);
  const updatedAt = useRef<string>(null);

  function refresh() {
    const stamp = latestOf(changedAt, updatedAt.current);
    if (stamp) setLastRefresh(stamp);
  }

  useEffect(() => {
    if (enrollmentStatus) enrolledAt.current = Date.now();
  }, [enrollmentStatus]);

  const onDataChanged = useEffectEvent(refresh);
  useEffect(() => {
    if (changedAt) onDataChanged();
  }, [changedAt]);

  const onUIUpdate = useEffectEvent((time: string) => {
    // An unreadable time never counts as recent.
    if (!(Date.parse(time) - (enrolledAt.current ?? Infinity) >= FRESH_MS)) {
      log.info('It is too early to refresh the tone tile in response to a uiSync event.');
      return;
    }
    updatedAt.current = time;
    refresh();
  });
  useEffect(() => registerUIUpdateListener((time) => onUIUpdate(time)), []);

  return {
    data,
    enrollmentStatus,
    hasVbmSessions,
    isUnknown,
    inProgress: enrollmentStatus === null || loading,
  };
}
