import { expect, test } from 'vitest';

import {
  appVisibilityMessage,
  dataSiloResultMessage,
  forgetMessage,
  initializeMessage,
  pollingResultErrorMessage,
  pollingResultMessage,
  pollingTimeoutMessage,
  requestCachedSleepStatusSummaryResultsMessage,
  uIUpdateMessage,
  type AppVisibility,
  type ProcessingAnswer,
  type SleepSheepMessage,
} from '../messages';
import { NO_SHEEP } from '../SheepSpinnerState';
import { advance } from './advance';
import { initialPollingState } from './SheepState';
import { updateSheepSpinnerState } from './updateSheepSpinnerState';

const times = { timestamp: 1, syncStartTime: 0 };
const polling = { initialPollingStartTime: 1, iterationCount: 1, timeout: 2 };

const update = uIUpdateMessage({ traceId: 'a', timestamp: 1, startSyncTime: 0 });
const see = (appState: AppVisibility) => appVisibilityMessage({ appState, timestamp: 1 });
const takeUp = (traceId = 'a') =>
  requestCachedSleepStatusSummaryResultsMessage({
    ...times,
    traceId,
    sleepStatusSummaryResult: { type: 'NoSleepSummary' },
  });
const answer = (
  status: 'processing' | 'current',
  editError: ProcessingAnswer['editError'] = null,
) => {
  const daysInProcess = status === 'processing' ? ['2025-06-13'] : [];
  const result = { daysInProcess, editError };
  return pollingResultMessage({ ...times, ...polling, traceId: 'a', result });
};
const error = pollingResultErrorMessage({
  error: new Error('No'),
  timestamp: 1,
  currentTraceId: 'a',
});
const refreshed = dataSiloResultMessage({ ...times, currentTraceId: 'a' });

/** What a screen sees after the messages, and the effects of the last. */
function run(...messages: SleepSheepMessage[]) {
  let state = initialPollingState;
  let spinner = NO_SHEEP;
  let effects: string[] = [];
  for (const message of messages) {
    const after = advance(state, message);
    state = after.state;
    spinner = updateSheepSpinnerState(spinner, message, state).state;
    effects = after.effects.map(({ type }) => type);
  }
  const shown =
    spinner.type === 'NoSheep'
      ? spinner.recalculationState
      : spinner.reasons.map((one) => ('expecting' in one ? one.expecting : 'polling')).join();
  return [shown, ...effects];
}

const TAKE_UP = 'RequestCachedSleepStatusSumaryResultsEffect';

test.each<[string, SleepSheepMessage[], string[]]>([
  ['a sync before anything is known', [update], ['success']],
  ['a sync that is seen', [initializeMessage('foreground'), update], ['success', TAKE_UP]],
  ['covered for a moment', [see('foreground'), see('inactive'), update], ['success', TAKE_UP]],
  ['a sync in the background', [see('foreground'), see('background'), update], ['success']],

  ['taken up', [takeUp()], ['success', 'RequestCloudStatusEffect']],
  ['current at once', [takeUp(), answer('current')], ['success', 'DataSiloRequestingEffect']],
  [
    'an edit that had failed before the first question',
    [takeUp(), answer('current', 'InvalidInput')],
    ['invalidInput', 'DataSiloRequestingEffect', 'ShowRecalculationErrorEffect'],
  ],
  [
    'being worked out',
    [takeUp(), answer('processing')],
    ['pollingCloudForStatus,polling', 'PollForCloudStatusEffect'],
  ],
  [
    'an edit that fails after more than one question',
    [takeUp(), answer('processing'), answer('current', 'InternalError')],
    ['updatingSiloScore', 'DataSiloRequestingEffect', 'ShowRecalculationErrorEffect'],
  ],
  ['shown', [takeUp(), answer('processing'), answer('current'), refreshed], ['success']],
  [
    'no more time',
    [takeUp(), answer('processing'), pollingTimeoutMessage({ ...times, traceId: 'a' })],
    ['success', 'RequestPollTimeoutEffect', 'GiveUpNightsEffect'],
  ],
  ['no answer', [takeUp(), answer('processing'), error], ['success', 'GiveUpNightsEffect']],

  [
    'taken over by the next sync, without a gap',
    [takeUp(), answer('processing'), takeUp('b')],
    ['polling', 'RequestCloudStatusEffect'],
  ],
  [
    'a late answer to the sync before',
    [takeUp(), answer('processing'), takeUp('b'), answer('current')],
    ['polling'],
  ],
  [
    'a late answer about another person',
    [takeUp(), answer('processing'), forgetMessage, answer('processing')],
    ['success'],
  ],
])('%s', (_, messages, outcome) => {
  expect(run(...messages)).toEqual(outcome);
});
