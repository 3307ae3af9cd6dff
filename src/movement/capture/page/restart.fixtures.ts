import { noteFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';

import { safeInitializeBraskDomainAfterLogin } from '../../domain/start';
import { initializeMovementStore } from '../../movement.fixtures';

/** A start on the phone that the last run has left. */
export async function startAgain(): Promise<void> {
  initializeMovementStore();
  noteFirstFigures();
  await safeInitializeBraskDomainAfterLogin();
}

export const findNewestId = () =>
  getState().braskDomain?.sessionDataResultsState.sessionDataResults?.[0]?.id;
