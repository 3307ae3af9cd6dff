import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

import type { PageMoment, Rules, Table } from '../../shared';

/** The trouble that is shown when the band isn't ready after a minute. */
export type BandTrouble = 'MIC_OFF' | 'BAND_NOT_CONNECTED';

export interface BandWaitState {
  phase:
    /** The page isn't in front. */
    | 'away'
    | 'asking'
    /** A pause until the band is asked again. */
    | 'pausing'
    /** The band is ready, which the person sees for a moment before the next page. */
    | 'ready'
    | 'done';
  /** Whether the band is connected, by the latest answer. */
  isBandConnected: boolean;
  /** The trouble in the open sheet. The band is still asked meanwhile. */
  trouble: BandTrouble | null;
  hasMultipleAttempts: boolean;
}

export type BandWaitEvent =
  | PageMoment
  | 'bandReady'
  | 'bandBusy'
  /** The band is connected, but doesn't answer. */
  | 'bandSilent'
  | 'bandAway'
  | 'notNeeded'
  | 'pausePassed'
  | 'limitPassed'
  | 'readySeen'
  | 'retryPressed';

export type BandWaitEffect = 'startTimer' | 'ask' | 'reportReady' | 'reportTrouble' | 'goOn';

const POLLING_PAUSE_MS = 5 * ONE_SECOND_MS;

export const BAND_WAIT_STATE: BandWaitState = {
  phase: 'away',
  isBandConnected: false,
  trouble: null,
  hasMultipleAttempts: false,
};

const whileWaiting: Rules<BandWaitState, BandWaitEvent, BandWaitEffect> = {
  covered: { set: { phase: 'away', trouble: null } },
  limitPassed: ({ isBandConnected }) => ({
    set: { trouble: isBandConnected ? 'MIC_OFF' : 'BAND_NOT_CONNECTED' },
    run: ['reportTrouble'],
  }),
  retryPressed: {
    set: { phase: 'asking', trouble: null, hasMultipleAttempts: true },
    run: ['startTimer', 'ask'],
  },
};

export const bandWaitTable: Table<BandWaitState, BandWaitEvent, BandWaitEffect> = {
  away: {
    shown: { set: { phase: 'asking', isBandConnected: false }, run: ['startTimer', 'ask'] },
  },
  asking: {
    ...whileWaiting,
    bandReady: { set: { phase: 'ready', trouble: null }, run: ['reportReady'] },
    bandBusy: { set: { phase: 'pausing', isBandConnected: true } },
    bandSilent: { set: { phase: 'pausing', isBandConnected: true } },
    bandAway: { set: { phase: 'pausing', isBandConnected: false } },
    notNeeded: { set: { phase: 'done' }, run: ['goOn'] },
  },
  pausing: { ...whileWaiting, pausePassed: { set: { phase: 'asking' }, run: ['ask'] } },
  ready: {
    readySeen: { set: { phase: 'done' }, run: ['goOn'] },
    covered: { set: { phase: 'away' } },
  },
  done: { covered: { set: { phase: 'away' } } },
};

/**
 * The timers of each phase. A page that has something to show of a ready band does so for
 * `readyShownMs`.
 */
export const createTimersOf =
  (readyShownMs: number) =>
  ({ phase, trouble }: BandWaitState) => {
    const limit = trouble ? {} : { limitPassed: ONE_MINUTE_MS };
    if (phase === 'asking') return limit;
    if (phase === 'pausing') return { ...limit, pausePassed: POLLING_PAUSE_MS };
    return phase === 'ready' ? { readySeen: readyShownMs } : {};
  };
