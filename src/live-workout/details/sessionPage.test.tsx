import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  ActivityWorkoutDataSilo,
  getCurrentViewingActivityDetailsPages,
  showWaitingWorkouts,
  updateActivityAfterSync,
} from '#activity/data';
import {
  deviceSyncActivity,
  initialUISyncState,
  onChangeForSyncStateObservable,
} from '#connectivity/sync-state';
import { back, navigateByName } from '#core/navigation';
import { DataSourceType, SessionSubtype } from '#platform/health-data';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { RivuzeToastContextProvider } from '#ui/toasts';

import { prepareSummary } from '../postWorkout.fixtures';
import { ActivitySessionDetailsPageFc } from './index';
import ActivitySessionDetailsPage from './page/ActivitySessionDetailsPage';

const MAYA = 'person-maya';
const { build, metrics, network, storage } = simulatedPhone;
const service = simulatedCloud.service('healthData');

/** All that the carousel knows of the workout. */
const KNOWN = {
  sessionId: 'run',
  sessionVersion: '1',
  sessionStartTime: '2025-06-13T10:00:00.000+02:00',
  sessionEndTime: '2025-06-13T10:45:00.000+02:00',
  sessionSubtype: 'Running',
  sessionCreation: 'Automatic',
};
/** A live workout has no version until the service has answered. */
const JUST_ENDED = { ...KNOWN, sessionVersion: '' };

const putRun = () =>
  simulatedHealthData.putSession(MAYA, {
    id: 'run',
    startTime: '2025-06-13T08:00:00.000Z',
    endTime: '2025-06-13T08:45:00.000Z',
    sessionSubtype: 'Running',
    creationType: 'Automatic',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
  });

function open(params: object, screen = ActivitySessionDetailsPage) {
  return renderPages(
    { ActivitySessionDetailsPage: { screen } },
    'ActivitySessionDetailsPage',
    params,
    {
      beneath: ['Carousel'],
      otherPages: ['InteractiveExerciseInformationPage'],
      providers: [RivuzeToastContextProvider],
    },
  );
}

const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));
const findType = (name: string) => screen.findByRole('heading', { name });
const findChart = () => screen.findByRole('img', { name: /^Heart rate through/ });

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  service.recover();
  network.goOnline();
  ActivityWorkoutDataSilo.clearCache();
});

test('what the carousel knows shows at once, the rest once the service has answered', async () => {
  putRun();
  service.delay(200);
  await open(KNOWN);
  await findType('Running');
  expect(screen.queryByText(/^No heart rate/)).toBeNull();
  await findChart();
});

test('without a network it shows what the carousel knows, and a pull brings the rest', async () => {
  putRun();
  network.goOffline();
  await open(KNOWN);
  await screen.findByText(/You see what your phone knows of it/);
  await findType('Running');
  expect(metrics.values('ActivitySessionDetailsPage', 'Error')).toEqual([1]);

  network.goOnline();
  await press('Refresh');
  await findChart();
});

test('a workout that was moved while it waits keeps its pause', async () => {
  const pauseAt = (hour: string) => [
    {
      pauseStartTime: `2025-06-13T${hour}:10:00.000Z`,
      pauseEndTime: `2025-06-13T${hour}:15:00.000Z`,
    },
  ];
  network.goOffline();
  const moved = {
    id: 'run',
    startTime: '2025-06-13T06:00:00.000Z',
    endTime: '2025-06-13T06:45:00.000Z',
    sessionSubtype: SessionSubtype.Running,
    localTimeOffset: 2,
    activityPause: pauseAt('06'),
    dataSource: { type: DataSourceType.Rivuze, identifier: '' },
  };
  showWaitingWorkouts('test', [moved]);
  onTestFinished(() => showWaitingWorkouts('test', []));
  await open({
    ...JUST_ENDED,
    sessionSummary: { activityPause: pauseAt('08') },
    debugPostWorkoutSummary: true,
    showLoadingState: true,
  });
  const caption = await screen.findByText('Active time');
  expect(caption.parentElement?.textContent).toMatch(/^40 min/);
});

test('a page that knows only an id says what is wrong, and can try again', async () => {
  putRun();
  service.refuse(503);
  await open({ sessionId: 'run', sessionVersion: '' });
  await screen.findByText('Something went wrong');

  service.recover();
  await press('Try again');
  await findType('Running');
});

