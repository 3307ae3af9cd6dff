import { afterFirstFigures } from '#core/lifecycle';
import { dispatch } from '#core/store';
import { loadFeedCardsAgain } from '#home/feed';
import { subscribeToPersonChange } from '#platform/authentication';
import { addFeatureNotificationHandler } from '#platform/configuration';
import { describeError, Log } from '#platform/utilities';

import {
  getConversationsErasedAt,
  getHasVbmSessionHistoryFromCache,
  getLatestVbmSessionDateTimeFromStorage,
  removeLatestVbmSessionDateTimeFromStorage,
  setHasVbmSessionHistoryInCache,
  setLatestVbmSessionDateTimeToStorage,
} from '../data/band';
import {
  deleteAudioArtifactsFromStorage,
  ensureEnrollmentStatusInStatum,
  matchBand,
} from '../data/profile';
import type { VbmSessionHistory } from '../data/records';
import { getVbmSessionHistory } from '../data/sessions';
import { DomainHubCardsFeature } from '../features';
import { verrinDomainActionCreators as actions } from '../store';

const logFailure = (error: unknown) => Log.error('VoiceTone', describeError(error));

/**
 * Asks whether the person has conversations. Deleted ones don't count, though the service may still
 * have them for a while.
 */
async function askForHistory(): Promise<VbmSessionHistory> {
  const history = await getVbmSessionHistory();
  const latest = Date.parse(history.latestVbmSessionStartDateTime ?? '');
  const isDeleted = latest <= Date.parse((await getConversationsErasedAt()) ?? '');
  return isDeleted ? { hasVbmSessions: false, latestVbmSessionStartDateTime: null } : history;
}

let latestRound = 0;
let hasStarted = false;

/** Fills the store, first with the phone's memory of the person, then with the service's answer. */
async function fillStore(): Promise<void> {
  latestRound += 1;
  const round = latestRound;
  // Ignores answers for an earlier person.
  const isOver = () => round !== latestRound;

  function show(hasSessions: boolean | null, latestDate: string | null) {
    dispatch(actions.setHasHistoricalData(hasSessions));
    dispatch(actions.setLatestVbmSessionDate(latestDate));
  }

  const [hadSessions, lastDate] = await Promise.all([
    getHasVbmSessionHistoryFromCache(),
    getLatestVbmSessionDateTimeFromStorage(),
    ensureEnrollmentStatusInStatum(),
  ]);
  if (isOver()) return;
  if (hadSessions !== null) show(hadSessions, lastDate);

  await afterFirstFigures();
  if (isOver()) return;
  const { hasVbmSessions, latestVbmSessionStartDateTime: latestDate } = await askForHistory();
  if (isOver() || hasVbmSessions === null) return;

  show(hasVbmSessions, latestDate);
  // These conversations were heard by another phone, so home and hub didn't have their cards.
  if (hasVbmSessions && !hadSessions) loadFeedCardsAgain({ domain: 'Tone' });
  await setHasVbmSessionHistoryInCache(hasVbmSessions);
  if (latestDate) await setLatestVbmSessionDateTimeToStorage(latestDate);
  else await removeLatestVbmSessionDateTimeFromStorage();
}

/**
 * Loads whether the person has conversations. The start calls it by itself. It never rejects, and
 * changes nothing without an answer.
 */
export const loadToneHistory = (): Promise<void> => fillStore().catch(logFailure);

async function tidyUp(): Promise<void> {
  await afterFirstFigures();
  // If the application was killed during an enrollment, its recordings are still stored.
  await deleteAudioArtifactsFromStorage();
  await (await import('../data/keeping')).settleUnfinishedDeletion();
}

/**
 * Reloads the cards when the service has sent the treatments. At a first start offline, home and
 * the hub lack them.
 */
function followTreatment(): void {
  // The present value is emitted at once, and the cards already include it.
  let isNews = false;
  addFeatureNotificationHandler(DomainHubCardsFeature.featureName, () => {
    if (isNews) loadFeedCardsAgain({ domain: 'Tone' });
  });
  isNews = true;
}

/** Starts voice tone when the main experience appears. That may happen again after a sign-in. */
export function startTone(): void {
  if (hasStarted) return;
  hasStarted = true;

  function begin() {
    void loadToneHistory();
    void afterFirstFigures().then(matchBand);
  }
  subscribeToPersonChange(begin);
  begin();
  followTreatment();
  tidyUp().catch(logFailure);
}
