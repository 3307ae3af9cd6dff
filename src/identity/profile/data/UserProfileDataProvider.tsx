import { type PropsWithChildren, useEffect } from 'react';

import { useLifecycle } from '#core/lifecycle';
import { createPersonMemory } from '#platform/authentication';
import { useAskAgain } from '#platform/loading';
import {
  emptyUserProfileData,
  Persons,
  userProfileContextValueBehaviorSubject as subject,
  UserProfileDataContext,
} from '#platform/persons';
import { describeError, useBehaviorSubject, useReturnToForeground } from '#platform/utilities';

import { log } from '../log';
import { createProfileKeeper, type ProfileKeeper } from './createProfileKeeper';

const keepers = createPersonMemory<ProfileKeeper>(() => {
  const keeper: ProfileKeeper = createProfileKeeper({
    isCurrent: () => keepers.get() === keeper,
    publish: (data) => subject.next(data),
  });
  return keeper;
});

/** Loads the next person's profile. After a sign-out, there is none. */
async function loadForNextPerson(): Promise<void> {
  try {
    if (await Persons.getCurrentPersonId()) await keepers.get().refreshUserProfile();
  } catch (error) {
    log.warn(`The current person is unknown: ${describeError(error)}`);
  }
}

function keepLoaded(): () => void {
  // The profile is loaded each time, as onboarding may have changed it.
  void keepers.get().refreshUserProfile();
  return keepers.onEmptied(() => void loadForNextPerson());
}

/**
 * Loads the current person's profile in the main experience, and forgets it when the person
 * changes.
 */
export function UserProfileDataProvider({ children }: PropsWithChildren) {
  const isInMainExperience = useLifecycle() === 'mainExperience';
  const [data] = useBehaviorSubject(subject);

  useEffect(() => keepers.onEmptied(() => subject.next(emptyUserProfileData)), []);
  useEffect(() => (isInMainExperience ? keepLoaded() : undefined), [isInMainExperience]);
  useReturnToForeground(() => {
    if (isInMainExperience) void keepers.get().refreshOldProfile();
  });
  useAskAgain(data.hasFailed ? 'failed' : undefined, () => void data.refreshUserProfile());

  return <UserProfileDataContext value={data}>{children}</UserProfileDataContext>;
}
