import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { getState } from '#core/store';
import { ChunkUploader } from '#native';
import { simulatedCloud, simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { MAYA } from '../../movement.fixtures';
import {
  expectResult,
  hasLeft,
  isAllFilmed,
  isFilming,
  openCapture,
  type System,
} from './capture.fixtures';

const { analytics, appState, call, camera, files, network, steps } = simulatedPhone;
const movement = simulatedCloud.service('movement');
const objectStorage = simulatedCloud.service('objectStorage');

beforeEach(() => void vi.useFakeTimers());

const sessions = () => simulatedMovement.sessionsOf(MAYA);
const films = () => files.paths('/documents/personFiles');
/** Lists the clips of a take's film. */
const clipsOf = (id: string) =>
  storedObjects().filter(({ key }) => key.includes(`/${id}/`) && /\d$/.test(key));

const COMPLETED = { to: 'caller', status: 'completed' };
const CANCELED = { to: 'caller', status: 'canceled' };

test.each<System>(['ios', 'android'])(
  'an assessment is uploaded once, and told of once: %s',
  async (system) => {
    const { until, pass, exits, close } = await openCapture(system);
    await until(hasLeft);
    close();
    await pass(10);

    const [session, ...others] = sessions();
    expect(others).toEqual([]);
    expect(exits).toEqual([[COMPLETED, session?.id]]);
    expectResult();
    const written = storedObjects(`maya/${MAYA}/${session?.id}`);
    expect(written.filter(({ timesWritten }) => timesWritten > 1)).toEqual([]);
    const names = written.map(({ key }) => key.split('/').at(-1));
    for (const name of ['clip.json', 'metadata.json']) {
      expect(names.filter((each) => each === name)).toHaveLength(4);
    }
    expect(names).toEqual(expect.arrayContaining(['keypoints.json', 'positioning.json']));
    expect([camera.status(), films()]).toEqual(['off', []]);
    expect(getState().braskDomain).toMatchObject({
      exerciseGroup: null,
      movementSessionData: null,
    });
  },
);

test('android: an upload that ends with its file tells how long that is', async () => {
  const { until, pass } = await openCapture('android');
  const endUploads = () => {
    for (const path of films()) void ChunkUploader.stopUpload?.(path).catch(() => {});
  };
  const stopWatching = steps.watch((step) =>
    step.startsWith('CameraManager.stopRecordVideo') ? endUploads : () => {},
  );
  onTestFinished(stopWatching);
  await until(hasLeft);
  await pass(1);
  const told = storedObjects().filter(({ key }) => key.endsWith('/metadata.json'));
  const lengths = told.map(({ content }) => JSON.parse(atob(content)).videoDuration);
  expect(lengths).toEqual(Array(4).fill(expect.closeTo(10, 0)));
});

test('android: the camera is prepared once, and again after it was off', async () => {
  const { until } = await openCapture('android');
  let timesPrepared = 0;
  const stopWatching = steps.watch((step) => {
    if (step.startsWith('CameraManager.prepareForRecordVideo')) timesPrepared += 1;
    return () => {};
  });
  onTestFinished(stopWatching);
  await until(isFilming(1));
  expect(timesPrepared).toBe(1);
  appState.set('background');
  appState.set('active');
  await until(isFilming(0));
  expect(timesPrepared).toBe(2);
});

describe.each<System>(['ios', 'android'])('on %s', (system) => {
  test('only an interrupted exercise is filmed again, and nothing more of its film is written', async () => {
    const { until, pass, dispatch } = await openCapture(system);
    await until(isFilming(1));
    await pass(5);
    dispatch({ type: 'tilted' });
    await pass(1);
    dispatch({ type: 'levelled' });
    const broken = sessions()[0]?.takes[1];
    const clips = clipsOf(broken?.id ?? '');
    expect(films()).toEqual([]);

    await until(hasLeft);
    const [session] = sessions();
    expect(session?.takes.map(({ exerciseId }) => exerciseId)).toEqual(['0', '1', '1', '2', '3']);
    expect(session?.takes.map(({ timesEnded }) => timesEnded)).toEqual([1, 0, 1, 1, 1]);
    expect(clipsOf(broken?.id ?? '')).toEqual(clips);
  });

  test('who comes back from a call or another application begins in one new session', async () => {
    const { until, pass, states } = await openCapture(system);
    await until(isFilming(1));
    call.ring();
    call.answer();
    await pass(5);
    expect([camera.status(), films()]).toEqual(['off', []]);
    call.hangUp();
    await until(isFilming(0));
    appState.set('background');
    appState.set('active');
    await until(isFilming(0));
    expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel', 'cancel', undefined]);
    await until(hasLeft);
    expect(states.value.exercisesWithLevelerAutopause).toEqual([]);
    expect(sessions().at(-1)?.endedBy).toBe('end');
  });
});

test.each([
  ['once it is answered', () => {}],
  ['by its ringing, as on an iPhone', () => appState.set('inactive')],
])('a call that takes the application away %s is told of', async (_, ring) => {
  const { until, pass } = await openCapture();
  await until(isFilming(1));
  ring();
  call.ring();
  await pass(2);
  call.answer();
  await pass(2);
  call.hangUp();
  await pass(2);
  const told = analytics.events('PageInteraction').map(({ attributes }) => attributes.event_name);
  const countOf = (name: string) => told.filter((each) => each === name).length;
  expect(countOf('brask_assessment_answered_call')).toBe(1);
  expect(countOf('brask_assessment_call_answered')).toBe(1);
  expect(countOf('brask_assessment_cancel')).toBe(1);
});

test('whoever has left their films to be sent is called at home, and not in an assessment', async () => {
  const { until, pass, close, dispatch } = await openCapture();
  await until(isFilming(3));
  await pass(5);
  network.goOffline();
  await until(isAllFilmed);
  dispatch({ type: 'cancelPressed' });
  close();
  await pass(1);
  analytics.clear();
  call.ring();
  call.answer();
  call.hangUp();
  await pass(2);
  expect(analytics.events('PageInteraction')).toEqual([]);
});

describe('nothing remains of an assessment that is called off', () => {
  test.each([
    ['while its session starts', 3],
    ['during the pose check', 8],
    ['while the person is filmed', 16],
    ['while the second exercise is filmed', 30],
  ])('%s', async (_, seconds) => {
    const { pass, dispatch, exits, close } = await openCapture();
    movement.delay(2000);
    // A clip may still be on its way.
    objectStorage.delay(2500);
    await pass(seconds);
    dispatch({ type: 'cancelPressed' });
    dispatch({ type: 'cancelPressed' });
    close();
    await pass(15);
    expect(exits.map(([exit]) => exit)).toEqual([CANCELED]);
    expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel']);
    expect([camera.status(), films(), storedObjects()]).toEqual(['off', [], []]);
    expect(getState().braskDomain?.movementSessionData).toBeNull();

    // The next assessment in the same run is like the first.
    movement.recover();
    objectStorage.recover();
    const next = await openCapture('ios', false);
    await next.until(hasLeft);
    expect(next.exits).toEqual([[COMPLETED, sessions().at(-1)?.id]]);
    next.close();
  });
});

describe('without a network', () => {
  test('filming goes on, and the clips follow', async () => {
    const { until, pass, exits } = await openCapture();
    await until(isFilming(3));
    await pass(1);
    network.goOffline();
    await until(isAllFilmed);
    await pass(300);
    expect(exits).toEqual([]);
    network.goOnline();
    await until(hasLeft);
    expect(exits).toEqual([[COMPLETED, sessions()[0]?.id]]);
    expect(sessions()[0]?.takes.map(({ status }) => status)).toEqual(Array(4).fill('Completed'));
  });

  test('an exercise that is to start waits until the person tries again', async () => {
    const { until, states, dispatch, exits } = await openCapture();
    await until(({ exercisesDone }) => exercisesDone === 1);
    network.goOffline();
    await until(({ networkIssue }) => networkIssue !== undefined);
    expect(states.value.exercisesDone).toBe(1);
    network.goOnline();
    dispatch({ type: 'tryAgainPressed', isOnline: true });
    await until(hasLeft);
    expect(exits).toEqual([[COMPLETED, sessions()[0]?.id]]);
    expect(sessions()).toHaveLength(1);
  });

  test('a session that is to start does so, too', async () => {
    const { until, pass, dispatch } = await openCapture();
    network.goOffline();
    await until(({ networkIssue }) => networkIssue !== undefined);
    await pass(3);
    network.goOnline();
    dispatch({ type: 'tryAgainPressed', isOnline: true });
    await until(isFilming(0));
    expect(sessions()).toHaveLength(1);
  });
});

test('a full phone is told of at the first exercise', async () => {
  const { until, exits } = await openCapture();
  await until(isFilming(0));
  files.setFreeSpace(0);
  await until(hasLeft, 20);
  expect(exits).toMatchObject([[{ to: 'caller', status: 'error' }, sessions()[0]?.id]]);
  // An earlier session may have shown a toast as well.
  expect(toastApi.get().toast.at(-1)?.toastID).toBe('capture_leave_full_phone');
  expect(sessions()[0]?.endedBy).toBe('fail');
});

test('an exercise that the service cannot read leads back to the set-up page', async () => {
  const { until, exits } = await openCapture();
  simulatedMovement.failNextExercise('PersonNotVisible');
  await until(hasLeft);
  expect(exits).toMatchObject([[{ to: 'setup', serverErrorModal: true }, sessions()[0]?.id]]);
  expect(sessions()[0]).toMatchObject({ endedBy: 'fail', failureReason: 'error' });
});

test('a service that is down for a moment still hears of the end, once', async () => {
  const { until, exits } = await openCapture();
  await until(isAllFilmed);
  movement.refuse(503, 3);
  await until(hasLeft);
  expect(exits).toEqual([[COMPLETED, sessions()[0]?.id]]);
  expect(sessions()[0]?.endedBy).toBe('end');
});
