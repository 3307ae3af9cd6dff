import { createContext, useContext } from 'react';
import { BehaviorSubject } from 'rxjs';

import { createCustomError } from '#platform/utilities';

import type { UserProfileData } from './UserProfileData';

const ProfileNotLoadedError = createCustomError('ProfileNotLoadedError');

/** The value until the profile's provider has loaded one, and again after a sign-out. */
export const emptyUserProfileData: UserProfileData = {
  isLoading: false,
  hasFailed: false,
  userProfile: {},
  refreshUserProfile: async () => {},
  async updateUserProfile() {
    throw new ProfileNotLoadedError('The profile is not loaded, so nothing was stored.');
  },
};

/** The profile for code outside of screens. Its provider updates it. */
export const userProfileContextValueBehaviorSubject = new BehaviorSubject(emptyUserProfileData);

export const UserProfileDataContext = createContext(emptyUserProfileData);

export function useUserProfileData(): UserProfileData {
  return useContext(UserProfileDataContext);
}
