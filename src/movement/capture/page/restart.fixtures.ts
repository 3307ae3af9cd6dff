import { noteFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';

import { initializeMovementStore } from '../../movement.fixtures';
import { safeInitializeBraskDomainAfterLogin } from '../../start/startMovement';

/** A start on the phone that the last run has left. */
export async function startAgain(): Promise<void> {
  initializeMovementStore();
  noteFirstFigures();
  await safeInitializeBraskDomainAfterLogin();
}

export const findNewestId = () =>
  getState().braskDomain?.sessionDataResultsState.sessionDataResults?.[0]?.id;
