import type { Timer } from '#platform/machine';

import type { CaptureState } from './CaptureState';
import type { CaptureEvent } from './vocabulary';

/** After this time the person has probably gone, or the phone has fallen over. */
const LEVELLING_SECONDS = 300;
const pretwirlTimeoutSeconds = 60;
const twirlTimeoutSeconds = 90;
const OCCLUSION_SECONDS = 3;
const FILM_SECONDS = 1;
const RESULT_SECONDS = 60;
/** The time until the next try, when the person has gone elsewhere. */
const NEXT_TRY_SECONDS = 300;

const after = (seconds: number, event: CaptureEvent): Timer<CaptureEvent> => ({
  name: event.type,
  ms: seconds * 1000,
  event,
});

/** Lists the timers that run in a state. The countdown's timer has another name each second. */
export function timersOf({
  phase,
  isFilming,
  isOccluded,
  countdownSeconds,
  isPageGone,
}: CaptureState) {
  const pose = after(pretwirlTimeoutSeconds, { type: 'poseLimitPassed' });
  switch (phase) {
    case 'aligning':
      return [after(LEVELLING_SECONDS, { type: 'levellingLimitPassed' })];
    case 'detecting':
      return isOccluded
        ? [pose, after(OCCLUSION_SECONDS, { type: 'occlusionLimitPassed' })]
        : [pose];
    case 'countdown': {
      // The camera may still be adjusting its exposure.
      if (countdownSeconds === 0) return [pose];
      const secondsRemaining = countdownSeconds - 1;
      const second = after(1, { type: 'secondPassed', secondsRemaining });
      return [{ ...second, name: `${countdownSeconds} seconds` }];
    }
    case 'extracting':
      return [after(twirlTimeoutSeconds, { type: 'turnLimitPassed' })];
    case 'canceled':
    case 'interrupted':
      return isFilming ? [after(FILM_SECONDS, { type: 'filmLimitPassed' })] : [];
    case 'computing':
      return [after(RESULT_SECONDS, { type: 'resultLimitPassed' })];
    case 'stalled':
      return isPageGone ? [after(NEXT_TRY_SECONDS, { type: 'tryAgainPressed' })] : [];
    default:
      return [];
  }
}

/** Whether the phone's angle matters now. It is reported sixteen times a second. */
export const watchesAngle = ({ phase, ignoreAngleEvents }: CaptureState): boolean =>
  !ignoreAngleEvents && (phase === 'detecting' || phase === 'countdown');
