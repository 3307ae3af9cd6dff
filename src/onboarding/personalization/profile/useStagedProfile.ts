import { type StagedUserProfile, useStoreSelector } from '#core/store';

/** The profile as entered so far. */
export function useStagedProfile(): StagedUserProfile {
  return useStoreSelector(({ common }) => common?.stagedOobe.profile) ?? {};
}
