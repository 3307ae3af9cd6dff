import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { launch } from '#simulator/testing';

const MAYA = 'person-maya';
const { activityChannels: native, band, log, steps } = simulatedPhone;
const service = simulatedCloud.service('healthData');

const at = (date: string) => ({
  startTime: `${date}T06:00:00.000Z`,
  endTime: `${date}T06:30:00.000Z`,
});
const TODAY = at('2025-06-13');

const eventually = (check: () => void) => vi.waitFor(check);
const stored = () => simulatedHealthData.sessionsOf(MAYA);
const waiting = () => simulatedPhone.storage.get(`outbox:activityWorkoutEvents:${MAYA}`);
const failures = () => log.lines().filter(({ tag }) => tag === 'ActivityChannels');
const periodsAsked = () =>
  service.requests().flatMap(({ body }) => /"timeString":"(.*?)"/.exec(body)?.[1] ?? []);

async function start(options: Parameters<typeof simulatedPhone.reset>[0]) {
  simulatedPhone.reset(options);
  (await launch(() => import('./subscribeToChannels'))).subscribeToChannels();
}

beforeEach(() => start({ paired: true }));

test('the same messages twice, the change right behind the announcement, make one workout', async () => {
  native.announceWorkout(TODAY);
  native.announceWorkout(TODAY);
  native.changeWorkout({ ...TODAY, sessionSubtype: 'Hiking' });
  native.changeWorkout({ ...TODAY, sessionSubtype: 'Hiking' });

  await eventually(() => expect(periodsAsked()).toHaveLength(12));
  expect(stored()).toMatchObject([{ sessionSubtype: 'Hiking', version: '2' }]);
  expect(failures()).toEqual([]);
});

test('an announcement with a known id is a change, and both days are loaded again', async () => {
  native.announceWorkout(at('2025-05-30'));
  await eventually(() => expect(periodsAsked()).toHaveLength(3));

  native.announceWorkout(TODAY);
  await eventually(() => expect(periodsAsked()).toHaveLength(9));
  expect(stored()).toMatchObject([TODAY]);
  expect(periodsAsked().slice(3)).toEqual(expect.arrayContaining(['2025-05-30', '2025-06-13']));
});

test('a workout whose answer is lost is sent again, and stored once', async () => {
  service.loseAnswer(1);
  native.announceWorkout(TODAY);

  await eventually(() => expect(periodsAsked()).toHaveLength(3));
  expect([stored().length, failures().length]).toEqual([1, 0]);
});

test('a workout with a pause is stored with one request', async () => {
  const pause = {
    pauseStartTime: '2025-06-13T06:10:00.000Z',
    pauseEndTime: '2025-06-13T06:12:00.000Z',
  };
  native.announceWorkout({ ...TODAY, activityPause: [pause] });
  await eventually(() => expect(stored()).toHaveLength(1));
  await eventually(() => expect(waiting()).toBeNull());
  const writes = simulatedHealthData.sessionWritesOf(MAYA);
  expect(writes.map(({ operation }) => operation)).toEqual(['create']);
});

test('a workout whose answer is lost is stored once by a service that refuses a known id, too', async () => {
  unpromised.set('unknown');
  service.loseAnswer(1);
  native.announceWorkout(TODAY);
  await eventually(() => expect(stored()).toHaveLength(1));
  await eventually(() => expect(waiting()).toBeNull());
});

test('a workout that is announced outlasts seven seconds without the storage', async () => {
  vi.useFakeTimers();
  steps.refuse(`KeyValueStore.getItem outbox:activityWorkoutEvents:${MAYA}`, 3);
  native.announceWorkout(TODAY);
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(7000);

  vi.useRealTimers();
  await eventually(() => expect(stored()).toMatchObject([TODAY]));
});

async function announceOffline() {
  simulatedPhone.network.goOffline();
  native.announceWorkout(TODAY);
  await eventually(() => expect(failures()).not.toEqual([]));
}

test('a workout that was announced offline outlasts a restart, and is stored when the network is back', async () => {
  await announceOffline();
  const next = await launch(() => import('./waitingWorkouts'));
  await next.handleWorkoutSessionEvent({
    type: 'Update',
    session: {
      ...TODAY,
      id: 'announced-workout',
      version: '1',
      sessionSubtype: 'Hiking',
      localTimeOffset: 0,
    },
  });
  next.keepSendingWaitingWorkouts();
  simulatedPhone.network.goOnline();

  await eventually(() => expect(waiting()).toBeNull());
  expect(stored()).toMatchObject([{ sessionSubtype: 'Hiking' }]);
});

/** Makes the service refuse the next workout, however often it's sent in a row. */
function refuseNext(code: string) {
  const errors = [{ message: 'No', extensions: { code } }];
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    simulatedHealthData.answerNextWith('ManualCreateActivitySession', { errors });
  }
}

