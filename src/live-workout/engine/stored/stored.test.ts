import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import type { LiveWorkoutSession } from '../LiveWorkout';
import { liveWorkoutTimerDurationFormatter } from './liveWorkoutTimerDurationFormatter';
import { getOngoingLiveWorkout, getOngoingLiveWorkoutScore } from './readOngoing';
import { validateSesssionCreationRequest, validateSessionEditRequest } from './sessionRules';
import { filterOutIllegalPauseTimes } from './times';
import {
  getUnsavedLiveWorkoutByID,
  getUnsavedLiveWorkoutIDs,
  removeUnsavedLiveWorkout,
  saveLiveWorkoutsToRetry,
} from './unsaved';
import {
  resetLiveWorkout,
  setInitializedLiveWorkout,
  setOngoingLiveWorkout,
  setOngoingLiveWorkoutScore,
  setOngoingLiveWorkoutVersion,
} from './writeOngoing';

const at = (time: string) => `2025-06-13T${time}:00.000Z`;
const pause = (start: string, end: string) => ({
  pauseStartTime: at(start),
  pauseEndTime: at(end),
});

const run = {
  type: 'localSession',
  sessionID: 'run',
  startTime: at('10:00'),
  activityType: 'Running',
  activitySessionOrigin: 'ActivityDomain',
  pauseTimes: [],
  sessionState: 'active',
  versionSequenceNumber: '3',
} satisfies LiveWorkoutSession;

const { storage } = simulatedPhone;
const key = (name: string) => `ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION_${name}`;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('what is written of a workout is read back, with whose it is', async () => {
  await setInitializedLiveWorkout({ ...run, contentID: 'intervals' });
  await setOngoingLiveWorkout({ ...run, pauseStartTime: at('10:10') });
  expect(await getOngoingLiveWorkout()).toMatchObject({
    sessionID: 'run',
    startTime: at('10:00'),
    activityType: 'Running',
    contentId: 'intervals',
    activitySessionOrigin: 'ActivityDomain',
    personId: 'person-maya',
    pauseStartTime: at('10:10'),
    pauseTimes: [],
    endTime: null,
    chronelSessionID: null,
  });

  await setOngoingLiveWorkoutVersion('run', { id: 'run', version: '4' });
  await setOngoingLiveWorkout({
    ...run,
    pauseTimes: [pause('10:10', '10:20')],
    endTime: at('11:00'),
  });
  expect(await getOngoingLiveWorkout()).toMatchObject({
    pauseStartTime: null,
    pauseTimes: [pause('10:10', '10:20')],
    chronelSessionID: 'run',
    version: '4',
    endTime: at('11:00'),
  });

  await resetLiveWorkout('run');
  expect(Object.keys(storage.entries()).filter((name) => name.startsWith(key('')))).toEqual([]);
});

test('a workout that starts inherits nothing, and what comes late for the last one is ignored', async () => {
  await setInitializedLiveWorkout(run);
  await setOngoingLiveWorkoutScore('run', 12);
  await setOngoingLiveWorkout({ ...run, endTime: at('11:00') });

  const started = setInitializedLiveWorkout({ ...run, sessionID: 'ride', startTime: at('11:01') });
  await Promise.all([
    started,
    setOngoingLiveWorkoutVersion('run', { id: 'run', version: '9' }),
    resetLiveWorkout('run'),
  ]);

  expect(await getOngoingLiveWorkout()).toMatchObject({
    sessionID: 'ride',
    endTime: null,
    version: null,
    chronelSessionID: null,
  });
  expect(await getOngoingLiveWorkoutScore()).toBeNull();
});

test.each([
  ['PAUSE_TIMES', '[{', { pauseTimes: [] }],
  [
    'PAUSE_TIMES',
    JSON.stringify([{ pauseStartTime: 7 }, pause('10:10', '10:20')]),
    { pauseTimes: [pause('10:10', '10:20')] },
  ],
  ['TYPE', 'Chess', { activityType: 'Other' }],
  ['VERSION_SEQUENCE_NUMBER', 'three', { versionSequenceNumber: '0' }],
  ['START_TIME', '2025-06-13T12:00:00+02:00', { startTime: at('10:00') }],
])('a stored %s of %s costs no more than itself', async (name, text, expected) => {
  await setInitializedLiveWorkout(run);
  storage.set(key(name), text);

  expect(await getOngoingLiveWorkout()).toMatchObject(expected);
});

