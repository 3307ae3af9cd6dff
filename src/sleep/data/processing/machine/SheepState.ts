import type { AppVisibility, SleepStatusSummaryResult } from '../messages';
import type { NextExpectedStep, RecalculationState } from '../SheepSpinnerState';

/** The manager's own state. */
export interface SheepState {
  nextExpectedStep: NextExpectedStep;
  appVisibilityState: AppVisibility;
  /** The trace of the sync or edit that is followed. */
  currentlyTrackedTraceId: string | null;
  /** What the phone had of today's night when the trace was taken up. */
  cachedSleepStatusSummary: SleepStatusSummaryResult;
  /**
   * Whether the service is working out a night. This lasts until the finished nights are there,
   * also when another trace takes over.
   */
  isProcessing: boolean;
  /**
   * How the last correction has ended. A failure stays until it is seen, or until times are saved
   * well.
   */
  recalculationState: RecalculationState;
}

export const initialPollingState: SheepState = {
  nextExpectedStep: 'none',
  appVisibilityState: 'unknown',
  currentlyTrackedTraceId: null,
  cachedSleepStatusSummary: { type: 'NoSleepSummary' },
  isProcessing: false,
  recalculationState: 'success',
};
