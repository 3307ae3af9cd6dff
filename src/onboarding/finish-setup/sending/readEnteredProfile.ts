import { loadFetchUserProfile } from '#identity/profile';
import { findEnteredProfile } from '#onboarding/progress';

/** What the service knows of the person, and what this run adds to it. */
export async function readEnteredProfile() {
  const fetchUserProfile = await loadFetchUserProfile();
  const known = await fetchUserProfile();
  return { known, entered: await findEnteredProfile(known) };
}
