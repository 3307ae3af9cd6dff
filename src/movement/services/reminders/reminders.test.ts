import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Notifications } from '#platform/notifications';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore, THEO } from '../../movement.fixtures';
import { deleteAllScheduledNotifications } from './index';
import {
  getScheduledNotificationsStore,
  updateScheduledNotificationsStore,
} from './reminderStorage';

const { notifications, steps, storage } = simulatedPhone;
const KEY = 'brask-scheduled-adherence-notifications';

beforeEach(startMovementStore);

function schedule(title: string, days: number) {
  const notice = { title, body: 'Your exercises are waiting.' };
  const scheduledDateTime = DateTime.now().plus({ days });
  const id = Notifications.scheduleNotification(notice, { scheduledDateTime });
  return { id, ...notice, scheduledDateTime };
}

test('reminders keep their order and their time, and go all at once, whoever has signed in', async () => {
  const later = schedule('Later', 2);
  const sooner = schedule('Sooner', 1);
  schedule("Another domain's", 3);
  await updateScheduledNotificationsStore(new Map(Object.entries({ later, sooner })));

  const stored = await getScheduledNotificationsStore();
  expect([...stored.keys()]).toEqual(['later', 'sooner']);
  expect(stored.get('later')?.scheduledDateTime.toMillis()).toBe(
    later.scheduledDateTime.toMillis(),
  );

  await Authentication.setCurrentPersonId(THEO);
  await deleteAllScheduledNotifications();
  expect(notifications.pending()).toMatchObject([{ title: "Another domain's" }]);
  expect(storage.get(KEY)).toBeNull();
});

test.each([
  ['damaged', () => storage.set(KEY, '[["a"')],
  ['out of reach', () => steps.refuse('KeyValueStore.getItem')],
])('reminders that are %s count as none', async (_, cause) => {
  cause();
  expect(await getScheduledNotificationsStore()).toEqual(new Map());
});
