import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

const { notifications, steps, storage } = simulatedPhone;

const KEY = 'test.notices';
const DAY_MS = 86_400_000;
const today = Date.now();
const notice = (title: string, days = 1) => ({
  title,
  body: 'It is time.',
  dueTime: today + days * DAY_MS,
  uri: 'orvel://main/hub/SleepPage',
});
const at = (time: number) => new Date(time).toISOString();
const OTHER = { title: "Another domain's", body: '' };

const start = () => launch(() => import('./index'));
const titles = () => notifications.pending().map(({ title }) => title);

beforeEach(() => notifications.setStatus('Authorized'));

test('killed at any step, the next run can take back all that is planned, and only that', async () => {
  // All new notifications get the same id, including one whose id wasn't stored before the kill.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const taken = await killAtEveryStep({
    prepare: () => notifications.setStatus('Authorized'),
    start,
    async run({ createPlannedNotices }) {
      const notices = createPlannedNotices(KEY);
      await notices.replace(() => [notice('Walk'), notice('Swim', 2)]);
      await notices.replace(() => [notice('Swim', 2), notice('Run', 3)]);
    },
    async check({ createPlannedNotices, Notifications }) {
      const { DateTime } = await import('luxon');
      // Each notification needs its own time here, because nothing else distinguishes two with the
      // same id.
      const scheduledDateTime = DateTime.fromMillis(today + DAY_MS / 2);
      Notifications.scheduleNotification(OTHER, { scheduledDateTime });

      const notices = createPlannedNotices(KEY);
      await notices.replace(() => [notice('Swim', 2)]);
      expect(titles()).toEqual([OTHER.title, 'Swim']);
      await notices.withdrawAll();
      expect(titles()).toEqual([OTHER.title]);
      expect(storage.get(KEY)).toBeNull();
    },
  });
  expect(taken).toContain(`KeyValueStore.setItem ${KEY}`);
});

test('what stays as it is isn’t planned again, and what can’t be noted isn’t planned', async () => {
  const { createPlannedNotices } = await start();
  const notices = createPlannedNotices(KEY);
  await notices.replace(() => [notice('Walk')]);
  const [walk] = notifications.pending();

  steps.refuse(`KeyValueStore.setItem ${KEY}`, 1);
  await expect(notices.replace(() => [notice('Run', 2)])).rejects.toThrow('was told to fail');
  expect(notifications.pending()).toEqual([walk]);

  await notices.replace((planned) => [...planned, notice('Run', 2)]);
  expect(notifications.pending()).toMatchObject([{ id: walk?.id }, { title: 'Run' }]);
  await notices.replace(() => undefined);
  expect(titles()).toEqual(['Walk', 'Run']);
});

test.each(['getItem', 'removeItem'])(
  'a moment in which the storage refuses %s leaves the next person no notice of the last',
  async (call) => {
    const { createPlannedNotices } = await start();
    const notices = createPlannedNotices(KEY);
    await notices.replace(() => [notice('Walk')]);

    steps.refuse(`KeyValueStore.${call} ${KEY}`, 1);
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const changes = Promise.all([
      notices.withdrawAll(),
      notices.replace((planned) => [...planned, notice('Run')]),
    ]);
    vi.setTimerTickMode('nextTimerAsync');
    await changes;
    expect(titles()).toEqual(['Run']);
  },
);

test.each([
  [
    'programs',
    (id: string, dueTime: number) => ({ ...notice('Old'), id, dueTime, experimentInstanceId: '1' }),
  ],
  [
    'the plan',
    (id: string, dueTime: number) => ({
      id,
      dueTime,
      type: 'scan',
      target: 'BODY_SCAN',
      title: 'Old',
      body: '',
    }),
  ],
  ['the bedside device', (id: string, dueTime: number) => ({ id, dueTime })],
  ['movement', (id: string, dueTime: number) => ['daily', { id, scheduledDateTime: at(dueTime) }]],
  [
    'the plan, in lists',
    (id: string, dueTime: number) => [
      'first-workout',
      [{ notificationProps: { id }, scheduledProps: { scheduledDateTime: at(dueTime) } }],
    ],
  ],
])('what an earlier release has planned for %s goes, broken notes or not', async (_, toNoted) => {
  const { createPlannedNotices, Notifications } = await start();
  const { DateTime } = await import('luxon');
  const scheduledDateTime = DateTime.fromMillis(today + DAY_MS);
  const id = Notifications.scheduleNotification({ title: 'Old', body: '' }, { scheduledDateTime });
  const broken = { title: 'Nobody knows its id' };
  storage.set(KEY, JSON.stringify([broken, toNoted(id, scheduledDateTime.toMillis())]));

  await createPlannedNotices(KEY).withdrawAll();
  expect([titles(), storage.get(KEY)]).toEqual([[], null]);
});
