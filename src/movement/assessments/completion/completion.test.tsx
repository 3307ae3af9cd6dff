import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { usePageHandle, type PageHandle } from '#core/navigation';
import { getState, RivuzeStoreProvider } from '#core/store';
import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import type { AssessmentEndCallback } from '../../base/AssessmentOutcome';
import { storedIsFirstTimeUser } from '../../base/storedValues';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { sessionDataActions } from '../history';
import { endAssessment } from './completion.fixtures';
import {
  assessmentCallbackAfterDomainPage,
  assessmentCallbackAfterFeedCard,
  assessmentCallbackAfterWelcomePage,
  pollForLatestAssessmentSession,
  useSessionResult,
} from './index';
import { UnscoredError, waitForLateResult } from './waitForResult';

const movement = simulatedCloud.service('movement');

const results = () => getState().braskDomain?.sessionDataResultsState;
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const statusRequests = () =>
  movement.requests().filter(({ url }) => /orchestrator\/v1\/sessions\/[^/]+$/.test(url));

/** Lets time pass. Requests take real time, and the waits between them the phone's. */
const passTime = async (milliseconds: number) => {
  for (let passed = 0; passed < milliseconds; passed += 500) {
    await vi.advanceTimersByTimeAsync(500);
    await new Promise((resolve) => setImmediate(resolve));
  }
};

beforeEach(async () => {
  await startMovementStore();
  while (toasts().length > 0) toastApi.pop();
});

test('a result comes first in the history, with its corrective exercises', async () => {
  simulatedMovement.setComputing({ takesMs: 0 });
  simulatedMovement.addAssessments(MAYA, 2);
  await sessionDataActions.loadSessionDataResults();
  const sessionId = await endAssessment();
  pollForLatestAssessmentSession(sessionId);
  expect(results()?.isLatestSessionDataResultLoading).toBe(true);

  await vi.waitFor(() =>
    expect(getState().braskDomain?.mediaState.correctiveExercisesMedia).toBeDefined(),
  );
  expect(statusRequests()).toHaveLength(1);
  expect(results()).toMatchObject({
    isLatestSessionDataResultLoading: false,
    selectedSessionDataResult: { id: sessionId },
  });
  expect(results()?.sessionDataResults?.map(({ id }) => id)).toEqual(
    simulatedMovement.resultsOf(MAYA).map(({ id }) => id),
  );
  expect(await storedIsFirstTimeUser.read()).toBe(false);
});

test('a result that takes a minute is told of after half of it, and is there on the next visit', async () => {
  simulatedMovement.setComputing({ takesMs: 60_000 });
  await sessionDataActions.loadSessionDataResults();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance', 'Date'] });
  const sessionId = await endAssessment();
  pollForLatestAssessmentSession(sessionId);
  await passTime(31_000);
  expect(results()?.latestSessionDataError?.message).toBe('Latest session not found');
  expect(toasts()).toEqual([]);
  // The last of these requests belongs to the longer wait.
  expect(statusRequests()).toHaveLength(16);

  // The cards also learn of the result, without a visit to the page.
  await passTime(45_000);
  expect(results()).toMatchObject({
    sessionDataResults: [{ id: sessionId }],
    latestSessionDataError: undefined,
  });
  expect(await storedIsFirstTimeUser.read()).toBe(false);
});

test('after days, a phone that is offline and a service in trouble still know nothing of a result', async () => {
  simulatedMovement.setComputing({ takesMs: 0 });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance', 'Date'] });
  const sessionId = await endAssessment();
  simulatedPhone.network.goOffline();
  movement.refuse(503);
  const wait = waitForLateResult(sessionId, Date.now() - 3 * ONE_DAY_MS);
  await passTime(10_000);
  simulatedPhone.network.goOnline();
  await passTime(10_000);
  movement.recover();
  await passTime(30_000);
  expect(await wait).toMatchObject({ id: sessionId });
});

test.each([
  [
    'the service could not read the films',
    async () => {},
    'No session results, sessionStatus is: Failed',
    false,
  ],
  [
    'there is no access token',
    async () => {
      simulatedPhone.authentication.endSession();
      await Authentication.invalidateTokenCache();
    },
    'USER_HAS_LOGGED_OUT',
    true,
  ],
])('nobody waits on when %s', async (_, cause, message, isWatched) => {
  simulatedMovement.setComputing({ takesMs: 0, fails: true });
  const sessionId = await endAssessment();
  await cause();
  pollForLatestAssessmentSession(sessionId, { isWatched });
  await vi.waitFor(() => expect(results()?.latestSessionDataError?.message).toContain(message));
  expect(results()?.isLatestSessionDataResultLoading).toBe(false);
  expect(toasts()).toEqual(isWatched ? [] : ['result_unscored']);
});

