import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  begin,
  finish,
  keptKeys,
  pass,
  passMinutes,
  sessionsOf,
  setClock,
  startEngine,
  type Engine,
} from './engine.fixtures';

const service = simulatedCloud.service('healthData');
const { band, bandWithScreen, clock, metrics, network, steps, storage } = simulatedPhone;

let engine: Engine;

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  engine = await startEngine();
  setClock('10:00');
});

async function stop(): Promise<void> {
  void engine.stopLiveWorkout();
  await pass(30_000);
}

async function restart(): Promise<void> {
  engine = await startEngine();
  await pass(5000);
}

describe('the service has the one session', () => {
  test('with its pause, from its first minute on', async () => {
    const id = begin(engine);
    await pass(5000);
    expect(sessionsOf()).toMatchObject([{ id }]);

    setClock('10:10');
    engine.pauseLiveWorkout();
    engine.pauseLiveWorkout();
    setClock('10:20');
    void engine.resumeLiveWorkout();
    void engine.resumeLiveWorkout();
    setClock('11:00');
    await stop();

    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '11:00'], pauses: [['10:10', '10:20']] }]);
    expect(keptKeys()).toEqual([]);
  });

  test('from its first second on, without being asked for it first', async () => {
    steps.clear();
    const id = begin(engine);
    await pass(5000);
    expect(steps.list().find((step) => step.includes('/graphql'))).toContain('ManualCreate');
    expect(sessionsOf()).toMatchObject([{ id }]);
  });

  test.each([
    ['loses the answer to its creation', 0, () => service.loseAnswer(1)],
    ['loses the answer to its end', 1, () => service.loseAnswer(1)],
    ['takes 15 seconds', 1, () => service.delay(15_000)],
    [
      'refuses the version',
      1,
      () =>
        simulatedHealthData.answerNextWith('ManualUpdateActivitySession', {
          data: null,
          errors: [
            {
              message:
                'Optimistic locking error, the provided version id does not match the current version',
            },
          ],
        }),
    ],
  ])('when it %s', async (_name, moment, makeTrouble) => {
    if (moment === 0) makeTrouble();
    const id = begin(engine);
    await pass(5000);
    if (moment === 1) makeTrouble();
    setClock('10:30');
    await stop();
    service.recover();
    await restart();

    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
    expect(keptKeys()).toEqual([]);
  });

  test('though there was no network from begin to end', async () => {
    network.goOffline();
    const id = begin(engine);
    const isStored = engine.whenWorkoutStored(id);
    await pass(5000);
    setClock('10:30');
    await stop();
    expect(sessionsOf()).toEqual([]);

    network.goOnline();
    await pass(5000);
    expect(await isStored).toBe(true);
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
  });
});

test('a workout of a kind without points comes at its end, once the service has said so', async () => {
  const meditate = () => engine.startLiveWorkout('Meditation', 'ActivityDomain');
  meditate();
  await pass(5000);
  engine.pauseLiveWorkout();
  await restart();
  expect(engine.updater.session).toMatchObject({ scoreType: 'None' });
  await engine.resumeLiveWorkout();
  setClock('10:10');
  await stop();

  setClock('11:00');
  meditate();
  await passMinutes(2);
  const first = { time: ['10:00', '10:10'] };
  expect(sessionsOf()).toMatchObject([first]);
  await restart();
  setClock('11:30');
  await stop();
  expect(sessionsOf()).toMatchObject([first, { time: ['11:00', '11:30'] }]);
});

test('an end that could not be saved is tried again, though nothing else changes', async () => {
  const id = begin(engine);
  await pass(5000);
  setClock('10:30');
  service.refuse(503);
  await stop();
  await passMinutes(2);
  service.recover();
  await passMinutes(2);
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
  expect(keptKeys()).toEqual([]);
});

test.each(['none', 'another'])(
  'a workout stays of its band, if there is %s by then',
  async (then) => {
    network.goOffline();
    begin(engine);
    await pass(5000);
    setClock('10:30');
    await stop();
    const { removeAllStoredAccessoryData } = await import('#connectivity/accessory');
    await finish(removeAllStoredAccessoryData());
    if (then === 'another') bandWithScreen.pair();
    network.goOnline();
    await restart();
    expect(simulatedHealthData.sessionsOf('person-maya')).toMatchObject([
      { dataSource: { type: 'Rossel', identifier: band.serialNumber } },
    ]);
  },
);

test('a workout stays on its day, though the phone is in another zone before it ends or is sent', async () => {
  clock.setTimeZone('America/New_York');
  setClock('20:00');
  network.goOffline();
  begin(engine);
  await pass(5000);
  clock.setTimeZone('Europe/Berlin');
  await restart();
  await stop();
  await restart();
  network.goOnline();
  await pass(5000);
  expect(simulatedHealthData.sessionsOf('person-maya')).toMatchObject([{ localTimeOffset: -4 }]);
});

