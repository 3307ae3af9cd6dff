/*
 * Decides what follows from a message, without doing it: `advance` takes a state and gives the
 * next one with a list of effects. A sync in the foreground first asks for the cached summary; the
 * message with that summary takes up the trace and has the service asked. An answer leads to
 * loading the finished nights, and then either to another question after a pause or to the end.
 * Answers are looked up by the step that waits for them, while other messages are taken at any
 * step.
 */
import { isServiceIll } from '#platform/health-data';
import {
  applyChange,
  findChange,
  NOTHING,
  type Change,
  type EventOf,
  type Rules,
} from '#platform/machine';
import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

import type { SleepSheepMessage } from '../messages';
import type { NextExpectedStep } from '../SheepSpinnerState';
import {
  dataSiloRequestEffect,
  forgetNightsEffect,
  invalidateNightsEffect,
  pollForCloudStatusEffect,
  requestCachedSleepStatusSumaryResultsEffect,
  requestCloudStatus,
  requestPollTimeoutEffect,
  showRecalculationErrorEffect,
  type SheepEffect,
} from './effects';
import { initialPollingState, type SheepState } from './SheepState';

type MessageData = { [Message in SleepSheepMessage as Message['type']]: Message };

type SheepRules = Rules<MessageData, SheepState, Change<SheepState, SheepEffect>>;

const PAUSE_MS = 5 * ONE_SECOND_MS;
const PAUSE_AFTER_FAILURE_MS = 15 * ONE_SECOND_MS;

/**
 * The trace id, the cached summary and the outcome of the last correction are left as they are. A
 * late answer does no harm to them, as the step 'none' has no rules for answers.
 */
const ENDED = { nextExpectedStep: 'none', isProcessing: false } as const;

const askingRules: SheepRules = {
  PollingResultMessage(state, { result: { daysInProcess, editOutcome }, polling }) {
    const { cachedSleepStatusSummary } = state;
    // Once true, this stays true through an answer with no days left, so that the sheep doesn't go
    // before the last nights are loaded. `ENDED` clears it afterwards.
    const isProcessing = state.isProcessing || daysInProcess.length > 0;
    // The landing page's card tells of a failure, but not while nights are being worked out.
    const needsToast = isProcessing && editOutcome !== null && editOutcome !== 'success';
    // With a toast the stored outcome is 'success', or the card would tell of the same failure
    // again. Without one, 'invalidInput' is stored as it is, and null keeps the outcome from
    // before.
    const recalculationState = needsToast ? 'success' : (editOutcome ?? state.recalculationState);
    return {
      set: { nextExpectedStep: 'updatingSiloScore', isProcessing, recalculationState },
      effects: [
        dataSiloRequestEffect({ polling, daysInProcess, cachedSleepStatusSummary }),
        ...(needsToast ? [showRecalculationErrorEffect] : []),
      ],
    };
  },

  PollingTimeoutMessage: ({ cachedSleepStatusSummary }, { polling: { syncStartTime } }) => ({
    set: ENDED,
    effects: [
      requestPollTimeoutEffect({ syncStartTime, cachedSleepStatusSummary }),
      invalidateNightsEffect,
    ],
  }),

  // Nights are marked as stale each time, as a page that asks too early gets old figures.
  PollingResultErrorMessage: (_, { polling, error }) => ({
    set: { nextExpectedStep: 'pollingCloudForStatus', isProcessing: false },
    effects: [
      invalidateNightsEffect,
      pollForCloudStatusEffect({
        polling,
        pauseMs: isServiceIll(error) ? ONE_MINUTE_MS : PAUSE_AFTER_FAILURE_MS,
      }),
    ],
  }),
};

/** The answers that each step waits for. */
const TABLE: Record<NextExpectedStep, SheepRules> = {
  none: {},
  getInitialCloudStatus: askingRules,
  pollingCloudForStatus: askingRules,
  updatingSiloScore: {
    // While nights are left, `isProcessing` isn't touched, so the sheep stays through the pause.
    DataSiloResultMessage: (_, { polling, areNightsLeft }) =>
      areNightsLeft
        ? {
            set: { nextExpectedStep: 'pollingCloudForStatus' },
            effects: [pollForCloudStatusEffect({ polling, pauseMs: PAUSE_MS })],
          }
        : { set: ENDED },
  },
};

/** Messages that may come at any time. */
const EVERYWHERE: SheepRules = {
  InitializeMessage: (_, { appState }) => ({ set: { appVisibilityState: appState } }),
  // 'inactive' keeps the state before it: after 'foreground' and 'inactive', a sync is still taken
  // up.
  AppVisibilityMessage: (_, { appState }) =>
    appState === 'inactive' ? NOTHING : { set: { appVisibilityState: appState } },

  // Nothing starts in the background: when the person returns, another sync comes.
  UIUpdateMessage: ({ appVisibilityState }, { traceId, startSyncTime: syncStartTime }) =>
    appVisibilityState === 'foreground'
      ? { effects: [requestCachedSleepStatusSumaryResultsEffect({ traceId, syncStartTime })] }
      : NOTHING,

  // Takes over from whatever trace was followed, at any step. `isProcessing` and
  // `recalculationState` are left out on purpose of the set fields: the sheep goes on without a
  // gap, and a failure that hasn't been seen stays.
  CachedSleepStatusSummaryResultsMessage: (_, message) => ({
    set: {
      nextExpectedStep: 'getInitialCloudStatus',
      currentlyTrackedTraceId: message.traceId,
      cachedSleepStatusSummary: message.sleepStatusSummaryResult,
    },
    effects: [
      requestCloudStatus({
        traceId: message.traceId,
        syncStartTime: message.syncStartTime,
        requestTime: message.timestamp,
      }),
    ],
  }),

  RecalculationErrorSeenMessage: () => ({ set: { recalculationState: 'success' } }),

  // Visibility belongs to the application and not to the person, so it outlives the reset. Without
  // it the next sync would find 'unknown' and be dropped.
  ForgetMessage: ({ appVisibilityState }) => ({
    set: { ...initialPollingState, appVisibilityState },
    effects: [forgetNightsEffect],
  }),
};

function traceOf(message: SleepSheepMessage): string | undefined {
  if ('polling' in message) return message.polling.traceId;
  return 'traceId' in message ? message.traceId : undefined;
}

/** The state after a message, and what is to be done. */
export function advance(before: SheepState, message: EventOf<MessageData>) {
  // Just the messages that this step answers are checked for their trace. Those in `EVERYWHERE`
  // aren't, as one of them brings the new trace: while 'b' is followed, a polling result for 'a'
  // changes nothing, but a cached summary for 'c' takes over.
  const answers = TABLE[before.nextExpectedStep];
  // The answer may be late, when another sync is followed already.
  const isLate = message.type in answers && traceOf(message) !== before.currentlyTrackedTraceId;
  return applyChange(before, isLate ? NOTHING : findChange([answers, EVERYWHERE], before, message));
}
