import { useEffect, useEffectEvent } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

export const LEVELER_TIMES = {
  /** How long the phone may be in the wrong position before help opens. */
  needHelp: 15 * ONE_SECOND_MS,
  /** How long the person may leave the help open. */
  idle: ONE_MINUTE_MS,
  /** How long the phone must keep the right position. */
  verifying: 3 * ONE_SECOND_MS,
  checkmarkShown: 2 * ONE_SECOND_MS,
};

/** Calls back when the timer has run without a break. A new `round` restarts it. */
export function useLevelerTimer(
  key: keyof typeof LEVELER_TIMES,
  isRunning: boolean,
  onElapsed: () => void,
  round = 0,
): void {
  const { timeouts } = useApisContext();
  const elapse = useEffectEvent(onElapsed);

  useEffect(
    () =>
      isRunning
        ? timeouts.setTimeout(`Leveler_${key}`, () => elapse(), LEVELER_TIMES[key])
        : undefined,
    [timeouts, key, isRunning, round],
  );
}
