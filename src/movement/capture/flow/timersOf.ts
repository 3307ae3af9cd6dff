import type { Timer } from '#platform/machine';

import { ExerciseStatus } from '../../base/enums';
import type { CaptureState } from './CaptureState';
import type { CaptureEvent } from './vocabulary';

/** The longest time without progress, while there is a network and the application is in front. */
const STALL_MS = 60_000;

/**
 * Gives the timer for uploads that make no progress after the last exercise. Each of their steps
 * starts it over. There is none if they have a reason to wait, or there is nothing to wait for.
 */
export function timersOf(state: CaptureState): Timer<CaptureEvent>[] {
  const canGoOn =
    state.status === ExerciseStatus.END &&
    state.sessionPhase === 'running' &&
    state.isOnline &&
    !state.isPageGone &&
    state.away.every((by) => by === 'page');
  return canGoOn
    ? [{ name: `${state.uploadSteps}`, ms: STALL_MS, event: { type: 'uploadsStalled' } }]
    : [];
}
