import { type StagedUserProfile, useStoreSelector } from '#core/store';

/** What has been entered so far. */
export function useStagedProfile(): StagedUserProfile {
  return useStoreSelector(({ common }) => common?.stagedOobe.profile) ?? {};
}
