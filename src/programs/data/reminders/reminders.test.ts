import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Notifications } from '#platform/notifications';
import { getLabDomain } from '#programs/base';
import { simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { planExperimentReminders, removeAllExperimentReminders } from '.';
import { MAYA, startProgramsStore } from '../../programs.fixtures';
import {
  activeExperimentsDao,
  loadDao,
  loadReminderSettings,
  setExperimentAdherenceReminderSettings,
} from '../objects';
import { updateAdherenceForDay } from '../rules';

/** A program of four weeks. */
const STRONG = 'program-three-strong-days';
const WATER = 'program-eight-glasses-of-water';
const { analytics, clock, notifications, steps, storage } = simulatedPhone;

const at = (reminderHour: number, adherenceReminderEnabled = true) => ({
  adherenceReminderEnabled,
  reminderHour,
  reminderMinute: 0,
});

const planned = () =>
  notifications
    .pending()
    .map(({ dueTime }) =>
      DateTime.fromMillis(dueTime, { zone: clock.timeZone() }).toFormat('d LLL, HH'),
    );

async function load() {
  activeExperimentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');
}

/** Lists one notice a day, beginning on that day in June. */
const noticesFrom = (day: number, hour: number, count: number) =>
  Array.from({ length: count }, (_, days) =>
    DateTime.local(2025, 6, day, hour).plus({ days }).toFormat('d LLL, HH'),
  );

// It is Friday, 13 June 2025, in Berlin.
beforeEach(async () => {
  await startProgramsStore();
  clock.set('2025-06-13T12:00');
  notifications.setStatus('Authorized');
});

test('each program with a reminder has a notice a day, which opens it, as many as phones hold', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  const water = simulatedPrograms.start(MAYA, WATER);
  await load();
  await planExperimentReminders();
  expect(planned()).toEqual([]);

  await setExperimentAdherenceReminderSettings(strong, at(18));
  await setExperimentAdherenceReminderSettings(water, at(20, false));
  await planExperimentReminders();
  expect(planned()).toEqual(noticesFrom(13, 18, 20));
  const [notice] = notifications.pending();
  const program = getLabDomain().activeProgramContentIdsToProgramComponents[STRONG];
  expect(notice).toMatchObject({
    title: program?.contentTitle,
    body: program?.adherenceReminder?.notificationText,
    notificationInfo: {
      type: 'deeplinking',
      payload: { uri: expect.stringContaining(`main/Lab/MyLabsExperimentDetailPage?params=`) },
    },
  });

  // Ten o'clock has passed today.
  await setExperimentAdherenceReminderSettings(strong, at(10));
  await planExperimentReminders();
  expect(planned()).toEqual(noticesFrom(14, 10, 20));
});

test('a day that is done needs none, and nothing else is planned again for it', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  await load();
  await setExperimentAdherenceReminderSettings(strong, at(18));
  await planExperimentReminders();
  const told = () => analytics.events('notification').length;
  await expect.poll(told).toBe(28);

  const [wrapper] = getLabDomain().activeUserExperimentWrappers ?? [];
  const today = wrapper?.adherence?.segments[0]?.days[0];
  if (!wrapper || !today) throw new Error('The program has no days.');
  expect(await updateAdherenceForDay('test', today.dayId, true, wrapper)).toBe(true);
  await planExperimentReminders();
  expect(planned()).toEqual(noticesFrom(14, 18, 27));
  await expect.poll(told).toBe(29);
});

test('none comes after the program, nor for one that was cancelled', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  await load();
  await setExperimentAdherenceReminderSettings(strong, at(18));
  const end = getLabDomain().activeUserExperimentWrappers?.[0]?.userExperimentInstance;
  clock.set(
    DateTime.fromMillis(end?.expectedEndTime ?? 0)
      .minus({ days: 2 })
      .toISO() ?? '',
  );
  await planExperimentReminders();
  expect(planned()).toHaveLength(2);

  dispatch(getActionCreators().updateActiveUserExperimentWrappers([]));
  await planExperimentReminders();
  expect(planned()).toEqual([]);
});

test('while the programs or settings aren’t known, all stays as an earlier run has planned it', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  await load();
  await setExperimentAdherenceReminderSettings(strong, at(18));
  await planExperimentReminders();
  const { activeUserExperimentWrappers: wrappers = [] } = getLabDomain();

  dispatch(getActionCreators().clearLabDomainState());
  await loadReminderSettings();
  await planExperimentReminders();
  expect(planned()).toHaveLength(28);

  // The notices also stay if the catalog can't be reached.
  dispatch(getActionCreators().updateActiveUserExperimentWrappers(wrappers));
  clock.set('2025-06-14T12:00');
  await planExperimentReminders();
  expect(planned()).toEqual(noticesFrom(14, 18, 27));
});

test('a next run takes back what the one before has planned', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  await load();
  await setExperimentAdherenceReminderSettings(strong, at(18));
  await planExperimentReminders();

  const next = await launch(() => import('.'));
  await next.removeAllExperimentReminders();
  await expect.poll(planned).toEqual([]);
});

test('after an update the reminder stays on, and the old notices make room for the new ones', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  const scheduledDateTime = DateTime.fromISO('2025-06-14T18:00');
  const id = Notifications.scheduleNotification({ title: 'Old', body: '' }, { scheduledDateTime });
  storage.set('lab-notification-settings', JSON.stringify({ [strong]: at(18) }));
  storage.set(
    'lab-scheduled-adherence-notifications',
    JSON.stringify([[strong, { id, scheduledDateTime }]]),
  );
  await loadReminderSettings();
  await planExperimentReminders();
  expect(planned()).toEqual(['14 Jun, 18']);

  await load();
  await planExperimentReminders();
  expect(planned()).toEqual(noticesFrom(13, 18, 28));
  expect(notifications.pending().map(({ title }) => title)).not.toContain('Old');
});

test('what can’t be stored isn’t planned, as nobody could take it back', async () => {
  const strong = simulatedPrograms.start(MAYA, STRONG);
  await load();
  await setExperimentAdherenceReminderSettings(strong, at(18));
  steps.refuse('KeyValueStore.setItem programs.reminders', 1);
  await expect(planExperimentReminders()).rejects.toThrow('was told to fail');
  expect(planned()).toEqual([]);

  await planExperimentReminders();
  expect(planned()).toHaveLength(28);
  await removeAllExperimentReminders();
  expect(planned()).toEqual([]);
});
