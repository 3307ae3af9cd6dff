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
 * All else that the phone knows of the person goes with them. What was filmed to its end waits for them:
 * it exists nowhere else.
 */
export async function deleteOnLogout(): Promise<void> {
  await Promise.all([clearVideos(), deleteAllScheduledNotifications()]);
}

export async function deleteOnAppDataDeletionRequested(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'Brask' && scope !== 'All') return;
  // Else it might come back into the store right afterwards.
  await recallLastAnswer();
  forgetResults();
  forgetSlice();
  await forgetStoredValues();
  await correctiveSessionActions.forgetEndedSessions();
  // Home has cards for who has results, and others for who has none.
  if (scope === 'Brask') requestFeedReload({ domain: 'Movement' });
  await Promise.all([clearVideoContent(), deleteAllScheduledNotifications()]);
}
