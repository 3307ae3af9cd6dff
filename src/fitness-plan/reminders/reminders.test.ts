import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { StorageKey } from '#fitness-plan/base';
import { fetchAllPfpData } from '#fitness-plan/data';
import { Authentication } from '#platform/authentication';
import { Notifications } from '#platform/notifications';
import { simulatedHealthData, simulatedMovement, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import {
  cancelAllNotifications,
  offerReminders,
  scheduleNotificationsForGoal,
  syncAndScheduleStateBasedNotifications,
} from './index';

const { clock, metrics, notifications, steps, storage } = simulatedPhone;
const KEY = StorageKey.pfpScheduledNotifications;

const titles = () => notifications.pending().map(({ title }) => title);
const outcomes = () => metrics.list('Fitness-SyncAndScheduledNotifications');

/** Plans the reminders, and waits until that's done or has failed. */
async function sync(): Promise<void> {
  const count = outcomes().length;
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(outcomes()).toHaveLength(count + 1));
}

async function startPlan(): Promise<void> {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
}

beforeEach(async () => {
  await startPlanStore();
  notifications.setStatus('Authorized');
});

test('a plan has its reminders once, however often they are planned, until they go', async () => {
  await startPlan();
  void syncAndScheduleStateBasedNotifications();
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(outcomes()).toHaveLength(2));
  await sync();
  expect(titles()).toEqual([
    'See where you start',
    'Your next workout is ready',
    'Time for a body scan',
    'Your plan goes on',
    'Still want to lose fat?',
    'Four weeks into your plan',
    'Begin any time',
  ]);

  const [scan, workout] = notifications.pending();
  expect(JSON.stringify(scan)).toMatch(/main\/hub\/PFPNotificationArrivalPage.*BODY_SCAN/);
  expect(JSON.stringify(workout)).toContain('main/hub/FitnessHubPage');

  const other = { title: "Another domain's", body: '' };
  Notifications.scheduleNotification(other, {
    scheduledDateTime: DateTime.now().plus({ days: 1 }),
  });
  await cancelAllNotifications();
  expect(titles()).toEqual([other.title]);
  expect(storage.get(KEY)).toBeNull();
});

test('a scan that another phone has taken needs no reminder', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T08:00:00Z');
  await startPlan();
  await sync();
  expect(titles()).not.toContain('See where you start');
  expect(titles()).toHaveLength(6);
});

test.each(['LOSE_FAT', 'MOVE_BETTER'] as const)(
  'who was measured on another phone yesterday, to %s, is reminded in two weeks',
  async (goal) => {
    // The simulated assessment is thirty days old.
    clock.set('2025-07-12T12:00');
    simulatedMovement.addAssessments(MAYA, 1);
    clock.set('2025-06-13T12:00');
    simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-12T19:00:00Z');
    simulatedRecommendations.setGoal(MAYA, goal);
    simulatedRecommendations.start(MAYA);
    // Tomorrow is the plan's 14th day, and in two weeks its 28th.
    simulatedRecommendations.moveBack(MAYA, 12);
    await fetchAllPfpData();
    await sync();
    const measurements = notifications
      .pending()
      .filter((notice) => JSON.stringify(notice).includes('PFPNotificationArrivalPage'))
      .map(({ dueTime }) => DateTime.fromMillis(dueTime).toFormat('d LLL'));
    expect(measurements).toEqual(['28 Jun']);
  },
);

test('a plan that has ended has none, and one that nobody knows of keeps them', async () => {
  await startPlan();
  await sync();
  const planned = notifications.pending();
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);

  simulatedRecommendations.cancel(MAYA);
  await fetchAllPfpData();
  expect(notifications.pending()).toEqual(planned);
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(titles()).toEqual([]));
});

test('who wants none is asked once, and holds up no cancellation', async () => {
  notifications.setStatus('NotDetermined');
  await startPlan();
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(notifications.isPromptOpen()).toBe(true));
  await cancelAllNotifications();
  notifications.answerPrompt(false);
  await vi.waitFor(() => expect(outcomes()).toHaveLength(1));
  await sync();
  expect([notifications.isPromptOpen(), titles()]).toEqual([false, []]);
});

test('a start asks nobody, and the page of the plan does', async () => {
  notifications.setStatus('NotDetermined');
  await startPlan();
  await syncAndScheduleStateBasedNotifications({ mayAsk: false });
  await vi.waitFor(() => expect(outcomes()).toHaveLength(1));
  expect([notifications.isPromptOpen(), titles()]).toEqual([false, []]);

  await offerReminders();
  await vi.waitFor(() => expect(notifications.isPromptOpen()).toBe(true));
  notifications.answerPrompt(true);
  await vi.waitFor(() => expect(titles()).toHaveLength(7));
});

test('what can’t be written down isn’t planned', async () => {
  await startPlan();
  steps.refuse('KeyValueStore.setItem');
  await sync();
  expect(titles()).toEqual([]);
  expect(outcomes().at(-1)?.value).toBe(0);
});

test('what an earlier release has planned makes room for the plan’s own reminders', async () => {
  const scheduledDateTime = DateTime.now().plus({ days: 3 });
  const id = Notifications.scheduleNotification({ title: 'Old', body: '' }, { scheduledDateTime });
  const old = { notificationProps: { id }, scheduledProps: { scheduledDateTime } };
  storage.set(KEY, JSON.stringify([['first-workout', [old]]]));
  await startPlan();
  await sync();
  expect(titles()).toHaveLength(7);
});

test('a list that can’t be understood counts as none', async () => {
  storage.set(KEY, '{');
  await startPlan();
  await sync();
  expect(titles()).toHaveLength(7);
});

test('a developer sees each reminder of a goal within a minute', async () => {
  await scheduleNotificationsForGoal('MOVE_BETTER');
  const minute = Date.now() + 60_000;
  expect(notifications.pending().every(({ dueTime }) => dueTime < minute)).toBe(true);
  expect(titles()).toHaveLength(6);
});
