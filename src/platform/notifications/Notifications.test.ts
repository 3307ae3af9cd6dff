import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killApplication, launch } from '#simulator/testing';

const { analytics, clock, log, metrics, notifications, steps, storage } = simulatedPhone;

const HOUR_MS = 3_600_000;
const uri = 'orvel://main/hub/SleepPage';
const bedtime = {
  title: 'Time for bed',
  body: 'Your bedtime is in half an hour.',
  notificationInfo: { type: 'deeplinking', payload: { uri } },
};

const start = () => launch(() => import('./index'));
const inHours = (hours: number) => ({ scheduledDateTime: DateTime.now().plus({ hours }) });
const loggedEvents = () => analytics.events('notification').map(({ attributes }) => attributes);

beforeEach(() => notifications.setStatus('Authorized'));

test('an instant notice shows with its metadata, and is logged and counted', async () => {
  const { Notifications } = await start();
  const info = { ...bedtime.notificationInfo, metadata: 'an earlier one' };

  Notifications.sendInstantNotification(
    { ...bedtime, notificationInfo: info },
    { notificationDomain: 'PFP', notificationCategory: 'Reminder' },
  );

  const metadata = {
    notificationType: 'SYSTEM',
    notificationAction: 'INSTANT_SENT',
    notificationDomain: 'PFP',
    notificationCategory: 'Reminder',
  };
  await expect
    .poll(notifications.shown)
    .toMatchObject([
      { ...bedtime, id: expect.stringMatching(/^\d{1,3}$/), notificationInfo: { metadata } },
    ]);
  await expect.poll(loggedEvents).toMatchObject([metadata]);
  expect(metrics.values('sendInstantNotification', 'SuccessRate')).toEqual([1]);
});

test.each([
  { given: null, sent: null, warnings: 0 },
  { given: undefined, sent: { metadata: expect.any(Object) }, warnings: 0 },
  { given: uri, sent: null, warnings: 1 },
])(
  'the info $given reaches the phone with $warnings warnings',
  async ({ given, sent, warnings }) => {
    const { Notifications } = await start();

    Notifications.sendInstantNotificationNoMetrics({ ...bedtime, notificationInfo: given });

    await expect.poll(() => notifications.shown()[0]?.notificationInfo).toEqual(sent);
    expect(log.messages({ level: 'warn' })).toHaveLength(warnings);
    expect(metrics.values('legacyNotificationSignature', 'Count')).toHaveLength(warnings);
    expect(metrics.list('sendInstantNotification')).toEqual([]);
  },
);

test('a deleted notice never shows, and the others do', async () => {
  const { Notifications } = await start();
  const schedule = inHours(1);
  const id = Notifications.scheduleNotification(bedtime, schedule);
  const keptId = Notifications.scheduleNotification(bedtime, schedule);

  Notifications.deleteScheduledNotification({ ...bedtime, id }, schedule);

  await expect
    .poll(() => loggedEvents().map((event) => event.notificationAction))
    .toEqual(['SCHEDULED', 'SCHEDULED', 'DELETED']);
  await expect
    .poll(notifications.pending)
    .toMatchObject([{ id: keptId, dueTime: schedule.scheduledDateTime.toMillis() }]);
  clock.jump(HOUR_MS);
  expect(notifications.shown()).toMatchObject([{ id: keptId }]);
});

test('a time that is none is refused', async () => {
  const { Notifications } = await start();
  const scheduledDateTime = DateTime.fromISO('tonight');

  expect(() => Notifications.scheduleNotification(bedtime, { scheduledDateTime })).toThrow(
    RangeError,
  );
});

