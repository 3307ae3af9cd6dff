import { beforeEach, describe, expect, test, vi } from 'vitest';

import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { hasSettled, killAtEveryStep, launch } from '#simulator/testing';

import type { UnsavedLiveWorkout } from '../stored/unsaved';

const MAYA = 'person-maya';
const service = simulatedCloud.service('healthData');
const { authentication, metrics, network, steps, storage } = simulatedPhone;
const { answerNextWith, changeSession, deleteSession, refuseWhere, sessionsOf, sessionWritesOf } =
  simulatedHealthData;

const at = (time: string) => `2025-06-13T${time}:00.000Z`;

const run: UnsavedLiveWorkout = {
  sessionID: 'run',
  startTime: at('10:00'),
  localTimeOffset: null,
  endTime: at('11:00'),
  activityType: 'Running',
  pauseTimes: [{ pauseStartTime: at('10:10'), pauseEndTime: at('10:20') }],
  chronelSessionID: null,
  version: null,
  contentId: null,
  activitySessionOrigin: 'ActivityDomain',
  versionSequenceNumber: '3',
  sessionActiveDuration: null,
  lastEventTimestamp: null,
  personId: MAYA,
  dataSource: null,
};
const ended = { id: 'run', startTime: at('10:00'), endTime: at('11:00') };

async function load() {
  const { commonInit, commonManifestStore, dispatch, initializeStatumFromManifests } =
    await import('#core/store');
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());

  return {
    ...(await import('./createOrUpdateLiveWorkoutSession')),
    ...(await import('./changeWaitingRecord')),
    ...(await import('./exerciseProfile')),
    ...(await import('./sendWaitingRecords')),
    ...(await import('./whenNothingWaits')),
    ...(await import('../stored/unsaved')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/uploads')),
  };
}
let engine: Awaited<ReturnType<typeof load>>;

const store = (workout = run) =>
  engine.createOrUpdateLiveWorkoutSession(workout.sessionID, () => workout);
const pass = (from = engine) => from.sendWaitingRecords();
const waiting = () => engine.getUnsavedLiveWorkoutIDs();
const writes = () => sessionWritesOf(MAYA).map(({ operation }) => operation);

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  engine = await launch(load);
});

