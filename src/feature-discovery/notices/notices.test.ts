/*
 * Runs the set-up, withdrawal and rescheduling of notices on a simulated phone, and checks the
 * titles still pending and the stored tracker. Before each test the phone is prepared and the
 * start of onboarding is stored; most tests then call endSetUp, which stores the completion and
 * schedules from it. Tests move the clock by hand to cross the limit of an hour or a due time.
 * Push updates run in the background, so their results are polled with vi.waitFor.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ONE_DAY_MS, ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';
import { pushEndpoints, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { preparePhone } from '../discovery.fixtures';
import { FeatureDiscovery } from '../index';
import { notificationsManifest } from '../manifest';
import { queueUpdate } from '../push/preferenceStorage';

const { appState, notifications, storage, metrics, clock, build, steps } = simulatedPhone;
const { lifecycleHandler: hooks } = notificationsManifest;
const getTracker = FeatureDiscovery.getFeatureDiscoveryTrackerFromAsyncStorage;

const MAYA = 'person-maya';
const KEY = 'featureDiscoveryTracker';
const WELCOME = 'Welcome to Orvel!';
const SCAN = 'Your first body scan awaits';
const HINTS = 'Discover Your Live Heart Rate';

const planned = () => notifications.pending().map(({ title }) => title);
/**
 * Tells a notice that was scheduled again from its predecessor, which has the same title.
 */
const ids = () => notifications.pending().map(({ id }) => id);

async function endSetUp() {
  const tracker = await FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('complete');
  return FeatureDiscovery.processNotificationsOnOobeComplete(tracker);
}

// Storing a start also resets hasJustCompleted, so a completion in the previous test can't make
// this one's first main experience look like the end of onboarding.
beforeEach(async () => {
  await preparePhone();
  await FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('start');
});
// This waits for updates under way, as requests from before a phone's reset are never answered, and
// would delay the next test's update.
afterEach(() => queueUpdate(async () => {}));

test('the end of set-up plans three notices, and tells the push service', async () => {
  const { oobeCompleteTime = '' } = await endSetUp();

  const completed = Date.parse(oobeCompleteTime);
  expect(planned()).toEqual([WELCOME, SCAN, HINTS]);
  expect(notifications.pending().map(({ dueTime }) => (dueTime - completed) / ONE_DAY_MS)).toEqual([
    1, 3, 5,
  ]);
  // The event's key is a random id, so only the values are compared. Its time is in seconds: 1500
  // ms would give 1.5.
  await vi.waitFor(() =>
    expect(Object.values(pushEndpoints()[0]?.events ?? {})).toEqual([
      { eventType: 'oobe.complete', timeStamp: completed / 1000, attributes: {}, metrics: {} },
    ]),
  );
});

// Each row changes one condition before onboarding ends. A single failed read of the switch
// mustn't count as switched off. Broken JSON and an earlier main experience both lose the stored
// start of onboarding, and the welcome notice is then left out. A second completion has to leave
// three notices, not six.
test.each<[string, () => unknown, string[]]>([
  ['denied', () => notifications.setStatus('Denied'), []],
  ['not asked for', () => notifications.setStatus('NotDetermined'), []],
  ['switched off', () => storage.set('featureDiscoveryNotificationEnabled', 'false'), []],
  [
    'a switch that cannot be read for a moment',
    () => steps.refuse('KeyValueStore.getItem featureDiscoveryNotificationEnabled', 1),
    [WELCOME, SCAN, HINTS],
  ],
  ['a customer without a band', () => build.setType('store'), [WELCOME, SCAN]],
  [
    'somebody whom a scan refuses',
    () => simulatedHealthData.setProfile(MAYA, { birthYear: 2011, birthMonth: 3, birthDay: 1 }),
    [WELCOME, HINTS],
  ],
  [
    'somebody who has scanned with another phone',
    () => simulatedHealthData.addBodyScans(MAYA, 3),
    [WELCOME, HINTS],
  ],
  ['a broken tracker', () => storage.set(KEY, '{'), [SCAN, HINTS]],
  ['somebody who only changes the band', hooks.onMainExperience, [SCAN, HINTS]],
  ['a set-up that has ended before', endSetUp, [WELCOME, SCAN, HINTS]],
])('what is planned: %s', async (_, prepare, titles) => {
  await prepare();
  await endSetUp();

  expect(planned()).toEqual(titles);
  expect((await getTracker()).oobeCompleteTime).toBeDefined();
});

