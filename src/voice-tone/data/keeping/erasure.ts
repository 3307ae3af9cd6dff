import { dispatch } from '#core/store';
import { UserDataEraser } from '#native';
import { createPersonCheck, rememberPerson } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { verrinDomainActionCreators as actions } from '../../store';
import {
  clearEnrollmentFromStorage,
  removeLatestVbmSessionDateTimeFromStorage,
  removeShouldDismissLiveBannerFromStorage,
  removeShouldDismissScheduleBannerFromStorage,
  setConversationsErasedAt,
  setHasVbmSessionHistoryInCache,
} from '../band';
import { deleteVoiceProfileFromStorage, ensureEnrollmentStatusInStatum } from '../profile';
import { forgetAllNotes } from './waitingNotes';

const log = createLogger('VBMUserDataEraser');
const { decorateAsync } = createMetrics({ serviceName: 'VBMUserDataEraser' });

/** Takes every step, even if an earlier one fails, and rejects at the end if one has. */
async function takeAll(steps: readonly (() => Promise<unknown>)[]): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const failures: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      log.error(`Erase All Local Data function failed due to reason: ${describeError(error)}.`);
      failures.push(error);
    }
    // The phone erases the data of the current person, so it has to be the same one.
    ensureSamePerson();
  }
  if (failures.length > 0) throw failures[0];
}

async function eraseVoiceProfile(): Promise<void> {
  if (await deleteVoiceProfileFromStorage()) return;
  throw new Error('The voice profile was not deleted everywhere.');
}

/**
 * Shows that there are no conversations. The service may still be deleting them, so the feed's
 * cards stay hidden.
 */
function showNoHistory() {
  dispatch(actions.setShouldFlushCache(true));
  dispatch(actions.setHasHistoricalData(false));
  dispatch(actions.setLatestVbmSessionDate(null));
}

/** Erases the conversations and the voice profile. */
const eraseHistoricalLocalData = decorateAsync('eraseHistoricalLocalData')(async () => {
  await takeAll([
    eraseVoiceProfile,
    () => UserDataEraser.eraseHistoricalLocalData(),
    forgetAllNotes,
  ]);
  await setConversationsErasedAt(new Date().toISOString());
  await setHasVbmSessionHistoryInCache(false);
  await removeLatestVbmSessionDateTimeFromStorage();
  dispatch(actions.setLiveModeSessionSummarySeen(null));
  dispatch(actions.setLiveModeSessionOngoing(null));
  dispatch(actions.setLiveModeLastRecordedSessionID(null));
  showNoHistory();
});

/** Erases all data on the person's voice from the phone, including their settings. */
const eraseAllLocalData = decorateAsync('eraseAllLocalData')(async () => {
  const isSamePerson = rememberPerson();
  try {
    await takeAll([
      eraseVoiceProfile,
      () => UserDataEraser.eraseAllLocalData(),
      () => Promise.all(clearEnrollmentFromStorage()),
      removeShouldDismissScheduleBannerFromStorage,
      removeShouldDismissLiveBannerFromStorage,
    ]);
  } finally {
    // This comes last, because otherwise a screen would read the old status back.
    if (isSamePerson()) {
      dispatch(actions.resetDomainState());
      showNoHistory();
      await ensureEnrollmentStatusInStatum();
    }
  }
});

/** Erases all data on the phone that a deletion of this scope covers. */
export const eraseScope = (scope: 'Verrin' | 'All'): Promise<void> =>
  takeAll(
    scope === 'All' ? [eraseHistoricalLocalData, eraseAllLocalData] : [eraseHistoricalLocalData],
  );