describe('one session', () => {
  const created = { ...run, chronelSessionID: 'run', version: '1' };

  test('is created with its band, and then updated', async () => {
    expect(await store({ ...run, endTime: at('10:30') })).toMatchObject({ type: 'Stored' });
    expect(await store(created)).toMatchObject({ type: 'Stored', session: { version: '2' } });

    expect(sessionsOf(MAYA)).toMatchObject([
      {
        ...ended,
        creationType: 'LiveWorkout',
        sessionSubtype: 'Running',
        activityPause: run.pauseTimes,
        activitySessionOrigin: 'ActivityDomain',
        localTimeOffset: 2,
        dataSource: { type: 'Rossel' },
      },
    ]);
  });

  test('fails alone when the phone can no longer read it, and that is counted', async () => {
    const read = () => Promise.reject(new Error('unreadable'));
    expect(await engine.createOrUpdateLiveWorkoutSession('run', read)).toEqual({ type: 'Failed' });
    expect(metrics.values('liveWorkoutCreateOrUpdateSessionError', 'Count')).toEqual([1]);
  });

  test.each(['sent', 'unknown'] as const)(
    'is updated when the answer to its create was lost, and what nobody has promised is %s',
    async (form) => {
      unpromised.set(form);
      const lost = steps.stopAfter('ManualCreateActivitySession');
      const first = store({ ...run, endTime: at('10:30') });
      await lost.reached;
      network.goOffline();
      lost.goOn();
      expect(await first).toEqual({ type: 'Failed' });

      network.goOnline();
      expect(await store()).toMatchObject({ type: 'Stored' });
      expect(writes()).toEqual(['create', 'update']);
      expect(sessionsOf(MAYA)).toMatchObject([ended]);
    },
  );

  test.each([
    ['nothing', { data: { session: null } }],
    ['an error', { errors: [{ message: 'No such session' }] }],
    ['an error beside null', { data: { session: null }, errors: [{ message: 'Internal error' }] }],
  ])('is created where the service has %s to say of its id', async (_, answer) => {
    answerNextWith('QueryActivitySessionDetailsPage', answer);
    expect(await store()).toMatchObject({ type: 'Stored' });
    expect(sessionsOf(MAYA)).toMatchObject([ended]);
  });

  test('gets its end though another phone has changed it', async () => {
    await store({ ...run, endTime: at('10:30') });
    changeSession(MAYA, 'run', { localTimeOffset: 3 });

    expect(await store(created)).toMatchObject({ type: 'Stored', session: { version: '3' } });
  });

  test("isn't saved as long as the service answers another end", async () => {
    await store({ ...run, endTime: at('10:30') });
    const [early] = sessionsOf(MAYA);
    const answer = { __typename: 'Session', ...early, sessionSummary: null };
    answerNextWith('ManualUpdateActivitySession', {
      data: { manualUpdateActivitySession: answer },
    });

    expect(await store(created)).toMatchObject({ type: 'Stored' });
    expect(sessionsOf(MAYA)).toMatchObject([ended]);
  });

  test("isn't saved by an answer about another one", async () => {
    await store({ ...run, endTime: at('10:30') });
    const [early] = sessionsOf(MAYA);
    const other = { __typename: 'Session', ...early, ...ended, id: 'walk', sessionSummary: null };
    answerNextWith('ManualUpdateActivitySession', { data: { manualUpdateActivitySession: other } });

    expect(await store(created)).toEqual({ type: 'Refused' });
  });

  test('never comes back once it was deleted', async () => {
    await store({ ...run, endTime: at('10:30') });
    deleteSession(MAYA, 'run');

    expect(await store(created)).toEqual({ type: 'Deleted' });
    expect(sessionsOf(MAYA)).toEqual([]);
  });

  test("isn't taken for a deleted one while the service is ill", async () => {
    await store({ ...run, endTime: at('10:30') });
    changeSession(MAYA, 'run', {});
    const errors = [{ message: 'Not now', extensions: { code: 'INTERNAL_SERVER_ERROR' } }];
    answerNextWith('QueryActivitySessionDetailsPage', { data: { session: null }, errors });

    expect(await store(created)).toEqual({ type: 'Failed' });
  });

  test.each([
    ['its length is impossible', { endTime: at('09:00') }, 'Impossible'],
    ['the person has changed meanwhile', {}, 'Dropped'],
  ])('stays away when %s', async (_name, changes, type) => {
    const outcome = engine.createOrUpdateLiveWorkoutSession('run', async () => {
      if (type === 'Dropped') await engine.Authentication.clearCurrentPersonId();
      return { ...run, ...changes };
    });
    expect(await outcome).toEqual({ type });
    expect(service.requests()).toEqual([]);
  });

  test('is told one thing at a time, each as it is when its turn comes', async () => {
    let endTime = at('10:30');
    const stop = steps.stopBefore('ManualCreateActivitySession');
    const first = engine.createOrUpdateLiveWorkoutSession('run', () => ({ ...run, endTime }));
    await stop.reached;
    const second = engine.createOrUpdateLiveWorkoutSession('run', () => ({ ...run, endTime }));
    endTime = at('11:00');
    expect(await hasSettled(second)).toBe(false);

    stop.goOn();
    await Promise.all([first, second]);
    expect(sessionWritesOf(MAYA).map((write) => write.endTime)).toEqual([at('10:30'), at('11:00')]);
  });
});