// leadsFromOnboarding gives true only once after a completion, so the second main experience
// counts as an ordinary one.
test('the main experience that onboarding leads into keeps them, and the next withdraws them', async () => {
  await endSetUp();
  await hooks.onMainExperience();
  expect(planned()).toEqual([WELCOME, SCAN, HINTS]);
  expect((await getTracker()).oobeCompleteTime).toBeDefined();

  await hooks.onMainExperience();
  expect(planned()).toEqual([]);
});

test('a return to the application withdraws them too, once the first visit is over', async () => {
  await endSetUp();
  await hooks.onMainExperience();
  const leaveAndReturn = () => {
    appState.set('background');
    appState.set('active');
  };
  leaveAndReturn();
  // An unchanged list would satisfy waitFor at once, so this read gives the return's own work time
  // to run first.
  await getTracker();
  expect(planned()).toHaveLength(3);

  clock.set(Date.now() + 2 * ONE_HOUR_MS);
  leaveAndReturn();
  await vi.waitFor(() => expect(planned()).toEqual([]));
});

test.each([
  ['a sign-out', hooks.onLogout],
  [
    'a sign-out during a moment without the storage',
    () => {
      // Only one read of the tracker fails, and the notices still have to go.
      steps.refuse(`KeyValueStore.getItem ${KEY}`, 1);
      return hooks.onLogout();
    },
  ],
  ['a sign-in', hooks.onLoginStart],
  ['the setting', () => FeatureDiscovery.processNotificationsOnFeatureDiscoveryToggle(true)],
  ['a reminder', () => FeatureDiscovery.processNotificationsOnDailyNotificationToggle('LAB', true)],
])('%s withdraws them all', async (_, withdraw) => {
  await endSetUp();
  await withdraw();

  expect(planned()).toEqual([]);
  expect((await getTracker()).oobeCompleteTime).toBeUndefined();
  const rate = (name: string) =>
    metrics.values(`DeletedFeatureDiscoveryNotification-${name}`, 'Rate');
  // The new-year notice wasn't scheduled, so its rate is 0. The single value in each list shows
  // that the withdrawal ran once.
  expect([rate('vbcNotification'), rate('newYearNewYouNotification')]).toEqual([[1], [0]]);
});

test('a permission given between sign-in and the end of set-up is reported', async () => {
  notifications.setStatus('NotDetermined');
  await hooks.onLoginStart();
  expect(await getTracker()).toMatchObject({ authorizationStatus: 'NotDetermined' });

  notifications.setStatus('Authorized');
  await endSetUp();
  await vi.waitFor(() =>
    expect(simulatedPhone.analytics.events('INTERACTION')).toMatchObject([
      { attributes: { eventAction: 'ON' } },
    ]),
  );
});

// Ten minutes still belong to the first visit. Two hours lie between that limit and the end of the
// first day, so the welcome notice goes.
test.each([
  [10 * ONE_MINUTE_MS, [WELCOME, SCAN, HINTS]],
  [2 * ONE_HOUR_MS, [SCAN, HINTS]],
])('coming back after %i ms', async (elapsed, titles) => {
  const tracker = await endSetUp();
  clock.set(Date.now() + elapsed);
  await FeatureDiscovery.deleteNotificationWhenUserEngaged(tracker);

  expect(planned()).toEqual(titles);
});

