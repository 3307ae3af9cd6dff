import type { StateUpdate } from '#connectivity/sync';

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

type MessageType = SleepSheepMessage['type'];

type MessageOf<Type extends MessageType = MessageType> = {
  [Each in Type]: { type: Each } & Extract<SleepSheepMessage, { type: Each }>;
}[Type];

/** What a message comes to: what is set, and what is to be done. */
interface Change {
  set?: Partial<SheepState>;
  effects?: readonly SheepEffect[];
}

type Rules = {
  [Type in MessageType]?: (state: SheepState, message: MessageOf<Type>) => Change;
};

const NOTHING: Change = {};

const ENDED = { nextExpectedStep: 'none', isProcessing: false } as const;

const OUTCOMES = { InternalError: 'internalError', InvalidInput: 'invalidInput' } as const;

const askingRules: Rules = {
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
const TABLE: Record<NextExpectedStep, Rules> = {
  none: {},
  getInitialCloudStatus: askingRules,
  pollingCloudForStatus: askingRules,
  updatingSiloScore: { DataSiloResultMessage: () => ({ set: ENDED }) },
};

/** What may come at any time. */
const EVERYWHERE: Rules = {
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

function traceOf(message: MessageOf): string | undefined {
  if ('currentTraceId' in message) return message.currentTraceId;
  return 'traceId' in message ? message.traceId : undefined;
}

function findChange<Type extends MessageType>(state: SheepState, message: MessageOf<Type>): Change {
  const takeAnswer: Rules[Type] = TABLE[state.nextExpectedStep][message.type];
  if (!takeAnswer) return EVERYWHERE[message.type]?.(state, message) ?? NOTHING;
  // By now another sync may be followed.
  return traceOf(message) === state.currentlyTrackedTraceId ? takeAnswer(state, message) : NOTHING;
}

/** The state after a message, and what is to be done. */
export function advance(
  before: SheepState,
  message: MessageOf,
): StateUpdate<SheepState, SheepEffect> {
  const { set, effects = [] } = findChange(before, message);
  return { state: { ...before, ...set }, effects };
}
