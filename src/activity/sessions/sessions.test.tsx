import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import type { ComponentProps } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ActivitySummaryDataSilo, ActivityWorkoutDataSilo } from '#activity/data';
import { createRelativeTime, createRelativeTimeDay } from '#platform/relative-time';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { forgetPerson } from '#simulator/testing';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

import { createDefaultActivityValues } from './ActivityValues';
import { CreateOrUpdateActivityModal } from './index';

const MAYA = 'person-maya';
const { analytics, clock, metrics, network } = simulatedPhone;
const service = simulatedCloud.service('healthData');

const stored = () => simulatedHealthData.sessionsOf(MAYA);
const sent = (text: string) => service.requests().filter(({ body }) => body.includes(text));
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));
const enter = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label, { selector: 'input, select' }), {
    target: { value },
  });

function open(props?: Partial<ComponentProps<typeof CreateOrUpdateActivityModal>>) {
  const onSaved = vi.fn<() => void>();
  const { unmount } = render(
    <RivuzeToastContextProvider>
      <CreateOrUpdateActivityModal
        isVisible
        isCreateActivity
        activityValues={createDefaultActivityValues()}
        dataSource={{ type: 'Rivuze', identifier: '' }}
        activityCreatedOrUpdated={onSaved}
        dismissModal={() => {}}
        {...props}
      />
    </RivuzeToastContextProvider>,
  );
  return { close: unmount, saved: () => waitFor(() => expect(onSaved).toHaveBeenCalledOnce()) };
}

async function choose(type: string) {
  await press(/^Type/);
  await press(type, 'radio');
}

async function addRowingInVain() {
  await choose('Rowing');
  await press('Add workout');
  await screen.findByText("We couldn't connect");
}

/** Opens the form for yesterday's rugby match, a type that the list doesn't offer. */
function openMatch(props?: Parameters<typeof open>[0]) {
  const { id, version } = simulatedHealthData.putSession(MAYA, {
    id: 'match',
    startTime: '2025-06-12T08:00:00.000Z',
    endTime: '2025-06-12T09:00:00.000Z',
    sessionSubtype: 'Rugby',
    creationType: 'Manual',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
    activityPause: ['10/15', '25/40', '50/55'].map((pause) => {
      const [from, until] = pause.split('/');
      return {
        pauseStartTime: `2025-06-12T08:${from}:00.000Z`,
        pauseEndTime: `2025-06-12T08:${until}:00.000Z`,
      };
    }),
  });
  const activityValues = {
    activityId: id,
    activityVersion: version,
    activityType: 'Rugby' as const,
    activityStartTime: DateTime.fromISO('2025-06-12T10:00'),
    activityTotalTime: { hours: 1, minutes: 0, seconds: 0 },
  };
  return open({ isCreateActivity: false, activityValues, ...props });
}

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  await forgetPerson();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

// A save doesn't wait for its refreshes, and they mustn't run into the next test.
afterEach(async () => {
  service.recover();
  network.goOnline();
  const periods = (['D', 'W', 'M'] as const).map((each) =>
    createRelativeTime(DateTime.now(), each),
  );
  await Promise.all(
    periods.map((relativeTime) => ActivitySummaryDataSilo.refresh({ relativeTime })),
  );
});

test('without a type the types open; with one, two quick presses add one workout', async () => {
  const form = open();
  await press('Add workout');
  await press('Rowing', 'radio');
  expect(sent('manualCreate')).toEqual([]);

  const add = await screen.findByRole('button', { name: 'Add workout' });
  act(() => {
    add.click();
    add.click();
  });
  await form.saved();

  expect(sent('manualCreate')).toHaveLength(1);
  expect(stored()).toMatchObject([
    { sessionSubtype: 'Rowing', startTime: '2025-06-13T12:30:00.000Z', localTimeOffset: 2 },
  ]);
  await waitFor(() => expect(analytics.events('manual_activity_add_success')).toHaveLength(1));
});

test('a total time that would end in the future moves the start back', async () => {
  open();
  await press(/^Total time/);
  await enter('Hours', '2');
  await press('Done');

  await screen.findByRole('button', { name: 'Start time, 12:30 pm' });
  expect(metrics.values('EditSessionAdjustedStartTimeForward', 'Count')).toEqual([1]);
});

test.each([
  ['"Try again"', () => press('Try again'), 'Rowing'],
  ['"Cancel" and "Add"', () => press('Cancel').then(() => press('Add workout')), 'Rowing'],
  [
    'another type',
    async () => {
      await press('Cancel');
      await choose('Yoga');
      await press('Add workout');
    },
    'Yoga',
  ],
])('after a lost answer, %s leaves one workout', async (_, goOn, sessionSubtype) => {
  const form = open();
  service.loseAnswer();
  await addRowingInVain();
  expect(stored()).toHaveLength(1);

  service.recover();
  await goOn();
  await form.saved();
  expect(stored()).toMatchObject([{ sessionSubtype }]);
});