test.each([
  ['was deleted on another phone', KNOWN, "This workout isn't here"],
  ['is still on its way to the service', JUST_ENDED, 'Running'],
])('a workout that %s', async (_, params, heading) => {
  await open(params);
  await waitFor(() =>
    expect(ActivityWorkoutDataSilo.getCachedData({ sessionId: 'run' })?.data).toBeNull(),
  );
  await findType(heading);
  expect(screen.queryByRole('button', { name: 'Edit workout' })).toBeNull();
});

test('the form changes the workout, and what waited for the service is dropped', async () => {
  putRun();
  const waiting = ['2025-06-13T08:00:00.000Z', '2025-06-13T08:45:00.000Z', 'Running', 'run', '1'];
  storage.set('waiting', JSON.stringify([...waiting, 'run', '[]']));
  storage.set('ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST', '["waiting"]');
  await open(KNOWN);
  await press('Edit workout');
  await press(/^Type, /);
  await press('Rowing', 'radio');
  await press('Save changes');

  await findType('Rowing');
  expect(simulatedHealthData.sessionsOf(MAYA)).toMatchObject([{ sessionSubtype: 'Rowing' }]);
  await waitFor(() => expect(storage.get('waiting')).toBeNull());
});

test('after a deletion its caller is told, and the page goes back', async () => {
  putRun();
  const onActivitySessionUpdated = vi.fn<() => void>();
  const { pageNames } = await open({ ...KNOWN, onActivitySessionUpdated });
  await press(/^Delete workout$/i);
  await press('Delete');

  await waitFor(() => expect(pageNames()).toEqual(['Carousel']));
  expect(onActivitySessionUpdated).toHaveBeenCalledOnce();
});

test('a sync and the return from another page bring what has changed', async () => {
  putRun();
  await open(KNOWN);
  await findChart();

  simulatedHealthData.changeSession(MAYA, 'run', { sessionSubtype: 'Hiking' });
  await act(() => updateActivityAfterSync({ traceId: 'sync', syncStartTime: 0 }));
  await findType('Hiking');

  act(() => navigateByName('InteractiveExerciseInformationPage'));
  await waitFor(async () => expect(await getCurrentViewingActivityDetailsPages()).toBeNull());
  simulatedHealthData.changeSession(MAYA, 'run', { sessionSubtype: 'Walking' });
  act(back);
  await findType('Walking');
  expect(await getCurrentViewingActivityDetailsPages()).toBe('run');
});

test('a live workout can be changed once it is saved', async () => {
  const store = vi.fn<() => void>();
  function LiveWorkout() {
    const [isSaving, setIsSaving] = useState(true);
    return (
      <>
        <button
          onClick={() => {
            putRun();
            setIsSaving(false);
          }}
        >
          Finalize
        </button>
        <ActivitySessionDetailsPageFc
          {...JUST_ENDED}
          sessionSubtype="Running"
          sessionCreation="LiveWorkout"
          showLoadingState={isSaving}
          onRefresh={store}
        />
      </>
    );
  }
  await open({}, LiveWorkout);
  await screen.findByText('Saving your workout…');
  expect(screen.queryByRole('button', { name: /workout|type/i })).toBeNull();

  await press('Finalize');
  await findChart();
  await screen.findByRole('button', { name: 'Edit workout' });
});

test('its pull waits for the workout to be stored', async () => {
  const onRefresh = async () => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    putRun();
  };
  await open({ ...JUST_ENDED, errorBannerContent: { header: 'Offline', body: '' }, onRefresh });
  await screen.findByTestId('activity-session-detail-page-error-banner');
  await press('Refresh');
  await findChart();
});

test.each([
  ['debug', 'Workout summary'],
  ['store', 'Workout'],
] as const)('a %s build that is asked for the summary shows "%s"', async (type, title) => {
  await prepareSummary();
  putRun();
  build.setType(type);
  await open({ ...KNOWN, debugPostWorkoutSummary: true });
  await findType(title);
});

test('while the band syncs, nothing can be edited', async () => {
  putRun();
  await open(KNOWN);
  const findEdit = () => screen.findByRole('button', { name: 'Edit workout' });
  await findEdit();
  const activity = [deviceSyncActivity] as const;
  act(() => onChangeForSyncStateObservable({ isSyncing: { type: 'Syncing', activity } }));
  expect(screen.queryByRole('button', { name: 'Edit workout' })).toBeNull();
  act(() => onChangeForSyncStateObservable(initialUISyncState));
  await findEdit();
});

test('the form opens, however fast the pencil is pressed again', async () => {
  putRun();
  await open(KNOWN);
  const pencil = await screen.findByRole('button', { name: 'Edit workout' });
  act(() => {
    pencil.click();
    pencil.click();
  });
  await screen.findByRole('dialog');
});