describe('a waiting workout', () => {
  test('is sent once by passes that overlap, and whoever waits for it hears of it', async () => {
    await engine.saveLiveWorkoutsToRetry(run);
    const gone = engine.whenNothingWaits('run');
    expect(await hasSettled(gone)).toBe(false);

    await Promise.all([pass(), pass(), pass()]);
    await gone;
    expect(writes()).toEqual(['create']);
    expect(await waiting()).toEqual([]);
  });

  test('arrives though each answer takes 12 seconds', async () => {
    await engine.saveLiveWorkoutsToRetry(run);
    vi.useFakeTimers({ shouldAdvanceTime: true });
    service.delay(12_000);
    void pass();
    await vi.advanceTimersByTimeAsync(30_000);
    await vi.waitFor(() => expect(sessionsOf(MAYA)).toMatchObject([ended]));
  });

  test('stays where nothing can be sent', async () => {
    await engine.saveLiveWorkoutsToRetry(run);
    network.goOffline();
    await pass();
    expect(service.requests()).toEqual([]);
    network.goOnline();
    service.refuse(503, 3);
    await pass();
    const letGo = engine.keepFromPass('run');
    await pass();
    expect([(await waiting()).length, sessionsOf(MAYA)]).toEqual([1, []]);

    letGo();
    await pass();
    expect([await waiting(), sessionsOf(MAYA)]).toMatchObject([[], [ended]]);
  });

  test("waits for its own person, and isn't held up by a broken one", async () => {
    await engine.saveLiveWorkoutsToRetry({ ...run, sessionID: 'his', personId: 'person-jonas' });
    const broken = await engine.saveLiveWorkoutsToRetry({ ...run, sessionID: 'broken' });
    storage.set(broken, '{');
    await engine.saveLiveWorkoutsToRetry({ ...run, personId: null });

    await pass();
    expect(sessionsOf(MAYA)).toMatchObject([ended]);
    expect((await waiting()).sort()).toEqual([
      expect.stringContaining('broken'),
      expect.stringContaining('his'),
    ]);
  });

  test('of the earlier application, which told no person, belongs to whoever is there at the update', async () => {
    await engine.saveLiveWorkoutsToRetry({ ...run, personId: null });
    network.goOffline();
    await pass();

    authentication.signIn('jonas');
    network.goOnline();
    await pass();
    expect(sessionsOf('person-jonas')).toEqual([]);
    authentication.signIn('maya');
    await pass();
    expect(sessionsOf(MAYA)).toMatchObject([ended]);
  });

  test.each([
    [
      'refuses it',
      () =>
        refuseWhere(({ operationName }) =>
          operationName === 'ManualUpdateActivitySession' ? 400 : undefined,
        ),
    ],
    ['has lost it', () => deleteSession(MAYA, 'run')],
  ])('stays for days while the service %s', async (_, deny) => {
    await store({ ...run, endTime: at('10:30') });
    await engine.saveLiveWorkoutsToRetry({ ...run, chronelSessionID: 'run', version: '1' });
    deny();
    await pass();
    for (const days of [7, 1, 1]) {
      expect(await waiting()).toHaveLength(1);
      simulatedPhone.clock.jump(days * ONE_DAY_MS);
      await pass();
    }
    expect(await waiting()).toEqual([]);
  });

  test('keeps its end when the person changes its type, and goes out with both', async () => {
    await store({ ...run, endTime: at('10:30') });
    await engine.saveLiveWorkoutsToRetry({ ...run, chronelSessionID: 'run', version: '1' });
    changeSession(MAYA, 'run', { sessionSubtype: 'Yoga' });
    await engine.changeWaitingType('run', 'Yoga');
    await pass();
    expect(sessionsOf(MAYA)).toMatchObject([{ ...ended, sessionSubtype: 'Yoga' }]);
  });

  test("doesn't undo what the person has changed on the session's page", async () => {
    await store({ ...run, endTime: at('10:30') });
    await engine.saveLiveWorkoutsToRetry({ ...run, chronelSessionID: 'run', version: '1' });
    const edited = changeSession(MAYA, 'run', { endTime: at('10:45') });

    const stop = steps.stopAfter('ManualUpdateActivitySession');
    const sent = pass();
    await stop.reached;
    await engine.endWaitingRecord('run');
    stop.goOn();
    await sent;
    expect(sessionsOf(MAYA)).toEqual([edited]);
  });

  test('goes with all data, and only that of the person who deletes it', async () => {
    await engine.saveLiveWorkoutsToRetry({ ...run, sessionID: 'his', personId: 'person-jonas' });
    await engine.saveLiveWorkoutsToRetry(run);
    await engine.deleteWaitingRecords();
    expect(await waiting()).toEqual([expect.stringContaining('his')]);
  });

  test('is called off by a deletion of all data, though that is killed half way', async () => {
    await engine.saveLiveWorkoutsToRetry({ ...run, endTime: at('10:30') });
    const create = steps.stopBefore('ManualCreateActivitySession');
    const sent = pass();
    await create.reached;
    const deletion = engine.withoutUploads('All', async () => deleteSession(MAYA, 'run'));
    expect(await hasSettled(deletion)).toBe(false);
    create.goOn();
    await Promise.all([sent, deletion]);

    await engine.saveLiveWorkoutsToRetry(run);
    engine = await launch(load);
    await pass();
    expect([await waiting(), sessionsOf(MAYA)]).toEqual([[], []]);
  });

  test('becomes one session, whenever the application is killed', async () => {
    await killAtEveryStep({
      prepare: () => simulatedPhone.reset({ paired: true }),
      start: () => launch(load),
      async run(started) {
        await started.saveLiveWorkoutsToRetry(run);
        await pass(started);
      },
      async check(restarted) {
        // This saves the workout like a restart that finds the stop time.
        if (sessionsOf(MAYA).length === 0) await restarted.saveLiveWorkoutsToRetry(run);
        await pass(restarted);
        expect(writes()).toEqual(['create']);
        expect(JSON.stringify(storage.entries())).not.toContain('UNSAVED');
      },
    });
  });
});

test.each([
  ['Running', 2],
  ['Weightlifting', 1],
  ['Cycling', 4],
] as const)('the band expects %s, and is idle afterwards', async (subtype, state) => {
  const { band } = simulatedPhone;
  await engine.setAccessoryExerciseProfile(subtype);
  expect(band.state().states.ExerciseProfile).toBe(state);

  await engine.resetAccessoryExerciseProfile(null);
  expect(band.state().states.ExerciseProfile).toBe(0);
});
