import { loadFetchUserProfile } from '#identity/profile';
import { findEnteredProfile } from '#onboarding/progress';

/** Reads the service's profile, and what this run has added to it. */
export async function readEnteredProfile() {
  const fetchUserProfile = await loadFetchUserProfile();
  const known = await fetchUserProfile();
  return { known, entered: await findEnteredProfile(known) };
}
