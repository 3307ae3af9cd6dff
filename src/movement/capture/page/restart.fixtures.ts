import { noteFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';

import { initializeMovementStore } from '../../movement.fixtures';
import { safeInitializeBraskDomainAfterLogin } from '../../start/startMovement';

export { deleteAssessments } from './deletion.fixtures';

/**
 * Starts the application on the phone as the last run has left it. Home shows its figures at once,
 * or when `whenDone` resolves.
 */
export async function startAgain(whenDone?: Promise<unknown>): Promise<void> {
  initializeMovementStore();
  const started = safeInitializeBraskDomainAfterLogin();
  await whenDone;
  noteFirstFigures();
  await started;
}

const results = () => getState().braskDomain?.sessionDataResultsState;
export const findNewestId = () => results()?.sessionDataResults?.[0]?.id;
export const findLatestError = () => results()?.latestSessionDataError;
