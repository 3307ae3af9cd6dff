import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { ActivityWorkoutDataSilo } from '#activity/data';
import { back } from '#core/navigation';
import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { singletonLiveWorkoutApiManager } from '#live-workout/engine';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

import { getLiveWorkoutErrorBannerContent } from './getLiveWorkoutErrorBannerContent';
import LiveWorkoutOngoingSessionPage from './LiveWorkoutOngoingSessionPage';
import LiveWorkoutTabPage from './LiveWorkoutTabPage';

const { analytics, appState, band, bluetooth, metrics, network, screenReader, steps } =
  simulatedPhone;
const service = simulatedCloud.service('healthData');
const { startLiveWorkout, stopLiveWorkout } = singletonLiveWorkoutApiManager;

const pages = {
  LiveWorkoutOngoingSessionPage: { screen: LiveWorkoutOngoingSessionPage },
  LiveWorkoutLivePage: { screen: LiveWorkoutTabPage },
};

/** Time passes in steps, as a page only redraws after each, and then starts its next timer. */
async function pass(ms: number) {
  for (let left = ms; left > 0; left -= 500) {
    await act(() => vi.advanceTimersByTimeAsync(Math.min(left, 500)));
  }
}

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(500);
}

const open = (name: keyof typeof pages, params?: object) =>
  renderPages(pages, name, params, {
    keepsStore: true,
    beneath: ['Before'],
    providers: [RivuzeToastContextProvider],
  });

const sessions = () => simulatedHealthData.sessionsOf('person-maya');

function setBattery(batteryLevel: number) {
  dispatch(
    commonAccessorySetDeviceInformation({
      ...band.deviceInformation(),
      batteryLevel,
      batteryScale: 100,
    }),
  );
}

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  dispatch(commonAccessorySetStatus('Connected'));
  setBattery(80);
});

// The workout is stopped, as the engine continues after a test.
afterEach(async () => {
  service.recover();
  network.goOnline();
  void stopLiveWorkout();
  await pass(60_000);
});

