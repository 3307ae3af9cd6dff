import { type CaptureState, twirlCountdownSeconds } from './CaptureState';

/** Whoever needs longer has gone, or their phone has fallen over. */
const LEVELLING_SECONDS = 300;
const pretwirlTimeoutSeconds = 60;
const twirlTimeoutSeconds = 90;
const OCCLUSION_SECONDS = 3;
const FILM_SECONDS = 1;

export const TIMERS = {
  /** Each of its seconds counts. */
  countdown: { seconds: twirlCountdownSeconds, fires: 'secondPassed' },
  levelling: { seconds: LEVELLING_SECONDS, fires: 'levellingLimitPassed' },
  pretwirl: { seconds: pretwirlTimeoutSeconds, fires: 'poseLimitPassed' },
  occlusion: { seconds: OCCLUSION_SECONDS, fires: 'occlusionLimitPassed' },
  timeout: { seconds: twirlTimeoutSeconds, fires: 'turnLimitPassed' },
  film: { seconds: FILM_SECONDS, fires: 'filmLimitPassed' },
} as const;

export type TimerName = keyof typeof TIMERS;

/** The timers that run in a state. Each starts when it appears here, and is cancelled when it's gone. */
export function timersOf({ phase, isOccluded, countdownSeconds }: CaptureState): TimerName[] {
  switch (phase) {
    case 'aligning':
      return ['levelling'];
    case 'detecting':
      return isOccluded ? ['pretwirl', 'occlusion'] : ['pretwirl'];
    // The camera may still adjust its exposure.
    case 'countdown':
      return countdownSeconds === 0 ? ['pretwirl'] : ['countdown'];
    case 'extracting':
      return ['timeout'];
    case 'canceled':
      return ['film'];
    default:
      return [];
  }
}

/** Only then does the phone's angle matter, and it comes sixteen times a second. */
export const watchesAngle = ({ phase, ignoreAngleEvents }: CaptureState): boolean =>
  !ignoreAngleEvents && (phase === 'detecting' || phase === 'countdown');
