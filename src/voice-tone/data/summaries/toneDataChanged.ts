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

/** How many past days a sync can change. A band that was away may have recorded on any of them. */
const OLDER_DAYS = 7;

/** Removes a deleted conversation from the screens at once, even if their next load fails. */
export function conversationDeleted(id: string): void {
  noteDeletedConversations([id]);
  void forgetDayOf(id);
  tellUIUpdateListeners(DateTime.utc().toISO());
  requestFeedReload({ domain: 'Tone' });
}

async function forgetAll(time: string) {
  const removal = forgetDays();
  // This comes first, because screens reload their day as soon as the silo is empty.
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

/** Whether the person can have new conversations. Without a voice profile, no sync brings any. */
async function mayBeHeard(): Promise<boolean> {
  await ensureEnrollmentStatusInStatum();
  return getState().verrinDomain?.enrollment.enrollmentStatus !== false;
}

/** Updates every screen. Call it after any other change of a person's conversations. */
export async function toneDataChanged(by: 'sync' | 'upload' | 'erasure'): Promise<void> {
  if (by === 'sync' && !(await mayBeHeard())) return;

  // The time of the change. Screens with later data needn't reload.
  const time = DateTime.utc().toISO();
  if (by === 'erasure') await forgetAll(time);
  else await refresh();

  tellUIUpdateListeners(time);
  // After a sync, the feed reloads by itself.
  if (by !== 'sync') requestFeedReload({ domain: 'Tone' });
}
