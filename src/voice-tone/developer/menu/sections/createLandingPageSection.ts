/*
 * Builds debug buttons that put the landing page into a chosen state. A press writes made-up data,
 * a loading flag or an error into the daily summary context and then opens the page. Data, loading
 * and errors are separate entries under one key for today, so the helpers set them together to
 * keep a leftover from an earlier press out of the new state.
 */
import type { ContextType } from 'react';

import { navigate } from '#core/navigation';

import {
  NetworkNotReachableError,
  serializeTimeWindow,
  SessionMode,
  type VbmSession,
} from '../../../data/records';
import { createTimeWindowForToday, type DailySummaryDataContext } from '../../../data/summaries';
import { getAggregatedSessionsMock, getRandomSessions, getSessionMock } from '../../mocks';
import type { DebugToolSection } from '../HelperButtonsList';

/** Buttons for states of the landing page, which last until the day's data changes. */
export function createLandingPageSection({
  addData,
  setDataMap,
  setErrorMap,
  addLoading,
  addError,
}: ContextType<typeof DailySummaryDataContext>): DebugToolSection {
  // Worked out once, when the section is built, so presses after midnight still write to that day.
  const today = serializeTimeWindow(createTimeWindowForToday());

  // The change runs at the press, so random data is drawn anew each time, and it comes before the
  // page opens.
  function button(name: string, title: string, change: () => void) {
    function onPress() {
      change();
      navigate('VBMLandingPage');
    }
    return { type: 'ListItemButton', testID: `landing-page-${name}`, title, onPress } as const;
  }

  // Replacing the map clears the errors of all days, while the loading flag changes for today
  // alone.
  function setWorking(isLoading: boolean) {
    setErrorMap({});
    addLoading([today, isLoading]);
  }

  function fail(error: Error) {
    addLoading([today, false]);
    addError([today, error]);
  }

  // The id is fixed, so 'Normal' describes the same conversation as an earlier 'Pending'. The
  // figures are random and don't follow from the session.
  function showManualSession(status: VbmSession['status']) {
    const session = getSessionMock({ id: '12345', status, mode: SessionMode.Manual });
    addData([today, { sessions: [session], dailyAggregation: getAggregatedSessionsMock() }]);
    setWorking(false);
  }

  return {
    title: 'Landing Page Helpers',
    data: [
      button('random-data', 'Set to random data state', () => {
        // One draw feeds both the list and the figures, so they agree.
        const sessions = getRandomSessions();
        addData([today, { sessions, dailyAggregation: getAggregatedSessionsMock(sessions) }]);
        setWorking(false);
      }),
      button('empty-loading', 'Set to Empty Loading State', () => {
        setDataMap({});
        setWorking(true);
      }),
      button('cached-loading', 'Set to Loading State With Cached Data', () => {
        addData([today, { sessions: [], dailyAggregation: getAggregatedSessionsMock() }]);
        setWorking(true);
      }),
      // An error only shows without the day's figures, so empty the day first.
      button('network-error', 'Set to Network error ', () => fail(new NetworkNotReachableError())),
      button('generic-error', 'Set to Generic error ', () => fail(new Error('random error'))),
      button('pending-session', 'Create Pending Session', () => showManualSession('Pending')),
      button('complete-pending-session', 'Complete Pending Session', () =>
        showManualSession('Normal'),
      ),
    ],
  };
}
