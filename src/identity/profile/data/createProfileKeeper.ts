import { afterFirstFigures } from '#core/lifecycle';
import type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';
import { createSerialQueue, describeError, isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import { log } from '../log';
import { applyChanges } from './applyChanges';
import { handleUpdateProfileError } from './handleUpdateProfileError';
import { saveToProfile } from './saveToProfile';

interface Surroundings {
  /** False for good once the person has gone: what still waits is then dropped. */
  isCurrent: () => boolean;
  publish: (data: UserProfileData) => void;
}

/**
 * One person's profile, as the service last told it, also in an earlier run. Loads and saves take
 * turns, so that none shows what was before the other.
 */
export function createProfileKeeper({ isCurrent, publish }: Surroundings) {
  const inTurn = createSerialQueue();
  let known: UserProfile | undefined;
  let loadedAt = 0;
  let hasFailed = false;

  function show(isLoading: boolean) {
    if (!isCurrent()) return;
    const userProfile = known ?? {};
    publish({ isLoading, hasFailed, userProfile, refreshUserProfile, updateUserProfile });
  }

  async function load() {
    if (!isCurrent()) return;
    show(true);
    try {
      // Loaded late: this file runs at every start, the service's client is large, and home shows
      // nothing of the profile.
      await afterFirstFigures();
      const { fetchUserProfile, lastProfile } = await import('./fetchUserProfile');
      if (!isCurrent()) return;
      const last = lastProfile.open();
      known ??= await last.recall();
      show(true);
      known = await fetchUserProfile();
      loadedAt = Date.now();
      hasFailed = false;
      void last.keep(known);
    } catch (error) {
      hasFailed = true;
      if (isCurrent()) log.warn(`The profile was not loaded: ${describeError(error)}`);
    } finally {
      show(false);
    }
  }

  async function save(changes: readonly ProfileChange[], item: ProfileItem): Promise<boolean> {
    if (!isCurrent()) return false;
    try {
      await saveToProfile(changes, item);
    } catch {
      if (isCurrent()) handleUpdateProfileError(item);
      // If only the answer was lost, it shows all the same.
      void refreshUserProfile();
      return false;
    }
    // It is saved, and shows, even if the load fails.
    known = applyChanges(known ?? {}, changes);
    await load();
    return true;
  }

  const refreshUserProfile = () => inTurn(load);

  const updateUserProfile: UserProfileData['updateUserProfile'] = (changes, item) =>
    inTurn(() => save(changes, item));

  /** Another phone may have changed it. */
  async function refreshOldProfile() {
    if (!isYoungerThan(loadedAt, ONE_HOUR_MS)) await refreshUserProfile();
  }

  return { refreshUserProfile, refreshOldProfile };
}

export type ProfileKeeper = ReturnType<typeof createProfileKeeper>;
