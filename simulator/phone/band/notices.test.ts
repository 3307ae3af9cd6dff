/*
 * Checks that a notice needs its stored setting, appears once for each reason, and waits for a
 * connected band. `cause` makes a notice due and `end` takes its reason away.
 */
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

const { band, notifications, storage } = simulatedPhone;

const titles = () => notifications.shown().map(({ title }) => title);

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  notifications.setStatus('Authorized');
});

test.each([
  [
    'lowBatteryNotificationEnabled',
    "Your band's battery is low",
    () => band.setBattery(20),
    () => band.setBattery(20, 'CHARGING'),
  ],
  [
    'batteryChargedNotificationEnabled',
    'Your band is charged',
    () => band.setBattery(100, 'FULL'),
    () => band.setBattery(100),
  ],
  [
    'sedentaryTimeRemainingLowNotificationEnabled',
    'Time to move',
    () => band.sit(60),
    () => band.sit(0),
  ],
])('"%s" switches a notice on, which comes once for each reason', (key, title, cause, end) => {
  // A notice that is due but unwanted isn't marked as shown, so the same cause can still bring it
  // once the setting is on.
  cause();
  expect(titles()).toEqual([]);

  storage.set(key, 'true');
  cause();
  expect(titles()).toEqual([title]);
  notifications.dismiss(key);
  cause();
  expect(titles()).toEqual([]);

  // This clears the mark, which dismissing the notification did not.
  end();
  cause();
  expect(titles()).toEqual([title]);
});

// Away from the phone, the low level isn't marked as shown, so the reconnection brings the notice.
test('a band that runs low out of reach is told of when it is back', async () => {
  storage.set('lowBatteryNotificationEnabled', 'true');
  band.leaveReach();
  band.setBattery(10);
  expect(titles()).toEqual([]);

  band.enterReach();
  await expect.poll(titles).toEqual(["Your band's battery is low"]);
});
