import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { back, navigateByName } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';
import { completeHealthSession } from '#programs/data';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { LateResultError, UnscoredError } from '../../assessments/completion';
import { getRecommendedWorkoutsIds } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { braskManifest } from '../../manifest';
import { MAYA, startMovementStore } from '../../movement.fixtures';

const { clock, network, video } = simulatedPhone;
const movement = simulatedCloud.service('movement');
const catalog = simulatedCloud.service('exerciseCatalog');
const media = simulatedCloud.service('mediaMetadata');

const { BraskMainPageWrapper } = braskManifest.pages;
const OTHER_PAGES = [
  'BraskSetupPage',
  'BraskResultsPage',
  'BraskAssessmentOverviewPage',
  'MyLabsWorkoutDetailPage',
  'Help',
];
const openPage = () =>
  renderPages(
    { BraskMainPageWrapper },
    'BraskMainPageWrapper',
    { pageToShow: 'DomainPage' },
    { beneath: ['Home'], otherPages: OTHER_PAGES, keepsStore: true },
  );

const slice = () => getState().braskDomain;
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const press = (control: HTMLElement) => act(async () => void fireEvent.click(control));
const button = (name: string) => screen.findByRole('button', { name });
const skipSwitch = () =>
  screen.findByRole('checkbox', { name: 'Play the exercises without their introductions' });
const isSkipped = async () => (await skipSwitch()).getAttribute('aria-checked') === 'true';
const setNames = () =>
  screen
    .queryAllByRole('button', { name: /^Play these exercises/ })
    .map(({ ariaLabel }) => ariaLabel);
const scoreOf = (index: number) =>
  simulatedMovement.resultsOf(MAYA)[index]?.sessionSummary?.totalScore;

beforeEach(async () => {
  await startMovementStore();
  while (toasts().length > 0) toastApi.pop();
});

test('an older assessment keeps the program and the way to the newest score, not the week', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const { pageInFront } = await openPage();
  await screen.findByText('Your exercise program');
  await screen.findByText('This week');
  await press(await button('Previous assessment'));
  await waitFor(() => expect(screen.queryByText('This week')).toBeNull());
  screen.getByText('Your exercise program');

  await press(screen.getByTestId('brask-hero-score'));
  expect(pageInFront()).toEqual({
    name: 'BraskAssessmentOverviewPage',
    params: { latestUserScore: scoreOf(0) },
  });
});

test('the next assessment is opened once, however often it is pressed', async () => {
  simulatedMovement.addAssessments(MAYA, 1);
  const { pageNames } = await openPage();
  const start = await screen.findByTestId('brask-take-movement');
  await press(start);
  await press(start);
  expect(pageNames()).toEqual(['Home', 'BraskMainPageWrapper', 'BraskSetupPage']);
});

test('what is not there yet, what has failed and what does not exist are told apart', async () => {
  network.goOffline();
  await openPage();
  await screen.findByText("You're offline");
  movement.refuse(400);
  act(() => network.goOnline());
  await screen.findByText('Something went wrong');

  movement.recover();
  act(() => network.goOffline());
  act(() => network.goOnline());
  await screen.findByText('No assessment yet');
});

test('a missing network is told together with what is known, which then stays in its place', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  const { unmount } = await openPage();
  await screen.findByText('Your exercise program');
  unmount();
  act(() => network.goOffline());
  await openPage();
  screen.getByText('Your exercise program');
  screen.getByText("You're offline");
});

test('a first result is said to be on its way, or not to come at all, and then shows', async () => {
  await openPage();
  await screen.findByText('No assessment yet');
  act(() => {
    const late = new LateResultError('Latest session not found');
    dispatch(getActionCreators().setLatestSessionDataError(late));
  });
  await screen.findByText('Your result is on its way');

  act(() => {
    const unscored = new UnscoredError('No session results, sessionStatus is: Failed');
    dispatch(getActionCreators().setLatestSessionDataError(unscored));
  });
  await screen.findByText("We couldn't score this assessment");

  simulatedMovement.addAssessments(MAYA, 1);
  await act(() => sessionDataActions.loadSessionDataResults());
  await screen.findByText('Your exercise program');
});

test('the page opens with the newest assessment, whichever was looked at last', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const { unmount } = await openPage();
  const shown = () => slice()?.sessionDataResultsState.selectedSessionDataResult?.id;
  const idOf = (index: number) => simulatedMovement.resultsOf(MAYA)[index]?.id;
  await press(await button('Previous assessment'));
  await waitFor(() => expect(shown()).toBe(idOf(1)));
  unmount();
  await openPage();
  expect(shown()).toBe(idOf(0));
});

test('exercises that could not be loaded can be asked for again', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  catalog.refuse(400);
  await openPage();
  await screen.findByText(/couldn't load your exercises/);
  catalog.recover();
  await press(await button('Try again'));
  await waitFor(() => expect(setNames()).toHaveLength(3));
});

