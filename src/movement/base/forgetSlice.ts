import { dispatch, getState } from '#core/store';

import { braskActionCreators } from '../actions';

/** A slice that nobody has filled stays away. */
export function forgetSlice(): void {
  if (getState().braskDomain) dispatch(braskActionCreators.resetBraskDomain());
}
