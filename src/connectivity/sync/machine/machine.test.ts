/*
 * Runs the sync machine as a pure function: messages go in, and the resulting state and requested
 * effects are checked, with no timers or devices involved. The fixtures build on one another, from
 * idle through a request, the followed upload and the page update, so a change in an early step
 * shows in many tests. X is the trace of the followed sync and Y that of another upload.
 */
import { expect, test } from 'vitest';

import {
  appBackgroundedMessage,
  appForegroundedMessage,
  connectionMessage,
  deviceSyncRequestMessage,
  deviceSyncResultMessage,
  liveWorkoutOngoingMessage,
  nativeDPMessage,
  nativeDPTimeoutMessage,
  nextSyncMessage,
  pullToRefreshMessage,
  SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID as SKIP,
  uiSyncRequestMessage,
  uiSyncUpdateMessage,
  workoutCompletedMessage,
  type DeviceSyncResult,
  type UISyncMessage,
} from '#connectivity/sync-state';
import type { DataPipelineEvent } from '#native';

import { advance } from './advance';
import { initialSyncState, phaseOf, type SyncState } from './SyncState';

/**
 * Feeds each message to the state that the previous one left, and collects the effects of all
 * steps. The fixtures keep only the state, so effects from building them aren't counted in a test.
 */
function run(from: SyncState, ...messages: UISyncMessage[]) {
  let state = from;
  const effects = messages.flatMap((message) => {
    const step = advance(state, message);
    state = step.state;
    return step.effects;
  });
  return { state, effects, effectTypes: effects.map(({ type }) => type) };
}

const initiated: DeviceSyncResult = {
  type: 'DeviceSyncSuccessResult',
  traceId: 'X',
  outcome: { type: 'Initiated' },
};

/**
 * An event counts only with a number above the last one seen of its trace: after 3, the next is 4.
 */
const event = (
  eventSequenceNum: number,
  overallStatus: DataPipelineEvent['overallStatus'],
  currentStage: DataPipelineEvent['currentStage'],
  traceId = 'X',
) =>
  nativeDPMessage(
    { traceId, eventSequenceNum, overallStatus, currentStage, syncStartMillis: 110 },
    500,
  );

const idle: SyncState = { ...initialSyncState, appVisibilityState: 'foreground' };
/**
 * The request time of 100 is repeated in the answer below, which is how the two are matched.
 */
const requested = run(idle, appForegroundedMessage(100), deviceSyncRequestMessage(100)).state;
const following = run(requested, deviceSyncResultMessage(initiated, 100)).state;
const uploading = run(following, event(3, 'InProgress', 'UploadToCloud')).state;
const updating = run(
  uploading,
  event(4, 'InProgress', 'DownChannel'),
  uiSyncRequestMessage('X'),
).state;

/** The phone finishes an upload for which nobody waits any more. */
const lateUpload = [
  event(1, 'Paused', 'UploadToCloud', 'Y'),
  event(2, 'InProgress', 'DownChannel', 'Y'),
];
const paused = run(uploading, event(4, 'Paused', 'UploadToCloud')).state;
const resumed = run(paused, event(5, 'InProgress', 'UploadToCloud')).state;
const updatingUnasked = run(idle, ...lateUpload, uiSyncRequestMessage('Y')).state;

const updateOf = (traceId: string) => uiSyncUpdateMessage({ type: 'Success', traceId }, 900);
const refused = deviceSyncResultMessage({ type: 'DeviceSyncFailureResult', reason: 'Busy' });

test.each([
  [appForegroundedMessage, 'APP_FOREGROUNDED'],
  [pullToRefreshMessage, 'PULL_TO_REFRESH'],
  [workoutCompletedMessage, 'WORKOUT_COMPLETED'],
  [liveWorkoutOngoingMessage, 'LIVE_WORKOUT_ONGOING'],
  [connectionMessage, 'ACCESSORY_CONNECTED'],
  [nextSyncMessage, 'FOLLOW_UP'],
])('trigger %# starts a sync, but no second one', (trigger, reason) => {
  for (const state of [idle, resumed, updatingUnasked]) {
    // Only the first effect is compared, so the request has to lead the list.
    const request = { type: 'TriggerDeviceSyncEffect', requestTime: 7, reason };
    expect(run(state, trigger(7)).effects[0]).toEqual(request);
  }
  // `toBe` checks the identity: an ignored trigger has to return the very same object, not an
  // equal copy.
  for (const state of [requested, following, updating]) {
    expect(advance(state, trigger(200)).state).toBe(state);
  }
});

