import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Log } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData, simulatedWorkoutIngestion } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { toastApi } from '#ui/toasts';

import { FlowDirector } from '../director/FlowDirector';
import { runWorkout } from './runWorkout.fixtures';
import { ALL_COUNTS } from './undisturbed.fixtures';

const MAYA = 'person-maya';

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});

test('a whole workout hands its result back, and the services hold it', async () => {
  const debug = vi.spyOn(Log, 'debug');
  const { counts, handedBack, interrupts, moments, pageNames } = await runWorkout('interactive');

  const stages = new Set(moments.map(({ stage }) => stage));
  expect([...stages].join(' ')).toBe(
    'INITIALIZE SETUP_PAGE LEVELER POSITIONING TRAINER_INTRO WORKOUT_OVERVIEW WARMUP WARMUP_COMPLETE ' +
      'WORKOUT COOLDOWN COOLDOWN_COMPLETE TRAINER_OUTRO CONGRATULATION',
  );
  expect(interrupts).toEqual([]);
  expect(counts).toEqual(ALL_COUNTS);

  const [session, ...others] = simulatedHealthData.sessionsOf(MAYA);
  expect(others).toEqual([]);
  expect(handedBack).toEqual([
    expect.objectContaining({
      adhered: true,
      instanceMetadata: { ACTIVITY_SESSION_ID: session?.id },
    }),
  ]);
  expect(pageNames).toEqual(['Programs']);
  expect(simulatedPhone.screen.orientation()).toBe('portrait');
  expect(debug).toHaveBeenCalledWith(
    'AIW',
    expect.stringMatching(/Reducer handled actions in total - \d{3,} times/),
  );

  const told = simulatedPhone.analytics
    .events('WORKFLOW')
    .map(({ attributes }) => `${attributes.workflowName} ${attributes.action}`);
  for (const [workflow, times] of [
    ['DO_ROUND', 2],
    ['EXERCISE', ALL_COUNTS.length],
    ['DO_EXERCISE', ALL_COUNTS.length],
  ] as const) {
    expect(told.filter((one) => one === `${workflow} START`)).toHaveLength(times);
    expect(told.filter((one) => one === `${workflow} END`)).toHaveLength(times);
  }

  vi.useRealTimers();
  const countMetadata = () =>
    simulatedWorkoutIngestion
      .uploadsOf(MAYA)
      .filter(({ itemId }) => itemId.startsWith('exerciseMetadata')).length;
  await vi.waitFor(() => expect(countMetadata()).toBe(ALL_COUNTS.length));
});

test.each(['left out', 'null', 'unknown'] as const)(
  'a whole workout is counted and stored where what nobody has promised is %s',
  async (form) => {
    unpromised.set(form);
    expect((await runWorkout('interactive')).counts).toEqual(ALL_COUNTS);
    expect(simulatedHealthData.sessionsOf(MAYA)).toHaveLength(1);
    const items = simulatedWorkoutIngestion.uploadsOf(MAYA).map(({ itemId }) => itemId);
    expect(items).toContain('exerciseMetadata');
  },
);

test('with a slow service the result comes at once, and finds its session when that is stored', async () => {
  const service = simulatedCloud.service('healthData');
  let outroAt = 0;
  const { handedBack } = await runWorkout('interactive', [
    { at: { stage: 'WORKOUT' }, happens: () => service.delay(12_000) },
    { at: { stage: 'TRAINER_OUTRO' }, happens: () => void (outroAt = Date.now()) },
  ]);
  const [result] = handedBack;
  if (!result?.adhered) throw new Error('The workout counts for nothing.');
  expect(result.endTime.toMillis() - outroAt).toBeLessThan(5000);

  service.recover();
  const isWritten = vi.fn();
  void result.whenWritten?.then(isWritten);
  await vi.waitFor(() => {
    vi.advanceTimersByTime(500);
    expect(isWritten).toHaveBeenCalled();
  });
  expect(simulatedHealthData.sessionsOf(MAYA)).toMatchObject([
    { id: result.instanceMetadata.ACTIVITY_SESSION_ID },
  ]);
});

test('a check-in is followed through its film, to the end', async () => {
  const { counts, handedBack } = await runWorkout('checkIn');

  expect(counts.map((count) => count.split(' ')[0])).toEqual([
    'squat_front',
    'pushup',
    'good_morning',
  ]);
  expect(handedBack).toEqual([expect.objectContaining({ adhered: true })]);
});

test("a check-in whose film can't be played counts for nobody, who reads why it has ended", async () => {
  const breakFilm = {
    at: { stage: 'WARMUP' },
    happens() {
      const { playback } = FlowDirector.instance?.services ?? {};
      if (playback) vi.spyOn(playback, 'onProgress').mockReturnValue();
    },
  } as const;
  const { handedBack } = await runWorkout('checkIn', [breakFilm]);

  expect(handedBack).toEqual([expect.objectContaining({ adhered: false })]);
  expect(toastApi.get().toast).toMatchObject([{ text: expect.stringContaining('FILM') }]);
});

test('a workout leaves nothing running, and the next one begins anew', async () => {
  const leave = {
    at: { stage: 'WORKOUT', round: 0, exercise: 1, step: 'DO_EXERCISE', repetition: 1 },
    happens: () => FlowDirector.instance?.finishedSubFlow('PAUSE', 'EXIT'),
  } as const;
  const left = await runWorkout('interactive', [leave]);
  expect(left.counts).toEqual(['squat_front 5', 'pushup 1']);
  expect(vi.getTimerCount()).toBe(0);
  expect(simulatedPhone.algorithm.held()).toEqual({ orchestrations: 0, sessions: 0 });
  expect(simulatedPhone.angle.isWatched()).toBe(false);

  expect((await runWorkout('interactive')).counts).toEqual(ALL_COUNTS);
});

test('a workout that is left without a network counts at once, and what was stored stays', async () => {
  const { handedBack, pageNames } = await runWorkout('interactive', [
    {
      at: { stage: 'WORKOUT', round: 1, exercise: 0, step: 'DO_EXERCISE' },
      happens: simulatedPhone.network.goOffline,
    },
    {
      at: { stage: 'WORKOUT', round: 1, exercise: 0, step: 'DO_EXERCISE' },
      happens: () =>
        void setTimeout(
          () => FlowDirector.instance?.finishedSubFlow('INSUFFICIENT_NETWORK', 'EXIT'),
          500,
        ),
    },
  ]);

  expect(handedBack).toEqual([expect.objectContaining({ adhered: true })]);
  expect(pageNames).toEqual(['Programs']);
  expect(simulatedHealthData.sessionsOf(MAYA)).toHaveLength(1);
});

test('a workout during which somebody else becomes current counts for who has done it', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { handedBack } = await runWorkout('interactive', [
    {
      at: { stage: 'WORKOUT', round: 1, exercise: 0, step: 'DO_EXERCISE' },
      happens: () =>
        void Authentication.setCurrentPersonId('person-theo').then(() =>
          FlowDirector.instance?.exit('EXIT'),
        ),
    },
  ]);
  const [result] = handedBack;
  if (!result?.adhered) throw new Error('The workout counts for nobody.');
  expect([await result.owner.personId, result.owner.isThere()]).toEqual([MAYA, false]);
  expect(result.resultsModal).toBeUndefined();
});
