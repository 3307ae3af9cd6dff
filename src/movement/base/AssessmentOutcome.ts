import type { PageHandle } from '#core/navigation';

/** How an assessment has ended, as the capture page tells it once to whoever has begun it. */
export interface AssessmentOutcome {
  status: 'completed' | 'canceled' | 'error';
  /** Of a completed one: its result is on its way. */
  sessionIdToWaitFor?: string;
  /** The capture page's. That page and the set-up page below it are still open. */
  navigation: PageHandle;
}

export type AssessmentEndCallback = (outcome: AssessmentOutcome) => void;
