import { act, fireEvent, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { FlowDirector, useWorkoutPage } from '#camera-workouts/engine';
import { mockCatalogWorkoutJS, mockCheckInCatalog } from '#camera-workouts/samples';
import { rememberWorkoutOwner } from '#camera-workouts/vocabulary';
import { navigateByName } from '#core/navigation';
import { aiwManifest } from '#manifest/camera-workouts';
import { setClient } from '#platform/media-metadata';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

const CANCELLATION = { adhered: false, mediaProgressMetadataMap: new Map() };
function WorkoutPage() {
  useWorkoutPage();
  return null;
}
const EMPTY = { screen: WorkoutPage };
const PAGES = { ...aiwManifest.pages, AiwSetupPages: EMPTY, AiwExperience: EMPTY };
const ingress = { contentId: 'content', onWorkoutCompleted: vi.fn(), onWorkoutCanceled: vi.fn() };

const openPage = (name: keyof typeof PAGES, params?: object) =>
  renderPages(PAGES, name, params, {
    slices: { aiwDomain: aiwManifest },
    beneath: ['Programs'],
    otherPages: ['SettingsHelpPage'],
  });
const isRunning = () => FlowDirector.instance !== undefined;
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const untilOver = () => act(() => vi.waitFor(() => expect(isRunning()).toBe(false)));

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});
afterEach(async () => {
  await act(async () => FlowDirector.instance?.exit('EXIT'));
  while (toasts().length > 0) toastApi.pop();
  vi.clearAllMocks();
});

test.each([
  { why: 'a store build', build: 'store', contentMetadata: mockCatalogWorkoutJS },
  { why: 'content that is no workout', build: 'debug', contentMetadata: { rounds: 'none' } },
] as const)('$why starts nothing, and is handed back once', async ({ build, contentMetadata }) => {
  simulatedPhone.build.setType(build);
  const { pageNames } = await openPage('AiwIngressPage', { ...ingress, contentMetadata });

  expect(ingress.onWorkoutCanceled.mock.calls).toEqual([[CANCELLATION]]);
  expect(isRunning()).toBe(false);
  await vi.waitFor(() => expect(pageNames()).toEqual(['Programs']));
  expect(toasts()).toEqual([expect.stringContaining('CHOOSE ANOTHER ONE')]);
  await vi.waitFor(() =>
    expect(simulatedPhone.analytics.events('WORKFLOW')).toMatchObject([
      { attributes: { pageId: 'NO_SESSION_ID', reasonCode: 'INGRESS', contentId: 'content' } },
    ]),
  );
});

test.each([
  { workoutMode: 'CheckIn', contentMetadata: mockCheckInCatalog },
  { workoutMode: 'Interactive', contentMetadata: mockCatalogWorkoutJS },
])(
  '$workoutMode content starts that workout, whose first page takes the place of the entry',
  async ({ workoutMode, contentMetadata }) => {
    const { pageNames } = await openPage('AiwIngressPage', { ...ingress, contentMetadata });
    const { sessionMetadata } = FlowDirector.instance?.services ?? {};
    expect(sessionMetadata).toMatchObject({ workoutMode, catalogId: 'content' });

    await act(() => vi.waitFor(() => expect(pageNames()).toEqual(['Programs', 'AiwSetupPages'])));
    expect(ingress.onWorkoutCanceled).not.toHaveBeenCalled();
  },
);

test('who goes back from the entry while all is prepared finds no workout', async () => {
  simulatedPhone.steps.silence('NativeUtils.areClosedCaptionsEnabled');
  const contentMetadata = mockCatalogWorkoutJS;
  const { pageNames } = await openPage('AiwIngressPage', { ...ingress, contentMetadata });
  act(() => simulatedPhone.systemBack.press());
  await untilOver();
  expect(ingress.onWorkoutCanceled.mock.calls).toEqual([[CANCELLATION]]);
  expect(pageNames()).toEqual(['Programs']);
});