test('a workout waits for a band that has not told its serial number', async () => {
  const {
    getStoredAccessoryDeviceInformation,
    removeStoredAccessoryDeviceInforamtion,
    setStoredAccessoryDeviceInformation,
  } = await import('#connectivity/accessory');
  const device = await getStoredAccessoryDeviceInformation();
  await removeStoredAccessoryDeviceInforamtion();
  const id = begin(engine);
  await pass(1000);
  setClock('10:30');
  await stop();
  expect(sessionsOf()).toEqual([]);

  if (device) await setStoredAccessoryDeviceInformation(device);
  await pass(5000);
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
});

test('what the person changes on its page while it is being saved stays', async () => {
  const id = begin(engine);
  await pass(1000);
  setClock('10:30');
  const update = steps.stopAfter('ManualUpdateActivitySession');
  void engine.stopLiveWorkout();
  await update.reached;
  simulatedHealthData.changeSession('person-maya', id, { sessionSubtype: 'Yoga' });
  await engine.endWaitingRecord(id);
  update.fail();
  await pass(30_000);

  expect(simulatedHealthData.sessionsOf('person-maya')).toMatchObject([{ sessionSubtype: 'Yoga' }]);
  expect(keptKeys()).toEqual([]);
});

describe('after a restart', () => {
  test.each(['runs on', 'is still paused'])('a workout %s', async (state) => {
    const id = begin(engine);
    await pass(1000);
    setClock('10:10');
    if (state === 'is still paused') engine.pauseLiveWorkout();
    await pass(1000);
    setClock('10:20');
    await restart();
    expect(engine.updater.session).toMatchObject({ sessionID: id, activityType: 'Running' });

    setClock('10:30');
    await engine.resumeLiveWorkout();
    setClock('10:40');
    await stop();
    const pauses = state === 'runs on' ? [] : [['10:10', '10:30']];
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:40'], pauses }]);
  });

  test("one that can't be read for a moment runs on", async () => {
    const id = begin(engine);
    await pass(1000);
    steps.refuse('KeyValueStore.getMany ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION_START_TIME', 2);
    await restart();
    expect(engine.updater.session?.sessionID).toBe(id);
  });

  test("one that couldn't be taken up is kept when the next begins", async () => {
    const first = begin(engine);
    await pass(1000);
    setClock('10:30');
    await passMinutes(1);
    steps.refuse('Authentication.getCurrentPersonId');
    await restart();
    steps.recover('Authentication.getCurrentPersonId');
    expect(engine.updater.session).toBeNull();

    const second = begin(engine);
    await pass(1000);
    await restart();
    expect(engine.updater.session?.sessionID).toBe(second);
    expect(sessionsOf()).toMatchObject([{ id: first, time: ['10:00', '10:31'] }, { id: second }]);
  });

  test('a forgotten one has ended where it was last seen', async () => {
    const id = begin(engine);
    await passMinutes(3);
    simulatedPhone.kill();
    clock.jump(30 * 60 * 60_000);
    await restart();

    expect(engine.updater.session).toBeNull();
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:03'], pauses: [] }]);
    expect(keptKeys()).toEqual([]);
  });

  test('one that was played as video has ended where the player stopped', async () => {
    const started = engine.startLiveWorkout('Yoga', 'Playback', undefined, 'morning-yoga');
    const id = started.type === 'Success' ? started.currentLiveWorkout.sessionID : '';
    await pass(1000);
    setClock('10:25');
    storage.set(
      'liveWorkoutPlaybackHeartbeat',
      JSON.stringify({ sessionId: id, time: Date.now() }),
    );
    setClock('11:00');
    await restart();

    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:25'], pauses: [] }]);
    expect(keptKeys()).toEqual([]);
    expect(metrics.values('customRedirectBasedOnOrigin', 'Count')).toEqual([1]);
  });
});

test.each([
  'KeyValueStore.setMany ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST',
  'Connectivity.setIntState',
])('%s fails once at the end, and nothing of the workout is left behind', async (step) => {
  const id = begin(engine);
  await pass(1000);
  setClock('10:30');
  steps.refuse(step, 1);
  await stop();

  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
  expect(keptKeys()).toEqual([]);
  expect(band.state().states.ExerciseProfile).toBe(0);
});

test('at 24 hours a workout stops by itself', async () => {
  const id = begin(engine);
  await pass(1000);
  engine.liveWorkoutDurations.longestWorkout = 5 * 60_000;
  const ends: unknown[] = [];
  engine.updater.addListener((isLast, updates) => isLast && ends.push(updates[1]));
  await passMinutes(7);

  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:05'], pauses: [] }]);
  expect(ends).toMatchObject([{ sessionState: 'autoStopped', lastUpdateState: 'Success' }]);
});

test('a clock that was set back costs no workout', async () => {
  network.goOffline();
  const id = begin(engine);
  await pass(1000);
  setClock('10:30');
  await passMinutes(1);
  setClock('09:00');
  await passMinutes(1);
  const ended = engine.stopLiveWorkout();
  await pass(30_000);
  expect(await ended).toMatchObject({ type: 'Success' });

  network.goOnline();
  await pass(5000);
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:31'], pauses: [] }]);
});

