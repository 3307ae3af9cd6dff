import { dispatch, getState } from '#core/store';

import { braskActionCreators } from '../actions';

/** Empties the slice. If it was never filled, it isn't created. */
export function forgetSlice(): void {
  if (getState().braskDomain) dispatch(braskActionCreators.resetBraskDomain());
}
