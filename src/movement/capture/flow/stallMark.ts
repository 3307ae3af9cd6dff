import { ExerciseStatus } from '../../common/enums';
import type { CaptureState } from './CaptureState';

/** With the network there and the application in front, uploads that stand still this long are stuck. */
export const STALL_MS = 60_000;

/**
 * While it's the same, the uploads after the last exercise stand still though they could go on. Without
 * one, they have a reason to wait, or there is nothing to wait for.
 */
export const stallMark = (state: CaptureState): number | undefined =>
  state.status === ExerciseStatus.END &&
  state.sessionPhase === 'running' &&
  state.isOnline &&
  state.away.length === 0
    ? state.uploadSteps
    : undefined;
