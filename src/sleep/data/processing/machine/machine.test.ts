/*
 * Plays sequences of messages through `advance` and `updateSheepSpinnerState`, and compares what a
 * screen would see at the end. No effect is carried out: a message that an effect would send is
 * put into the sequence by hand. Each case starts from the initial state, so its list of messages
 * tells the whole story.
 */
import { expect, test } from 'vitest';

import {
  appVisibilityMessage,
  dataSiloResultMessage,
  forgetMessage,
  initializeMessage,
  pollingResultErrorMessage,
  pollingResultMessage,
  pollingTimeoutMessage,
  recalculationErrorSeenMessage,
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

/**
 * The trace is 'a', as in `takeUp` by default. After `takeUp('b')` or `forgetMessage`, messages
 * with this polling therefore count as late.
 */
const polling = {
  traceId: 'a',
  syncStartTime: 0,
  initialPollingStartTime: 1,
  iterationCount: 1,
  timeout: 2,
};

const update = uIUpdateMessage({ traceId: 'a', timestamp: 1, startSyncTime: 0 });
const see = (appState: AppVisibility) => appVisibilityMessage({ appState, timestamp: 1 });
/**
 * Stands for the reply to the effect in `TAKE_UP`. It works without a visible application, as
 * visibility is checked one message earlier, at `update`.
 */
const takeUp = (traceId = 'a') =>
  requestCachedSleepStatusSummaryResultsMessage({
    timestamp: 1,
    syncStartTime: 0,
    traceId,
    sleepStatusSummaryResult: { type: 'NoSleepSummary' },
  });
/**
 * 'processing' leaves one day open and 'current' none. An outcome of null means that no correction
 * has ended, which must not wipe out an earlier failure.
 */
const answer = (
  status: 'processing' | 'current',
  editOutcome: ProcessingAnswer['editOutcome'] = null,
) => {
  const daysInProcess = status === 'processing' ? ['2025-06-13'] : [];
  const result = { daysInProcess, editOutcome };
  return pollingResultMessage({ polling, timestamp: 1, result });
};
/**
 * The length of the pause that follows isn't compared, just the types of the effects.
 */
const error = pollingResultErrorMessage({ error: new Error('No'), timestamp: 1, polling });
const timeOut = pollingTimeoutMessage({ timestamp: 1, polling });
const shown = (areNightsLeft: boolean) =>
  dataSiloResultMessage({ timestamp: 1, polling, areNightsLeft });

/** What a screen sees after the messages, and the effects of the last. */
function run(...messages: SleepSheepMessage[]) {
  // State and spinner are carried from message to message, but `effects` is replaced each time, so
  // the effects of earlier messages don't show in the outcome.
  let state = initialPollingState;
  let spinner = NO_SHEEP;
  let effects: string[] = [];
  for (const message of messages) {
    const after = advance(state, message);
    state = after.state;
    spinner = updateSheepSpinnerState(spinner, message, state).state;
    effects = after.effects.map(({ type }) => type);
  }
  // Without a sheep this is the outcome of the last correction. With one it is the reasons in
  // their order: a step that is expected gives its name and the other reason 'polling', so a pause
  // between two questions reads 'pollingCloudForStatus,polling'.
  const seen =
    spinner.type === 'NoSheep'
      ? spinner.recalculationState
      : spinner.reasons.map((one) => ('expecting' in one ? one.expecting : 'polling')).join();
  return [seen, ...effects];
}

const TAKE_UP = 'RequestCachedSleepStatusSumaryResultsEffect';

// Each row has a name, the messages, and the outcome: first what is seen, then the last message's
// effects in order. Some names read on from the row above. A row that ends with a lone 'success'
// or 'polling' also states that the last message had no effects. When 'b' takes over, 'polling'
// stands alone, because the new trace is still at its first question while the sheep stays.
test.each<[string, SleepSheepMessage[], string[]]>([
  ['a sync before anything is known', [update], ['success']],
  ['a sync that is seen', [initializeMessage('foreground'), update], ['success', TAKE_UP]],
  ['covered for a moment', [see('foreground'), see('inactive'), update], ['success', TAKE_UP]],
  ['a sync in the background', [see('foreground'), see('background'), update], ['success']],

  ['taken up', [takeUp()], ['success', 'RequestCloudStatusEffect']],
  ['current at once', [takeUp(), answer('current')], ['success', 'DataSiloRequestingEffect']],
  [
    'a correction that had failed before the first question',
    [takeUp(), answer('current', 'invalidInput')],
    ['invalidInput', 'DataSiloRequestingEffect'],
  ],
  [
    'a failure stays through the next sync',
    [takeUp(), answer('current', 'invalidInput'), shown(false), takeUp(), answer('current')],
    ['invalidInput', 'DataSiloRequestingEffect'],
  ],
  [
    'until the times are saved well',
    [takeUp(), answer('current', 'invalidInput'), takeUp(), answer('current', 'success')],
    ['success', 'DataSiloRequestingEffect'],
  ],
  [
    'or it has been seen',
    [takeUp(), answer('current', 'invalidInput'), recalculationErrorSeenMessage],
    ['success'],
  ],
  [
    'being worked out, while those that are current are shown',
    [takeUp(), answer('processing')],
    ['updatingSiloScore', 'DataSiloRequestingEffect'],
  ],
  [
    'asked about again',
    [takeUp(), answer('processing'), shown(true)],
    ['pollingCloudForStatus,polling', 'PollForCloudStatusEffect'],
  ],
  [
    'a correction that fails while another night is being worked out',
    [takeUp(), answer('processing', 'internalError')],
    ['updatingSiloScore', 'DataSiloRequestingEffect', 'ShowRecalculationErrorEffect'],
  ],
  ['shown', [takeUp(), answer('processing'), shown(false)], ['success']],
  [
    'no more time',
    [takeUp(), answer('processing'), shown(true), timeOut],
    ['success', 'RequestPollTimeoutEffect', 'InvalidateNightsEffect'],
  ],
  [
    'no answer',
    [takeUp(), answer('processing'), shown(true), error],
    ['success', 'InvalidateNightsEffect', 'PollForCloudStatusEffect'],
  ],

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
  // The order of the effects counts too, for instance that nights are invalidated before the next
  // poll is asked for.
  expect(run(...messages)).toEqual(outcome);
});
