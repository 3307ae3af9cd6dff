import { Settings } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { pass, sessionsOf, setClock, startEngine, type Engine } from './engine.fixtures';

const { appState, band, clock, liveWorkouts, steps } = simulatedPhone;

let engine: Engine;

const held = () => engine.updater.session;
const idOf = () => held()?.sessionID;

/**
 * Does something at that time. Then ten seconds pass, as a band that comes back needs a while to
 * connect.
 */
async function at(time: string, act: () => unknown): Promise<void> {
  setClock(time);
  void act();
  await pass(10_000);
}

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  engine = await startEngine();
});

test('a workout begins and ends on the band, whose final summary waits for the last update', async () => {
  await at('10:00', () => band.startWorkout('Running'));
  const id = idOf();
  expect(band.workout()).toMatchObject({ state: 'Active', sessionUUID: id?.toUpperCase() });

  await at('10:30', () => band.stopWorkout({ waitForFinalSummary: true }));
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [] }]);
  expect(liveWorkouts.answers()).toMatchObject([
    { eventType: 'START', errorName: null },
    { eventType: 'STOP', errorName: null, summaryId: id },
  ]);
});

test('a workout that the band begins after a flight, with the phone in a pocket, belongs to that day', async () => {
  appState.set('background');
  clock.setTimeZone('Asia/Tokyo');
  // Nobody has opened the application since.
  Settings.defaultZone = 'Europe/Berlin';
  void band.startWorkout();
  await pass(10_000);
  expect(held()).toMatchObject({ localTimeOffset: 9 });
});

test('the same request again changes nothing, after a restart too, and another start is refused', async () => {
  await at('10:00', () => band.startWorkout());
  const id = idOf();
  const [request] = liveWorkouts.deliveredRequests();
  const repeat = () => liveWorkouts.repeat(request?.bridgeRequestID ?? '');
  await at('10:01', repeat);
  engine = await startEngine();
  await at('10:02', repeat);
  expect(liveWorkouts.answers()).toHaveLength(1);

  await at('10:03', () => liveWorkouts.start());
  expect(liveWorkouts.answers()[1]).toMatchObject({
    errorName: 'WorkoutAlreadyExistsError',
    workout: { sessionID: id },
  });
  expect(idOf()).toBe(id);
  expect(band.workout()).toMatchObject({ state: 'Active', sessionUUID: id?.toUpperCase() });
});

test('what the band does out of reach is found out, with its times', async () => {
  await at('10:00', () => band.startWorkout());
  const id = idOf();
  await at('10:05', () => band.leaveReach());
  await at('10:10', () => band.pauseWorkout());
  await at('10:20', () => band.resumeWorkout());
  await at('10:25', () => band.enterReach());
  expect(held()?.pauseTimes).toHaveLength(1);

  await at('10:30', () => band.leaveReach());
  await at('10:40', () => band.stopWorkout());
  await at('10:50', () => band.enterReach());
  await pass(30_000);
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:40'], pauses: [['10:10', '10:20']] }]);
});

test('a pause on the phone stands, though the band has not heard of it, and the band can still end the workout', async () => {
  await at('10:00', () => band.startWorkout());
  const id = idOf();
  await at('10:10', () => engine.pauseLiveWorkout());
  await at('10:12', () => band.leaveReach());
  await at('10:14', () => band.enterReach());
  expect(held()).toMatchObject({ sessionState: 'inactive' });
  await at('10:20', () => engine.resumeLiveWorkout());
  await at('10:30', () => band.stopWorkout());
  await pass(30_000);

  expect(liveWorkouts.answers().at(-1)).toMatchObject({ eventType: 'STOP', errorName: null });
  expect(sessionsOf()).toEqual([{ id, time: ['10:00', '10:30'], pauses: [['10:10', '10:20']] }]);
});

test.each(['out of reach', 'while the application is killed'])(
  'a workout that the band began %s counts from its beginning',
  async (way) => {
    if (way === 'out of reach') await at('09:50', () => band.leaveReach());
    else simulatedPhone.kill();
    await at('10:00', () => band.startWorkout());
    setClock('10:30');
    if (way === 'out of reach') band.enterReach();
    else engine = await startEngine();
    await pass(10_000);

    const id = idOf();
    await at('11:00', () => band.stopWorkout());
    await pass(30_000);
    expect(sessionsOf()).toEqual([{ id, time: ['10:00', '11:00'], pauses: [] }]);
  },
);

test('with the phone in a pocket, a workout ends when the band says so, though that answers no question', async () => {
  await at('10:00', () => band.startWorkout());
  appState.set('background');
  steps.silence('BivoModule.getAccessoryFitnessSessionState');
  await at('10:30', () => band.stopWorkout());
  await at('11:30', () => appState.set('active'));
  await pass(30_000);
  expect(sessionsOf()).toMatchObject([{ time: ['10:00', '10:30'] }]);
});

test('a workout that follows another out of reach is kept apart from it, and neither ends the other', async () => {
  await at('10:00', () => band.startWorkout('Running'));
  const first = idOf();
  await at('10:05', () => band.leaveReach());
  await at('10:20', () => band.stopWorkout());
  await at('10:30', () => band.startWorkout('Yoga'));
  await at('10:40', () => band.enterReach());
  await pass(60_000);
  const second = idOf();
  expect(second).not.toBe(first);
  expect(band.workout()).toMatchObject({ state: 'Active', sessionUUID: second?.toUpperCase() });

  await at('11:00', () => band.stopWorkout());
  await pass(30_000);
  expect(sessionsOf()).toMatchObject([
    { id: first, time: ['10:00', '10:30'] },
    { id: second, time: ['10:30', '11:00'] },
  ]);
});

test.each(['at hand', 'out of reach'])(
  'a band that is %s, and that the phone cannot ask, leaves its training with the workout',
  async (place) => {
    unpromised.set('left out');
    engine = await startEngine();
    await at('10:00', () => engine.startLiveWorkout('Running', 'ActivityDomain'));
    expect(band.state().states.ExerciseProfile).not.toBe(0);

    if (place === 'out of reach') await at('10:10', () => band.leaveReach());
    await at('10:20', () => engine.stopLiveWorkout());
    await pass(30_000);
    simulatedPhone.kill();
    await at('10:30', () => band.enterReach());
    expect(band.state().states.ExerciseProfile).toBe(0);
  },
);

test.each(['in the same run', 'after a restart'])(
  'a workout that the phone ends out of reach ends on the band once it is back, %s',
  async (when) => {
    await at('10:00', () => band.startWorkout());
    await at('10:10', () => band.leaveReach());
    await at('10:20', () => engine.stopLiveWorkout());
    await pass(30_000);
    expect(band.workout()?.state).toBe('Active');
    if (when === 'after a restart') engine = await startEngine();

    await at('10:30', () => band.enterReach());
    expect(band.workout()?.state).toBe('Idle');
    expect(band.state().states.ExerciseProfile).toBe(0);
  },
);
