import type { EnrollmentFailureStep, Rules, Table, WorkMoment } from '../../shared';
import { PROMPTS } from './prompts';

export interface PromptsState {
  phase:
    /** The page isn't in front yet. */
    | 'opening'
    /** Listening stops while the page isn't visible. Afterwards, the prompt is read again. */
    | 'paused'
    /** The band is asked to listen again. */
    | 'resuming'
    /** It's being checked whether the person needs time to hear the prompt first. */
    | 'pacing'
    /** The person needs time, and presses a button before they read. */
    | 'waiting'
    | 'listening'
    | 'heard'
    | 'unheard'
    // The profile is being created.
    | 'creating'
    | 'validating'
    | 'storing'
    | 'success'
    | 'failed'
    | 'ended';
  isByBand: boolean;
  /** Whether the page is visible to the person. */
  isAttended: boolean;
  /** The number of the prompt. */
  index: number;
  retries: number;
  /** Whether a profile, or part of one, may be stored on the phone. */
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

/** Ends a failed enrollment, of which nothing is kept. */
const fail = (failedStep: EnrollmentFailureStep) =>
  ({ set: { phase: 'failed', failedStep }, run: ['discard', 'showError'] }) as const;

const pause = { set: { phase: 'paused', isAttended: false }, run: ['stopReading'] } as const;
const readPrompt = { set: { phase: 'pacing', isAttended: true }, run: ['findPace'] } as const;

/** Continues with the next prompt, or with the profile once all have been heard. */
function goOnAfter({ index }: PromptsState, how: typeof readPrompt | typeof pause) {
  const { isAttended } = how.set;
  return index + 1 < PROMPTS.length
    ? { set: { ...how.set, index: index + 1, retries: 0 }, run: how.run }
    : ({ set: { phase: 'creating', isAttended }, run: ['stopListening', 'create'] } as const);
}

const whileReading = {
  unattended: pause,
  // Without this, the phone would continue to listen instead of the band.
  bandLost: fail('Processing'),
  personChanged: fail('AppBackgrounded'),
} as const satisfies PromptsRules;

/** After all prompts have been read, the profile is created even without the person or the page. */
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
  // A stored profile counts at once. The band gets it as soon as possible.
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
