import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Notifications } from '#platform/notifications';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore, THEO } from '../../movement.fixtures';
import { deleteAllScheduledNotifications } from './index';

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
