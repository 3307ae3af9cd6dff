import type { PageParams } from '#core/navigation';

// Not built yet: nothing opens.

type AssessmentEndCallback = PageParams['BraskSetupPage']['assessmentEndCallback'];

/** Whether nobody has finished a movement assessment yet. */
export const isFtueInBrask = (): boolean => true;

/** For the page "BraskSetupPage": leads back, and then goes on when an assessment was done. */
export const buildMovementAssessmentEndCallback =
  (_onComplete?: (sessionId?: string) => void): AssessmentEndCallback =>
  () => {};

export const navigateToMovementAssessmentAndThenBackToFitnessHubPage = (
  _shouldReplace?: boolean,
): void => {};

export const navigateToBodyScanAndThenBackToFitnessHubPage = (
  _shouldReplace?: boolean,
  _onComplete?: () => void,
): void => {};
