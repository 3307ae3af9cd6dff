import type { PageHandle } from '#core/navigation';

/**
 * How an assessment has ended. The capture page reports it once to the page that has started it.
 */
export interface AssessmentOutcome {
  status: 'completed' | 'canceled' | 'error';
  /** The session of a completed assessment, whose result is on its way. */
  sessionIdToWaitFor?: string;
  /** The capture page, which is still open, like the set-up page below it. */
  navigation: PageHandle;
}

export type AssessmentEndCallback = (outcome: AssessmentOutcome) => void;