describe('ids', () => {
  test("a pending notice's id is drawn again only once it is due or deleted", async () => {
    const { Notifications } = await start();
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const schedule = (hours: number) => Notifications.scheduleNotification(bedtime, inHours(hours));

    expect([schedule(1), schedule(5)]).toEqual(['0', '1']);
    Notifications.sendInstantNotification(bedtime);
    await expect.poll(notifications.shown).toMatchObject([{ id: '2' }]);

    Notifications.deleteScheduledNotification({ ...bedtime, id: '1' }, inHours(5));
    expect(schedule(5)).toBe('1');
    clock.jump(2 * HOUR_MS);
    expect(schedule(5)).toBe('0');
  });

  test('a notice that has shown takes no later one with it', async () => {
    const { Notifications } = await start();
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const [early, late] = [inHours(1), inHours(5)];
    const id = Notifications.scheduleNotification(bedtime, early);
    clock.jump(2 * HOUR_MS);
    expect(Notifications.scheduleNotification(bedtime, late)).toBe(id);

    Notifications.deleteScheduledNotification({ ...bedtime, id }, early);
    await expect.poll(notifications.pending).toMatchObject([{ id }]);
    Notifications.deleteScheduledNotification({ ...bedtime, id }, late);
    await expect.poll(notifications.pending).toEqual([]);
  });

  test('outlive a restart, with the notices that have them', async () => {
    async function planFifty() {
      const { Notifications, restoreNotificationIds } = await start();
      await restoreNotificationIds();
      const ids = Array.from({ length: 50 }, () =>
        Notifications.scheduleNotification(bedtime, inHours(5)),
      );
      await expect.poll(() => storage.get('pendingNotificationIds')).toContain(`"${ids.at(-1)}":`);
      return { Notifications, ids };
    }
    const earlier = await planFifty();
    vi.spyOn(Math, 'random').mockReturnValue(Number(earlier.ids[0]) / 1000);
    const { Notifications, ids } = await planFifty();
    expect(new Set([...earlier.ids, ...ids]).size).toBe(100);

    for (const id of earlier.ids) {
      Notifications.deleteScheduledNotification({ ...bedtime, id }, inHours(5));
    }
    const pendingIds = () => notifications.pending().map(({ id }) => id);
    await expect.poll(() => pendingIds().toSorted()).toEqual(ids.toSorted());
  });

  test("a storage that fails at the start doesn't cost the earlier notices their ids", async () => {
    storage.set('pendingNotificationIds', JSON.stringify({ 0: Date.now() + HOUR_MS }));
    const { Notifications, restoreNotificationIds } = await start();
    // With this value, the id of a notification that wasn't read yet could be chosen again.
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    steps.refuse('KeyValueStore.getItem', 1);
    await restoreNotificationIds();

    Notifications.scheduleNotification(bedtime, inHours(5));
    await expect
      .poll(() => Object.keys(JSON.parse(storage.get('pendingNotificationIds') ?? '{}')))
      .toHaveLength(2);
  });

  test('when all are taken, a further notice fails and replaces none', async () => {
    const { Notifications } = await start();
    const schedule = () => Notifications.scheduleNotification(bedtime, inHours(1));

    expect(new Set(Array.from({ length: 1000 }, schedule)).size).toBe(1000);
    expect(schedule).toThrow('1000 notices are pending.');
  });
});

describe('a tap', () => {
  test('on a notice that came with the application closed gives its link to one start', async () => {
    const id = (await start()).Notifications.scheduleNotification(bedtime, inHours(1));
    await expect.poll(notifications.pending).toHaveLength(1);
    killApplication();
    clock.jump(HOUR_MS);
    notifications.tap(id);

    const openLink = vi.fn();
    (await start()).subscribeToNotificationLinks(openLink);
    await expect.poll(() => openLink.mock.calls).toEqual([[uri]]);

    const { NativeNotifications } = await start();
    expect(await NativeNotifications.takeOpenedNotificationInfo?.()).toBeNull();
    expect(notifications.shown()).toEqual([]);
  });

  test('reaches the running application, unless the notice has no link', async () => {
    const { Notifications, subscribeToNotificationLinks } = await start();
    const openLink = vi.fn();
    subscribeToNotificationLinks(openLink);
    const notificationInfo = { type: 'deeplinking', payload: { uri: 5 } };
    const broken = Notifications.scheduleNotification({ ...bedtime, notificationInfo }, inHours(1));
    const sound = Notifications.scheduleNotification(bedtime, inHours(1));
    await expect.poll(notifications.pending).toHaveLength(2);
    clock.jump(HOUR_MS);

    notifications.tap(broken);
    await expect.poll(() => log.messages()).toContain('The opened notice has no link.');
    notifications.tap(sound);
    await expect.poll(() => openLink.mock.calls).toEqual([[uri]]);
  });
});
