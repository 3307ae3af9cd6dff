import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  addBivoEventListener,
  BivoModule,
  Connectivity,
  onBusMessage,
  type BivoEvent,
} from '#native';
import { simulatedPhone } from '#simulator/phone';

import { outcomeOf, pass } from '../band.fixtures';

const { band, liveWorkouts } = simulatedPhone;

function listen() {
  const heard: BivoEvent[] = [];
  onTestFinished(addBivoEventListener((event) => heard.push(event)));
  return heard;
}

const accept = (requestId: string, sessionID: string) =>
  BivoModule.onStartLiveWorkout(
    requestId,
    { sessionID, activityType: 'Running', startTime: '', versionSequenceNumber: '0' },
    null,
  );

const askBand = () =>
  outcomeOf(Promise.resolve(BivoModule.getAccessoryFitnessSessionState?.(band.accessory)));

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2025-06-13T13:00:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  simulatedPhone.reset({ paired: true });
});

test('has the band count its own workout, under the id that the phone gave it', async () => {
  const heard = listen();
  const started = band.startWorkout('Running');
  await pass(60_000);
  accept(started, 'session-1');
  band.pauseWorkout();
  await pass(30_000);
  band.resumeWorkout();
  await pass(10_000);

  expect(await askBand()).toEqual({
    fitnessSession: {
      sessionUUID: 'SESSION-1',
      state: 'Active',
      sequenceID: '2',
      activityType: 'Running',
      sessionActiveDuration: 70,
      sessionOrigin: 'DataSync',
      sessionStartTimestamp: '2025-06-13T13:00:00.000Z',
      sessionEventTimestamp: '2025-06-13T13:01:30.000Z',
    },
  });

  band.stopWorkout({ waitForFinalSummary: true });
  await pass(0);
  expect(heard).toMatchObject([
    { eventType: 'START', bridgeRequestID: started, activitySessionOrigin: 'DataSync' },
    {
      eventType: 'STOP',
      sessionID: 'session-1',
      versionSequenceNumber: '3',
      waitForFinalSummary: true,
    },
  ]);
});

test('keeps a request until the application listens and the band is back', async () => {
  band.leaveReach();
  const started = band.startWorkout();
  const played = liveWorkouts.start({ contentID: 'evening-yoga' });
  await pass(0);
  expect(liveWorkouts.waitingRequests()).toHaveLength(2);

  const heard = listen();
  await pass(0);
  expect(heard).toMatchObject([{ bridgeRequestID: played, contentID: 'evening-yoga' }]);
  band.enterReach();
  await pass(5000);
  liveWorkouts.repeat(played);
  await pass(0);
  expect(heard.map(({ bridgeRequestID }) => bridgeRequestID)).toEqual([played, started, played]);
});

test('hands over whole a workout that was over before the phone could hear of it', async () => {
  const messages: unknown[] = [];
  onTestFinished(onBusMessage(({ payload }) => messages.push(JSON.parse(payload))));
  const heard = listen();
  band.leaveReach();
  band.startWorkout('Rowing');
  await pass(60_000);
  band.pauseWorkout();
  await pass(30_000);
  band.resumeWorkout();
  await pass(30_000);
  expect(band.stopWorkout()).toBeNull();
  await pass(5000);
  expect(messages).toEqual([]);

  band.enterReach();
  await pass(5000);
  const at = (time: string) => `2025-06-13T13:${time}.000Z`;
  expect(messages).toMatchObject([
    {
      type: 'Create',
      session: {
        startTime: at('00:00'),
        endTime: at('02:00'),
        sessionSubtype: 'Rowing',
        activityPause: [{ pauseStartTime: at('01:00'), pauseEndTime: at('01:30') }],
        dataSource: { type: 'Rossel', identifier: band.serialNumber },
      },
    },
  ]);
  expect(heard).toEqual([]);
  expect(band.workout()).toMatchObject({ state: 'Idle', sessionActiveDuration: 90 });
});

test('ends the workout of a band whose request is refused, or whose exercise profile is reset', async () => {
  const refused = band.startWorkout();
  BivoModule.onStartLiveWorkout(refused, {}, 'WorkoutAlreadyExistsError');
  await pass(0);
  expect(band.workout()?.state).toBe('Idle');
  expect(liveWorkouts.answers()).toMatchObject([{ errorName: 'WorkoutAlreadyExistsError' }]);

  band.startWorkout();
  await outcomeOf(Connectivity.setIntState(band.accessory, 'ExerciseProfile', 2, {}));
  expect(band.workout()?.state).toBe('Active');
  await outcomeOf(Connectivity.setIntState(band.accessory, 'ExerciseProfile', 0, {}));
  expect(band.workout()?.state).toBe('Idle');
});

test('tells a band without a workout from one that cannot be asked', async () => {
  expect(await askBand()).toEqual({ fitnessSession: null });
  liveWorkouts.failQueries('SESSION_BUSY');
  expect(await askBand()).toEqual({ errorCode: 'SESSION_BUSY', fitnessSession: null });
  band.leaveReach();
  expect(await askBand()).toEqual({ errorCode: 'NOT_CONNECTED', fitnessSession: null });
});
