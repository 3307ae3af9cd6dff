import { ONE_SECOND_MS } from '#platform/utilities';

import type { PageMoment, Rules, Table } from '../enrollment/shared';

export interface LiveModeState {
  phase:
    | 'idle'
    | 'recording'
    /** The phone analyzes the recording. */
    | 'analysing'
    /** The new conversation is being loaded. */
    | 'loading'
    | 'summary'
    /** There was no conversation in the recording, or none so far. */
    | 'nothing';
  isInFront: boolean;
}

export type LiveModeEvent =
  | PageMoment
  | 'started'
  | 'stopped'
  | 'completed'
  | 'invalid'
  | 'limitPassed'
  | 'loaded'
  | 'missing'
  | 'closed';

export type LiveModeEffect =
  | 'stopRecording'
  | 'stopLateStart'
  | 'startTimers'
  | 'reportResult'
  | 'reportError'
  /** Looks for a conversation that came while the person was away, or after the time limit. */
  | 'lookForUnseen'
  | 'load'
  | 'markSeen';

const LIMIT_MS = 8 * ONE_SECOND_MS;

export const LIVE_MODE_STATE: LiveModeState = { phase: 'idle', isInFront: false };

type LiveModeRules = Rules<LiveModeState, LiveModeEvent, LiveModeEffect>;

const leave = { set: { isInFront: false }, run: ['stopRecording'] } as const;
const always: LiveModeRules = {
  shown: { set: { isInFront: true } },
  covered: leave,
  appLeft: leave,
};

const showNothing = { set: { phase: 'nothing' }, run: ['reportError'] } as const;
const lookWhenShown: LiveModeRules = {
  ...always,
  shown: { set: { isInFront: true }, run: ['lookForUnseen'] },
  loaded: { set: { phase: 'summary' } },
};

export const liveModeTable: Table<LiveModeState, LiveModeEvent, LiveModeEffect> = {
  idle: {
    ...lookWhenShown,
    started: ({ isInFront }) =>
      isInFront ? { set: { phase: 'recording' } } : { run: ['stopLateStart'] },
    completed: ({ isInFront }) => (isInFront ? { run: ['lookForUnseen'] } : {}),
  },
  recording: {
    ...always,
    stopped: ({ isInFront }) => ({
      set: { phase: 'analysing' },
      run: isInFront ? ['startTimers'] : [],
    }),
  },
  analysing: {
    ...always,
    completed: { set: { phase: 'loading' }, run: ['load'] },
    invalid: showNothing,
    limitPassed: showNothing,
    closed: { set: { phase: 'idle' } },
  },
  loading: {
    ...always,
    loaded: { set: { phase: 'summary' }, run: ['reportResult'] },
    missing: showNothing,
    limitPassed: showNothing,
    closed: { set: { phase: 'idle' } },
  },
  summary: {
    ...always,
    closed: { set: { phase: 'idle' }, run: ['markSeen', 'lookForUnseen'] },
  },
  nothing: { ...lookWhenShown, closed: { set: { phase: 'idle' }, run: ['lookForUnseen'] } },
};

/** The timers of each phase. They don't run while the person is elsewhere. */
export const liveModeTimersOf = ({ phase, isInFront }: LiveModeState) =>
  isInFront && (phase === 'analysing' || phase === 'loading') ? { limitPassed: LIMIT_MS } : {};