test('an answer counts neither in the background nor for a later request', () => {
  const left = run(requested, appBackgroundedMessage(150)).state;
  expect(phaseOf(left)).toBe('None');
  const again = run(left, appForegroundedMessage(200), deviceSyncRequestMessage(200)).state;

  // The first state expects no answer any more; the second has asked at 200, so the answer for 100
  // is too old.
  for (const state of [left, again]) {
    expect(advance(state, deviceSyncResultMessage(initiated, 100))).toEqual({
      state,
      effects: [],
    });
  }
});

// A reason given as text adds to the general Error counter and to one of its own. An error object
// only gets the one with its name, and its stack goes into the log.
test.each([
  ['Busy', { SuccessRate: 0, Error: 1, 'Error.Busy': 1 }, 'Failed to sync device with Busy'],
  [
    { name: 'Oops', message: 'went wrong', stack: 'here' },
    { SuccessRate: 0, 'Error.Oops': 1 },
    'Error when syncing device with Oops went wrong here',
  ],
])('a failed request is counted by its reason: %j', (reason, DeviceSyncRequest, message) => {
  const answer = deviceSyncResultMessage({ type: 'DeviceSyncFailureResult', reason });
  expect(advance(requested, answer).metrics).toEqual({
    counters: { DeviceSyncRequest, AccessoryCommunicationAttempt: { Count: 1 } },
    logs: [{ level: 'error', tag: 'UIEffectManager', message }],
  });
});

// NoData leads on to the pages when the event is of the upload stage; the same status from the
// DownChannel stage keeps the machine waiting.
test.each([
  ['the upload ends', uploading, event(4, 'InProgress', 'DownChannel'), 'UIUpdate'],
  ['nothing to upload', following, event(1, 'NoData', 'UploadToCloud'), 'UIUpdate'],
  ['no upload seen', following, event(1, 'NoData', 'DownChannel'), 'DataPipelineBackgroundWork'],
  ['a pause', uploading, event(4, 'Paused', 'UploadToCloud'), 'None'],
  ['the update runs', updating, event(5, 'Succeeded', 'DownChannel'), 'UIUpdate'],
])('a pipeline event: %s', (_, state, message, step) => {
  expect(advance(state, message).state.nextExpectedStep).toBe(step);
});

test.each([
  ['goes on', event(6, 'InProgress', 'UploadToCloud'), 'UploadUnasked'],
  ['is held up again', event(6, 'Paused', 'UploadToCloud'), 'None'],
  ['falls silent', nativeDPTimeoutMessage('X', 900), 'None'],
  ['ends', event(6, 'InProgress', 'DownChannel'), 'UIUpdateUnasked'],
])('an upload that an outage has held up %s, and says nothing', (_, message, phase) => {
  const { state, effectTypes } = run(resumed, message);
  expect([phaseOf(state), effectTypes.includes('SignalErrorMessage')]).toEqual([phase, false]);
});

// The first event after the pause leaves the machine idle, and only the second moves it to
// UploadUnasked.
test("an earlier sync's upload is followed once it makes progress", () => {
  const goesOn = (number: number) => event(number, 'InProgress', 'UploadToCloud', 'Y');
  const { state } = run(idle, event(1, 'Paused', 'UploadToCloud', 'Y'), goesOn(2));
  expect([state, run(state, goesOn(3)).state].map(phaseOf)).toEqual(['None', 'UploadUnasked']);
});

// Event 3 repeats a number that the fixture has already seen, and the others name a trace or a
// step that isn't waited for.
test.each([
  ['an old event', uploading, event(3, 'Failed', 'UploadToCloud')],
  ["another trace's time-out", uploading, nativeDPTimeoutMessage('Y', 900)],
  ['a time-out during the update', updating, nativeDPTimeoutMessage('X', 900)],
  ['an abandoned update', updating, uiSyncUpdateMessage({ type: 'Failure', traceId: 'Y' }, 900)],
])('%s changes nothing', (_, before, message) => {
  const { state, effects } = run(before, message);
  expect(state).toBe(before);
  expect(effects).toEqual([]);
});

