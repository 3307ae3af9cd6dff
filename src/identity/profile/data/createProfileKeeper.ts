import { afterFirstFigures } from '#core/lifecycle';
import type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';
import { createSerialQueue, describeError, isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import { log } from '../log';
import { applyChanges } from './applyChanges';
import { handleUpdateProfileError } from './handleUpdateProfileError';
import { saveToProfile } from './saveToProfile';

interface Surroundings {
  /** Whether this is still the current person. If not, everything that waits is dropped. */
  isCurrent: () => boolean;
  publish: (data: UserProfileData) => void;
}

/**
 * Keeps a person's profile as last reported by the service, even in an earlier run. Loads and saves
 * run one after another, so that no load shows an outdated profile.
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
      // This is loaded late, as the file runs at every start, the service's client is large, and
      // home doesn't show the profile.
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
      // The change may have been saved without an answer, so the profile is reloaded.
      void refreshUserProfile();
      return false;
    }
    // The change is saved, so it shows even if the reload fails.
    known = applyChanges(known ?? {}, changes);
    await load();
    return true;
  }

  const refreshUserProfile = () => inTurn(load);

  const updateUserProfile: UserProfileData['updateUserProfile'] = (changes, item) =>
    inTurn(() => save(changes, item));

  /** Reloads an old profile, as another phone may have changed it. */
  async function refreshOldProfile() {
    if (!isYoungerThan(loadedAt, ONE_HOUR_MS)) await refreshUserProfile();
  }

  return { refreshUserProfile, refreshOldProfile };
}

export type ProfileKeeper = ReturnType<typeof createProfileKeeper>;