test('exercises stand there without their films, and a press says so until there are some', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  media.refuse(400);
  await openPage();
  await waitFor(() => expect(setNames()).toHaveLength(3));
  const playFirst = async () => {
    const [first] = screen.getAllByRole('button', { name: /^Play these exercises/ });
    if (first) await press(first);
  };
  await playFirst();
  await waitFor(() => expect(toasts()).toEqual(['next_up_films_missing']));

  media.recover();
  await playFirst();
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
});

test('a press asks for new links to films only once the known ones have expired', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  await openPage();
  await waitFor(() => expect(slice()?.mediaState.correctiveExercisesMedia).toBeDefined());
  const asked = media.requests().length;
  const [first, second] = await screen.findAllByRole('button', { name: /^Play these exercises/ });
  if (first) await press(first);
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  expect(media.requests()).toHaveLength(asked);

  clock.set('2025-06-13T17:00');
  if (second) await press(second);
  await waitFor(() => expect(media.requests().length).toBeGreaterThan(asked));
});

test('introductions are left out from then on, but offline nothing changes', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  const { unmount } = await openPage();
  network.goOffline();
  await press(await skipSwitch());
  await waitFor(() => expect(toasts()).toEqual(['movement_no_internet']));
  expect(await isSkipped()).toBe(false);

  network.goOnline();
  await waitFor(async () => expect((await skipSwitch()).ariaDisabled).not.toBe('true'));
  await press(await skipSwitch());
  await waitFor(async () => expect(await isSkipped()).toBe(true));
  await waitFor(() =>
    expect(catalog.requests().at(-1)?.body).toContain('"withInstructions":false'),
  );

  unmount();
  await openPage();
  await waitFor(async () => expect(await isSkipped()).toBe(true));
});

test('a day is marked by hand and taken back; one that the service refuses is not', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  await openPage();
  const marked = () => slice()?.recommendations.manualAdherenceSessions?.length;

  await press(await button('Mark Monday as done'));
  await screen.findByText('1 of 3 days');
  await waitFor(() => expect(marked()).toBe(1));
  await press(await button("Monday wasn't done"));
  await screen.findByText('0 of 3 days');
  await waitFor(() => expect(marked()).toBe(0));

  movement.refuse(400);
  await press(await button('Mark Monday as done'));
  await waitFor(() => expect(toasts()).toEqual(['progress_change_failed']));
  screen.getByText('0 of 3 days');

  movement.recover();
  act(() => network.goOffline());
  await press(await button('Mark Monday as done'));
  await waitFor(() => expect(toasts()).toContain('movement_no_internet'));
});

test('the exercises are those of the newest assessment that is left', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const { id = '', sessionSummary } = simulatedMovement.resultsOf(MAYA)[0] ?? {};
  const recommendedSets = [{ id: 'plank', title: 'Plank', type: 'Corrective', exerciseIds: [] }];
  simulatedMovement.changeResult(MAYA, id, {
    sessionSummary: { ...sessionSummary, recommendedSets },
  });
  await openPage();
  await waitFor(() => expect(setNames()).toHaveLength(1));

  const newest = slice()?.sessionDataResultsState.sessionDataResults?.[0];
  await act(async () => {
    if (newest) await sessionDataActions.deleteSession(newest);
    await sessionDataActions.loadSessionDataResults({ overwrites: true, updatesSelection: true });
  });
  await waitFor(() => expect(setNames()).toHaveLength(3));
});

test('the workouts are those that the newest assessment recommends, and one that was done counts', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  const { pageInFront } = await openPage();
  await screen.findByText('Recommended workouts');
  await screen.findByText('0 of 3 days');
  const [card] = await screen.findAllByRole('button', { name: /: first steps/ });
  if (card) await press(card);
  const newest = slice()?.sessionDataResultsState.sessionDataResults?.[0];
  const [contentId = ''] = newest ? getRecommendedWorkoutsIds([newest]) : [];
  expect(pageInFront()).toMatchObject({ name: 'MyLabsWorkoutDetailPage', params: { contentId } });

  await completeHealthSession({
    contentId,
    contentVersion: '3',
    contentType: 'WORKOUT',
    userTimeZone: DateTime.local().zoneName,
    startDateTime: new Date().toISOString(),
  });
  // Nobody comes back within a second, so the test waits.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  act(() => back());
  await screen.findByText('1 of 3 days');
});

test('the page closes once all that it has shown was deleted elsewhere', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  const { pageInFront } = await openPage();
  await screen.findByText('Your exercise program');

  act(() => navigateByName('Help'));
  await act(() => braskManifest.onAppDataDeletionRequested('Brask'));
  // Nobody comes back within a second, so the test waits.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  act(() => back());
  await waitFor(() => expect(pageInFront().name).toBe('Home'));
});