// The state may change here, as the event is remembered, so only the phase and the effects are
// compared.
test.each([
  ["another trace's event", uploading, event(9, 'Failed', 'UploadToCloud', 'Y')],
  ['an event while idle', idle, event(1, 'NoData', 'ReadAccessory')],
])('%s is noted, and nothing follows from it', (_, before, message) => {
  const { state, effects } = run(before, message);
  expect([phaseOf(state), effects]).toEqual([phaseOf(before), []]);
});

// The late upload comes first in each case, then the messages in `next`. A sync's own update
// covers it, so the third case ends with X alone; when the sync fails or its update has already
// begun, Y needs one of its own.
test.each([
  { when: 'while idle', from: idle, next: [], updates: ['Y'] },
  {
    when: 'in the background, and the next sync fails',
    from: run(idle, appBackgroundedMessage(400)).state,
    next: [appForegroundedMessage(600), refused],
    updates: ['Y'],
  },
  {
    when: "ahead of a sync's own",
    from: uploading,
    next: [event(4, 'InProgress', 'DownChannel')],
    updates: ['X'],
  },
  {
    when: 'before the sync fails',
    from: uploading,
    next: [event(4, 'Failed', 'UploadToCloud')],
    updates: ['Y'],
  },
  { when: 'during an update', from: updating, next: [updateOf('X')], updates: ['Y'] },
])('an upload that ends $when is shown by one update', ({ from, next, updates }) => {
  const { state, effects } = run(from, ...lateUpload, ...next);
  // The update of X in the last case was started while the fixture was built, so it isn't in this
  // list.
  const started = effects.filter(({ type }) => type === 'StartUIUpdateEffect');
  expect(started).toMatchObject(updates.map((traceId) => ({ traceId })));

  const trace = updates.join();
  const { effectTypes } = run(state, uiSyncRequestMessage(trace), updateOf(trace));
  // An error of the band is only cleared by a sync that has asked the band.
  expect(effectTypes.includes('SignalSuccessMessage')).toBe(trace === 'X');
  // Once the update has ended, the late upload must not start another.
  expect(effectTypes).not.toContain('StartUIUpdateEffect');
});

test('a pipeline that fails during the update starts no second one, and its error stays', () => {
  const { effects, effectTypes } = run(
    updating,
    event(5, 'NoData', 'UploadToCloud'),
    event(6, 'InProgress', 'DownChannel'),
    event(7, 'Failed', 'DownChannel'),
    uiSyncUpdateMessage({ type: 'Success', traceId: 'X' }, 900),
  );
  // The exact list shows that no update is started and no success is signalled, while the time of
  // the successful update is still stored.
  expect(effectTypes).toEqual(['SignalErrorMessage', 'PersistLastSyncTime', 'EndSyncEffect']);
  expect(effects[0]).toHaveProperty('stringId', 'UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR');
});

// A followed trace that succeeds gives 100, the time of its trigger; a failure keeps 50. With
// SKIP, the later of the upload and the known time counts: 1000 and 2000 give 2000, 1000 and 500
// give 1000. An upload at 0 with no known time gives none.
test.each([
  ['Success', 'X', 1000, 50, 100],
  ['Failure', 'X', 1000, 50, 50],
  ['Success', SKIP, 1000, 2000, 2000],
  ['Success', SKIP, 1000, 500, 1000],
  ['Success', SKIP, 1000, undefined, 1000],
  ['Success', SKIP, 0, undefined, undefined],
] as const)(
  '%s of %s, uploaded at %d and last synced at %d, gives the time %d',
  (type, traceId, syncStartMillis, lastSuccessfulSyncTime, time) => {
    const before = {
      ...updating,
      trackedDataPipelineTraceId: traceId,
      lastUploadedDeviceSync: { syncStartMillis },
      lastSuccessfulSyncTime,
    };
    const { state } = run(before, uiSyncUpdateMessage({ type, traceId }, 900));
    expect([state.lastSuccessfulSyncTime, phaseOf(state)]).toEqual([time, 'None']);
  },
);
