import type { Timer } from '#platform/machine';

import { ExerciseStatus } from '../../base/enums';
import type { CaptureState } from './CaptureState';
import type { CaptureEvent } from './vocabulary';

/** With the network there and the application in front, nobody has to look on for longer than this. */
const STALL_MS = 60_000;

/**
 * The uploads after the last exercise stand still though they could go on: each of their steps begins
 * the time anew. Without a timer they have a reason to wait, or there is nothing to wait for.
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
