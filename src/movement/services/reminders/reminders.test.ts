import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Notifications } from '#platform/notifications';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore, THEO } from '../../movement.fixtures';
import { deleteAllScheduledNotifications } from './index';
import { getNotificationsOverview, updateNotificationsOverview } from './reminderTime';

const { notifications, storage } = simulatedPhone;
const KEY = 'brask-scheduled-adherence-notifications';

beforeEach(startMovementStore);

function schedule(title: string, days: number) {
  const notice = { title, body: 'Your exercises are waiting.' };
  const scheduledDateTime = DateTime.now().plus({ days });
  const id = Notifications.scheduleNotification(notice, { scheduledDateTime });
  return { id, ...notice, scheduledDateTime };
}

test('the reminders of an earlier release go all at once, whoever has signed in', async () => {
  const reminders = { later: schedule('Later', 2), sooner: schedule('Sooner', 1) };
  schedule("Another domain's", 3);
  storage.set(KEY, JSON.stringify(Object.entries(reminders)));

  await Authentication.setCurrentPersonId(THEO);
  await deleteAllScheduledNotifications();
  expect(notifications.pending()).toMatchObject([{ title: "Another domain's" }]);
  expect(storage.get(KEY)).toBeNull();
});

test('the time is nine until the person has chosen one, and nobody else gets it', async () => {
  const nobodyChose = { notificationHour: 9, notificationMinutes: 0, isSet: false };
  expect(await getNotificationsOverview()).toEqual(nobodyChose);
  await updateNotificationsOverview(18, 30, true);
  expect(await getNotificationsOverview()).toMatchObject({ notificationHour: 18, isSet: true });
  await Authentication.setCurrentPersonId(THEO);
  expect(await getNotificationsOverview()).toEqual(nobodyChose);
});
