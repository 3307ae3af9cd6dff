import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { getLabDomain } from '#programs/base';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { startProgramsStore } from '../../programs.fixtures';
import { show } from '../adherence.fixtures';
import { ProgramNotificationBlock } from '../index';

const { analytics, notifications, platform, steps } = simulatedPhone;

const settings = () => getLabDomain().adherenceReminderSettings?.instance;
const toggle = () => screen.getByRole('switch', { name: 'Remind me every day' });
const isOn = () => toggle().getAttribute('aria-checked') === 'true';
const stored = { adherenceReminderEnabled: true, reminderHour: 18, reminderMinute: 30 };

const showBlock = (hasReminder = true, own?: typeof stored) =>
  show(
    <ProgramNotificationBlock
      adherenceReminder={
        hasReminder
          ? { notificationText: 'Stairs!', defaultHour: 18, defaultMinute: 30 }
          : undefined
      }
      userExperimentAdherenceReminderSettings={own}
      userExperimentInstanceId="instance"
      catalogExperimentId="program"
      catalogExperimentRevisionId="3"
    />,
  );

beforeEach(async () => {
  await startProgramsStore();
  while (toastApi.get().toast.length > 0) toastApi.pop();
  notifications.setStatus('Authorized');
});

test("it's off at the program's own time until it's switched on, also if the services fail", async () => {
  simulatedCloud.service('programs').refuse(503);
  await showBlock();
  expect([isOn(), screen.queryByText('6:30 PM')]).toEqual([false, expect.anything()]);

  fireEvent.click(toggle());
  await waitFor(() => expect(settings()).toEqual(stored));
  expect(isOn()).toBe(true);
  await waitFor(() =>
    expect(analytics.events('INTERACTION')).toMatchObject([
      { attributes: { eventAction: 'ON', contentId: 'program', contentVersionId: '3' } },
    ]),
  );
});

test('another time is kept, and the same one changes nothing', async () => {
  platform.set('ios');
  await showBlock(true, stored);
  fireEvent.click(screen.getByRole('button', { name: 'Time of the reminder: 6:30 PM' }));
  const field = screen.getByLabelText('Time of the reminder');
  fireEvent.change(field, { target: { value: '07:05' } });
  await waitFor(() =>
    expect(settings()).toEqual({ ...stored, reminderHour: 7, reminderMinute: 5 }),
  );
  expect(screen.getByText('7:05 AM')).toBeDefined();

  // An emptied field still reports the same time.
  fireEvent.change(field, { target: { value: '' } });
  fireEvent.change(field, { target: { value: '07:05' } });
  fireEvent.click(toggle());
  const logged = () =>
    analytics.events('INTERACTION').map(({ attributes }) => attributes.eventAction);
  await waitFor(() => expect(logged()).toContain('OFF'));
  expect(logged()).toEqual(['ON', 'OFF']);
});

test('what the phone fails to store moves back, and the person is told', async () => {
  await showBlock();
  steps.refuse('KeyValueStore.setItem');
  fireEvent.click(toggle());
  await waitFor(() => expect(toastApi.get().toast).toHaveLength(1));
  expect([isOn(), settings()]).toEqual([false, undefined]);

  steps.recover('KeyValueStore.setItem');
  fireEvent.click(toggle());
  await waitFor(() => expect(settings()).toEqual(stored));
});

test("who has forbidden notices is led to the phone's settings, and back it's on", async () => {
  notifications.setStatus('Denied');
  await showBlock();
  fireEvent.click(toggle());
  const open = await screen.findByTestId('notificationSettingsModalDeviceSettingsButton');
  expect([isOn(), settings(), analytics.events('INTERACTION')]).toEqual([false, undefined, []]);

  fireEvent.click(open);
  await waitFor(() => expect(notifications.isSettingsPageOpen()).toBe(true));
  notifications.setStatus('Authorized');
  act(() => notifications.leaveSettingsPage());
  await waitFor(() => expect(settings()).toEqual(stored));
  expect(isOn()).toBe(true);
});

test('a program without a reminder has no block', async () => {
  await showBlock(false);
  expect(screen.queryByTestId('program-notification-block')).toBeNull();
});