test('without a readable start there is no workout', async () => {
  await setInitializedLiveWorkout(run);
  storage.set(key('START_TIME'), 'at dawn');

  expect(await getOngoingLiveWorkout()).toBeNull();
});

test('a workout waits once, however often it is saved', async () => {
  await setInitializedLiveWorkout({
    ...run,
    pauseTimes: [pause('10:10', '10:20')],
    sessionActiveDuration: 2400,
  });
  const ongoing = await getOngoingLiveWorkout();
  if (!ongoing) throw new Error('Nothing is stored.');
  const ended = { ...ongoing, endTime: at('11:00') };

  const [localID] = await Promise.all([
    saveLiveWorkoutsToRetry(ended),
    saveLiveWorkoutsToRetry(ended),
    saveLiveWorkoutsToRetry({ ...ended, sessionID: 'ride' }),
  ]);
  expect(await getUnsavedLiveWorkoutIDs()).toHaveLength(2);
  expect(await getUnsavedLiveWorkoutByID(localID)).toMatchObject({
    sessionID: 'run',
    endTime: at('11:00'),
    sessionActiveDuration: 2400,
    personId: 'person-maya',
    pauseTimes: [pause('10:10', '10:20')],
  });

  await Promise.all((await getUnsavedLiveWorkoutIDs()).map(removeUnsavedLiveWorkout));
  expect(JSON.stringify(storage.entries())).not.toContain('UNSAVED');
});

test('a record of the older layout is read', async () => {
  const pauses = JSON.stringify([pause('10:10', '10:20')]);
  storage.set('old', JSON.stringify([at('10:00'), at('11:00'), 'Yoga', 'a', '2', '', pauses]));

  expect(await getUnsavedLiveWorkoutByID('old')).toMatchObject({
    sessionID: 'a',
    chronelSessionID: 'a',
    version: '2',
    activityType: 'Yoga',
    pauseTimes: [pause('10:10', '10:20')],
    personId: null,
  });
});

test('a pause ends with its session at the latest, and one after it is none', () => {
  const pauses = [pause('10:10', '10:20'), pause('10:50', '11:10'), pause('11:20', '11:30')];
  expect(filterOutIllegalPauseTimes(pauses, at('11:00'))).toEqual([
    pause('10:10', '10:20'),
    pause('10:50', '11:00'),
  ]);
});

const paused = { ...run, sessionState: 'inactive', pauseStartTime: at('10:10') } as const;
const EXISTS = 'WorkoutAlreadyExistsError';

test.each<[string, LiveWorkoutSession | null, [string?, string?], (string | undefined)[]]>([
  ['nothing', null, [], [undefined, 'WorkoutNotExistsError']],
  ['a running workout', run, [], [EXISTS, undefined]],
  ['a running workout', run, ['run', '3'], [EXISTS, undefined]],
  ['a running workout', run, ['ride'], [EXISTS, 'WorkoutNotExistsError']],
  ['a running workout', run, ['run', '2'], [EXISTS, 'WorkoutVersionError']],
  ['a paused workout', paused, ['run', '10'], [EXISTS, undefined]],
  ['a stopped one', { ...run, sessionState: 'inactive' }, ['run'], [undefined, undefined]],
  ['a stopped one', { ...run, sessionState: 'inactive' }, ['run', '2'], [undefined, undefined]],
  ['one at its limit', { ...run, sessionState: 'autoStopped' }, [], [undefined, undefined]],
])('while %s is held, requests are answered accordingly', (_name, held, ids, expected) => {
  expect([
    validateSesssionCreationRequest(held)?.type,
    validateSessionEditRequest(held, ...ids)?.type,
  ]).toEqual(expected);
});

test.each([
  [1, '00:01', '0 minute 1 second'],
  [65, '01:05', '1 minute 5 seconds'],
  [3599, '59:59', '59 minutes 59 seconds'],
  [3725, '01:02:05', '1 hour 2 minutes 5 seconds'],
])('%i seconds are shown as %s', (seconds, text, accessibilityText) => {
  const type = seconds < 3600 ? 'below-an-hour' : 'above-an-hour';
  expect(liveWorkoutTimerDurationFormatter(seconds)).toEqual({ text, accessibilityText, type });
});
