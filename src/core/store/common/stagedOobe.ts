/*
 * Gathers the onboarding profile step by step, laying each update over what was staged before.
 */
import type { CommonHandlers } from './CommonHandlers';
import type { StagedUserProfile } from './CommonInitState';

/** Updates the staged profile. Missing fields keep their values. */
export function commonStagedOobeUpdateProfile(profile: StagedUserProfile) {
  return { type: 'COMMON_STAGED_OOBE_UPDATE_PROFILE', payload: { profile } } as const;
}

export const commonStagedOobeActionCreators = { commonStagedOobeUpdateProfile };

export const stagedOobeReducer: CommonHandlers<typeof commonStagedOobeActionCreators> = {
  // The profile is a plain object inside the record, so it's copied and not changed in place:
  // readers can tell by identity that it changed.
  COMMON_STAGED_OOBE_UPDATE_PROFILE: (state, { payload }) =>
    state.update('stagedOobe', (staged) =>
      staged.set('profile', { ...staged.profile, ...payload.profile }),
    ),
};
