import type { EnrollmentFailureStep, PageMoment, Rules, Table } from '../../shared';
import { PROMPTS } from './prompts';

export interface PromptsState {
  phase:
    /** The page isn't in front yet. */
    | 'opening'
    /** Does the person need time to hear the prompt first? */
    | 'pacing'
    /** They do, and press a button before they read. */
    | 'waiting'
    | 'listening'
    | 'heard'
    | 'unheard'
    // The profile is made.
    | 'creating'
    | 'validating'
    | 'storing'
    | 'storingOnBand'
    | 'success'
    | 'failed'
    | 'ended';
  isByBand: boolean;
  /** Of the prompt. */
  index: number;
  retries: number;
  /** A profile, or half of one, may lie on phone and band. */
  hasStored: boolean;
  failedStep: EnrollmentFailureStep | null;
}

export type PromptsEvent =
  | PageMoment
  | 'readerOn'
  | 'readerOff'
  | 'continuePressed'
  | 'heard'
  | 'unheard'
  | 'bandLost'
  | 'retryPressed'
  | 'laterPressed'
  | 'done'
  | 'refused'
  | 'pausePassed'
  | 'tickPassed';

export type PromptsEffect =
  | 'findPace'
  | 'listen'
  | 'reportHeard'
  | 'reportUnheard'
  | 'stopListening'
  | 'create'
  | 'validate'
  | 'store'
  | 'storeOnBand'
  | 'finish'
  | 'countLeaving'
  | 'discard'
  | 'showError'
  | 'goOn'
  | 'goBackToOrigin';

type PromptsRules = Rules<PromptsState, PromptsEvent, PromptsEffect>;

export const PROMPTS_STATE: Omit<PromptsState, 'isByBand'> = {
  phase: 'opening',
  index: 0,
  retries: 0,
  hasStored: false,
  failedStep: null,
};

const HEARD_PAUSE_MS = 1000;
const ANIMATION_DURATION_MS = 2000;

const fail = (failedStep: EnrollmentFailureStep) =>
  ({ set: { phase: 'failed', failedStep }, run: ['discard', 'showError'] }) as const;

/** Nobody is listened to who doesn't see it, and nothing is kept of what wasn't finished. */
const whileRunning = {
  appLeft: fail('AppBackgrounded'),
  // The error page waits until this one is in front again.
  covered: { set: { phase: 'failed', failedStep: 'AppBackgrounded' }, run: ['discard'] },
} as const satisfies PromptsRules;

/** Otherwise the phone would go on in the band's place. */
const whileReading = {
  ...whileRunning,
  bandLost: fail('Processing'),
} as const satisfies PromptsRules;

const whileMaking = {
  ...whileRunning,
  appLeft: { ...whileRunning.appLeft, run: ['countLeaving', 'discard', 'showError'] },
} as const satisfies PromptsRules;

const succeed = { set: { phase: 'success' }, run: ['finish'] } as const;

export const promptsTable: Table<PromptsState, PromptsEvent, PromptsEffect> = {
  opening: { ...whileReading, shown: { set: { phase: 'pacing' }, run: ['findPace'] } },
  pacing: {
    ...whileReading,
    readerOn: { set: { phase: 'waiting' } },
    readerOff: { set: { phase: 'listening' }, run: ['listen'] },
  },
  waiting: {
    ...whileReading,
    continuePressed: { set: { phase: 'listening' }, run: ['listen'] },
  },
  listening: {
    ...whileReading,
    heard: { set: { phase: 'heard' }, run: ['reportHeard'] },
    unheard: { set: { phase: 'unheard' }, run: ['reportUnheard'] },
  },
  heard: {
    ...whileReading,
    pausePassed: ({ index }) =>
      index + 1 < PROMPTS.length
        ? { set: { phase: 'pacing', index: index + 1, retries: 0 }, run: ['findPace'] }
        : { set: { phase: 'creating' }, run: ['stopListening', 'create'] },
  },
  unheard: {
    ...whileReading,
    retryPressed: ({ retries }) => ({
      set: { phase: 'pacing', retries: retries + 1 },
      run: ['findPace'],
    }),
    laterPressed: { set: { phase: 'ended' }, run: ['discard', 'goBackToOrigin'] },
  },
  creating: {
    ...whileMaking,
    done: { set: { phase: 'validating' }, run: ['validate'] },
    refused: fail('Processing'),
  },
  validating: {
    ...whileMaking,
    done: { set: { phase: 'storing', hasStored: true }, run: ['store'] },
    refused: fail('Validating'),
  },
  storing: {
    ...whileMaking,
    done: ({ isByBand }) =>
      isByBand ? { set: { phase: 'storingOnBand' }, run: ['storeOnBand'] } : succeed,
    refused: fail('Storing'),
  },
  storingOnBand: { ...whileMaking, done: succeed, refused: fail('Storing') },
  // Once it is stored, it stands: the application may leave.
  success: {
    tickPassed: { set: { phase: 'ended' }, run: ['goOn'] },
    covered: { set: { phase: 'ended' } },
  },
  failed: { shown: { run: ['showError'] } },
  ended: { shown: { run: ['goOn'] } },
};

export const promptsTimersOf = ({ phase }: PromptsState) => {
  if (phase === 'heard') return { pausePassed: HEARD_PAUSE_MS };
  return phase === 'success' ? { tickPassed: ANIMATION_DURATION_MS } : {};
};