test('two changes at once are both kept, also when one brings an old copy', async () => {
  const tracker = await endSetUp();
  clock.set(Date.now() + 2 * ONE_HOUR_MS);
  // Both changes start before either has ended, and the second brings a tracker from before the
  // scan. It has to build on the stored one, or vbcScanCompleted would be lost.
  await Promise.all([
    FeatureDiscovery.deleteNotificationOnVbcScanOrReminder(),
    FeatureDiscovery.deleteNotificationWhenUserEngaged(tracker),
  ]);

  expect(planned()).toEqual([HINTS]);
  expect(await getTracker()).toMatchObject({
    vbcScanCompleted: true,
    vbcNotification: { notificationStatus: 'CANCELED' },
    firstDayNotification: { notificationStatus: 'CANCELED' },
  });
});

test('a body scan of somebody from before the tracker changes nothing', async () => {
  await FeatureDiscovery.deleteFeatureDiscoveryNotifications();
  // Without oobeCompleteTime, markScanAsDone returns before it saves, so no tracker appears, and
  // the attempt still counts as a success.
  await FeatureDiscovery.deleteNotificationOnVbcScanOrReminder();

  expect(storage.get(KEY)).toBeFalsy();
  expect(metrics.values('VbcScanOrReminderProcessing', 'SuccessRate')).toEqual([1]);
});

test('what was planned before a failure can still be withdrawn', async () => {
  const { vbcNotification } = FeatureDiscovery.featureDiscoveryNotificationConstants;
  // The welcome notice comes first and is scheduled before this check fails. The finally block in
  // scheduleAndStore then saves its id, which the withdrawal below needs.
  vi.spyOn(vbcNotification, 'shouldShowNotification').mockRejectedValueOnce(new Error('Broken'));

  await expect(endSetUp()).rejects.toThrow('Broken');
  expect(planned()).toEqual([WELCOME]);
  await FeatureDiscovery.deleteFeatureDiscoveryNotifications();
  expect(planned()).toEqual([]);
});

test('only Android plans again, and only what is not yet due', async () => {
  const tracker = await endSetUp();
  // After two days the notice due on day 1 has passed, while those of days 3 and 5 are pending.
  clock.set(Date.now() + 2 * ONE_DAY_MS);

  simulatedPhone.platform.set('ios');
  expect(await FeatureDiscovery.rescheduleOobeNotificationsOnMainExperience(tracker)).toBe(tracker);

  simulatedPhone.platform.set('android');
  const after = await FeatureDiscovery.rescheduleOobeNotificationsOnMainExperience(tracker);
  expect(after.firstDayNotification).toEqual(tracker.firstDayNotification);
  expect(after.vbcNotification).not.toEqual(tracker.vbcNotification);
  expect(ids()).toEqual([
    after.vbcNotification?.notificationId,
    after.orvelHintsNotification?.notificationId,
  ]);
});

// 'fails' isn't a treatment: the body uses it to make the experiment's request fail. T1 gives a
// notice in December but not in June.
test.each([
  ['2025-06-13T15:00', 'T1', 0],
  ['2025-12-20T15:00', 'C', 0],
  ['2025-12-20T15:00', 'fails', 0],
  ['2025-12-20T15:00', 'T1', 1],
])('the new-year notice on %s with %s', async (time, treatment, count) => {
  build.setType('store');
  clock.set(time);
  simulatedPhone.experiments.setTreatment('RIVUZE_NEW_YEAR_NOTIFICATION_1', treatment);
  if (treatment === 'fails') steps.refuse('RivuzeCohortix.getTreatmentAndRecordTrigger');

  await FeatureDiscovery.scheduleNewYearNewYouNotification();
  expect(planned()).toHaveLength(count);
  await FeatureDiscovery.deleteNewYearNewYouNotificationOnFtueCompletion();
  expect(planned()).toEqual([]);
});