test('a pause that a clock set back puts before its workout is left out', async () => {
  const id = begin(engine);
  await pass(1000);
  setClock('09:00');
  engine.pauseLiveWorkout();
  setClock('09:10');
  await engine.resumeLiveWorkout();
  setClock('10:30');
  await stop();
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
});

test('the next one may start while the last is still being saved', async () => {
  const first = begin(engine);
  await pass(1000);
  setClock('10:30');
  service.delay(5000);
  void engine.stopLiveWorkout(first);
  await pass(1000);
  const second = begin(engine);
  await pass(30_000);
  service.recover();
  await restart();

  expect(engine.updater.session?.sessionID).toBe(second);
  expect(sessionsOf()).toMatchObject([{ id: first, time: ['10:00', '10:30'] }, { id: second }]);
  expect(band.state().states.ExerciseProfile).not.toBe(0);
});

describe('a workout belongs to its person', () => {
  beforeEach(() => {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  });

  test.each([
    ['a sign-out', () => engine.Authentication.clearCurrentPersonId()],
    ['a change of person', () => engine.Authentication.setCurrentPersonId('person-theo')],
  ])('%s leaves it waiting for them alone', async (_name, leave) => {
    const id = begin(engine);
    await pass(1000);
    setClock('10:30');
    await leave();
    await finish(engine.leaveLiveWorkout());
    expect(engine.updater.session).toBeNull();
    expect(keptKeys().filter((key) => key.includes('ONGOING'))).toEqual([]);

    await engine.Authentication.setCurrentPersonId('person-theo');
    await restart();
    expect([engine.updater.session, sessionsOf('person-theo')]).toEqual([null, []]);

    await engine.Authentication.setCurrentPersonId('person-maya');
    await pass(5000);
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
    expect(keptKeys()).toEqual([]);
  });

  test('killed before it was left, it still is theirs', async () => {
    const id = begin(engine);
    await pass(1000);
    // The application was killed, so it doesn't notice this change of person.
    await (
      await launch(() => import('#platform/authentication'))
    ).Authentication.setCurrentPersonId('person-theo');
    await restart();

    expect([engine.updater.session, sessionsOf('person-theo')]).toEqual([null, []]);
    await engine.Authentication.setCurrentPersonId('person-maya');
    await pass(5000);
    expect(sessionsOf()).toMatchObject([{ id, time: ['10:00', '10:00'] }]);
  });

  test('a deletion of all data takes it, and those that wait', async () => {
    network.goOffline();
    begin(engine);
    await stop();
    network.goOnline();
    const stopped = begin(engine);
    const call = steps.stopBefore('ManualCreateActivitySession');
    await pass(1000);
    const deleted = engine.deleteLiveWorkouts();
    call.goOn();
    await pass(5000);
    await deleted;

    expect(engine.updater.session).toBeNull();
    expect(keptKeys()).toEqual([]);
    await passMinutes(2);
    expect(sessionsOf().map(({ id }) => id)).toEqual([stopped]);
  });
});

test.each([
  ['its creation is under way', 'stopBefore'],
  ['the service has created it', 'stopAfter'],
] as const)('nothing stays of a workout that is discarded while %s', async (_, stopAt) => {
  const id = begin(engine);
  const call = steps[stopAt]('ManualCreateActivitySession');
  await pass(1000);
  const discarded = engine.discardLiveWorkout(id);
  call.goOn();
  await finish(discarded);
  await passMinutes(2);
  expect(sessionsOf()).toEqual([]);
  expect(keptKeys()).toEqual([]);

  const next = begin(engine);
  await pass(1000);
  await engine.discardLiveWorkout(id);
  expect(sessionsOf()).toMatchObject([{ id: next }]);
});

test.each(['no network', 'an ill service'])(
  'a workout that is discarded with %s goes once there is one, after a restart too',
  async (trouble) => {
    begin(engine);
    await pass(1000);
    if (trouble === 'no network') network.goOffline();
    else service.refuse(503);
    await finish(engine.discardLiveWorkout(engine.updater.session?.sessionID ?? ''));
    await restart();
    expect(sessionsOf()).toHaveLength(1);

    network.goOnline();
    service.recover();
    await passMinutes(2);
    expect(sessionsOf()).toEqual([]);
  },
);

test('a listener that throws stops no other, and each workout has one last notice', async () => {
  const last: unknown[] = [];
  engine.updater.addListener(() => {
    throw new Error('A faulty listener');
  });
  engine.updater.addListener((isLast) => isLast && last.push(isLast));
  const points: unknown[] = [];
  engine.registerDataUpdateListener((update) => points.push(update));

  begin(engine);
  await pass(1000);
  setClock('10:30');
  void engine.stopLiveWorkout();
  await stop();
  expect(last).toHaveLength(1);
  expect(points.at(-1)).toEqual({ type: 'activityScore', activityScore: expect.any(Number) });
});
