import type { EnrollmentFailureStep, PageMoment, Rules, Table } from '../../shared';

export interface StartState {
  phase:
    | 'idle'
    /** Deciding between band and phone. */
    | 'choosing'
    /** Asking the band to listen. */
    | 'entering'
    /** A pause until the band is asked again. */
    | 'pausing';
  tries: number;
  isBandCheckOpen: boolean;
  failedStep: EnrollmentFailureStep | null;
}

export type StartEvent =
  | PageMoment
  | 'startPressed'
  | 'bandCheckClosed'
  | 'phoneListens'
  | 'bandListens'
  | 'bandNeedsPerson'
  | 'listenerUnknown'
  | 'entered'
  | 'refused'
  | 'pausePassed';

export type StartEffect =
  | 'chooseListener'
  | 'countStart'
  | 'enterBand'
  | 'countLeaving'
  | 'reportRefusal'
  | 'readForBand'
  | 'readForPhone'
  | 'showError'
  | 'cleanUp';

export const MAX_TRIES = 3;
const PAUSE_MS = 1000;

export const START_STATE: StartState = {
  phase: 'idle',
  tries: 0,
  isBandCheckOpen: false,
  failedStep: null,
};

const fail = (failedStep: EnrollmentFailureStep) =>
  ({ set: { phase: 'idle', failedStep }, run: ['showError', 'cleanUp'] }) as const;

const whileStarting: Rules<StartState, StartEvent, StartEffect> = {
  appLeft: {
    set: { phase: 'idle', failedStep: 'AppBackgrounded' },
    run: ['countLeaving', 'showError', 'cleanUp'],
  },
  covered: { set: { phase: 'idle' }, run: ['cleanUp'] },
};

export const startTable: Table<StartState, StartEvent, StartEffect> = {
  idle: {
    startPressed: { set: { phase: 'choosing' }, run: ['chooseListener'] },
    bandCheckClosed: { set: { isBandCheckOpen: false } },
    covered: { set: { isBandCheckOpen: false } },
  },
  choosing: {
    phoneListens: { set: { phase: 'idle' }, run: ['countStart', 'readForPhone'] },
    bandNeedsPerson: { set: { phase: 'idle', isBandCheckOpen: true } },
    bandListens: {
      set: { phase: 'entering', tries: 1, isBandCheckOpen: false },
      run: ['countStart', 'enterBand'],
    },
    listenerUnknown: fail('Starting'),
    appLeft: { set: { phase: 'idle' } },
    covered: { set: { phase: 'idle', isBandCheckOpen: false } },
  },
  entering: {
    ...whileStarting,
    entered: { set: { phase: 'idle' }, run: ['readForBand'] },
    refused: ({ tries }) =>
      tries < MAX_TRIES
        ? { set: { phase: 'pausing' } }
        : {
            set: { phase: 'idle', failedStep: 'Starting' },
            run: ['reportRefusal', 'showError', 'cleanUp'],
          },
  },
  pausing: {
    ...whileStarting,
    pausePassed: ({ tries }) => ({
      set: { phase: 'entering', tries: tries + 1 },
      run: ['enterBand'],
    }),
  },
};

export const startTimersOf = ({ phase }: StartState) =>
  phase === 'pausing' ? { pausePassed: PAUSE_MS } : {};

export const isStarting = ({ phase }: StartState): boolean =>
  phase === 'entering' || phase === 'pausing';