test("a workout waits where the service objects to something else than the workout's data", async () => {
  refuseNext('INTERNAL_SERVER_ERROR');
  native.announceWorkout(TODAY);
  await eventually(() => expect(failures()).toHaveLength(1));

  (await launch(() => import('./waitingWorkouts'))).keepSendingWaitingWorkouts();
  await eventually(() => expect(waiting()).toBeNull());
  expect(stored()).toMatchObject([TODAY]);
});

test('a workout reaches a service that was ill once it is well, though nobody does anything', async () => {
  vi.useFakeTimers();
  service.refuse(503);
  native.announceWorkout(TODAY);
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  expect([stored(), failures().length > 0]).toEqual([[], true]);

  service.recover();
  await vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS);
  expect(stored()).toMatchObject([TODAY]);
});

test('a deletion of all data takes what waits with it', async () => {
  await announceOffline();
  expect(waiting()).not.toBeNull();

  await (await launch(() => import('./waitingWorkouts'))).deleteWaitingWorkouts();
  expect(waiting()).toBeNull();
});

test('what waits is called off by a deletion of all data, though that is killed half way', async () => {
  await announceOffline();
  await (await import('#platform/uploads')).withoutUploads('All', async () => {});
  const next = await launch(() => import('./waitingWorkouts'));
  simulatedPhone.network.goOnline();
  next.keepSendingWaitingWorkouts();
  await eventually(() => expect(waiting()).toBeNull());
  expect(stored()).toEqual([]);
});

test('on a full phone a workout and its change are sent directly', async () => {
  steps.refuse(`KeyValueStore.setMany outbox:activityWorkoutEvents:${MAYA}`);
  native.announceWorkout(TODAY);
  await eventually(() => expect(stored()).toMatchObject([TODAY]));
  native.changeWorkout({ ...TODAY, sessionSubtype: 'Hiking' });
  await eventually(() => expect(stored()).toMatchObject([{ sessionSubtype: 'Hiking' }]));
});

test('on a full phone without a network a workout waits in memory, and its change behind it', async () => {
  steps.refuse(`KeyValueStore.setMany outbox:activityWorkoutEvents:${MAYA}`);
  const { keepSendingWaitingWorkouts } = await import('./waitingWorkouts');
  keepSendingWaitingWorkouts();
  await announceOffline();
  native.changeWorkout({ ...TODAY, sessionSubtype: 'Hiking' });

  simulatedPhone.network.goOnline();
  await eventually(() => expect(stored()).toMatchObject([{ sessionSubtype: 'Hiking' }]));
});

test('a workout that the service refuses is sent again, and a change that it refuses is kept', async () => {
  const { keepSendingWaitingWorkouts } = await import('./waitingWorkouts');
  refuseNext('BAD_USER_INPUT');
  native.announceWorkout(TODAY);
  await eventually(() => expect(failures()).toHaveLength(1));
  keepSendingWaitingWorkouts();
  await eventually(() => expect(waiting()).toBeNull());
  expect(stored()).toMatchObject([TODAY]);

  native.changeWorkout({ id: 'unknown' });
  await eventually(() => expect(failures()).toHaveLength(2));
  expect(waiting()).not.toBeNull();
});

test("a workout from before the sign-in isn't given to whoever signs in", async () => {
  await start({});
  native.announceWorkout(TODAY);
  await eventually(() => expect(failures()).toHaveLength(1));
  expect(stored()).toEqual([]);
});

test('a broken message ends only itself, and its content stays out of the log', async () => {
  native.announceWorkout({ startTime: 'at dawn' });
  native.askToRefreshSummaries(Date.parse('2025-04-09T10:00:00Z'));

  await eventually(() => expect(periodsAsked()).toEqual(['2025-04-09', '2025-W15', '2025-04']));
  await eventually(() =>
    expect(failures()).toMatchObject([{ message: expect.stringContaining('startTime') }]),
  );
  expect(JSON.stringify(log.lines())).not.toContain('at dawn');
});

test('a workout is loaded again on request', async () => {
  native.askToRefreshWorkout('run');
  await eventually(() => expect(service.requests()[0]?.body).toContain('"sessionId":"run"'));
});

test('the native side is told the age and the band', async () => {
  native.askForAge();
  native.askForStoredBand();

  await eventually(() => expect(native.ageAnswers()).toEqual([{ age: 34 }]));
  const { identifier, transport, name } = band.accessory;
  await eventually(() =>
    expect(native.storedBandAnswers()).toEqual([
      { name: 'GetStoredAccessoryResponse', accessory: { identifier, transport, name } },
    ]),
  );
});

test('it is answered too when neither is known', async () => {
  await start({ signedIn: true });
  simulatedHealthData.setProfile(MAYA, { birthYear: 1991 });
  native.askForAge();
  native.askForStoredBand();

  await eventually(() =>
    expect([native.ageAnswers(), native.storedBandAnswers()]).toEqual([
      [{}],
      [{ name: 'GetStoredAccessoryResponse' }],
    ]),
  );
});
