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

/** Takes every step, whatever becomes of those before, and fails in the end if one has. */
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
    // The phone erases what belongs to whoever is current.
    ensureSamePerson();
  }
  if (failures.length > 0) throw failures[0];
}

async function eraseVoiceProfile(): Promise<void> {
  if (await deleteVoiceProfileFromStorage()) return;
  throw new Error('The voice profile was not deleted everywhere.');
}

/** The service may still be deleting, so the feed's cards stay away. */
function showNoHistory() {
  dispatch(actions.setShouldFlushCache(true));
  dispatch(actions.setHasHistoricalData(false));
  dispatch(actions.setLatestVbmSessionDate(null));
}

/** The conversations, and the voice profile. */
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

/** All that the phone holds of the person's voice, with what they have chosen. */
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
    // Last, or a screen would read the old status back.
    if (isSamePerson()) {
      dispatch(actions.resetDomainState());
      showNoHistory();
      await ensureEnrollmentStatusInStatum();
    }
  }
});

/** What a deletion of that scope leaves nothing of on the phone. */
export const eraseScope = (scope: 'Verrin' | 'All'): Promise<void> =>
  takeAll(
    scope === 'All' ? [eraseHistoricalLocalData, eraseAllLocalData] : [eraseHistoricalLocalData],
  );