test('a page that opens above the entry leaves the workout beneath it', async () => {
  const contentMetadata = mockCatalogWorkoutJS;
  const { pageNames } = await openPage('AiwIngressPage', { ...ingress, contentMetadata });
  act(() => navigateByName('SettingsHelpPage'));

  await act(() =>
    vi.waitFor(() =>
      expect(pageNames()).toEqual(['Programs', 'AiwSetupPages', 'SettingsHelpPage']),
    ),
  );
  expect(simulatedPhone.screen.orientation()).toBe('portrait');
  expect(isRunning()).toBe(true);
  act(() => simulatedPhone.systemBack.press());
  await vi.waitFor(() => expect(simulatedPhone.screen.orientation()).toBe('landscapeRight'));
  expect(ingress.onWorkoutCanceled).not.toHaveBeenCalled();
});

test('a sign-out ends the workout that is under way', async () => {
  const contentMetadata = mockCheckInCatalog;
  const { pageNames } = await openPage('AiwIngressPage', { ...ingress, contentMetadata });
  await act(() => aiwManifest.lifecycleHandler.onLogout());
  expect(isRunning()).toBe(false);
  expect(ingress.onWorkoutCanceled).toHaveBeenCalledOnce();
  expect(pageNames()).toEqual(['Programs']);
});

test('the details page stays beneath its workout, and can start the next one', async () => {
  const { pageNames } = await openPage('AiwDetailsPage');
  const button = screen.getByTestId('button-lab-cta');
  fireEvent.click(screen.getByText('Weekly check-in'));
  fireEvent.click(button);
  screen.getByText('Getting your workout ready');

  await act(() => vi.waitFor(() => expect(pageNames().at(-1)).toBe('AiwSetupPages')));
  expect(pageNames()).toEqual(['Programs', 'AiwDetailsPage', 'AiwSetupPages']);
  expect(FlowDirector.instance?.services.sessionMetadata.workoutMode).toBe('CheckIn');

  await act(async () => FlowDirector.instance?.exit('EXIT'));
  await vi.waitFor(() => expect(pageNames()).toEqual(['Programs', 'AiwDetailsPage']));
  expect(screen.queryByText('Getting your workout ready')).toBeNull();
});

test('the results of a sample lead to its stored session', async () => {
  const start = vi.spyOn(FlowDirector, 'start').mockResolvedValue(undefined);
  await openPage('AiwDetailsPage');
  fireEvent.click(screen.getByTestId('button-lab-cta'));
  await act(() => vi.waitFor(() => expect(start).toHaveBeenCalled()));

  const [workout] = start.mock.lastCall ?? [];
  start.mockRestore();
  act(() =>
    workout?.onWorkoutCompleted({
      owner: rememberWorkoutOwner(),
      startTime: DateTime.now(),
      endTime: DateTime.now(),
      instanceMetadata: { ACTIVITY_SESSION_ID: 'stored' },
      adhered: true,
      mediaProgressMetadataMap: new Map(),
      resultsModal: ({ healthSession }) => healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID,
    }),
  );
  await screen.findByText('stored');
});

test('offline the details page starts nothing, and says why', async () => {
  simulatedPhone.network.goOffline();
  await openPage('AiwDetailsPage');
  fireEvent.click(screen.getByTestId('button-lab-cta'));

  await vi.waitFor(() => expect(toasts()).toEqual(["YOU'RE OFFLINE"]));
  expect(isRunning()).toBe(false);
  expect(screen.queryByText('Getting your workout ready')).toBeNull();
});

test('results close into the movement assessment', async () => {
  const resultsModal = ({ contentId, onDismiss }: { contentId: string; onDismiss: () => void }) => (
    <button onClick={onDismiss}>{contentId}</button>
  );
  const { pageNames } = await renderPages(
    PAGES,
    'AiwMockCongratulationsPage',
    { resultsModal },
    { otherPages: ['BraskMainPageWrapper'] },
  );
  fireEvent.click(await screen.findByText('tempContentId'));
  await vi.waitFor(() => expect(pageNames().at(-1)).toBe('BraskMainPageWrapper'));
});