test('an unconfirmed workout is in the next form that opens, and is added once', async () => {
  const first = open();
  service.loseAnswer();
  await addRowingInVain();
  first.close();

  clock.jump(5 * 60_000);
  const second = open();
  service.recover();
  await press('Add workout');
  await second.saved();
  expect(stored()).toHaveLength(1);
});

test('once it has turned up in its day, the next form is for another workout', async () => {
  const first = open();
  service.loseAnswer();
  await addRowingInVain();
  first.close();
  service.recover();
  await ActivitySummaryDataSilo.refresh({ relativeTime: createRelativeTimeDay(DateTime.now()) });

  const second = open();
  await press('Add workout');
  await press('Yoga', 'radio');
  await press('Add workout');
  await second.saved();
  expect(stored()).toHaveLength(2);
});

test('trying again while still offline fails without a request', async () => {
  open();
  network.goOffline();
  await addRowingInVain();
  await press('Try again');

  await waitFor(() =>
    expect(analytics.events('manual_activity_add_failure')[1]?.attributes.error).toBe(
      'Network error: create/update session while internet not reachable',
    ),
  );
  await screen.findByRole('button', { name: 'Try again' });
});

const pauses = () =>
  stored()[0]?.activityPause?.map(({ pauseStartTime, pauseEndTime }) =>
    [pauseStartTime, pauseEndTime].map((time) => time?.slice(11, 16)).join('/'),
  );

test('a match that is moved to another day keeps its type, and both days are loaded again', async () => {
  const form = openMatch();
  await ActivityWorkoutDataSilo.refresh({ sessionId: 'match' });
  await press(/^Date/);
  await enter('Date', '2025-02-28'); // In winter time.
  await press('OK');
  await press('Save changes');
  await form.saved();

  expect(stored()).toMatchObject([
    {
      sessionSubtype: 'Rugby',
      startTime: '2025-02-28T09:00:00.000Z',
      localTimeOffset: 1,
      version: '2',
    },
  ]);
  expect(pauses()).toEqual(['09:10/09:15', '09:25/09:40', '09:50/09:55']);
  for (const day of ['2025-02-28', '2025-06-12']) {
    await waitFor(() => expect(sent(`"timeString":"${day}"`)).toHaveLength(1));
  }
});

test('a match that is shortened keeps the pauses up to its new end', async () => {
  const form = openMatch();
  await ActivityWorkoutDataSilo.refresh({ sessionId: 'match' });
  await press(/^Total time/);
  await enter('Hours', '0');
  await enter('Minutes', '30');
  await press('Done');
  await press('Save changes');
  await form.saved();

  expect(pauses()).toEqual(['08:10/08:15', '08:25/08:30']);
});

test("what fails after the service has saved isn't a failed save", async () => {
  const fail = vi.fn<() => Promise<void>>(() => Promise.reject(new Error('Broken')));
  openMatch({ refreshWorkoutDataSilo: fail, activityCreatedOrUpdated: fail });
  await press('Save changes');

  await waitFor(() => expect(fail).toHaveBeenCalledTimes(2));
  expect(metrics.values('manualUpdateActivitySession', 'SuccessRate')).toEqual([1]);
  expect(screen.queryByText(/We couldn't/)).toBeNull();
});

test('a change that the service refuses is told in a toast, and the form stays', async () => {
  const dismissModal = vi.fn<() => void>();
  openMatch({ dismissModal });
  for (const match of stored())
    simulatedHealthData.putSession(MAYA, { ...match, sessionSubtype: 'Soccer' });
  await press('Save changes');

  await screen.findByText("We couldn't save your changes. Please try again.");
  expect(dismissModal).not.toHaveBeenCalled();
});

test('an edit without id and version closes the form and sends nothing', async () => {
  const dismissModal = vi.fn<() => void>();
  const activityValues = { ...createDefaultActivityValues(), activityType: 'Yoga' as const };
  open({ isCreateActivity: false, activityValues, dismissModal });
  await press('Save changes');

  expect(dismissModal).toHaveBeenCalledOnce();
  expect(sent('manualUpdate')).toEqual([]);
  await waitFor(() => expect(analytics.events('manual_activity_edit_failure')).toHaveLength(1));
});

test('after a lost answer, a service that refuses a known id leaves one workout too', async () => {
  unpromised.set('unknown');
  const form = open();
  service.loseAnswer();
  await addRowingInVain();
  service.recover();
  await press('Try again');
  await form.saved();
  expect(stored()).toHaveLength(1);
});
