import type { DataDeletionScope } from '#core/manifest';
import { requestFeedReload } from '#home/feed';

import { correctiveSessionActions } from '../assessments/correctives';
import { forgetSlice } from '../base/forgetSlice';
import { recallLastAnswer } from '../base/lastAnswer';
import { forgetResults } from '../base/resultCache';
import { forgetStoredValues } from '../base/storedValues';
import { clearVideos } from '../services/catalog';
import { deleteAllScheduledNotifications } from '../services/reminders';
import { clearVideoContent } from '../services/upload';

/**
 * Deletes what the phone knows of the person at a sign-out. Films of finished assessments stay for
 * them, as they are the only copies.
 */
export async function deleteOnLogout(): Promise<void> {
  await Promise.all([clearVideos(), deleteAllScheduledNotifications()]);
}

export async function deleteOnAppDataDeletionRequested(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'Brask' && scope !== 'All') return;
  // Waits until the last answer has been read, or it could come back into the store afterwards.
  await recallLastAnswer();
  forgetResults();
  forgetSlice();
  await forgetStoredValues();
  await correctiveSessionActions.forgetEndedSessions();
  // Home shows other cards to people without results.
  if (scope === 'Brask') requestFeedReload({ domain: 'Movement' });
  await Promise.all([clearVideoContent(), deleteAllScheduledNotifications()]);
}
