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

/** Without what was deleted, which the service may still have for a while. */
async function askForHistory(): Promise<VbmSessionHistory> {
  const history = await getVbmSessionHistory();
  const latest = Date.parse(history.latestVbmSessionStartDateTime ?? '');
  const isDeleted = latest <= Date.parse((await getConversationsErasedAt()) ?? '');
  return isDeleted ? { hasVbmSessions: false, latestVbmSessionStartDateTime: null } : history;
}

let latestRound = 0;
let hasStarted = false;

/** First what the phone remembers of the person, then what the service says. */
async function fillStore(): Promise<void> {
  latestRound += 1;
  const round = latestRound;
  // An answer for the person before must not reach the one after.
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
  // Heard through another phone: home and the hub had nothing to tell of them.
  if (hasVbmSessions && !hadSessions) loadFeedCardsAgain({ domain: 'Tone' });
  await setHasVbmSessionHistoryInCache(hasVbmSessions);
  if (latestDate) await setLatestVbmSessionDateTimeToStorage(latestDate);
  else await removeLatestVbmSessionDateTimeFromStorage();
}

/** The start does so by itself. It never rejects, and leaves what nobody can tell as it is. */
export const loadToneHistory = (): Promise<void> => fillStore().catch(logFailure);

async function tidyUp(): Promise<void> {
  await afterFirstFigures();
  // An enrolment that the end of the application has cut off leaves its sound behind.
  await deleteAudioArtifactsFromStorage();
  await (await import('../data/keeping')).settleUnfinishedDeletion();
}

/** Home and the hub lack cards until the service has told the treatments, as at a first start offline. */
function followTreatment(): void {
  // What is known already is told at once, and the cards have it.
  let isNews = false;
  addFeatureNotificationHandler(DomainHubCardsFeature.featureName, () => {
    if (isNews) loadFeedCardsAgain({ domain: 'Tone' });
  });
  isNews = true;
}

/** When the main experience appears, which it may do again after a sign-in. */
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
