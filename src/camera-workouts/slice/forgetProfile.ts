import { dispatch, getState } from '#core/store';

import { aiwActionCreators } from './actions';

/**
 * Removes from the store what belongs to the person. A running workout continues, but doesn't
 * record its next exercises. Before the first workout there is nothing.
 */
export function forgetProfile(): void {
  if (!getState().aiwDomain) return;
  dispatch(aiwActionCreators.resetProfile());
  dispatch(aiwActionCreators.setIsVideoIngestionEnabled(false));
}
