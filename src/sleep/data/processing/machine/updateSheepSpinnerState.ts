import type { SleepSheepMessage } from '../messages';
import type { SheepReason, SheepSpinnerState } from '../SheepSpinnerState';
import type { SheepState } from './SheepState';

function createSpinnerState(state: SheepState): SheepSpinnerState {
  const { isProcessing, nextExpectedStep: expecting, recalculationState } = state;
  if (!isProcessing) {
    const isAsking = expecting === 'getInitialCloudStatus' || expecting === 'updatingSiloScore';
    return { type: 'NoSheep', recalculationState, isAsking };
  }

  const polling: SheepReason = { type: 'SheepPollingActivityReason' };
  // A new trace that takes over hasn't asked the service yet.
  if (expecting === 'getInitialCloudStatus') return { type: 'ShowSheep', reasons: [polling] };
  const expected: SheepReason = { type: 'SheepExpectingActivityReason', expecting };
  const reasons = expecting === 'updatingSiloScore' ? [expected] : [expected, polling];
  return { type: 'ShowSheep', reasons };
}

/**
 * Keeps the same object while the state says the same, so that no screen is redrawn for nothing.
 */
export function updateSheepSpinnerState(
  before: SheepSpinnerState,
  _message: SleepSheepMessage,
  state: SheepState,
): { state: SheepSpinnerState } {
  const after = createSpinnerState(state);
  return { state: JSON.stringify(after) === JSON.stringify(before) ? before : after };
}
