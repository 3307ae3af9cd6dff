import { dispatch, getActionCreators, getState } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { braskMetrics } from '#movement/for-workouts';

import { loadIntoStore } from '../../base/forPerson';
import { ENOUGH_TO_COMPARE, isUnasked } from '../../base/lastAnswer';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { createMovementMemory } from '../../base/resultCache';
import { storedIsDisclaimerAcknowledged, storedIsFirstTimeUser } from '../../base/storedValues';
import { createChangingAnswer } from './createChangingAnswer';
import { newestPlace, readSessions, type HistoryPlace } from './readSessions';
import { deleteStoredSession, getAssessmentsPage } from './sessionData';

interface NewestResults {
  sessions: readonly SessionDataResult[];
  next: HistoryPlace | null;
}

const newestResults = createChangingAnswer<NewestResults>();

/** Where the stored list goes on. Null at the end of the history. */
const olderPlace = createMovementMemory<HistoryPlace | null>(newestPlace);

const resultsState = () => getState().braskDomain?.sessionDataResultsState;
const storedResults = () => resultsState()?.sessionDataResults ?? [];

/** Stores whether there are results, as people without any see other cards. */
function rememberWhetherTheyHaveResults(hasResults: boolean): void {
  void storedIsFirstTimeUser.write(!hasResults);
  if (hasResults) void storedIsDisclaimerAcknowledged.write(true);
}

/**
 * Merges new results into the list. They replace earlier versions, and everything that only the
 * last run knew.
 */
function mergeNewSessionData(sessions: readonly SessionDataResult[]): SessionDataResult[] {
  const ids = new Set(sessions.map(({ id }) => id));
  const known = isUnasked(resultsState()?.sessionDataResults) ? [] : storedResults();
  return [...sessions, ...known.filter(({ id }) => !ids.has(id))].sort((a, b) =>
    a.startTime < b.startTime ? 1 : -1,
  );
}

function showNewest(newest: SessionDataResult | undefined, updatesSelection: boolean): void {
  const actions = getActionCreators();
  if (!newest || updatesSelection || !resultsState()?.selectedSessionDataResult) {
    dispatch(actions.setSelectedSessionDataResult(newest));
  }
  // The history may come while the result of a new assessment is still awaited.
  if (newest && !resultsState()?.isLatestSessionDataResultLoading) {
    dispatch(actions.setLatestSessionDataResultLoaded());
  }
}

/** Shows the first results at once, as the next one for comparison may take just as long. */
function showFirst(sessions: readonly SessionDataResult[]): void {
  if (sessions.length === 0 || resultsState()?.sessionDataResults) return;
  dispatch(getActionCreators().setSessionDataResults(sessions));
  showNewest(sessions[0], false);
}

const { decorateAsync } = braskMetrics;

const getLatestSessionsResults = decorateAsync('getLatestSessionsResults')(
  (isWanted: () => boolean, limit: number | undefined): Promise<NewestResults> =>
    readSessions(
      (place) => getAssessmentsPage(place, limit),
      newestPlace(),
      (sessions) => {
        if (isWanted()) showFirst(sessions);
        return sessions.length >= ENOUGH_TO_COMPARE;
      },
    ),
);

interface LoadOptions {
  /** Selects the newest result, whatever is shown now. */
  updatesSelection?: boolean;
  /** Replaces the list instead of adding to it. */
  overwrites?: boolean;
  /** The number of results on a page. */
  limit?: number;
  /** Accepts known results for now. */
  fastCache?: boolean;
}

const failHistory = (error: Error) =>
  dispatch(getActionCreators().setSessionDataResultsError(error));

export const assessmentActions = {
  /** Loads results. Resolves with the stored list, newest first. */
  loadSessionDataResults: decorateAsync('loadSessionDataResults')(
    async ({
      updatesSelection = false,
      overwrites = false,
      limit,
      fastCache = false,
    }: LoadOptions = {}): Promise<readonly SessionDataResult[]> => {
      const actions = getActionCreators();
      dispatch(actions.setSessionDataResultsLoading());
      await loadIntoStore(
        'failed retrieving assessment session results',
        (isWanted) => newestResults.get(fastCache, () => getLatestSessionsResults(isWanted, limit)),
        {
          keep({ sessions, next }) {
            olderPlace.set(next);
            rememberWhetherTheyHaveResults(sessions.length > 0);
            const results = overwrites ? sessions : mergeNewSessionData(sessions);
            // People who look at the newest result keep seeing the newest one.
            const isNewestShown =
              resultsState()?.selectedSessionDataResult?.id === storedResults()[0]?.id;
            dispatch(actions.setSessionDataResults(results));
            showNewest(sessions[0], updatesSelection || isNewestShown);
          },
          fail: failHistory,
        },
      );
      return storedResults();
    },
  ),

  /**
   * Loads older results when the last one of the list is shown. The list grows by at least one, if
   * there is an older one.
   */
  fetchOlderSessionsPageIfNeeded: decorateAsync('fetchOlderSessionsPageIfNeeded')(
    async (): Promise<void> => {
      const from = olderPlace.get();
      if (!from) {
        log.info('not fetching further session data results because we reached the end');
        return;
      }
      const actions = getActionCreators();
      dispatch(actions.setSessionDataResultsLoading());
      const isNews = ({ id }: SessionDataResult) => !storedResults().some((one) => one.id === id);
      await loadIntoStore(
        'failed prefetching next session results page',
        () =>
          newestResults.ask(() =>
            readSessions(getAssessmentsPage, from, (sessions) => sessions.some(isNews)),
          ),
        {
          keep({ sessions, next }) {
            // If the list has changed meanwhile, it goes on at another place.
            const goesOnHere = olderPlace.get() === from;
            if (goesOnHere) olderPlace.set(next);
            dispatch(
              actions.setSessionDataResults(mergeNewSessionData(goesOnHere ? sessions : [])),
            );
          },
          fail: failHistory,
        },
      );
    },
  ),

  /** Puts a new result first, and shows it. */
  addNewResult(result: SessionDataResult): void {
    newestResults.forget();
    rememberWhetherTheyHaveResults(true);
    const actions = getActionCreators();
    dispatch(actions.setSessionDataResults(mergeNewSessionData([result])));
    dispatch(actions.setLatestSessionDataResultLoaded());
    dispatch(actions.setSelectedSessionDataResult(result));
    requestFeedReload({ domain: 'Movement' });
  },

  /** Has the next load ask the service, which may have results that nobody has heard of. */
  forgetCachedResults: newestResults.forget,

  /** Deletes an assessment. It stays in the list until the history is loaded again. */
  deleteSession: decorateAsync('deleteSession')(
    async (result: SessionDataResult): Promise<void> => {
      const actions = getActionCreators();
      dispatch(actions.setDeleteSessionLoading());
      await loadIntoStore(
        'failed deleting assessment session results',
        () => newestResults.change(() => deleteStoredSession(result)),
        {
          keep: () => dispatch(actions.setDeleteSessionSuccess()),
          fail: (error) => dispatch(actions.setDeleteSessionError(error)),
        },
      );
    },
  ),
};
