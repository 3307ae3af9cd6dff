import type { EnrollmentFailureStep, Rules, Table, WorkMoment } from '../../shared';
import { PROMPTS } from './prompts';

export interface PromptsState {
  phase:
    /** The page isn't in front yet. */
    | 'opening'
    /** Nobody is listened to who doesn't see it. The prompt is read anew after that. */
    | 'paused'
    /** The band is asked to listen again. */
    | 'resuming'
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
    | 'success'
    | 'failed'
    | 'ended';
  isByBand: boolean;
  /** Whether the person has the page before them. */
  isAttended: boolean;
  /** Of the prompt. */
  index: number;
  retries: number;
  /** A profile, or half of one, may lie on the phone. */
  hasStored: boolean;
  failedStep: EnrollmentFailureStep | null;
}

export type PromptsEvent =
  | WorkMoment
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
  | 'stopReading'
  | 'enterBand'
  | 'reportHeard'
  | 'reportUnheard'
  | 'stopListening'
  | 'create'
  | 'validate'
  | 'store'
  | 'finish'
  | 'countLeaving'
  | 'discard'
  | 'showError'
  | 'goOn'
  | 'goBackToOrigin';

type PromptsRules = Rules<PromptsState, PromptsEvent, PromptsEffect>;

export const PROMPTS_STATE: Omit<PromptsState, 'isByBand'> = {
  phase: 'opening',
  isAttended: false,
  index: 0,
  retries: 0,
  hasStored: false,
  failedStep: null,
};

const HEARD_PAUSE_MS = 1000;
const ANIMATION_DURATION_MS = 2000;

/** Nothing is kept of what wasn't finished. */
const fail = (failedStep: EnrollmentFailureStep) =>
  ({ set: { phase: 'failed', failedStep }, run: ['discard', 'showError'] }) as const;

const pause = { set: { phase: 'paused', isAttended: false }, run: ['stopReading'] } as const;
const readPrompt = { set: { phase: 'pacing', isAttended: true }, run: ['findPace'] } as const;

/** With the next prompt, or with the profile once all have been heard. */
function goOnAfter({ index }: PromptsState, how: typeof readPrompt | typeof pause) {
  const { isAttended } = how.set;
  return index + 1 < PROMPTS.length
    ? { set: { ...how.set, index: index + 1, retries: 0 }, run: how.run }
    : ({ set: { phase: 'creating', isAttended }, run: ['stopListening', 'create'] } as const);
}

const whileReading = {
  unattended: pause,
  // Otherwise the phone would go on in the band's place.
  bandLost: fail('Processing'),
  personChanged: fail('AppBackgrounded'),
} as const satisfies PromptsRules;

/** All has been read: the rest needs nobody, nor the page. */
const whileMaking = {
  attended: { set: { isAttended: true } },
  unattended: { set: { isAttended: false }, run: ['countLeaving'] },
  personChanged: fail('AppBackgrounded'),
} as const satisfies PromptsRules;

export const promptsTable: Table<PromptsState, PromptsEvent, PromptsEffect> = {
  opening: { ...whileReading, attended: readPrompt },
  paused: {
    attended: ({ isByBand }) =>
      isByBand ? { set: { phase: 'resuming', isAttended: true }, run: ['enterBand'] } : readPrompt,
    laterPressed: { set: { phase: 'ended' }, run: ['discard', 'goBackToOrigin'] },
    closed: { set: { phase: 'ended' }, run: ['discard'] },
    personChanged: fail('AppBackgrounded'),
  },
  resuming: { ...whileReading, done: readPrompt, refused: fail('Processing') },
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
    pausePassed: (state) => goOnAfter(state, readPrompt),
    unattended: (state) => goOnAfter(state, pause),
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
    done: { set: { phase: 'success' }, run: ['finish'] },
    refused: fail('Storing'),
  },
  // Once it is stored, it stands. The band gets it as soon as it can.
  success: {
    attended: { set: { isAttended: true } },
    unattended: { set: { isAttended: false } },
    tickPassed: { set: { phase: 'ended' }, run: ['goOn'] },
    personChanged: fail('AppBackgrounded'),
  },
  failed: { attended: { set: { isAttended: true }, run: ['showError'] } },
  ended: {},
};

export const promptsTimersOf = ({ phase, isAttended }: PromptsState) => {
  if (phase === 'heard') return { pausePassed: HEARD_PAUSE_MS };
  return phase === 'success' && isAttended ? { tickPassed: ANIMATION_DURATION_MS } : {};
};
