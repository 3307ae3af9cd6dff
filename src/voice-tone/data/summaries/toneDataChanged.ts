import { DateTime } from 'luxon';

import { dispatch, getState } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { createTimeWindow } from '#platform/relative-time';
import { range } from '#platform/utilities';

import { verrinDomainActionCreators as actions } from '../../store';
import { ensureEnrollmentStatusInStatum } from '../profile';
import { forgetDayOf, forgetDays, noteDeletedConversations } from '../sessions';
import { tellOfToneDeletion, tellUIUpdateListeners } from './uiUpdates';
import { createTimeWindowForToday, VbmSummaryDataSilo } from './VbmSummaryDataSilo';

/** What a band heard while it was away may belong to any of these. */
const OLDER_DAYS = 7;

/** It leaves the screens at once, and nothing else does, whatever becomes of their next load. */
export function conversationDeleted(id: string): void {
  noteDeletedConversations([id]);
  void forgetDayOf(id);
  tellUIUpdateListeners(DateTime.utc().toISO());
  requestFeedReload({ domain: 'Tone' });
}

async function forgetAll(time: string) {
  const removal = forgetDays();
  // First, since whoever shows a day loads it anew as soon as the silo is empty.
  dispatch(actions.setLastDailySummaryRefreshTime(time));
  dispatch(actions.setShouldAutoRefreshSessions(true));
  tellOfToneDeletion();
  VbmSummaryDataSilo.clearCache();
  await removal;
}

async function refresh() {
  const today = DateTime.now();
  for (const days of range(1, OLDER_DAYS + 1)) {
    const timeWindow = createTimeWindow('D', today.minus({ days }));
    void VbmSummaryDataSilo.invalidate({ timeWindow });
  }
  await VbmSummaryDataSilo.refresh({ timeWindow: createTimeWindowForToday() });
}

/** Nobody listens to somebody without a voice profile, so no sync brings anything of theirs. */
async function mayBeHeard(): Promise<boolean> {
  await ensureEnrollmentStatusInStatum();
  return getState().verrinDomain?.enrollment.enrollmentStatus !== false;
}

/** Call it after whatever else changes a person's conversations, and every screen follows. */
export async function toneDataChanged(by: 'sync' | 'upload' | 'erasure'): Promise<void> {
  if (by === 'sync' && !(await mayBeHeard())) return;

  // That of the change. Who was told since then needn't ask again.
  const time = DateTime.utc().toISO();
  if (by === 'erasure') await forgetAll(time);
  else await refresh();

  tellUIUpdateListeners(time);
  // After a sync, the feed does so by itself.
  if (by !== 'sync') requestFeedReload({ domain: 'Tone' });
}
