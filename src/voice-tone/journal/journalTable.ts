import type { PageMoment, Table } from '../enrollment/shared';

export interface JournalState {
  phase:
    | 'ready'
    /** The phone asks for the permission to use its microphone. */
    | 'asking'
    | 'refused'
    | 'starting'
    | 'recording'
    | 'analysing'
    | 'summary'
    /** There was no speech in the recording. */
    | 'nothing';
  /** Whether the person left while the recording was starting. */
  hasLeft: boolean;
}

export type JournalEvent =
  | PageMoment
  | 'startPressed'
  | 'granted'
  | 'denied'
  | 'started'
  | 'failed'
  | 'stopPressed'
  | 'heard'
  | 'unheard'
  | 'closed';

export type JournalEffect = 'ask' | 'start' | 'stop' | 'discard' | 'tellFailure';

const stop = { set: { phase: 'analysing' }, run: ['stop'] } as const;
const noteLeaving = { set: { hasLeft: true } };
const getReady = { set: { phase: 'ready' } } as const;

export const journalTable: Table<JournalState, JournalEvent, JournalEffect> = {
  ready: { startPressed: { set: { phase: 'asking' }, run: ['ask'] } },
  // The phone's question puts the application into the background, which doesn't end this phase.
  asking: {
    granted: { set: { phase: 'starting', hasLeft: false }, run: ['start'] },
    denied: { set: { phase: 'refused' } },
    covered: getReady,
  },
  refused: { shown: getReady, covered: getReady },
  starting: {
    started: ({ hasLeft }) =>
      hasLeft ? { ...getReady, run: ['discard'] } : { set: { phase: 'recording' } },
    failed: { ...getReady, run: ['tellFailure'] },
    covered: noteLeaving,
    appLeft: noteLeaving,
  },
  recording: { stopPressed: stop, covered: stop, appLeft: stop },
  analysing: {
    heard: { set: { phase: 'summary' } },
    unheard: { set: { phase: 'nothing' } },
    closed: getReady,
  },
  summary: { closed: getReady },
  nothing: { closed: getReady },
};
