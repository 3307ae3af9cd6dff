import {
  applyChange,
  findChange,
  NOTHING,
  type Change,
  type EventOf,
  type Rules,
} from '#platform/machine';

import type { SleepSheepMessage } from '../messages';
import type { NextExpectedStep } from '../SheepSpinnerState';
import {
  dataSiloRequestEffect,
  forgetNightsEffect,
  giveUpNightsEffect,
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

const ENDED = { nextExpectedStep: 'none', isProcessing: false } as const;

const OUTCOMES = { InternalError: 'internalError', InvalidInput: 'invalidInput' } as const;

const askingRules: SheepRules = {
  PollingResultMessage({ isProcessing, cachedSleepStatusSummary }, { result, ...message }) {
    const { traceId, syncStartTime, initialPollingStartTime, iterationCount, timeout } = message;
    if (result.daysInProcess.length > 0) {
      const trace = { traceId, syncStartTime, initialPollingStartTime, iterationCount, timeout };
      return {
        set: {
          nextExpectedStep: 'pollingCloudForStatus',
          isProcessing: true,
          recalculationState: 'success',
        },
        effects: [pollForCloudStatusEffect(trace)],
      };
    }

    const { editError } = result;
    const trace = { traceId, syncStartTime, cachedSleepStatusSummary, isPolled: isProcessing };
    return {
      set: {
        nextExpectedStep: 'updatingSiloScore',
        recalculationState: editError && !isProcessing ? OUTCOMES[editError] : 'success',
      },
      effects: [
        dataSiloRequestEffect(trace),
        // The state tells only the landing page, and only after a first answer.
        ...(editError ? [showRecalculationErrorEffect] : []),
      ],
    };
  },

  PollingTimeoutMessage: ({ cachedSleepStatusSummary }, { syncStartTime }) => ({
    set: ENDED,
    effects: [
      requestPollTimeoutEffect({ syncStartTime, cachedSleepStatusSummary }),
      giveUpNightsEffect,
    ],
  }),

  PollingResultErrorMessage: () => ({ set: ENDED, effects: [giveUpNightsEffect] }),
};

/** The answers that each step waits for. */
const TABLE: Record<NextExpectedStep, SheepRules> = {
  none: {},
  getInitialCloudStatus: askingRules,
  pollingCloudForStatus: askingRules,
  updatingSiloScore: { DataSiloResultMessage: () => ({ set: ENDED }) },
};

/** What may come at any time. */
const EVERYWHERE: SheepRules = {
  InitializeMessage: (_, { appState }) => ({ set: { appVisibilityState: appState } }),
  AppVisibilityMessage: (_, { appState }) =>
    appState === 'inactive' ? NOTHING : { set: { appVisibilityState: appState } },

  // In the background nothing starts: the return brings a sync of its own.
  UIUpdateMessage: ({ appVisibilityState }, { traceId, startSyncTime: syncStartTime }) =>
    appVisibilityState === 'foreground'
      ? { effects: [requestCachedSleepStatusSumaryResultsEffect({ traceId, syncStartTime })] }
      : NOTHING,

  CachedSleepStatusSummaryResultsMessage: (_, message) => ({
    set: {
      nextExpectedStep: 'getInitialCloudStatus',
      currentlyTrackedTraceId: message.traceId,
      cachedSleepStatusSummary: message.sleepStatusSummaryResult,
      recalculationState: 'success',
    },
    effects: [
      requestCloudStatus({
        traceId: message.traceId,
        syncStartTime: message.syncStartTime,
        requestTime: message.timestamp,
      }),
    ],
  }),

  ForgetMessage: ({ appVisibilityState }) => ({
    set: { ...initialPollingState, appVisibilityState },
    effects: [forgetNightsEffect],
  }),
};

function traceOf(message: SleepSheepMessage): string | undefined {
  if ('currentTraceId' in message) return message.currentTraceId;
  return 'traceId' in message ? message.traceId : undefined;
}

/** The state after a message, and what is to be done. */
export function advance(before: SheepState, message: EventOf<MessageData>) {
  const answers = TABLE[before.nextExpectedStep];
  // By now another sync may be followed.
  const isLate = message.type in answers && traceOf(message) !== before.currentlyTrackedTraceId;
  return applyChange(before, isLate ? NOTHING : findChange([answers, EVERYWHERE], before, message));
}