test.each([
  ['has closed the page of the result', true],
  ['has come back to a page without it', false],
])('who %s is told when there will be none', async (_, hasPage) => {
  simulatedMovement.setComputing({ takesMs: 0, fails: true });
  const sessionId = await endAssessment();
  pollForLatestAssessmentSession(sessionId);
  const wrapper = RivuzeStoreProvider;
  if (hasPage) renderHook(() => useSessionResult(sessionId), { wrapper }).unmount();
  await vi.waitFor(() => expect(toasts()).toEqual(['result_unscored']));
});

test('a page that has given up on a new result still hears that it never comes', async () => {
  simulatedMovement.setComputing({ takesMs: 150_000, fails: true });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance', 'Date'] });
  const sessionId = await endAssessment();
  pollForLatestAssessmentSession(sessionId);
  const { result } = renderHook(() => useSessionResult(sessionId), {
    wrapper: RivuzeStoreProvider,
  });
  // The page is drawn at the end of each step.
  for (let step = 0; step < 20; step += 1) await act(() => passTime(10_000));
  expect(result.current).toMatchObject({ status: 'failed', error: expect.any(UnscoredError) });
  expect(toasts()).toEqual([]);
});

test('a page finds a result wherever it is, and shows it on after its deletion', async () => {
  simulatedMovement.setComputing({ takesMs: 0 });
  simulatedMovement.addAssessments(MAYA, 30);
  const oldest = simulatedMovement.resultsOf(MAYA).at(-1)?.id ?? '';
  const find = (id: string) =>
    renderHook((sessionId) => useSessionResult(sessionId), {
      initialProps: id,
      wrapper: RivuzeStoreProvider,
    });

  const { result, rerender } = find(oldest);
  expect(result.current).toEqual({ status: 'awaited' });
  await waitFor(() => expect(result.current).toMatchObject({ result: { id: oldest } }));

  const awaited = await endAssessment();
  rerender(awaited);
  expect(result.current).toEqual({ status: 'awaited' });
  await waitFor(() => expect(result.current).toMatchObject({ result: { id: awaited } }));

  await act(() => sessionDataActions.loadSessionDataResults());
  const stored = find(awaited).result;
  expect(stored.current).toMatchObject({ result: { id: awaited } });
  const [newest] = results()?.sessionDataResults ?? [];
  if (newest) await act(() => sessionDataActions.deleteSession(newest));
  await act(() => sessionDataActions.loadSessionDataResults({ overwrites: true }));
  expect(results()?.sessionDataResults).not.toContainEqual(newest);
  expect(stored.current).toMatchObject({ result: { id: awaited } });

  rerender('unknown');
  simulatedPhone.network.goOffline();
  rerender('also unknown');
  await waitFor(() => expect(result.current).toMatchObject({ status: 'failed' }));
});

const WRAPPER = 'BraskMainPageWrapper';
const RESULTS = 'BraskResultsPage';

test.each<[string, AssessmentEndCallback, string[], string[]]>([
  ['welcome page', assessmentCallbackAfterWelcomePage, [WRAPPER], [WRAPPER, RESULTS]],
  ['feed card', assessmentCallbackAfterFeedCard, ['Home'], ['Home', WRAPPER, RESULTS]],
  ['domain page', assessmentCallbackAfterDomainPage, [WRAPPER], [WRAPPER, RESULTS]],
])('after the %s an assessment ends there, or with its result', async (_, end, beneath, shown) => {
  const open = async () => {
    let handle: PageHandle | undefined;
    const Capture = () => {
      handle = usePageHandle();
      return null;
    };
    const pages = await renderPages({ Capture: { screen: Capture } }, 'Capture', undefined, {
      beneath: [...beneath, 'BraskSetupPage'],
      otherPages: [WRAPPER, RESULTS],
      keepsStore: true,
    });
    if (!handle) throw new Error('The capture page is missing.');
    return { ...pages, navigation: handle };
  };

  for (const status of ['canceled', 'error'] as const) {
    const { navigation, pageNames, unmount } = await open();
    act(() => end({ status, navigation }));
    expect(pageNames()).toEqual(beneath);
    expect(toasts()).toEqual(status === 'error' ? ['capture_leave_error'] : []);
    unmount();
  }

  const { navigation, pageNames, pageInFront } = await open();
  act(() => end({ status: 'completed', sessionIdToWaitFor: 'session', navigation }));
  expect(pageNames()).toEqual(shown);
  expect(pageInFront().params).toEqual({
    arrivedFromAssessment: true,
    sessionIdToWaitFor: 'session',
  });
});
