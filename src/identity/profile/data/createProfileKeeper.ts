import { afterFirstFigures } from '#core/lifecycle';
import type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';
import { createSerialQueue, describeError } from '#platform/utilities';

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
 * One person's profile. Each save sends all of it, so loads and saves take turns, and a save never
 * builds on a profile that the service may not have.
 */
export function createProfileKeeper({ isCurrent, publish }: Surroundings) {
  const inTurn = createSerialQueue();
  let userProfile: UserProfile = {};
  /** Not before the first load, and not after a failed save: part of that may have arrived. */
  let matchesService = false;

  function show(isLoading: boolean) {
    if (isCurrent()) publish({ isLoading, userProfile, refreshUserProfile, updateUserProfile });
  }

  async function load() {
    if (!isCurrent()) return;
    show(true);
    try {
      // Loaded late: this file runs at every start, the service's client is large, and home shows
      // nothing of the profile.
      await afterFirstFigures();
      const { fetchUserProfile } = await import('./fetchUserProfile');
      if (!isCurrent()) return;
      userProfile = await fetchUserProfile();
      matchesService = true;
    } finally {
      show(false);
    }
  }

  async function loadOrKeep() {
    try {
      await load();
    } catch (error) {
      if (isCurrent()) log.warn(`The profile was not loaded: ${describeError(error)}`);
    }
  }

  async function save(changes: readonly ProfileChange[], item: ProfileItem): Promise<boolean> {
    try {
      if (!matchesService && item !== 'Name') await load();
      if (!isCurrent()) return false;
      await saveToProfile(changes, userProfile, item);
    } catch {
      matchesService = false;
      if (isCurrent()) handleUpdateProfileError(item);
      return false;
    }
    // It is saved, and shows, even if the load fails.
    userProfile = applyChanges(userProfile, changes);
    await loadOrKeep();
    return true;
  }

  const refreshUserProfile = () => inTurn(loadOrKeep);

  const updateUserProfile: UserProfileData['updateUserProfile'] = (changes, item) =>
    inTurn(() => save(changes, item));

  return {
    refreshUserProfile,
    loadIfInDoubt: () => inTurn(async () => (matchesService ? undefined : loadOrKeep())),
  };
}

export type ProfileKeeper = ReturnType<typeof createProfileKeeper>;