describe('a workout', () => {
  test('begins once after its countdown, and ends in its details', async () => {
    await open('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
    for (const number of ['3', '2', '1']) {
      screen.getByText('Get ready...');
      expect(screen.getByTestId('liveWorkoutCountDownNumber').textContent).toBe(number);
      await pass(1000);
    }
    await pass(10_000);
    act(() => setBattery(79));
    screen.getByLabelText('0 point');
    expect(sessions()).toHaveLength(1);

    await press('Pause');
    await press('Resume');
    await press('Pause');
    fireEvent.click(screen.getByRole('button', { name: 'End workout' }));
    screen.getByText('Saving your workout…');
    // Figures that weren't measured must not show as zero.
    expect(document.body.textContent).not.toMatch(/\b0 ?(min|pts)/);
    await pass(30_000);
    expect(screen.queryByText('Saving your workout…')).toBeNull();
    expect(screenReader.announcements().slice(-2)).toEqual([
      expect.stringContaining('Saving your workout'),
      'Your workout is saved.',
    ]);
    screen.getByRole('heading', { name: 'Running' });
    // There's only one pause, as the workout ended when the second began.
    expect(sessions()).toMatchObject([{ activityPause: [{}] }]);

    const workflow = analytics.events('WORKFLOW').map(({ attributes }) => attributes);
    expect(workflow.map(({ action }) => action)).toEqual(['Resume', 'End', 'End', 'Finalize']);
    expect(new Set(workflow.map(({ workflowInstanceId }) => workflowInstanceId)).size).toBe(1);
    expect(metrics.values('liveWorkoutSessionSummary', 'SuccessRate')).toEqual([1]);

    // The next workout has its own page, so this one doesn't change.
    act(() => void startLiveWorkout('Yoga', 'DataSync'));
    screen.getByRole('heading', { name: 'Running' });
  });

  test('that another one forestalls says that it did not start', async () => {
    const stop = steps.stopBefore(
      'KeyValueStore.getItem ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION_TYPE',
    );
    const { pageNames } = await open('LiveWorkoutOngoingSessionPage', {});
    await pass(3500);
    act(() => void startLiveWorkout('Yoga', 'DataSync'));
    stop.goOn();
    await pass(1000);
    screen.getByText("Your workout didn't start. Please try again.");
    expect(pageNames()).toEqual(['Before']);
  });

  test('that could not be stored says so until it is', async () => {
    await open('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
    service.refuse(503);
    await pass(10_000);
    screen.getByRole('progressbar', { name: 'Waiting for your first points' });
    await press('Pause');
    steps.refuse('KeyValueStore.setMany');
    await press('End workout');
    await pass(120_000);
    screen.getByText("Your workout isn't saved yet");
    expect(sessions()).toEqual([]);

    steps.recover('KeyValueStore.setMany');
    await pass(60_000);
    screen.getByText("Your workout isn't saved online yet");

    expect(toastApi.get().toast).toEqual([]);

    service.recover();
    await press('Refresh');
    await vi.dynamicImportSettled();
    await pass(10_000);
    expect(sessions()).toHaveLength(1);
    expect(screen.queryByText("Your workout isn't saved online yet")).toBeNull();
  });

  test('keeps its length, however slowly the service answers', async () => {
    await open('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
    await pass(10_000);
    // The person opens the workout from the list while it's running.
    for (const { id } of sessions()) ActivityWorkoutDataSilo.preload({ sessionId: id });
    await pass(1000);
    service.delay(3000);
    await pass(40_000);
    await press('Pause');
    await press('End workout');

    const lengths = new Set<string | null | undefined>();
    const isSaving = () => screen.queryByText('Saving your workout…') !== null;
    for (let step = 0; step < 60; step += 1) {
      lengths.add(screen.getByText('Total time').parentElement?.textContent);
      await pass(500);
    }
    expect(isSaving()).toBe(false);
    expect([...lengths]).toEqual([expect.stringMatching(/4\d ?sec/)]);
  });

  test('for which the service gives no points has none, and nothing is wrong', async () => {
    const start = startLiveWorkout('Yoga', 'ActivityDomain');
    if (start.type !== 'Success') throw new Error('The start was refused.');
    const { sessionID: id, startTime } = start.currentLiveWorkout;
    const answerWith = (figures: object) => ({
      __typename: 'Session',
      id,
      version: '1',
      startTime,
      endTime: new Date(Date.parse(startTime) + 1000).toISOString(),
      sessionSubtype: 'Yoga',
      creationType: 'LiveWorkout',
      sessionSummary: {
        __typename: 'ActivitySessionSummary',
        activitySessionOrigin: 'ActivityDomain',
        labsHealthContentId: null,
        sessionScore: null,
        totalDuration: null,
        ...figures,
      },
    });
    simulatedHealthData.answerNextWith('ManualCreateActivitySession', {
      data: { manualCreateActivitySession: answerWith({}) },
    });
    simulatedHealthData.answerNextWith('QueryActivitySessionDetailsPage', {
      data: { session: answerWith({ scoreType: 'None' }) },
    });

    await open('LiveWorkoutOngoingSessionPage');
    for (let minute = 0; minute < 3; minute += 1) {
      await pass(60_000);
      screen.getByLabelText('0 point');
      expect(screen.queryByText(/^Your points can't be updated/)).toBeNull();
    }
  });

  test('whose last save is refused keeps its length, and is told of once', async () => {
    await open('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
    await pass(10_000);
    expect(sessions()).toHaveLength(1);
    service.refuse(503);
    await pass(120_000);
    await press('Pause');
    await press('End workout');
    expect(screen.getByText('Total time').parentElement?.textContent).toContain('2 min');

    await pass(60_000);
    screen.getByText("Your workout isn't saved online yet");
    expect(screen.getByText('Total time').parentElement?.textContent).toContain('2 min');
    expect(screen.queryByText(/^No heart rate was measured/)).toBeNull();
    expect(toastApi.get().toast).toEqual([]);
  });
});

describe('a running workout', () => {
  beforeEach(async () => {
    startLiveWorkout('Running', 'ActivityDomain');
    await open('LiveWorkoutOngoingSessionPage');
    // The pause button shows at once, without a countdown.
    screen.getByRole('button', { name: 'Pause' });
    await pass(5000);
  });

  const disconnect = () => dispatch(commonAccessorySetStatus('Disconnected'));

  test.each([
    ['Bluetooth is off', () => (bluetooth.turnOff(), disconnect()), 'noBluetoothErrorToast'],
    ['Your band has run out', () => (setBattery(3), disconnect()), 'lowBatteryErrorToast'],
    ['Your band has run out', () => (setBattery(0), disconnect()), 'lowBatteryErrorToast'],
    ['Band not connected', disconnect, 'noBandConnectedErrorToast'],
    ["You're offline", () => network.goOffline(), 'noInternetErrorToast'],
  ])('warns: %s', async (text, makeTrouble, counter) => {
    act(makeTrouble);
    await pass(1500);
    expect(screen.queryByText(new RegExp(`^${text}`))).toBeNull();
    await pass(1500);
    screen.getByText(new RegExp(`^${text}`));
    expect(metrics.values(counter, 'Count')).toEqual([1]);
    screen.getByRole('button', { name: 'Pause' });
  });

  test('warns of Bluetooth until it is on again, and then of what is still wrong', async () => {
    act(() => (bluetooth.turnOff(), disconnect()));
    await pass(3000);
    screen.getByText(/^Bluetooth is off/);
    bluetooth.turnOn();
    await pass(4000);
    screen.getByText(/^Band not connected/);
    bluetooth.turnOff();
    await pass(4000);
    screen.getByText(/^Bluetooth is off/);
  });

  test('warns of points that no longer come, until they do', async () => {
    const warning = () => screen.queryByText(/^Your points can't be updated/);
    service.refuse(503);
    await pass(110_000);
    expect(warning()).not.toBeNull();
    service.recover();
    await pass(90_000);
    expect(warning()).toBeNull();
  });

  test('looks anew after a time in the background', async () => {
    act(disconnect);
    await pass(3000);
    act(() => appState.set('background'));
    dispatch(commonAccessorySetStatus('Connected'));
    await pass(60_000);
    act(() => appState.set('active'));
    await pass(100);
    expect(screen.queryByText(/^Band not connected/)).toBeNull();
    await pass(5000);
    expect(screen.queryByText(/^Band not connected/)).toBeNull();
  });
});

describe('the choice of a workout', () => {
  test('needs a connected band', async () => {
    const { pageInFront } = await open('LiveWorkoutLivePage');
    act(() => dispatch(commonAccessorySetStatus('Disconnected')));
    await press('Start workout');
    screen.getByText(/^To begin a live workout, double-press/);
    expect(pageInFront().name).toBe('LiveWorkoutLivePage');
  });

  test('opens the page for the chosen type, or for the workout that runs', async () => {
    const { pageInFront } = await open('LiveWorkoutLivePage');
    fireEvent.click(screen.getByRole('link', { name: 'Show more' }));
    await pass(500);
    fireEvent.click(screen.getByRole('radio', { name: 'Tennis' }));
    await pass(500);
    screen.getByLabelText('Chosen: Tennis');
    await press('Start workout');
    expect(pageInFront()).toEqual({
      name: 'LiveWorkoutOngoingSessionPage',
      params: { sessionSubtype: 'Tennis' },
    });
    await pass(4000);

    act(() => back());
    await pass(500);
    await press('Back to your workout');
    screen.getByRole('button', { name: 'Pause' });
  });
});

test.each([
  ['BLUETOOTH_DISABLED', 'stored', 'online', 'Bluetooth is off'],
  ['NO_SESSION_CONNECTED', 'onPhone', 'offline', "Your band isn't connected"],
  ['NO_INTERNET', 'stored', 'offline', "You're offline"],
  ['NO_INTERNET', 'stored', 'online', undefined],
  ['NO_INTERNET', 'inMemory', 'offline', "Your workout isn't saved yet"],
  ['NotAvailable', 'onPhone', 'offline', "You're offline"],
  ['NotAvailable', 'onPhone', 'online', "Your workout isn't saved online yet"],
  ['NotAvailable', 'stored', 'offline', undefined],
] as const)(
  'after %s, with the workout %s, %s, the banner says %s',
  (error, place, now, header) => {
    const content = getLiveWorkoutErrorBannerContent(error, place, now === 'offline');
    expect(content?.header).toBe(header);
  },
);
