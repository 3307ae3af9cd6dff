import { useEffect, useEffectEvent } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

export const LEVELER_TIMES = {
  /** Until the phone stands right. */
  needHelp: 15 * ONE_SECOND_MS,
  /** With the help open. */
  idle: ONE_MINUTE_MS,
  /** For which it has to stand still. */
  verifying: 3 * ONE_SECOND_MS,
  checkmarkShown: 2 * ONE_SECOND_MS,
};

/** Calls back once it has run without a break. Another `round` begins it anew. */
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
